/*
 * Lays out a price summary as rows, from the subtotal down to the entries of
 * `auth_amount_changes`. It adds nothing up: the amounts come as finished texts, each row's
 * presence hangs on its own fields, and the order of the JSX is the order on screen. `isMKP` is
 * read from OrderAmountContext, not from the props, and picks MarketplaceFees or DeliveryFeeItem,
 * so a marketplace order needs the provider around this component. The tax row and Reductions
 * follow in both cases.
 */
import { use } from 'react';
import type { DonationTooltipSource } from '@/analytics/TooltipEvent';
import { hybridSvg } from '@/resources/icons/featureSvg';
import type {
  DonationOrganizationRecord,
  EligibleMembershipProductRecord,
  SmallOrderDeliveryFeeConfigurationRecord,
  TolvikSpotCreditConfigurationRecord,
} from '@/service/api/records/price';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { DonationUtil } from '../DonationView/DonationUtil';
import { styles } from './amountStyles';
import { AmountType } from './AmountType';
import { checkAmount } from './checkAmount';
import { DeliveryFeeItem } from './DeliveryFeeItem';
import { MarketplaceFees, type MarketplaceMembership } from './MarketplaceFees';
import { OrderAmountContext } from './OrderAmountContext';
import { OrderAmountItem } from './OrderAmountItem';
import type { PriceRowsSummary } from './OrderAmountUtil';
import { PromoItem, type PromotionTerms } from './PromoItem';
import { SmallOrderAmountItem } from './SmallOrderAmountItem';
import { SpotDiscountSheet } from './SpotDiscountSheet';
import { struck } from './struck';
import { TaxItem } from './TaxItem';

/**
 * The inherited membership fields matter to marketplace orders alone, and the promotion terms go
 * to PromoItem.
 */
export interface OrderAmountProps extends MarketplaceMembership, PromotionTerms {
  priceSummary: PriceRowsSummary;
  /**
   * Passed on with the press that explains the donation.
   */
  source?: DonationTooltipSource;
  formatBrandCategory?: string;
  /**
   * Without it, or with a `delivery_fee` of 0 in it, the summary's small-order delivery fee isn't
   * shown at all.
   */
  small_order_delivery_fee_configuration?: Maybe<SmallOrderDeliveryFeeConfigurationRecord>;
  isHDR?: boolean;
  eligible_membership_product?: Maybe<EligibleMembershipProductRecord>;
  diningOption?: Maybe<TolvikDiningOptionView>;
  donation_organization?: Maybe<DonationOrganizationRecord>;
  /** Explains why credit doesn't cover everything. */
  creditPress?: () => void;
  /**
   * Fills the sheet behind the spot discount. Without it the discount still shows, but has no help
   * icon.
   */
  tolvik_spot_credit_configuration?: Maybe<TolvikSpotCreditConfigurationRecord>;
  /**
   * Keeps the delivery row even when the fee is '$0.00' and nobody waived it.
   */
  isTolvikSpot?: boolean;
}

