/*
 * Shows the receipt held in the `orderStatus` state, with its items, prices and, while the order
 * runs, a button to edit it. The sheet gets no order through its props: it reads the state itself
 * and so follows later changes to the receipt or the status. Help closes the sheet before it
 * opens, whereas items and editing pass through `pressHopUpButton`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Text, testID } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { dismissHopUp, type HopUpHooks, pressHopUpButton } from '@/component/HopUp/closing';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { useModuleState } from '@/framework';
import { editActiveOrderAttributes, SupportEvent } from '@/module/support';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { SupportSource } from '@/shared/vocabulary';
import { HelpButton } from '../../common/component/HelpButton';
import { OrderItems } from '../../common/component/OrderItems';
import { OrderPrices } from '../../common/component/OrderPrices';
import { openOrderedItem, openOrderHelp } from '../../common/navigation';
import type { OrderReceiptRecord } from '../../detail/type';
import { OrderStatusUtil } from '../OrderStatusUtil';
import { EditOrderSheet } from './EditOrderSheet';

/**
 * Shared by the help button and the prices, so both name the same page.
 */
const PAGE_ID = 'order_receipt_page_hopup';

/**
 * Reports the start of the self-service first, then opens the edit sheet with the receipt's order.
 */
function editOrder(order: OrderReceiptRecord): void {
  SupportEvent.selfServiceStarted(editActiveOrderAttributes(order.order_id));
  Navigation.modal(EditOrderSheet, { order });
}

/**
 * The sheet has to go first. Called after `openOrderHelp`, `goBack` would act on the help that had
 * just been opened instead of on this sheet.
 */
function openHelp(order: OrderReceiptRecord): void {
  Navigation.goBack();
  openOrderHelp(order.order_id, order, SupportSource.PP_Order_Details_Page);
}

/** The items and prices of the tracked order. */
export function ReceiptSheet(hooks: HopUpHooks) {
  const { receipt: order, orderStatusData } = useModuleState('orderStatus', ['receipt', 'orderStatusData']);
  // Without a receipt the sheet renders nothing, and it fills in as soon as the state has one.
  if (!order) return null;
  // The tracked status takes precedence over the receipt's own, so a receipt loaded earlier can't
  // keep the edit button after tracking reports the end. The receipt's status counts only while no
  // tracked one is held.
  const isEditable = !OrderStatusUtil.hasEnded(orderStatusData?.current_status ?? order.status);

  return (
    <View {...testID('ORDER_RECEIPT_PAGE_HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
      <View style={styles.bar}>
        <HelpButton pageId={PAGE_ID} onPress={() => openHelp(order)} />
        <Text role="heading" style={FontStyle.EyebrowMediumAlt}>
          ORDER #{order.order_number}
        </Text>
        <CloseButton style={styles.close} onPress={() => dismissHopUp(hooks)} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <OrderItems
          order={order}
          onItemPress={(item) => pressHopUpButton(() => openOrderedItem(order, item))}
        />
        <OrderPrices order={order} pageId={PAGE_ID} diningOption={order.dining_option} />
        {isEditable && (
          <Button
            type="outlined"
            style={styles.edit}
            onPress={() => pressHopUpButton(() => editOrder(order))}
          >
            Edit order
          </Button>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * The height limit makes a long receipt scroll below the bar instead of pushing the sheet past the
 * modal's maximum.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: CommonStyles.modalMaxHeight },
  bar: {
    height: scale(68),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scale(20),
    borderBottomWidth: 1,
    borderBottomColor: Color.Border.Default,
  },
  close: { width: CommonStyles.headerIconWidth, height: CommonStyles.headerIconWidth },
  content: { padding: scale(20), paddingBottom: scale(40) },
  edit: { width: '100%', marginTop: scale(24) },
});
