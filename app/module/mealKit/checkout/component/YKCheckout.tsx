/*
 * Renders the checkout page from the `data` record in the `ykCheckout` module state and turns taps
 * into dispatched actions or navigation. The sections take the whole record as a prop, so a choice
 * shows up here once the module state holds a changed record. The summary and the footer with the
 * order button depend on prices and stay away until `hasPrices` accepts the record.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Screen } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { AddPromo, PromoUtil } from '@/module/cart';
import { PaymentMethod, PlaceOrderButton } from '@/module/payment';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKCheckoutActions as actions } from '../../common/actions';
import { OrderMinimumBanner } from '../../common/component/OrderMinimumBanner';
import { sectionStyles } from '../../common/styles';
import { YKCheckoutUtil } from '../../common/YKCheckoutUtil';
import type { YKCheckoutRecord, YKPricedCheckoutRecord } from '../../order/type';
import { hasPrices, isPlacingDisabled } from '../checkDisabled';
import { openPaymentChooser } from '../navigation';
import { ykCheckoutModule } from '../YKCheckoutModule';
import { Address, ChooseDeliveryDate, ChooseDeliveryTime } from './delivery';
import { OrderSummary } from './OrderSummary';

interface SectionProps {
  data: YKCheckoutRecord;
}

/**
 * One guarded function for the whole module, so a re-render of the button does not bring a fresh
 * guard with it.
 */
const placeOrder = guarded(() => dispatch(actions.checkPlaceOrder()));

/**
 * The same pair is displayed and handed to the chooser, so the chooser starts from the payment
 * that the customer sees here.
 */
function Payment({ data }: SectionProps) {
  const payment = { payment_method: data.final_payment_method, credit_card: data.credit_card };
  return (
    <>
      <PaymentMethod
        {...payment}
        style={styles.inset}
        titleStyle={sectionStyles.eyebrow}
        onPress={() => openPaymentChooser(payment)}
      />
      <View style={sectionStyles.divider} />
    </>
  );
}

/**
 * `onResponse` travels along with the code, so the promo field gets its answer from the action's
 * handler and not from this component.
 */
const AddPromoByYKCheckout = ({ data }: SectionProps) => (
  <AddPromo
    code={PromoUtil.appliedCodeOf(data.promotion)}
    innerTestId="checkout_page"
    applyCode={(code, onResponse) => dispatch(actions.applyPromotionCode(code, onResponse))}
    removeCode={() => dispatch(actions.removePromotionCode())}
  />
);

/**
 * Needs a priced record, because `prices.total` is read without a check.
 */
function PlaceOrderCTA({ data }: { data: YKPricedCheckoutRecord }) {
  const { checkLoading } = useModuleState('ykCheckout', ['checkLoading']);
  const { price_summary: prices, final_payment_method: method } = data;
  const isSubscription = YKCheckoutUtil.isSubscribeOrder(data.cart_program);
  // A one-off order carries its total in the label, as in `Place Order — $42.10`, and a
  // subscription leaves it out. `walletText` stays undefined for a one-off order, which leaves the
  // wording to the button.
  return (
    <PlaceOrderButton
      method={method}
      total={prices.total}
      walletText={isSubscription ? 'Order and subscribe with' : undefined}
      disabled={isPlacingDisabled(data)}
      loading={checkLoading}
      onPress={placeOrder}
    >
      {isSubscription ? 'Place order and subscribe' : `Place Order — ${prices.formatted_total ?? ''}`}
    </PlaceOrderButton>
  );
}

/**
 * Rendered beside the `ScrollView` and not inside it, so the order button does not scroll away
 * with the sections.
 */
const PlaceOrder = ({ data }: { data: YKPricedCheckoutRecord }) => (
  <View style={sectionStyles.footer}>
    <OrderMinimumBanner
      differenceAmount={data.price_summary.formatted_minimum_order_amount_difference}
      minimumAmount={data.price_summary.minimum_order_amount}
    />
    <View style={sectionStyles.buttons}>
      <PlaceOrderCTA data={data} />
    </View>
  </View>
);

function YKCheckoutComponent() {
  const { data } = useModuleState('ykCheckout', ['data']);
  // Until the record has arrived there is nothing to show, so the page is an empty screen without
  // a title or a test ID.
  if (!data) return <Screen />;
  // `hasPrices` is asked twice, because the summary scrolls with the sections while the order
  // button stands below them. For `PlaceOrder` it also narrows the record to the priced type that
  // its props demand.
  return (
    <Screen titleConfig={{ title: 'Checkout' }} pageTestID="YK_CHECKOUT_PAGE">
      <ScrollView showsVerticalScrollIndicator={false}>
        <Address data={data} />
        <ChooseDeliveryDate data={data} />
        <ChooseDeliveryTime data={data} />
        <Payment data={data} />
        <AddPromoByYKCheckout data={data} />
        {hasPrices(data) && <OrderSummary data={data} />}
      </ScrollView>
      {hasPrices(data) && <PlaceOrder data={data} />}
    </Screen>
  );
}

/**
 * Use this export for the page. The bare component only reads the state and starts no load itself.
 */
export const YKCheckout = ykCheckoutModule.attachLifecycle(YKCheckoutComponent);

const styles = StyleSheet.create({ inset: { paddingHorizontal: scale(24) } });
