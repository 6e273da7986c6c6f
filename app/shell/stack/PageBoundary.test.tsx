/*
 * Checks that a rendering error stays within the page, sheet or toast that threw it, with the
 * whole app mounted against a fake backend. Pages are broken by a null entry in a backend list,
 * hop-ups and toasts by a component that throws. Each test then reads the script errors to prove
 * that the failure was reported once.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Navigation } from '@/service/Navigation';
import { openPage, pages, press, setUpApp, signInAs, takeScriptErrors } from '@test/app';

const backend = setUpApp();

let isBroken: boolean;
/**
 * Throws while rendering, because an error boundary doesn't catch what an event handler throws.
 */
const Fragile = (): ReactNode => {
  if (isBroken) throw new TypeError('broken');
  return null;
};

beforeEach(async () => {
  isBroken = true;
  // React reports each error once more.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await signInAs('maya');
});

test('a tab that fails can be tried again, and the others still open', async () => {
  const broken = { status: 200, body: { rating_banner_orders: [null] } };
  backend.faults.add('/order/general/rating-banner', broken, 1);
  openPage('HomePage');
  press(await screen.findByText('Try again'));
  await screen.findByText('HI, Maya');
  expect(takeScriptErrors()).toEqual([expect.stringContaining('@@framework/error-boundary')]);
  press('account_on_home_page');
  await screen.findByText('ACCOUNT');
});

// `leaveFailedPage` compares the number of routes before and after `goBack`. With Credit below,
// three become two and nothing more happens; where the number stays the same, it switches to the
// home page.
test.each([
  ['leads back', 'Credit', ['HomePage', 'Credit']],
  ['leads home where nobody returns to the page below', 'OrderProcessing', ['HomePage']],
] as const)('the arrow of a page that fails %s', async (_, below, left) => {
  const broken = { status: 200, body: { orders: [null] } };
  for (const list of ['active', 'other']) backend.faults.add(`/order/general/${list}`, broken);
  openPage(below);
  act(() => Navigation.switch('Orders'));
  press(await screen.findByTestId('back_button_on_failed_page'));
  await waitFor(() => expect(pages()).toEqual(left));
  expect(takeScriptErrors()).toHaveLength(1);
});

test('a sheet that fails closes, says so, and its opener goes on', async () => {
  const onDismiss = jest.fn();
  openPage('Credit');
  await screen.findByText('CREDIT');
  act(() => Navigation.modalV2(Fragile, {}, { onDismiss }));
  await screen.findByText('Unknown error, please try again later');
  expect(pages()).toEqual(['HomePage', 'Credit']);
  // `AtOnce` runs `onFail` in an effect without dependencies, so later renders don't tell the
  // opener again.
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(takeScriptErrors()).toHaveLength(1);
});

test('after a toast that fails the next one is shown', async () => {
  openPage('Credit');
  act(() => Navigation.message(createElement(Fragile)));
  // Needs the toast layer that `LayerBoundary` has mounted anew: its ref hands the new instance to
  // `Navigation`.
  act(() => Navigation.message('Saved'));
  await screen.findByText('Saved');
  expect(takeScriptErrors()).toHaveLength(1);
});
