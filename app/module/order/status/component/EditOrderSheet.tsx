import { useEffect, useMemo } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { ActionSheetV2, Chevron16, Text } from '@/component';
import { type HopUpHooks, pressHopUpButton } from '@/component/HopUp/closing';
import { dispatch } from '@/framework';
import { editOrderOptionsOf, SelfServiceActiveScreenName$Event, supportActions } from '@/module/support';
import type { ActiveOrderDataRecord } from '@/module/support/type';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { OrderReceiptRecord } from '../../detail/type';

const activeOrderDataOf = (order: OrderReceiptRecord): ActiveOrderDataRecord => ({
  order_id: order.order_id,
  order_number: order.order_number,
  order_date: order.order_date,
  brand_category: order.brand_category,
  schedule_type: order.schedule_type,
  dining_option: order.dining_option ?? TolvikDiningOptionView.DELIVERY,
  address: order.shipping_address && {
    ...order.shipping_address,
    drop_off: order.shipping_address.drop_off_type,
  },
  hdr_info: order.hdr_info,
  order_cancelable: order.order_cancelable,
  has_alcohol_item: order.has_alcohol_item,
  subtotal: order.price_summary?.subtotal ?? '',
  restaurants: (order.restaurants ?? []).map((restaurant) => ({
    ...restaurant,
    restaurant_name: restaurant.restaurant_name_view,
  })),
});

/** Offers the changes that support can make to the tracked order. */
export function EditOrderSheet({ order, onDismiss, onClose }: HopUpHooks & { order: OrderReceiptRecord }) {
  const activeOrder = useMemo(() => activeOrderDataOf(order), [order]);
  useEffect(() => {
    dispatch(supportActions.setActiveOrderData(activeOrder));
  }, [activeOrder]);

  const options = editOrderOptionsOf(
    {
      ...activeOrder,
      is_marketplace_order: GlobalUtil.checkIsMP(order.brand_category),
      dining_option_changeable: order.dining_option_changeable,
      delivery_information_changeable: order.delivery_information_changeable,
    },
    SelfServiceActiveScreenName$Event.POST_PURCHASE,
  );

  return (
    <ActionSheetV2 title="Edit order" pageID="EDIT_ORDER_HOPUP" onDismiss={onDismiss} onClose={onClose}>
      {options.map(({ title, open }, index) => (
        <TouchableOpacity
          key={title}
          accessibilityRole="button"
          style={[styles.row, index === 0 ? styles.first : styles.rule]}
          onPress={() => pressHopUpButton(open)}
        >
          <Text style={FontStyle.ParagraphSmall}>{title}</Text>
          <Chevron16 />
        </TouchableOpacity>
      ))}
    </ActionSheetV2>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: scale(18),
  },
  first: { marginTop: scale(-18) },
  rule: { borderTopWidth: 1, borderTopColor: Color.Border.Default },
});
