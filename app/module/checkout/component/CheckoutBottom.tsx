/*
 * Draws the bar at the bottom of the checkout page: a notice or a membership offer, and below it
 * the button that places the order. It reads the checkout module's state and draws nothing until
 * there are prices. A press goes through placeOrder, which either closes the keyboard or
 * dispatches checkPlaceOrder; whether the button can be pressed is left to checkDisabled.
 */
import { StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { MembershipOffer } from '@/module/cart';
import { PlaceOrderButton } from '@/module/payment';
import { dismissKeyboard, isKeyboardShown } from '@/platform/native/keyboard';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CheckoutUtil, isPickup } from '../CheckoutUtil';
import { checkoutActions } from '../index';
import { checkDisabled } from '../placing/checkDisabled';
import type { CheckoutDataRecord } from '../type';

const ALCOHOL_NOTICE =
  'By placing your order, you agree that you are 21+ and will show a valid ID upon order receipt';

interface SummaryProps {
  checkoutData: CheckoutDataRecord;
}

/** A tip that is being typed is sent only when the keyboard closes, so that is all that the first press does. */
const placeOrder = () =>
  PreventDoublePress.onPress(() =>
    isKeyboardShown() ? dismissKeyboard() : dispatch(checkoutActions.checkPlaceOrder(true)),
  );

/**
 * Alcohol is enough by itself, whereas the pickup text needs both the brand category and a pickup
 * order.
 */
const checkBannerShow = (summary: CheckoutDataRecord): boolean =>
  summary.has_alcohol_item || (GlobalUtil.checkIsMP(summary.brand_category) && isPickup(summary));

/**
 * Must be drawn only when checkBannerShow is true. It tests for alcohol alone, so every other
 * order gets the pickup text. An order that meets both conditions shows the alcohol notice.
 */
const Banner = ({ checkoutData }: SummaryProps) => (
  <View style={styles.banner}>
    {checkoutData.has_alcohol_item ? (
      <Text {...testID('alcohol_desc_on_checkout_page')} style={styles.notice}>
        {ALCOHOL_NOTICE}
      </Text>
    ) : (
      <>
        <Text style={FontStyle.ParagraphXSmallMed}>This is a local restaurant pickup order</Text>
        <Text style={styles.notice}>
          Pick up this order at {CheckoutUtil.getAddressInfoData(checkoutData).name}
        </Text>
      </>
    )}
  </View>
);

export function CheckoutBottom() {
  // checkLoading is split off for the button, and the remaining fields are passed on whole to
  // checkDisabled. A field that checkDisabled comes to need has to be added to this list.
  const { checkLoading, ...state } = useModuleState('checkout', [
    'checkoutData',
    'payment_method',
    'credit_card',
    'isSupportNativePay',
    'checkLoading',
  ]);
  const { checkoutData, payment_method } = state;
  const prices = checkoutData?.price_summary;
  // Covers missing checkout data as well as missing prices, so the code below can use checkoutData
  // without a null check.
  if (!prices) return null;
  // The banner takes the place of the offer: an eligible product is shown only when there is no
  // banner.
  const hasBanner = checkBannerShow(checkoutData);
  const offer = checkoutData.eligible_membership_product;

  return (
    <View style={styles.bar}>
      {hasBanner && <Banner checkoutData={checkoutData} />}
      {!hasBanner && offer && (
        <MembershipOffer
          offer={offer}
          brandCategory={checkoutData.formatted_brand_category}
          innerTestID="checkout_page"
        />
      )}
      <View style={[styles.buttonFrame, hasBanner && styles.underBanner]}>
        <PlaceOrderButton
          method={payment_method}
          total={prices.total}
          disabled={checkDisabled(state)}
          loading={checkLoading}
          onPress={placeOrder}
        >
          {`Place Order — ${prices.formatted_total ?? ''}`}
        </PlaceOrderButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: Color.Background.Default, ...CommonStyles.shadowBlack10 },
  banner: { alignItems: 'center', paddingTop: scale(14), paddingHorizontal: CommonStyles.padding },
  notice: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued, textAlign: 'center' },
  buttonFrame: { padding: CommonStyles.padding, paddingBottom: scale(32) },
  underBanner: { paddingTop: scale(10) },
});
