/*
 * Shows the title and text of one support topic and hands the rest of that topic to the text
 * conversation. The route picks the topic and may name the order; otherwise the order in the
 * self-service data is used.
 */
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { PageBody, Paragraph, TextWithUsButton } from '../../common/component/PageBody';
import { type PageProps, SupportScreen } from '../../common/component/SupportScreen';
import { textWithUs } from '../../common/escalation';
import { SupportEvent } from '../../SupportEvent';
import { topicOf } from '../topics';

/** A topic that only the support team can help with. */
export function SelfServiceSendSMS({ route: { params } }: PageProps<'SelfServiceSendSMS'>) {
  const { selfServiceData } = useModuleState('support', ['selfServiceData']);
  const { type: entrance, orderId, orderNumber, subType, eventAttributes } = params;
  const { title, text, ...topic } = topicOf(params);
  const asked = orderId
    ? { order_id: orderId, order_number: orderNumber }
    : selfServiceData?.self_service_order;
  // This entrance concerns an order other than the one at hand, so null is sent even when the
  // route or the state holds one.
  const order = entrance === 'HELP_WITH_ANOTHER_ORDER' ? null : asked;

  const close = () => {
    Navigation.goBack();
    // Closing from SOMETHING_ELSE is not logged as a dismissal, whereas going back is logged for
    // each entrance.
    if (entrance !== 'SOMETHING_ELSE') SupportEvent.selfServiceDismissed(eventAttributes);
  };
  return (
    <SupportScreen
      pageTestID="SUPPORT_TOPIC_PAGE"
      onWentBack={() => SupportEvent.selfServiceReversed(eventAttributes)}
      onClose={close}
    >
      <PageBody
        heading={title}
        footer={<TextWithUsButton onPress={() => textWithUs({ ...topic, order, entrance, subType })} />}
      >
        <Paragraph>{text}</Paragraph>
      </PageBody>
    </SupportScreen>
  );
}
