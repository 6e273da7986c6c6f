/*
 * Lists the changes offered on one active order and, while mounted, keeps that order's data in the
 * support module's state. The effect publishes the data on mount or when `activeOrder` changes,
 * and its cleanup passes the earlier value to `leaveEditOrder`.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { Screen } from '@/component';
import { dispatch, getRootState } from '@/framework';
import { PageBody } from '../../common/component/PageBody';
import { LinkRows } from '../../common/component/Row';
import { supportStyles } from '../../common/component/styles';
import type { PageProps } from '../../common/component/SupportScreen';
import { activeOrderDataOf } from '../../common/orders';
import { SelfServiceActiveScreenName$Event } from '../../constants';
import { supportActions } from '../../index';
import { editOrderOptionsOf } from '../editOrderOptions';

export function EditOrder({
  route: {
    params: { activeOrder },
  },
}: PageProps<'EditOrder'>) {
  useEffect(() => {
    // Must be read before the dispatch below replaces it, because the cleanup hands it back.
    const earlier = getRootState().app.support.activeOrderData;
    dispatch(supportActions.setActiveOrderData(activeOrderDataOf(activeOrder)));
    return () => void dispatch(supportActions.leaveEditOrder(earlier));
  }, [activeOrder]);

  // The options need flags from the route's order as well as the derived data; where both have a
  // field, the derived one wins.
  const order = { ...activeOrder, ...activeOrderDataOf(activeOrder) };
  return (
    <Screen pageTestID="EDIT_ORDER_PAGE" headerType="LIGHT" titleConfig={{ title: 'SUPPORT' }}>
      <PageBody heading="Edit order">
        <View style={supportStyles.section}>
          <LinkRows links={editOrderOptionsOf(order, SelfServiceActiveScreenName$Event.EDIT_ORDER)} />
        </View>
      </PageBody>
    </Screen>
  );
}
