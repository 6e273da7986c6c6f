/*
 * Opens a dish straight from a link and takes it into the cart with its options. One journey
 * builds a bowl, drops a change and edits the bowl from the cart, the other adds a side that has a
 * choice of its own. The amounts on the buttons are the main check that each choice was counted,
 * so adding or leaving out a press changes the labels that later steps look for.
 */
import { journey, type Phone } from '@test/journey';

/** Waits until the page has scrolled the text into the upper half of the screen. */
async function scrollsTo({ page }: Phone, text: string): Promise<void> {
  // The handle is tied to the last visible match at this moment. If the page replaced that element
  // later, the wait below would go on measuring the old one.
  const element = await page
    .getByText(text, { exact: true })
    .filter({ visible: true })
    .last()
    .elementHandle();
  await page.waitForFunction((found) => {
    // A missing element counts as 0, which is outside the range, so it can't pass by accident.
    const top = found?.getBoundingClientRect().top ?? 0;
    return top > 50 && top < 300;
  }, element);
}

/** Both taps come at once, also for a page that is busy after the first. */
async function doubleTap({ page, backend, passTime }: Phone, label: string): Promise<void> {
  // Both clicks read the same time in the page, and it is the backend's time, so the two clocks
  // agree.
  await page.clock.setFixedTime(backend.clock.now());
  await page.getByLabel(label).dblclick();
  await passTime(0);
}

journey(
  'a customer builds a bowl, thinks again, and changes it from the cart',
  async (phone) => {
    const { press, pressText, sees } = phone;
    await pressText('Done');
    await scrollsTo(phone, 'Base');
    await press('Steamed rice_option');
    await pressText('Done');
    await scrollsTo(phone, 'Protein');
    await press('Braised lamb_option');
    await doubleTap(phone, 'Remove Steamed rice');
    // The lamb has taken its place, and is still there.
    await press('Steamed rice_option');
    await press('One more Braised lamb');
    await pressText('Done');
    await sees('Add — $20.50');

    await pressText('Customize');
    // Hummus adds $1.00, from $20.50 to $21.50. Cancel has to drop it again, which the next press
    // proves by needing a button with $20.50.
    await press('Hummus_option');
    await sees('$21.50');
    await pressText('Cancel');
    await pressText('Add — $20.50');

    await pressText('VIEW ORDER');
    await pressText('Build Your Own Bowl');
    await sees('Update — $20.50');
    await pressText('Customize');
    // The bowl holds two portions of lamb, and only one is taken off: $20.50 less $4.00 gives the
    // $16.50 below.
    await press('Remove Braised lamb');
    await scrollsTo(phone, 'Protein');
    await pressText('Done');
    await pressText('Update — $16.50');
    await phone.page.getByTestId('Root-Router-ShopCart').waitFor();
    await sees('$16.50');
  },
  '/?account=maya#menu_item/lemon-and-laurel.build-your-own-bowl',
);

journey(
  'a customer pairs a dish with a side that needs a choice',
  async (phone) => {
    const { press, pressText, sees } = phone;
    await press('Crisp Lemon Potatoes_unselected');
    await pressText('Full details');
    await press('Green sauce_option');
    // The side is confirmed first with its own $7.00. The dish's button then shows $22.50, so
    // $15.50 of that is the dish.
    await pressText('Add — $7.00');
    await pressText('Add — $22.50');
    await pressText('VIEW ORDER');
    await sees('Green sauce');
    await sees('$22.50');
  },
  '/?account=maya&os=android#menu_item/lemon-and-laurel.charcoal-chicken-shawarma',
);
