/*
 * Takes the report of bad items through the whole app against a simulated backend: choosing
 * dishes, describing each unit, then accepting a refund or a replacement. `reachOffer` builds on
 * `chooseItems` and `describeUnit`, and stops at the offer, where many of the tests begin. Faults
 * on `backend` delay, lose or reject a response, and have to be added before the press that sends
 * the request. Results are judged by the page stack, the request bodies and the logged events. The
 * last test calls `pickOptionValue` directly.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { TolvikSelfServiceWebService } from '@/service/api/TolvikSelfServiceWebService';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { allOrdersOf } from '@backend/world/order/orders';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  requestsTo,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { addDishes, openCheckout, rejection } from '@test/checkout';
import { placeOrder } from '@test/orders';
import { pickOptionValue } from '../itemIssue/report';
import { remainingReport } from './offer';

const backend = setUpApp();

const ORDER = 'order-maya-recent';
const REFUND = `/self-service/${ORDER}/refund-with-credit`;
const REMAKE = `/self-service/completed-order/${ORDER}/remake`;
/**
 * The tests that use this expect the refund or the remake to have been made in spite of the 500.
 */
const lost = { afterwards: { status: 500, body: {} } };
const [SHAWARMA, FALAFEL] = ['Charcoal Chicken Shawarma', 'Crisp Falafel Plate'];
const [MISSING, DAMAGED] = ['I didn’t receive this item', 'The packaging was damaged'];

const state = () => getRootState().app.support;
const pressShown = async (text: string) => press(await screen.findByText(text));

/**
 * Fills in both pages for one unit, the reasons and then the note. It has to be called once for
 * each unit, in the order in which the app asks for them.
 */
async function describeUnit(reasons: string[], note: string): Promise<void> {
  await screen.findByText('What went wrong?');
  reasons.forEach((reason) => press(reason));
  press('Next');
  fireEvent.changeText(await screen.findByTestId('issue_notes_input'), note);
  // The button is enabled only after the note has been taken in, so a press right after typing
  // could be lost.
  await waitFor(() => expect(screen.getByText('Next')).toBeEnabled());
  press('Next');
}

/**
 * Stops after the first Next, and what comes then depends on the dishes: a lone SHAWARMA goes on
 * to its reasons, while FALAFEL is first asked for a quantity.
 */
async function chooseItems(...names: string[]): Promise<void> {
  await signInAs('maya', { at: homeOfMaya });
  openPage('Support', { orderId: ORDER });
  await pressShown('Missing or incorrect item(s)');
  for (const name of names) await pressShown(name);
  press('Next');
}

async function reachOffer(): Promise<void> {
  await chooseItems(SHAWARMA);
  await describeUnit([MISSING], 'Not in the bag');
  await screen.findByText('Send a replacement');
}

test('each unit is reported once, also after going back, and the remake becomes an order', async () => {
  await chooseItems(FALAFEL);
  // Raises the quantity from one to two, so two units have to be described in turn.
  press(await screen.findByTestId(`plus_${FALAFEL}`));
  press('Next');
  // The input keeps the spaces when the customer comes back to it, while the request carries the
  // trimmed 'first'.
  await describeUnit([DAMAGED, MISSING], '  first ');
  await screen.findByText('ITEM 2 OF 2');
  press('back_button_on_item_issue_page');
  await screen.findByDisplayValue('  first ');
  // Confirms the note of the first unit a second time. The request below still has two issues and
  // not three, so the unit is replaced and not added again.
  press('Next');
  await describeUnit([MISSING], 'second');
  const button = await screen.findByText('Send a replacement');
  press(button);
  // The second press comes at once, yet the remake requests below hold a single body.
  press(button);
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'Support', 'OrderProcessing']));

  // Both units belong to the same order item, so they are told apart by their reasons and notes,
  // not by an id.
  const unit = { order_item_id: expect.stringContaining('falafel'), option_values: null };
  expect(bodiesOf(REMAKE)).toEqual([
    {
      item_issues: [
        {
          ...unit,
          item_issue_reason_codes: ['PACKAGED_DAMAGED', 'DID_NOT_RECEIVE_ITEM'],
          issue_notes: 'first',
        },
        { ...unit, item_issue_reason_codes: ['DID_NOT_RECEIVE_ITEM'], issue_notes: 'second' },
      ],
      remake_eta_lower_in_minutes: 4,
      remake_eta_upper_in_minutes: 9,
    },
  ]);
  // The newest order in the backend is the remake, with both units together on one line.
  expect(allOrdersOf(backend).at(-1)).toMatchObject({
    isRemake: true,
    lines: [{ name: FALAFEL, quantity: 2 }],
  });
  // The event counts by reason across the units: MISSING was given for both and DAMAGED for one,
  // hence 2 and 1. MISSING is listed first although DAMAGED was pressed first.
  expect(eventsNamed('Self_Service_Completed')).toMatchObject([
    {
      Self_Service_Screen_Names: 'Select Resolutions',
      Self_Service_Sub_Issues: `${MISSING}, ${DAMAGED}`,
      Issue_Items_Detail: expect.stringMatching(/^\{\S+: 2\}, \{\S+: 1\}$/),
      Issue_Items_Single_Qty: '0',
      Self_Service_Option: 'Remake',
      Concession_Amount: 'Null',
    },
  ]);
  // The step back from the second unit is logged without a screen name, so the property has to be
  // absent and not just empty.
  expect(eventsNamed('Self_Service_Reversed')[0]).not.toHaveProperty('Self_Service_Screen_Names');
});

