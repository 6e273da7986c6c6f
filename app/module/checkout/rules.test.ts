import { checkDisabled } from './placing/checkDisabled';
import { getETAData, leadTimeNote } from './time/times';
import type { CheckoutDataRecord, EtaTimeRangeRecord } from './type';

type Payment = Omit<Parameters<typeof checkDisabled>[0], 'checkoutData'>;

const card = { id: 'card', credit_card_info: 'Visa - 4242', is_expired: false };
const free = { price_summary: { total: 0 } };
const spot = { address: { corporate_client_id: 'spot' } };
const slot = { schedule_option: { selected_time_slot: {}, any_time_slot_available: true } };

test.each<[string, object, Partial<Payment>, boolean]>([
  ['an ordinary order', {}, {}, false],
  ['a delivery without an address', { address: null }, {}, true],
  ['a pickup without an address', { address: null, dining_option: 'PICKUP' }, {}, false],
  ['no method', {}, { payment_method: null }, true],
  ['no method and nothing to pay', free, { payment_method: null }, false],
  ['an expired card', {}, { credit_card: { ...card, is_expired: true } }, true],
  ['a wallet that the phone lacks', {}, { payment_method: 'APPLE_PAY' }, true],
  ['the same with nothing to pay', free, { payment_method: 'APPLE_PAY' }, false],
  ['alcohol with too little food', { allow_alcohol: false }, {}, true],
  ['a slot that is needed', { supported_schedule_types: ['SCHEDULED'] }, {}, true],
  ['a slot that is chosen', { supported_schedule_types: ['SCHEDULED'], ...slot }, {}, false],
  ['a slot that has gone', { schedule_error_message_code: 'TIME_SLOT_NO_LONGER_AVAILABLE' }, {}, true],
  ['an organisation without slots', spot, {}, true],
  ['an organisation with a slot', { ...spot, ...slot }, {}, false],
])('whether the order button is disabled for %s', (_name, summary, payment, isDisabled) => {
  const usual = { address: {}, dining_option: 'DELIVERY', allow_alcohol: true, price_summary: { total: 12 } };
  const disabled = checkDisabled({
    checkoutData: { ...usual, ...summary } as CheckoutDataRecord,
    payment_method: 'CREDIT_CARD',
    credit_card: card,
    isSupportNativePay: false,
    ...payment,
  });
  expect(disabled).toBe(isDisabled);
});

const range = (from: number, to: number) =>
  ({ min_time_in_minutes: from, max_time_in_minutes: to }) as EtaTimeRangeRecord;

test.each([
  [range(30, 45), range(15, 25), '15-25 min', '30-45 min'],
  [range(30, 45), range(30, 45), '30-45 min', null],
  [range(30, 45), null, '30-45 min', null],
  [null, null, '', null],
])('the estimates %j and %j read %j, with %j struck through', (normal, fast, ETA, originalETA) => {
  const texts = getETAData({ normal_eta_time_range: normal, fast_pass_eta_time_range: fast });
  expect(texts).toEqual({ ETA, originalETA });
});

test('the lead time is rounded up to hours', () => {
  const list = {
    time_slots: [],
    schedule_cut_off_in_minutes: 121,
    schedule_start_time: new Date(2026, 4, 12, 7),
  };
  expect(leadTimeNote(list)).toBe('Schedule an order 3 hours in advance, starting at 7:00am everyday.');
});
