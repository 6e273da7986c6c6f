/*
 * Renders whole price summaries and compares their rows, in order, with short strings that hold
 * the test ID, the amounts and whether they are green. The tables cover ordinary orders,
 * marketplace receipts and meal kits, chiefly the cases in which an amount is zero, missing or
 * waived. The last test goes through Navigation instead: it presses help icons and follows a link
 * out of a sheet. Since `rows` reads the IDs that OrderAmountItem derives from labels, a changed
 * label changes the expected strings too.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { mParticleStandIn as analytics } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { renderPages } from '@test/renderPages';
import { OrderAmount, type OrderAmountProps } from './OrderAmount';
import { OrderAmountContext } from './OrderAmountContext';
import { OrderAmountUtil } from './OrderAmountUtil';
import { YKOrderAmount, type YKOrderAmountProps } from './YKOrderAmount';

// The event list is shared by the whole module, so it is emptied in place; events left from an
// earlier test would break the exact comparison below.
beforeEach(() => {
  jest.useFakeTimers();
  analytics.events.length = 0;
});
afterEach(() => jest.useRealTimers());

/**
 * Joins nested texts in order, so a struck '$3', the space and '$0.00' become "$3 $0.00".
 */
const wordsOf = ({ children }: ReactTestInstance): string =>
  children.map((child) => (typeof child === 'string' ? child : wordsOf(child))).join('');

/**
 * Styles arrive as nested arrays in which later entries win; flattening gives the colour that
 * finally applies.
 */
const isGreen = ({ props }: ReactTestInstance) =>
  StyleSheet.flatten(props.style).color === Color.Text.Highlight;

/** Each row's test id with its amounts; green ones in brackets. */
const rows = () =>
  screen.getAllByTestId(/_text/).map((value) => {
    const words = wordsOf(value);
    // 'small_order fee_text' with a green '$0.00' becomes "small_order fee: ($0.00)".
    return `${value.props.testID.replace('_text', '')}: ${isGreen(value) ? `(${words})` : words}`;
  });

/**
 * The struck "$3" expected below comes from here, as the summary has no such amount.
 */
const fee = { delivery_fee: 3, threshold_amount: 20 };

// Zero is treated row by row: promotion, tax and credit stay, while tip, donation, gift card and
// On The House go. In the waived case '$3.99' beats '$2.99', and the tax row isn't green despite
// its struck '$6.00', because its label isn't one that `isReduction` knows.
test.each<[string, Partial<OrderAmountProps>, string[]]>([
  ['nothing but a missing tax', {}, ['tax: ---']],
  [
    'amounts of zero',
    {
      priceSummary: {
        formatted_promotion_amount: '$0.00',
        formatted_on_the_house: '-$0.00',
        formatted_delivery_fee: '$0.00',
        formatted_tax: '$0.00',
        formatted_tip: '$0.00',
        formatted_credit: '$0.00',
        formatted_donation: '$0.00',
        formatted_gift_card: '-$0.00',
      },
    },
    ['promotion: ($0.00)', 'tax: $0.00', 'credit: ($0.00)'],
  ],
  [
    'a free delivery to an organisation',
    { isTolvikSpot: true, priceSummary: { formatted_delivery_fee: '$0.00', formatted_tax: '$1.00' } },
    ['delivery_fee: $0.00', 'tax: $1.00'],
  ],
  [
    'fees that the membership waived',
    {
      small_order_delivery_fee_configuration: fee,
      priceSummary: {
        formatted_small_order_delivery_fee: '$0.00',
        is_small_order_delivery_fee_waived: true,
        formatted_delivery_fee: '$0.00',
        formatted_waived_delivery_fee: '$2.99',
        formatted_membership_waived_delivery_fee: '$3.99',
        formatted_tax_and_service_fee: '$4.00',
        formatted_original_tax_and_service_fee: '$6.00',
        formatted_waived_service_fee: '$2.00',
      },
    },
    ['small_order fee: ($3 $0.00)', 'delivery_fee: ($3.99 $0.00)', 'taxes_& fees: $6.00 $4.00'],
  ],
  [
    'a small-order fee of zero that nobody waived',
    {
      small_order_delivery_fee_configuration: fee,
      priceSummary: { formatted_small_order_delivery_fee: '$0.00', formatted_tax: '$1.00' },
    },
    ['tax: $1.00'],
  ],
])('shows %s', (_name, props, shown) => {
  render(<OrderAmount priceSummary={{}} {...props} />);
  // The subtotal row appears even without an amount, which leaves nothing after its colon.
  expect(rows()).toEqual(['subtotal: ', ...shown]);
});