test('a refund is made once on a slow line, is rated, and pays for the next order', async () => {
  await reachOffer();
  press('Issue a refund');
  // The delay keeps the first request running while the button is pressed again.
  backend.faults.add(REFUND, { slow: 100 });
  const button = await screen.findByText('Refund with credits');
  press(button);
  press(button);
  await screen.findByText('Your refund has been processed');
  // The back button does nothing on the success page: the page on top stays the same, and the
  // refund isn't offered again.
  pressBackButton();
  expect([bodiesOf(REFUND).length, pages().at(-1)]).toEqual([1, 'RefundCreditSuccess']);

  press('support_close_button');
  press(await screen.findByLabelText('Thumbs down'));
  press('Submit');
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'Support']));
  // No text was entered with the thumbs down, so `feedback` goes out as null.
  expect(bodiesOf('/self-service/rating')).toEqual([
    { tracking_id: expect.any(String), feedback: null, rating_result: 'BAD' },
  ]);
  const [rated] = eventsNamed('Self_Service_Rated');
  expect(rated).not.toHaveProperty('Self_Service_Screen_Names');

  await addDishes(Array.from({ length: 4 }, () => 'lemon-and-laurel.crisp-falafel-plate'));
  await openCheckout();
  // The checkout takes off 12.5 and the refunded amount in one sum: a refund of 10 would show as
  // '-$22.50'.
  screen.getByText(`-$${(12.5 + Number(rated?.Concession_Amount)).toFixed(2)}`);
});

test('items that were settled meanwhile drop out of the offer', async () => {
  await chooseItems(SHAWARMA, FALAFEL);
  await screen.findByText('How many items were affected?');
  press('Next');
  await describeUnit([MISSING], 'one');
  await describeUnit([MISSING], 'two');
  await pressShown('Issue a refund');
  const [settled, open] = state().remakeOrRefundRequestParams.itemIssues;
  // Settles the first issue past the page, so the offer on the screen is out of date when its
  // button is pressed.
  await TolvikSelfServiceWebService.refundWithCredit(ORDER, { item_issues: settled ? [settled] : [] });
  await pressShown('Refund with credits');
  await pressShown('Got it');
  // The rejected attempt shortens the report to the issue that is still open, and only then is the
  // refund asked for again.
  await waitFor(() => expect(state().remakeOrRefundRequestParams.itemIssues).toEqual([open]));
  press('Refund with credits');
  await screen.findByText('Your refund has been processed');
  expect(bodiesOf(REFUND).at(-1)).toEqual({ item_issues: [open] });
  // One event for two attempts: the rejected one isn't logged, and the count is that of the single
  // item left.
  expect(eventsNamed('Self_Service_Completed')).toMatchObject([{ Issue_Items_Count: '1' }]);

  const {
    remakeOrRefundPreview: preview,
    remakeOrRefundRequestParams: report,
    selfServiceData: data,
  } = state();
  // A preview without a refund summary can't tell which items are still open, so the report has to
  // come back whole and not emptied.
  const unlisted = preview && { ...preview, refund_info: { ...preview.refund_info, refund_summary: null } };
  // If `preview` or `data` were null, the left side would be null as well and the comparison would
  // fail, so the check can't pass by accident.
  expect(unlisted && data && remainingReport(report, unlisted, data.self_service_order)).toEqual(report);
});

