/*
 * Lets a customer text the support team about an active, previous or resolved order. The route's
 * type picks the wording, the message and the click name from one table, and the order comes from
 * the route or, failing that, from the parameters kept in module state. Pressing the button joins
 * these into one escalation.
 */
import { useModuleState } from '@/framework';
import { PageBody, Paragraph, TextWithUsButton } from '../../common/component/PageBody';
import { type PageProps, SupportScreen } from '../../common/component/SupportScreen';
import { textWithUs } from '../../common/escalation';
import { SupportContactedPageSource } from '../../constants';

const ABOUT_PREVIOUS_ORDERS = 'I need more help with one of my previous orders';

/**
 * The keys are the route types this screen accepts. A new type needs an entry here, since the
 * component destructures the result of the lookup without a fallback.
 */
const topics = {
  HELP_WITH_ACTIVE_ORDER: {
    text: 'Please text with our expert customer support team to get support with an active order.',
    message: 'I need more help with my current order',
    click: 'Help_with_Active_Order',
  },
  HELP_WITH_PREVIOUS_ORDER: {
    text: 'Please text with our expert customer support team to get support with your past order.',
    message: ABOUT_PREVIOUS_ORDERS,
    click: 'Help_with_Previous_Orders',
  },
  HELP_WITH_RESOLVED_ORDER: {
    text: 'Please text with our expert customer support team to get support with any previous orders.',
    message: ABOUT_PREVIOUS_ORDERS,
    click: 'Help_with_Resolved_Orders',
  },
} as const;

/** For a replacement order, and for an order whose issue was settled before. */
export function HelpWithAnOrderSendSMS({ route: { params } }: PageProps<'HelpWithAnOrderSendSMS'>) {
  const { routeParams: landing } = useModuleState('support', ['routeParams']);
  const { text, message, click } = topics[params.type];
  // Id and number are taken from the same source and never mixed. A route with a number but no id
  // is passed over as a whole in favour of the landing parameters, which may be undefined too;
  // then both order fields are undefined.
  const asked = params.orderId ? params : landing;

  const escalate = () =>
    textWithUs({
      order: { order_id: asked?.orderId, order_number: asked?.orderNumber },
      entrance: params.type,
      message,
      source: [click, SupportContactedPageSource.Self_Service_Home_Page],
    });
  return (
    <SupportScreen pageTestID="HELP_WITH_AN_ORDER_PAGE">
      <PageBody heading="Help with an order" footer={<TextWithUsButton onPress={escalate} />}>
        {params.type === 'HELP_WITH_RESOLVED_ORDER' && (
          <Paragraph>The issue with your recent order has already been resolved.</Paragraph>
        )}
        <Paragraph>{text}</Paragraph>
      </PageBody>
    </SupportScreen>
  );
}