// A delivery fee of '$0.00' reads "None" without a discount, whereas the service fee shows its
// struck '$2.00' and '$0.00'. The zero promotion gets no row here, unlike in an ordinary order.
test.each([
  [{}, ['service_fee: None']],
  [
    {
      formatted_promotion: '$0.00',
      formatted_delivery_fee: '$0.00',
      member_discount_price_summary: { formatted_member_discount_service_fee: '$2.00' },
    },
    ['delivery_fee: None', 'service_fee: ($2.00 $0.00)'],
  ],
])('a marketplace receipt of %j shows %j', (summary, shown) => {
  render(
    <OrderAmountContext value={{ isMKP: true }}>
      <OrderAmount priceSummary={OrderAmountUtil.mkpOrderDetailData(summary, true, null)} />
    </OrderAmountContext>,
  );
  expect(rows()).toEqual(['subtotal: ', ...shown, 'tax: ---']);
});

/**
 * The numeric fields are zero throughout, so the amounts expected below can come from the
 * formatted ones alone.
 */
const mealKit: YKOrderAmountProps['priceSummary'] = {
  total: 0,
  total_full: 0,
  subtotal: 0,
  credit: 0,
  gift_card: 0,
  delivery_fee: 0,
  promotion_amount: 0,
  minimum_order_amount: 0,
  formatted_subtotal: '$63.90',
  formatted_original_subtotal: '$71.00',
  formatted_promotion_amount: '-$0.00',
  formatted_delivery_fee: '$0.00',
  formatted_tax: '$0.00',
  formatted_credit: '$0.00',
};

// The original subtotal of '$71.00' is struck through for the subscription but left out for the
// single purchase, though both get the same summary. Zero tax and promotion give no row; zero
// credit does.
test.each([
  ['ONE_TIME_PURCHASE', undefined, ['subtotal: $63.90', 'credit: ($0.00)']],
  [
    'SUBSCRIBE_AND_SAVE',
    '$6.99',
    ['subtotal: $71.00 $63.90', 'delivery_fee: ($6.99 $0.00)', 'credit: ($0.00)'],
  ],
] as const)('a meal kit by %s with a waived delivery of %s', (cart_program, waived, shown) => {
  const priceSummary = { ...mealKit, formatted_waived_delivery_fee: waived };
  render(<YKOrderAmount priceSummary={priceSummary} cart_program={cart_program} />);
  expect(rows()).toEqual(shown);
});

test('a help mark reports its press and opens its sheet, whose links lead on', () => {
  // SMALL_ORDER_FEE has to be in the list, or the sheet would have no "Learn more" to press.
  const Amounts = () => (
    <OrderAmountContext value={{ isMKP: true, formatBrandCategory: 'Delivery' }}>
      <OrderAmount
        priceSummary={{ formatted_promotion_amount: '-$3.00', formatted_small_order_fee: '$2.00' }}
        expiresDate={new Date(2024, 6, 4)}
        memberStatus="ACTIVE"
        membershipCanWaivedFees={['SMALL_ORDER_FEE']}
        smallOrderFeeConfig={{ origin_fee_amount: 2, order_threshold_amount: 12.5 }}
      />
    </OrderAmountContext>
  );
  renderPages('Checkout', 'MembershipLanding');
  act(() => Navigation.modal(Amounts, {}));
  // The second of fake time also outlasts the 100 ms that the small-order sheet waits before it
  // opens the membership page.
  const press = (element: ReactTestInstance) => {
    fireEvent.press(element);
    act(() => jest.advanceTimersByTime(1000));
  };

  press(screen.getByTestId('promotion_tooltip'));
  expect(analytics.events.map(({ name }) => name)).toEqual(['Promo_Code_Tooltip_Clicked']);
  // Months count from 0 in `Date`, so month 6 is July.
  expect(screen.getByText(/Code expires on 7\/4\/24\. Code may not/)).toBeOnTheScreen();

  // Closes the promotion sheet, so that the next press starts from the amounts again.
  act(() => Navigation.goBack());
  press(screen.getByTestId('small_order fee_tooltip'));
  expect(screen.getByText(/Fee of \$2\.00 has .* below \$12\.50\./)).toBeOnTheScreen();
  press(screen.getByText('Learn more'));
  expect(Navigation.routes.at(-1)).toMatchObject({
    name: 'MembershipLanding',
    params: { isMKP: true, landingPageSource: 'Tooltip' },
  });
});
