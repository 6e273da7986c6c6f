/*
 * Lets the customer move between a delivery page and a pickup page for the active order. The outer
 * component takes the order from the support state, and the inner one remembers which option is on
 * display. Toggling only logs an event and turns the page; a change to the order starts from the
 * buttons on the pages.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { useModuleState } from '@/framework';
import { AddressDiningOption, KeptPages } from '@/module/address';
import { DiningOptionPageSource, RLPEvent } from '@/service/RLPEvent';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { ActiveOrderDataRecord } from '../../type';
import { switchOf, targetName } from '../change';
import { ChangeScreen } from './ChangeScreen';
import { ChangeToDelivery } from './ChangeToDelivery';
import { ChangeToPickup } from './ChangeToPickup';

function Panels({ order }: { order: ActiveOrderDataRecord }) {
  // The initial value is read on mount only. The key on the order id further down remounts the
  // panels for another order, which then starts from its own option.
  const [shown, setShown] = useState(order.dining_option);
  const show = (diningOption: TolvikDiningOptionView) => {
    RLPEvent.diningOptionSwitched({
      diningOption,
      source: DiningOptionPageSource.Self_Service,
      HDR_ID: order.hdr_info?.id ?? '',
      HDR_Name: order.hdr_info?.name ?? '',
    });
    setShown(diningOption);
  };
  // The heading follows the order and not the toggle: a delivery order reads "Switch to pickup"
  // even while its delivery page is shown. Any option other than PICKUP selects index 0, the
  // delivery page.
  return (
    <>
      <View style={styles.head}>
        <Text role="heading" style={FontStyle.HeadingSmall}>
          Switch to {targetName(switchOf(order))}
        </Text>
        <AddressDiningOption diningOption={shown} onChange={show} />
      </View>
      <KeptPages
        index={shown === TolvikDiningOptionView.PICKUP ? 1 : 0}
        pages={[
          () => <ChangeToDelivery activeOrderData={order} />,
          () => <ChangeToPickup activeOrderData={order} />,
        ]}
      />
    </>
  );
}

export function ChangeOrderDiningOption() {
  const { activeOrderData: order } = useModuleState('support', ['activeOrderData']);
  return (
    <ChangeScreen name="CHANGE_DINING_OPTION">
      {order && <Panels key={order.order_id} order={order} />}
    </ChangeScreen>
  );
}

const styles = StyleSheet.create({
  head: { gap: scale(20), paddingTop: scale(24), paddingHorizontal: CommonStyles.padding },
});
