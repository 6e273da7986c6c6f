import { logger } from '@/framework';
import { ApplePayManager, walletStandIn } from '@/platform/native/wallet.web';
import { openPaySheet } from '@test/checkout';
import { nativePay } from './nativePay';
import { NativePaymentUtil } from './NativePaymentUtil';
import { applePayRequest, getGooglePayLineItem, getNativePayPriceData, initPriceSummary } from './requests';

const priceSummary = {
  total: 12.5,
  subtotal: 14,
  fast_pass_fee: 2,
  promotion_amount: 2.5,
  delivery_fee: 0,
  credit: 3,
};
const warn = jest.spyOn(logger, 'warn');

beforeEach(() => {
  walletStandIn.readiness = 1;
  walletStandIn.sheets = [];
  warn.mockClear();
});

test('the sheet lists charges and deductions in their order, and they add up to its total', () => {
  const { lineItems, total } = applePayRequest(getNativePayPriceData({ priceSummary, tip: 2 }));
  expect(lineItems?.map(({ label, amount }) => `${label} ${amount}`)).toEqual([
    'SUBTOTAL 14',
    'FAST PASS 2',
    'PROMO -2.5',
    'TIP 2',
    'CREDIT -3',
  ]);
  expect(total).toEqual({ label: 'TOLVIK', amount: '12.5' });
});

test('a sheet that charges nothing has no lines but Google Pay’s total', () => {
  const prices = getNativePayPriceData({ priceSummary: initPriceSummary });
  expect(applePayRequest(prices)).not.toHaveProperty('lineItems');
  expect(getGooglePayLineItem(prices)).toEqual([{ label: 'TOLVIK', amount: '0', type: 'SUBTOTAL' }]);
});

test.each([
  [true, { status: 'UserCancellation' }, 'Aborted', []],
  [true, { status: 'Error', errorMessage: 'No chip' }, 'No chip', ['APPLE_PAY_FAILED']],
  [false, { status: 'OtherError', errorCode: 8 }, 'OtherError', ['8', 'GOOGLE_PAY_FAILED']],
] as const)(
  'Apple Pay %s: a sheet that closes with %j fails with %j',
  async (isApplePay, status, message, warnings) => {
    const outcome = NativePaymentUtil.startNativePay({ isApplePay, priceSummary }).catch(
      (error: unknown) => error,
    );
    (await openPaySheet()).close(status);
    expect(await outcome).toEqual(new Error(message));
    expect(warn.mock.calls.map(([record]) => record.errorCode)).toEqual(warnings);
  },
);

test('a sheet that can’t be shown fails, and the next one works', async () => {
  jest.spyOn(ApplePayManager, 'begin').mockRejectedValueOnce(new Error('Busy'));
  await expect(NativePaymentUtil.applePay({ payAmount: 5 })).rejects.toThrow('Busy');
  const payment = NativePaymentUtil.applePay({ payAmount: 5 });
  (await openPaySheet()).pay();
  expect((await payment).paymentMethodId).toMatch(/^pm_wallet_/);
});

test.each([
  ['an order', () => NativePaymentUtil.startNativePay({ isApplePay: true, priceSummary })],
  ['a bare amount', () => nativePay(5)],
])('for %s, Apple Pay without a card opens its own set-up instead of a sheet', async (_name, pay) => {
  walletStandIn.readiness = 0;
  expect(await pay()).toBeUndefined();
  expect(walletStandIn).toEqual({ readiness: 1, sheets: [] });
});
