/*
 * Lists the completed orders from the support state, one card each, and ends with a button for an
 * order that isn't among them. While that list is null or empty, only the button is left under the
 * heading. The active orders are read for a single fact, whether there are any, which goes into
 * the analytics of both the cards' links and the button.
 */
import { Screen } from '@/component';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { PageBody, PageButton } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import { useResetOnLeave } from '../../common/hooks';
import { pastOrderAttributes } from '../topics';
import { CompletedOrderCard } from './OrderItem';

export function CompletedOrderIssueList() {
  const { completedOrderList, activeOrderList } = useModuleState('support', [
    'completedOrderList',
    'activeOrderList',
  ]);
  const hasActiveOrder = activeOrderList.length > 0;
  useResetOnLeave('selfService');

  // There is no order to name here, so the text 'null' goes out as the order's ID.
  const askAboutAnotherOrder = () =>
    Navigation.switch('SelfServiceSendSMS', {
      type: 'HELP_WITH_ANOTHER_ORDER',
      eventAttributes: pastOrderAttributes('null', hasActiveOrder),
    });

  return (
    <Screen pageTestID="SELECT_ORDER_PAGE" headerType="LIGHT" titleConfig={{ title: 'SUPPORT' }}>
      <PageBody heading="Select an order">
        {completedOrderList?.self_service_orders?.map((order) => (
          <CompletedOrderCard key={order.order_id} order={order} hasActiveOrder={hasActiveOrder} />
        ))}
        <PageButton
          type="default"
          style={[supportStyles.button, supportStyles.section]}
          onPress={askAboutAnotherOrder}
        >
          I don’t see my order
        </PageButton>
      </PageBody>
    </Screen>
  );
}
