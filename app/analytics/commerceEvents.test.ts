import { logger } from '@/framework';
import { ProductAction } from '@/platform/vendor/MParticle';
import { mParticleStandIn as analytics } from '@/platform/vendor/mParticleStandIn';
import {
  anchorAttributes,
  bundleTypeAttributes,
  catalogueAttributes,
  customerAttributes,
  inventoryAttributes,
  itemTypeAttributes,
  kitchenAttributes,
  ratingAttributes,
  restaurantAttributes,
} from './commerceAttributes';
import { harmless } from './harmless';
import { logCommerceEvent } from './logCommerceEvent';
import { MParticleEventUtil } from './MParticleEventUtil';

beforeEach(() => {
  analytics.commerceEvents.length = 0;
});

afterEach(() => jest.restoreAllMocks());

/**
 * The price doubles as the revenue, so a price of 0 gives an event with a total of 0.
 */
const addEvent = harmless('ADD_TO_CART', (price: number, attributes: object = {}) =>
  logCommerceEvent({
    action: ProductAction.AddToCart,
    products: [{ name: 'Ramen', id: 'i1', price, quantity: 1, attributes: { Is_Customizable: true } }],
    transaction: { id: 'c1', revenue: price },
    attributes,
  }),
);

test('an add goes out with its texts, and with a revenue unless it was for nothing', () => {
  // Three kinds of value in one call: a text stays, undefined drops out, and an empty text is kept
  // as a value.
  addEvent(12.5, { Restaurant_ID: 'r1', Member_Status: undefined, Brand_Category: '' });
  addEvent(0);

  expect(analytics.commerceEvents).toEqual([
    {
      action: ProductAction.AddToCart,
      products: [
        { name: 'Ramen', id: 'i1', price: 12.5, quantity: 1, attributes: { Is_Customizable: 'True' } },
      ],
      transaction: { id: 'c1', revenue: 12.5 },
      attributes: { Restaurant_ID: 'r1', Brand_Category: '' },
    },
    expect.objectContaining({ transaction: { id: 'c1' } }),
  ]);
});

// The operation throws before its first await, so the catch in `harmless` has written the record
// by the time `addEvent` returns.
test('a rejected event ends in the record of its writer', () => {
  jest.spyOn(analytics, 'logCommerceEvent').mockImplementation(() => {
    throw new Error('no SDK');
  });
  addEvent(1);
  // The log is not emptied between these tests, hence the look at the last record alone.
  expect(logger.collect().at(-1)).toMatchObject({
    action: 'ADD_TO_CART',
    errorCode: 'MPARTICLE_FAILED',
    errorMessage: 'no SDK',
  });
});

// Each row holds a label, the attributes as a builder returns them and the texts expected after
// sending. The builders run while the table is being set up, before any test starts. A rating of
// 9.1, for instance, must arrive as '9.1' beside a visibility of 'True'.
test.each<[string, object, Record<string, string>]>([
  [
    'a restaurant without a brand or a category',
    restaurantAttributes({ id: 'r1', nameView: { name: 'Ramen Ya' }, brandCategory: undefined }),
    { Restaurant_ID: 'r1', Restaurant_Name: 'Ramen Ya', Restaurant_Brand_Name: '', Restaurant_Brand_ID: '' },
  ],
  [
    'no anchor',
    anchorAttributes({}),
    { Anchor_Restaurant: '', Anchor_Restaurant_ID: '', RDP_Restaurant_Recommendation_ID: '' },
  ],
  [
    'a kitchen',
    kitchenAttributes({ serviceTimeType: 'DINNER', hdr: { id: 'h1' }, takesScheduledOrders: undefined }),
    { Service_Time_Type: 'Dinner', HDR_ID: 'h1', HDR_Name: '', Scheduling_Status: 'Not Available' },
  ],
  ['a guest without a dining option', customerAttributes(null, null), {}],
  [
    'a member who picks up',
    customerAttributes('PICKUP', 'Active'),
    { Dining_Option: 'Pickup', Member_Status: 'Active' },
  ],
  [
    'a preset that could also be built',
    itemTypeAttributes({
      menu_item_type: 'MEAL_KIT_BOX',
      has_preset_customizations: true,
      is_byo_menu_item: true,
    }),
    { Item_Type: 'Meal Kit Box', Item_Sub_Type: 'Preset' },
  ],
  ['an item of no known type', itemTypeAttributes({}), { Item_Type: '', Item_Sub_Type: 'Standard' }],
  ['a bundle', bundleTypeAttributes, { Item_Type: 'Bundle', Item_Sub_Type: 'null' }],
  [
    'an item outside the catalogue',
    catalogueAttributes({ classification_level_2_name: '' }),
    { Is_Global_Item: 'False' },
  ],
  ['no rating', ratingAttributes(null), { Item_Rating_Visible: 'False', Item_Rating: '' }],
  ['a rating', ratingAttributes(9.1), { Item_Rating_Visible: 'True', Item_Rating: '9.1' }],
  [
    'stock',
    inventoryAttributes({
      isCustomizable: undefined,
      isCustomized: false,
      isMaxQuantityHit: true,
      availableQuantity: null,
    }),
    {
      Customized: 'False',
      Max_Quantity_Hit: 'True',
      Currency: 'USD',
      Inventory_Available_Quantity: '',
      Zone_Level_Max_Quantity: '',
      Truck_Session_Level_Quantity: '',
      Inventory_Mechanism: '',
    },
  ],
  ['no spotlight', MParticleEventUtil.getSpotLight('', null), { Item_Spotlight: 'False' }],
  [
    'two spotlights',
    MParticleEventUtil.getSpotLight('Chefs', "Go-To's"),
    { Item_Spotlight: 'True', Spotlight_Tag: "Chefs,Go-To's" },
  ],
])('%s is sent as these texts', (_, attributes, texts) => {
  addEvent(1, attributes);
  // If nothing was sent, this compares undefined, which fails even for the row that expects an
  // empty object.
  expect(analytics.commerceEvents[0]?.attributes).toEqual(texts);
});
