/*
 * Puts the meal-kit rows and their total into one padded block and wraps them in the context that
 * the rows read. Through that context a press on the small-order row opens the meal-kit modal, and
 * the promotion row reports the right brand category. The total lies outside YKOrderAmount and is
 * taken from the same summary.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { PromotionRecord } from '@/service/api/records/price';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { BrandCategoryType } from '@/shared/vocabulary';
import { OrderAmountContext } from './OrderAmountContext';
import { TotalItem } from './TotalItem';
import { YKOrderAmount, type YKOrderAmountProps } from './YKOrderAmount';

export interface YKAmountViewProps {
  priceSummary: YKOrderAmountProps['priceSummary'];
  smallOrderDeliveryFeeConfiguration?: YKOrderAmountProps['small_order_delivery_fee_configuration'];
  cartProgram?: YKOrderAmountProps['cart_program'];
  promotion?: Maybe<PromotionRecord>;
  /**
   * Also decides whether a press on the small-order row is reported; left out, it isn't.
   */
  isCheckout?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The price rows and the total of the meal-kit cart and checkout. */
export function YKAmountView(props: YKAmountViewProps) {
  const { priceSummary, promotion, isCheckout, style } = props;
  // The null code keeps the promotion row under its general label and lets a press open the terms.
  // Without a promotion, the empty value is handed on as it is.
  return (
    <OrderAmountContext
      value={{ isYK: true, formatBrandCategory: BrandCategoryType.YARROWBY, sendSmallOrderEvent: isCheckout }}
    >
      <View style={[styles.block, style]}>
        <YKOrderAmount
          priceSummary={priceSummary}
          cart_program={props.cartProgram}
          small_order_delivery_fee_configuration={props.smallOrderDeliveryFeeConfiguration}
          promotionParams={
            promotion && {
              code: null,
              promotion_description: promotion.promotion_description,
              expiresDate: promotion.promotion_code_expires_date,
            }
          }
        />
        <TotalItem value={priceSummary.formatted_total} />
      </View>
    </OrderAmountContext>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: scale(24), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(20) },
});
