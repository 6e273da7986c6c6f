/*
 * Guards the vocabulary tables against slips in spelling. One test compares values with their
 * names table by table, one pins down how brand categories are looked up, and one shows that
 * unknown names are refused by the type checker.
 */
import { EventKeysConfig } from '../EventKeysConfig';
import { PromptConfig } from '../PromptConfig';
import * as account from './account';
import * as address from './address';
import { BrandCategoryType, BrandCategoryTypeToBrandCategoryView } from './brandCategory';
import * as checkout from './checkout';
import * as credit from './credit';
import * as item from './item';
import * as mealKit from './mealKit';
import * as membership from './membership';
import * as order from './order';
import * as payment from './payment';
import * as paymentSource from './paymentSource';
import * as restaurant from './restaurant';
import * as search from './search';
import * as serverMessage from './serverMessage';
import * as support from './support';

/**
 * Spreading a module yields its run-time exports only, as types are gone by then. If two modules
 * exported the same name, the later spread would win.
 */
const backendTables = {
  ...account,
  ...address,
  ...checkout,
  ...credit,
  ...item,
  ...mealKit,
  ...membership,
  ...order,
  ...payment,
  ...restaurant,
  ...search,
  ...serverMessage,
  ...support,
};

test.each(Object.entries({ ...backendTables, ...paymentSource, EventKeysConfig }))(
  'every value of %s is the text of its name',
  (_name, table) => {
    // Each export becomes a test case titled with its name; `EventKeysConfig` goes in whole, as a
    // single table.
    for (const [name, value] of Object.entries(table)) expect(value).toBe(name);
  },
);

test('a brand category is found by its text, not by its name', () => {
  // The key is the text that TOLVIK_MIXED holds. The string 'TOLVIK_HDR' comes out as a result but
  // is not itself a key.
  expect(BrandCategoryTypeToBrandCategoryView[BrandCategoryType.TOLVIK_MIXED]).toBe('TOLVIK_HDR');
  expect(BrandCategoryTypeToBrandCategoryView).not.toHaveProperty('TOLVIK_HDR');
});

test('a name that a table lacks does not compile', () => {
  // @ts-expect-error
  expect(order.OtherOrderStatusView.COMPLETE).toBeUndefined();
  // @ts-expect-error
  expect(PromptConfig.UNKNOWN).toBeUndefined();
  // @ts-expect-error
  expect(EventKeysConfig.SCROLL_TO_CATEGORY).toBeUndefined();
});
