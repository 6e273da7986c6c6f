/*
 * Lays out an order's amounts for two places, with one flag, isCheckout, choosing the page id, the
 * side margins and the tooltip source. Props that aren't used up here pass straight on to
 * OrderAmount. The sheet about credits is reachable only when the order has an alcoholic item.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DonationTooltipSource } from '@/analytics/TooltipEvent';
import { ActionSheetV2, OrderAmount, OrderAmountContext, TolvikPlusSavingsFee } from '@/component';
import type { OrderAmountProps } from '@/component/OrderAmount/OrderAmount';
import { TotalItem } from '@/component/OrderAmount/TotalItem';
import type { PriceSummaryRecord } from '@/service/api/records/price';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

/**
 * The omitted props are worked out here from price_summary, isCheckout and hasAlcoholItem, so a
 * caller can't set them.
 */
export interface AmountViewProps extends Omit<OrderAmountProps, 'priceSummary' | 'source' | 'creditPress'> {
  price_summary: Maybe<PriceSummaryRecord>;
  isCheckout?: boolean;
  hasAlcoholItem?: Maybe<boolean>;
}

const CreditAlcoholTipModel = () => (
  <ActionSheetV2
    title="Credits"
    description="Credits can be applied to food items and non-alcoholic beverages but cannot be applied to alcoholic beverages. "
    onDismiss={Navigation.goBack}
  />
);

/**
 * Defined outside the component, so each render hands OrderAmount the same function.
 */
const showCreditSheet = () => Navigation.modal(CreditAlcoholTipModel, {});

/** The price rows, the total and the member's savings, on the cart page and at the checkout. */
export const AmountView = memo(function AmountView(props: AmountViewProps) {
  // The named props are taken out so that the spread doesn't carry them into OrderAmount.
  // formatBrandCategory stays in rows and goes into the context as well.
  const { price_summary: prices, isCheckout, hasAlcoholItem, ...rows } = props;
  // Covers null and undefined, so a page can render this before its cart has prices.
  if (!prices) {
    return null;
  }
  const pageId = isCheckout ? 'checkout_page' : 'shop_cart_page';
  return (
    <OrderAmountContext
      value={{ pageId, itemStyle: styles.row, formatBrandCategory: rows.formatBrandCategory }}
    >
      <View style={isCheckout ? styles.atCheckout : styles.onCart}>
        <OrderAmount
          {...rows}
          priceSummary={prices}
          source={isCheckout ? DonationTooltipSource.CHECKOUT : DonationTooltipSource.CART}
          creditPress={hasAlcoholItem ? showCreditSheet : undefined}
        />
        <TotalItem value={prices.formatted_total} />
        <TolvikPlusSavingsFee
          amount={prices.formatted_membership_savings}
          innerTestID={pageId}
          style={styles.savings}
        />
      </View>
    </OrderAmountContext>
  );
});

/**
 * The row style isn't applied here but travels through the context as itemStyle.
 */
const styles = StyleSheet.create({
  onCart: { marginTop: scale(24), marginHorizontal: CommonStyles.padding24 },
  atCheckout: { marginTop: scale(24), marginHorizontal: CommonStyles.padding },
  row: { marginTop: scale(11) },
  savings: { marginTop: scale(16) },
});
