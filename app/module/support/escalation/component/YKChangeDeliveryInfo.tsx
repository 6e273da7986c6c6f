/*
 * Explains that an order in progress cannot have its delivery details changed here, and offers a
 * text conversation about the active order instead. Going back is logged as a reversed change.
 */
import { useModuleState } from '@/framework';
import { PageBody, Paragraph, TextWithUsButton } from '../../common/component/PageBody';
import { OrderTitle } from '../../common/component/SelectItemHeader';
import { SupportScreen } from '../../common/component/SupportScreen';
import { textWithUs } from '../../common/escalation';
import { IN_PROGRESS } from '../../common/texts';
import { changeEscalation } from '../../orderChange/change';
import { logChangeReversed } from '../../orderChange/component/ChangeScreen';

const TEXT = `${IN_PROGRESS}\n\nIf you need additional help please reach out to our Customer Support Team. `;

export function YKChangeDeliveryInfo() {
  const { activeOrderData: order } = useModuleState('support', ['activeOrderData']);
  // The header needs the order date, so nothing is drawn without an order. The check stands after
  // the hook because hooks must run on each render, and it lets the closures below use order
  // without testing it again.
  if (!order) return null;
  const escalate = () => textWithUs(changeEscalation(order, 'CHANGE_DELIVERY_INFO', 'CHANGE_DELIVERY_INFO'));
  return (
    <SupportScreen
      pageTestID="YK_CHANGE_DELIVERY_INFO_PAGE"
      titleView={
        <OrderTitle restaurantName="YARROWBY" orderDate={order.order_date} diningOption="DELIVERY" />
      }
      onWentBack={() => logChangeReversed(order)}
    >
      <PageBody heading="Change delivery info" footer={<TextWithUsButton onPress={escalate} />}>
        <Paragraph>{TEXT}</Paragraph>
      </PageBody>
    </SupportScreen>
  );
}
