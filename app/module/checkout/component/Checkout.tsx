/*
 * Lays out the checkout page from the module's state: address, time, tip, payment, promo code,
 * order lines and amounts, with CheckoutBottom underneath. The summary is read once at the top and
 * handed down to the sections, while the payment section reads its method and card from the state
 * itself. Changes leave as dispatched actions. Until a summary with prices exists, the page shows
 * an empty screen or an error with a retry.
 */
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/component';
import { KeyboardAwareScrollView } from '@/component/Keyboard/KeyboardAwareScrollView';
import { LoadError } from '@/component/LoadError/LoadError';
import { dispatch, useModuleState } from '@/framework';
import { AddPromo, AmountView, CheckoutClosingHours, PromoUtil } from '@/module/cart';
import { PaymentMethod } from '@/module/payment';
import { dismissKeyboardOnDrag } from '@/platform/view/dismissKeyboardOnDrag';
import { scale } from '@/shared/scale';
import { checkoutModule } from '../CheckoutModule';
import { isTolvikSpot } from '../CheckoutUtil';
import { checkoutActions } from '../index';
import { openPaymentChooser } from '../navigation';
import { EstimateTime } from '../time/component/EstimateTime';
import type { CheckoutDataRecord } from '../type';
import { Address } from './Address';
import { CheckOrderSummary } from './CheckOrderSummary';
import { CheckoutAddTip } from './CheckoutAddTip';
import { CheckoutBottom } from './CheckoutBottom';
import { sectionStyles } from './sectionStyles';

/**
 * Shared by the waiting screen and the full page, so the title stays the same when one replaces
 * the other.
 */
const titleConfig = { title: 'CHECKOUT' };

interface SummaryProps {
  checkoutData: CheckoutDataRecord;
}

/**
 * The method and card come from the module's state, not from the summary, and the same pair is
 * passed to the payment chooser.
 */
function Payment({ total }: { total: number }) {
  const payment = useModuleState('checkout', ['payment_method', 'credit_card']);
  // With nothing to pay and no method chosen, the section is left out. A total of 0 with a chosen
  // method still shows it, and so does a missing method with a total above 0.
  if (!payment.payment_method && total === 0) return null;
  return (
    <>
      <PaymentMethod {...payment} onPress={() => openPaymentChooser(payment)} />
      <View style={sectionStyles.divider} />
    </>
  );
}

/**
 * PromoUtil is imported from the cart module here; the object of that name in the checkout folder
 * has no appliedCodeOf. Applying passes onResponse along with the action, while removing reports
 * nothing back.
 */
const AddPromoByCheckout = ({ checkoutData: { promotion } }: SummaryProps) => (
  <AddPromo
    code={PromoUtil.appliedCodeOf(promotion)}
    isCheckout
    innerTestId="checkout_page"
    applyCode={(code, onResponse) => dispatch(checkoutActions.applyPromotionCode(code, onResponse))}
    removeCode={() => dispatch(checkoutActions.removePromotionCode())}
  />
);

/**
 * The promotion may be missing, in which case its expiry date and description arrive as undefined.
 * isHDR is derived from whether the summary has kitchen data, not from the brand category.
 */
const Amounts = ({ checkoutData: summary }: SummaryProps) => (
  <AmountView
    isCheckout
    price_summary={summary.price_summary}
    hasAlcoholItem={summary.has_alcohol_item}
    expiresDate={summary.promotion?.promotion_code_expires_date}
    promotion_description={summary.promotion?.promotion_description}
    formatBrandCategory={summary.formatted_brand_category}
    donation_organization={summary.donation_organization}
    isHDR={!!summary.hdr_info}
    eligible_membership_product={summary.eligible_membership_product}
    diningOption={summary.dining_option}
    tolvik_spot_credit_configuration={summary.tolvik_spot_credit_configuration}
    isTolvikSpot={isTolvikSpot(summary)}
  />
);

function CheckoutPage() {
  const { checkoutData, loading, hasLoadFailed } = useModuleState('checkout', [
    'checkoutData',
    'loading',
    'hasLoadFailed',
  ]);
  // Prices are required as well as the summary, because the sections below read
  // price_summary.total without a check.
  if (!checkoutData?.price_summary) {
    const loadAgain = () => dispatch(checkoutActions.getCheckoutData({ firstEnter: true }));
    // The screen stays blank only during a load with no failure recorded. A failure shows the
    // error even while loading is true, and so does having no summary with no load under way.
    return (
      <Screen titleConfig={titleConfig}>
        {(hasLoadFailed || !loading) && <LoadError onRetry={loadAgain} />}
      </Screen>
    );
  }
  // An organisation's delivery point gets neither the closing hours nor the tip section, even when
  // tip options are present.
  const isSpot = isTolvikSpot(checkoutData);

  // While a load runs, the sections keep showing the summary at hand and only CheckoutBottom is
  // removed. With keyboardShouldPersistTaps set to 'handled', a press on a button works at once
  // while the keyboard is open.
  return (
    <Screen titleConfig={titleConfig} pageTestID="CHECKOUT_PAGE">
      {!isSpot && (
        <CheckoutClosingHours cart_restaurants={checkoutData.cart_restaurants} style={styles.closing} />
      )}
      <KeyboardAwareScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        {...dismissKeyboardOnDrag}
        style={styles.sections}
      >
        <Address checkoutData={checkoutData} />
        <EstimateTime checkoutData={checkoutData} />
        {!isSpot && !!checkoutData.tip_options?.length && <CheckoutAddTip checkoutData={checkoutData} />}
        <Payment total={checkoutData.price_summary.total} />
        <AddPromoByCheckout checkoutData={checkoutData} />
        <CheckOrderSummary checkoutData={checkoutData} />
        <Amounts checkoutData={checkoutData} />
        <View style={styles.end} />
      </KeyboardAwareScrollView>
      {!loading && <CheckoutBottom />}
    </Screen>
  );
}

/**
 * Use this wrapped component for the route; CheckoutPage alone isn't attached to checkoutModule.
 */
export const Checkout = checkoutModule.attachLifecycle(CheckoutPage);

const styles = StyleSheet.create({
  closing: { marginBottom: scale(24) },
  sections: { flex: 1 },
  end: { height: scale(30) },
});
