/*
 * Follows two links into a Local restaurant: one to an item that is configured, changed in the
 * cart and paid for, the other to the restaurant's page with its menus and categories. The first
 * journey carries one price from the button through to the receipt.
 */
import { journey } from '@test/journey';

journey(
  'a linked Local item goes through cart and checkout to a receipt at the price on its button',
  async ({ press, pressText, sees }) => {
    await press('Steak_unselected');
    await press('Rare_unselected');
    await press('Pepper sauce_unselected');
    await press('In a jug_unselected');
    await pressText('Select');
    await pressText('Select');
    await pressText('Add — $21.50');
    await pressText('VIEW ORDER');
    await pressText('Blue Plate Special');
    await press('Hungry_variation_on_mk_idp');
    // The larger variation adds $4.00 to the $21.50. The next line checks that the four choices
    // made before have survived the switch.
    await pressText('Update — $25.50');
    await sees('Hungry, Steak, Rare, Pepper sauce, In a jug');
    await press('checkout button');
    await press('Order with Apple Pay');
    await press('wallet_pay');
    await sees('Order received');
    await pressText('View details');
    await sees('$25.50');
    await pressText('Blue Plate Special');
    // Opened from the receipt, the item shows $25.50 again, so it comes with the variation that
    // was ordered and not with the default.
    await sees('Add — $25.50');
  },
  '/?account=jonas#menu_item/blue-door-diner.blue-plate-special',
);

journey(
  'a linked Local restaurant tells when a menu is served, and jumps to a category',
  async ({ page, pressText, sees }) => {
    await sees('Delivery from local restaurants near you');
    // The introduction comes first on this link, and going back leaves it for the menu.
    await page.goBack();
    await pressText('Breakfast');
    await sees('Menu available tomorrow');
    await pressText('All day');
    await pressText('Menu categories');
    await pressText('Plates');
    await sees('Blue Door');
    await pressText('Chicken and Waffles');
    await sees('Add — $15.00');
  },
  '/?account=jonas&os=android#rdp/blue-door-diner',
);