/** The rows of an order's price summary; the parent adds the total. */
export function OrderAmount(props: OrderAmountProps) {
  const { priceSummary: summary, isTolvikSpot = false } = props;
  const { isMKP } = use(OrderAmountContext);
  // An ordinary order shows a promotion as soon as there is a text, even '$0.00'; a marketplace
  // order has it pass `checkAmount` first, which drops the zero.
  const hasPromotion = isMKP
    ? checkAmount(summary.formatted_promotion_amount)
    : !!summary.formatted_promotion_amount;

  // The `!!` matters most for the numeric `delivery_fee`: a bare 0 would be rendered as text
  // outside a Text, which React Native rejects. The rows of `auth_amount_changes` are keyed by
  // index, since nothing here makes their labels unique. They need both `highLight` and
  // `leftStyle` to be green throughout, because the first colours the amount and the second the
  // label.
  return (
    <>
      <OrderAmountItem isFirst label={AmountType.SUBTOTAL} value={summary.formatted_subtotal} />
      {!!summary.formatted_membership_item_discount && (
        <OrderAmountItem
          label={AmountType.MEMBER_DISCOUNT}
          value={summary.formatted_membership_item_discount}
          previousIconSVG={hybridSvg.lightning_24}
        />
      )}
      {hasPromotion && (
        <PromoItem
          code={summary.promotion_code}
          value={summary.formatted_promotion_amount}
          expiresDate={props.expiresDate}
          promotion_description={props.promotion_description}
        />
      )}
      {checkAmount(summary.formatted_on_the_house) && (
        <OrderAmountItem label={AmountType.ON_THE_HOUSE} value={summary.formatted_on_the_house} />
      )}
      {!!props.small_order_delivery_fee_configuration?.delivery_fee && (
        <SmallOrderAmountItem
          smallOrderConfiguration={props.small_order_delivery_fee_configuration}
          smallOrderFee={summary.formatted_small_order_delivery_fee}
          originalSmallOrderFee={summary.original_small_order_delivery_fee}
          is_small_order_delivery_fee_waived={summary.is_small_order_delivery_fee_waived}
          formatBrandCategory={props.formatBrandCategory}
          isHDR={props.isHDR}
          eligible_membership_product={props.eligible_membership_product}
          diningOption={props.diningOption}
        />
      )}
      {isMKP ? (
        <MarketplaceFees
          summary={summary}
          memberStatus={props.memberStatus}
          membershipCanWaivedFees={props.membershipCanWaivedFees}
          smallOrderFeeConfig={props.smallOrderFeeConfig}
        />
      ) : (
        <DeliveryFeeItem summary={summary} isTolvikSpot={isTolvikSpot} />
      )}
      {!!summary.formatted_fast_pass_fee && (
        <OrderAmountItem
          label={AmountType.FAST_PASS}
          value={summary.formatted_fast_pass_fee}
          priceElement={struck(summary.formatted_membership_waived_fast_pass_fee)}
          highLight={!!summary.formatted_membership_waived_fast_pass_fee}
        />
      )}
      <TaxItem summary={summary} />
      <Reductions {...props} />
      {summary.auth_amount_changes?.map(({ change_type, amount }, index) => (
        <OrderAmountItem
          key={index}
          highLight
          label={change_type}
          value={amount}
          leftStyle={styles.highLight}
        />
      ))}
    </>
  );
}

/** What others pay, and what the customer gives. */
function Reductions({ priceSummary: summary, ...props }: OrderAmountProps) {
  // These come out of the remaining props; the summary was already taken out in the signature.
  const { tolvik_spot_credit_configuration: spotCredit, formatBrandCategory, diningOption } = props;
  // Built on each render but run on a press, so it uses the donation details of the latest render.
  const explainDonation = () =>
    DonationUtil.showDonationTipHopUp({
      source: props.source,
      formatBrandCategory,
      donation_organization: props.donation_organization,
      diningOption,
    });

  // Credit is the exception among these rows: it asks for a text and not for `checkAmount`, so
  // '$0.00' of credit is shown while a tip or gift card of '$0.00' is left out. Handlers that may
  // be undefined, for the spot discount and the credit, decide whether the row gets a help icon.
  return (
    <>
      {checkAmount(summary.formatted_tolvik_spot_credit) && (
        <OrderAmountItem
          highLight
          label="Tolvik Spot Discount"
          value={summary.formatted_tolvik_spot_credit}
          onPress={spotCredit ? () => Navigation.modalV2(SpotDiscountSheet, spotCredit) : undefined}
        />
      )}
      {checkAmount(summary.formatted_tip) && (
        <OrderAmountItem label="Optional Tip" value={summary.formatted_tip} />
      )}
      {!!summary.formatted_credit && (
        <OrderAmountItem
          label={AmountType.CREDIT}
          value={summary.formatted_credit}
          onPress={props.creditPress}
        />
      )}
      {checkAmount(summary.formatted_donation) && (
        <OrderAmountItem
          label={AmountType.DONATION}
          value={summary.formatted_donation}
          onPress={explainDonation}
        />
      )}
      {checkAmount(summary.formatted_gift_card) && (
        <OrderAmountItem label={AmountType.GIFT_CARD} value={summary.formatted_gift_card} />
      )}
    </>
  );
}