// A row holds the error code, the text that is shown, and the entrance and failure reason of the
// escalation. KITCHEN_CLOSED is the one code here that is also sent as the reason.
test.each([
  ['KITCHEN_CLOSED', /issue placing your replacement/, 'REMAKE_ERROR', 'KITCHEN_CLOSED'],
  ['SELF_SERVICE_BLOCKED', /issues with your last few orders/, 'FREQUENT_SELF_SERVICE_ACTIVITY', null],
  ['ALL_ISSUE_ITEM_RESOLVED', /has already been resolved\./, 'HELP_WITH_RESOLVED_ORDER', null],
])('a remake that is rejected with %s leads to a person', async (code, text, entrance, reason) => {
  await reachOffer();
  backend.faults.add(REMAKE, rejection(code));
  press('Send a replacement');
  // Here something with a close button comes first, and the press on it makes way for the page
  // with the text.
  if (code === 'ALL_ISSUE_ITEM_RESOLVED') press(await screen.findByTestId('close_button'));
  await screen.findByText(text);
  press('Text with us');
  await settle();
  expect(bodiesOf('/self-service/escalation')).toMatchObject([
    { order_id: ORDER, business_entrance: entrance, self_service_failure_reason: reason },
  ]);
});

test('a refund whose response was lost was made, also while another order is replaced, and can’t be rated', async () => {
  // With another remake already among the orders, the lost refund still has to end on the refund
  // page and not be taken for a replacement.
  placeOrder(backend, { isRemake: true });
  await reachOffer();
  press('Issue a refund');
  backend.faults.add(REFUND, lost, 1);
  await pressShown('Refund with credits');
  await screen.findByText('Your refund has been processed');
  press('support_close_button');
  // Closing ends at Support with nothing on top of it, whereas a refund whose response arrived
  // goes on to the rating.
  expect(pages()).toEqual(['HomePage', 'Support']);
});

test('a replacement whose response was lost is tracked, not refunded', async () => {
  await reachOffer();
  backend.faults.add(REMAKE, lost, 1);
  press('Send a replacement');
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'Support', 'OrderProcessing']));
  // The lost response couldn't give the id of the new order, yet the tracking page has to open
  // with it.
  expect(Navigation.currentRoute?.params).toMatchObject({ orderId: allOrdersOf(backend).at(-1)?.id });
});

test.each([
  ['Send a replacement', REMAKE],
  ['Refund with credits', REFUND],
])('"%s" for items that are settled by now says so, and reports no success', async (label, path) => {
  await reachOffer();
  if (path === REFUND) press('Issue a refund');
  backend.faults.add(path, 'repeated', 1);
  await pressShown(label);
  await pressShown('Got it');
  await waitFor(() => expect(pages().at(-1)).toBe('HelpWithAnOrderSendSMS'));
  // This request settled nothing itself, so no completion may be logged.
  expect(eventsNamed('Self_Service_Completed')).toEqual([]);
});

test('who goes back before the offer has come is followed by no page', async () => {
  const preview = `/self-service/completed-order/${ORDER}/remake-or-refund/preview`;
  // Holds the response back until `respond` is called, which leaves time to go back while the
  // preview is on its way.
  const respond = backend.faults.hold(preview);
  await chooseItems(SHAWARMA);
  await describeUnit([MISSING], 'Not in the bag');
  // Without this wait the customer could leave before the request is sent, and the test would
  // prove nothing about a late response.
  await waitFor(() => expect(requestsTo(preview)).toHaveLength(1));
  act(Navigation.goBack);
  // Taken after going back, as the stack that the late response must leave alone.
  const stack = pages();
  respond();
  await settle();
  expect(pages()).toEqual(stack);
});

test.each([
  ['Send a replacement', REMAKE, 'KITCHEN_CLOSED'],
  ['Refund with credits', REFUND, 'SELF_SERVICE_BLOCKED'],
])('who goes back after "%s" is followed by no page when it is rejected', async (label, path, code) => {
  await reachOffer();
  if (path === REFUND) press('Issue a refund');
  const respond = backend.faults.hold(path, { status: 400, body: { error_code: code } });
  await pressShown(label);
  await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
  act(Navigation.goBack);
  const stack = pages();
  respond();
  // The rejection is still told in a message. Waiting for it makes sure that the response has been
  // handled before the stacks are compared.
  await screen.findByTestId('error_message');
  expect(pages()).toEqual(stack);
});

test('an option value is picked with its portions, and dropped by its own row', () => {
  const value = { option_value_id: 'a', option_value_name: 'Falafel', quantity: 3 };
  // Without a number of portions a pick starts at 1, not at the 3 that the value carries. Picking
  // it again with 2 replaces the entry, and picking it again without a number removes it.
  const one = pickOptionValue([], value);
  expect([one, pickOptionValue(one, value, 2), pickOptionValue(one, value)]).toEqual([
    [{ ...value, quantity: 1 }],
    [{ ...value, quantity: 2 }],
    [],
  ]);
});
