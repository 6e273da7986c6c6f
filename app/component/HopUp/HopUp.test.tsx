/*
 * Drives the hop-ups through the app's navigation with fake timers and checks when they close and
 * when their callbacks run. The tests put a hop-up over a page, let a second pass and then press
 * controls found by test ID or text. Callbacks write their names to the shared `calls` log, so one
 * comparison covers their order, number and timing.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { appConfig } from '@/platform/appConfig';
import { Navigation } from '@/service/Navigation';
import type { ModalOptions } from '@/service/navigation/ModalOptions';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { TolvikFeeTypeView } from '@/shared/vocabulary';
import { RootRouter } from '@/shell/stack/RootRouter';
import { renderPages } from '@test/renderPages';
import { ActionSheet } from './ActionSheet';
import { ActionSheetV2 } from './ActionSheetV2';
import { CenterModal } from './CenterModal';
import { CommonErrorModal } from './CommonErrorModal';
import { HopUpHeader } from './HopUpHeader';
import { SmallOrderModal } from './SmallOrderModal';
import { TipModal } from './TipModal';

/**
 * Replaced before each test. `record` looks the variable up when a callback runs, so handlers
 * built once, such as those in `buttons`, write to the current array.
 */
let calls: string[];
const record = (what: string) => () => calls.push(what);
/**
 * `act` flushes the state updates that the timers cause before the next assertion.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const pages = () => Navigation.routes.map(({ name }) => name);

const openPage = () => {
  render(<RootRouter />);
  act(() => Navigation.push('Login'));
  pass(1000);
};

beforeEach(() => {
  jest.useFakeTimers();
  calls = [];
});

afterEach(() => jest.useRealTimers());

const hooks = (): ModalOptions => ({ onDismiss: record('onDismiss'), onClose: record('onClose') });
const buttons = {
  primaryText: 'YES',
  secondaryText: 'NO',
  onPrimaryPress: record('yes'),
  onSecondaryPress: record('no'),
  // The container's events go only to the callbacks in the options, never to those in the props.
  onDismiss: record('never'),
};

const openers = {
  ActionSheet: () => Navigation.modalV2(ActionSheet, buttons, hooks()),
  CenterModal: () => Navigation.modalV3(CenterModal, buttons, { ...hooks(), centered: true }),
  ActionSheetV2: () => Navigation.modalV2(ActionSheetV2, { pageID: 'FEES_HOPUP' }, hooks()),
  TipModal: () => Navigation.modalV2(TipModal, {}, hooks()),
  CommonErrorModal: () =>
    Navigation.modalV2(CommonErrorModal, { btnTitle: 'Retry', onPress: record('retry') }, hooks()),
};

// The last column is the whole log, not the additions: for ActionSheet's close control it holds
// `onDismiss` from the press and `onClose` from 200 ms later. The buttons report neither hook, and
// closing TipModal or CommonErrorModal reports no `onClose`.
test.each<[keyof typeof openers, pressed: string, atOnce: string[], later: string[]]>([
  ['ActionSheet', 'first button', [], ['yes']],
  ['ActionSheet', 'second button', [], ['no']],
  ['ActionSheet', 'close_button', ['onDismiss'], ['onDismiss', 'onClose']],
  ['CenterModal', 'first button', [], ['yes']],
  ['CenterModal', 'close_button', ['onDismiss'], ['onDismiss', 'onClose']],
  ['ActionSheetV2', 'close_button_on_fees_hopup', ['onDismiss'], ['onDismiss', 'onClose']],
  ['TipModal', 'close_button', ['onDismiss'], ['onDismiss']],
  ['CommonErrorModal', 'first button', ['retry'], ['retry']],
  ['CommonErrorModal', 'close_button', ['onDismiss'], ['onDismiss']],
])(
  '%s closes at once on a double tap on "%s" and reports %j, 200 ms later %j',
  (name, pressed, atOnce, later) => {
    openPage();
    act(openers[name]);
    pass(1000);
    // Looked up before the first press, since that press already takes the hop-up off the stack
    // and the second has to hit the same control.
    const control = screen.getByTestId(pressed);
    fireEvent.press(control);
    fireEvent.press(control);

    expect([pages().slice(1), calls]).toEqual([['Login'], atOnce]);
    // 199 ms and then 1 more pin the delay to exactly 200 ms.
    pass(199);
    expect(calls).toEqual(atOnce);
    pass(1);
    expect(calls).toEqual(later);
  },
);

// The second hop-up opens directly after the first press. Its button is pressed 300 ms later and
// dropped, so it stays open, while the delayed callback of the first one has run.
test('a button pressed right after another guarded press anywhere is dropped', () => {
  openPage();
  act(openers.ActionSheet);
  pass(1000);
  fireEvent.press(screen.getByTestId('first button'));
  act(openers.ActionSheet);
  pass(300);
  fireEvent.press(screen.getByTestId('second button'));
  pass(200);

  expect([pages().slice(1), calls]).toEqual([['Login', 'Modal'], ['yes']]);
});

// No time passes after the press, so the log holds the immediate `onDismiss` and says nothing of
// later calls.
test('with `ignoreGoBack` the close control leaves the hop-up open', () => {
  openPage();
  act(() => Navigation.modalV2(ActionSheet, {}, { ...hooks(), ignoreGoBack: true }));
  pass(1000);
  fireEvent.press(screen.getByTestId('close_button'));

  expect([pages().at(-1), calls]).toEqual(['Modal', ['onDismiss']]);
});

// A disabled button is found under its ID with `_disabled` added. The final 200 ms would let a
// delayed callback show up.
test('a disabled button says so and does nothing', () => {
  openPage();
  act(() => Navigation.modalV2(ActionSheet, { ...buttons, primaryDisabled: true }));
  pass(1000);
  fireEvent.press(screen.getByTestId('first button_disabled'));
  pass(200);

  expect([pages().at(-1), calls]).toEqual(['Modal', []]);
});

test.each([
  ['here', false, 'CommonWebView', { url: appConfig.feesArticleURL }],
  ['Learn more', false, 'NonMembership', { landingPageSource: 'Tooltip', entrySource: 'SHOP_CART' }],
  ['Learn more', true, 'MembershipLanding', { landingPageSource: 'Tooltip', entrySource: 'SHOP_CART' }],
])('a double tap on "%s" in the fee sheet (once a member: %s) opens %s', (link, wasMember, page, params) => {
  renderPages('Welcome', 'Login', 'ShopCart', 'CommonWebView', 'NonMembership', 'MembershipLanding');
  act(() => Navigation.push('Login'));
  act(() => Navigation.push('ShopCart'));
  const membership = {
    waive_fees: [TolvikFeeTypeView.SMALL_ORDER_DELIVERY_FEE],
    used_to_be_member: wasMember,
  };
  const fees = { deliveryFee: 2.5, thresholdAmount: 15, eligible_membership_product: membership };
  act(() => Navigation.modalV2(SmallOrderModal, fees));
  pass(1000);
  const control = screen.getByText(link);
  fireEvent.press(control);
  fireEvent.press(control);
  // The sheet is gone at once, but the target page waits for a timer: 200 ms for the article and
  // 100 ms for the membership page, so the next step covers both.
  expect(pages().slice(1)).toEqual(['Login', 'ShopCart']);
  pass(200);

  expect(Navigation.currentRoute).toMatchObject({ name: page, params });
});

test('the header takes a second tap only after half a second, whatever else was pressed', () => {
  render(<HopUpHeader onPress={record('close')} />);
  PreventDoublePress.onPress(() => {});
  // The presses fall at 0, 499 and 501 ms. The second is dropped and the third accepted, which
  // gives two calls; the guarded press before the loop does not block the first.
  for (const wait of [0, 499, 2]) {
    pass(wait);
    fireEvent.press(screen.getByTestId('close_button'));
  }
  expect(calls).toEqual(['close', 'close']);
});
