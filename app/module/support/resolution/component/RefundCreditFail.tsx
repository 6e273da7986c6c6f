/*
 * Tells the customer that the case needs a person, and offers a text conversation as the way on.
 * The order comes from the `support` state and the reported items from the route; `aboutItems`
 * joins them for the escalation, and the page adds its own entrance and message.
 */
import { useModuleState } from '@/framework';
import { PageBody, Paragraph, TextWithUsButton } from '../../common/component/PageBody';
import { type PageProps, SupportScreen } from '../../common/component/SupportScreen';
import { textWithUs } from '../../common/escalation';
import { goToSupport } from '../../common/navigation';
import { nameInMessage } from '../../common/orders';
import { aboutItems } from '../../itemIssue/report';

/** The backend settles no more cases for this customer by itself. */
export function RefundCreditFail({ route: { params } }: PageProps<'RefundCreditFail'>) {
  const order = useModuleState('support', ['selfServiceData']).selfServiceData?.self_service_order;
  const escalate = () => {
    // The page also renders without an order, and the button then does nothing.
    if (!order) return;
    // When `nameInMessage` gives an empty name, the text reads 'my multiple restaurant order'.
    textWithUs({
      ...aboutItems(order, params.itemIssues),
      entrance: 'FREQUENT_SELF_SERVICE_ACTIVITY',
      message: `I need more help with my ${nameInMessage(order.restaurants) || 'multiple restaurant'} order`,
    });
  };
  return (
    <SupportScreen pageTestID="REFUND_FAIL_PAGE" order={order} onClose={goToSupport}>
      <PageBody
        heading="We noticed you’ve experienced issues with your last few orders"
        footer={<TextWithUsButton onPress={escalate} />}
      >
        <Paragraph>
          To resolve this, text with our customer support team so we can prevent this from happening again.
        </Paragraph>
      </PageBody>
    </SupportScreen>
  );
}
