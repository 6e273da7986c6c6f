/*
 * Explains a delivery fee inside ActionSheetV2, with one wording for `isHDR` and another that
 * names the order threshold and links to an article. If the membership product waives the small
 * order fee, an offer with its own link follows under either wording. Both links first go back,
 * which removes the sheet, and then open their page from a timer. The hooks are handed to
 * ActionSheetV2 for its close control.
 */
import { StyleSheet } from 'react-native';
import { MembershipLandingPageSource, PageSources } from '@/analytics/PageSources';
import { appConfig } from '@/platform/appConfig';
import type { EligibleMembershipProductRecord } from '@/service/api/records/price';
import { getLandingPageEntrySource } from '@/service/landingPageEntrySource';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TolvikFeeTypeView } from '@/shared/vocabulary';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { ActionSheetV2 } from './ActionSheetV2';
import { type HopUpHooks, useOwnGuard } from './closing';

type MembershipProduct = Pick<EligibleMembershipProductRecord, 'used_to_be_member' | 'waive_fees'>;

export interface SmallOrderModalProps extends HopUpHooks {
  /** The cart comes from a kitchen of our own. */
  isHDR?: boolean;
  eligible_membership_product?: MembershipProduct | null;
  /** In dollars. */
  deliveryFee: number;
  /**
   * In dollars too, and printed with two decimals: 15 becomes $15.00. The `isHDR` wording does not
   * use it.
   */
  thresholdAmount: number;
}

/**
 * Has to run while the sheet is on top, because going back removes whatever is there. The article
 * opens 200 ms later.
 */
function openFeesArticle(): void {
  Navigation.goBack();
  setTimeout(() => Navigation.switch('CommonWebView', { url: appConfig.feesArticleURL }), 200);
}

function openMembership({ used_to_be_member }: MembershipProduct): void {
  const landingPageSource = MembershipLandingPageSource.TOOLTIP;
  Navigation.goBack();
  // Set before the timer starts, so the source is in place when the landing page opens.
  PageSources.landingPageSource = landingPageSource;
  // The entry source is worked out when the timer fires, with the sheet already gone: over
  // ShopCart it comes out as SHOP_CART.
  setTimeout(
    () =>
      Navigation.switchV2({
        name: used_to_be_member ? 'MembershipLanding' : 'NonMembership',
        params: { landingPageSource, entrySource: getLandingPageEntrySource() },
      }),
    100,
  );
}

/** Explains the delivery fee of a cart. */
export function SmallOrderModal({
  isHDR = false,
  eligible_membership_product: membership,
  deliveryFee,
  thresholdAmount,
  ...hooks
}: SmallOrderModalProps) {
  // A fee of 2.5 is shown as $2.50.
  const fee = `$${deliveryFee.toFixed(2)}`;
  // Hooks have to run in the same order on each render, so this stands outside the `isHDR` branch,
  // although the link appears in just one wording.
  const openArticle = useOwnGuard(openFeesArticle);

  // A null product or a missing `waive_fees` makes the offer's condition undefined, which renders
  // nothing.
  return (
    <ActionSheetV2
      {...hooks}
      pageID="DELIVERY_FEE_TOOLTIP_HOPUP"
      title={isHDR ? 'DELIVERY FEE' : 'SMALL ORDER DELIVERY FEE'}
    >
      {isHDR ? (
        <Text style={FontStyle.ParagraphSmall}>
          A delivery fee of {fee} will be applied to all delivery orders.
        </Text>
      ) : (
        <Text {...testID('context_on_delivery_fee_tooltip_hopup')} style={FontStyle.ParagraphSmall}>
          A Small Order Delivery Fee of {fee} has been applied to this order because your subtotal is below $
          {thresholdAmount.toFixed(2)}. You can remove this fee by adding more items to your cart. Learn more
          about our fees{' '}
          <Text role="link" style={styles.link} onPress={openArticle}>
            here
          </Text>
          .
        </Text>
      )}
      {membership?.waive_fees?.includes(TolvikFeeTypeView.SMALL_ORDER_DELIVERY_FEE) && (
        <Text style={styles.offer}>
          Order with no fees when you become a Tolvik+ member.{' '}
          <Text
            role="link"
            style={[styles.link, styles.underlined]}
            onPress={guarded(() => openMembership(membership))}
          >
            Learn more
          </Text>
        </Text>
      )}
    </ActionSheetV2>
  );
}

const styles = StyleSheet.create({
  link: { ...FontStyle.ParagraphSmall, color: Color.Text.Interactive },
  underlined: { textDecorationLine: 'underline' },
  offer: { ...FontStyle.ParagraphSmall, marginTop: scale(22) },
});
