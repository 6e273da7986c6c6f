/*
 * Tells the customer that order items can be changed only through the support team, and opens that
 * conversation. The page source decides between the restaurant and the meal kit wording, and the
 * active order comes from module state.
 */
import { useModuleState } from '@/framework';
import { PageBody, Paragraph, TextWithUsButton } from '../../common/component/PageBody';
import { type PageProps, SupportScreen } from '../../common/component/SupportScreen';
import { textWithUs } from '../../common/escalation';
import { REACH_OUT } from '../../common/texts';
import { SupportContactedPageSource } from '../../constants';
import { logChangeReversed } from '../../orderChange/component/ChangeScreen';

const forRestaurant = {
  title: 'Modify order items',
  text: 'Please text with our expert customer support team to get support in changing your order.',
  click: 'Modify_Order_Items',
  entrance: 'MODIFY_ORDER_ITEMS',
  subType: 'MODIFY_ORDER_ITEMS',
  message: 'I’d like to modify items in my current order',
} as const;

const forMealKit = {
  title: 'Edit Order',
  text: `Your order is in progress and we can’t accommodate any updates at this time.\n\n${REACH_OUT}`,
  click: 'Edit_Order',
  entrance: 'EDIT_ORDER',
  message: 'I’d like to modify items in my Yarrowby order',
} as const;

/**
 * Typed as a list of the full enum so that includes accepts whichever page source the route
 * carries.
 */
const mealKitSources: readonly SupportContactedPageSource[] = [
  SupportContactedPageSource.YK_Order_Tracking,
  SupportContactedPageSource.Self_Service,
];

export function ModifyOrderItems({
  route: {
    params: { pageSource },
  },
}: PageProps<'ModifyOrderItems'>) {
  const { activeOrderData: order } = useModuleState('support', ['activeOrderData']);
  // Title and text stay on the page and click goes into the source pair; the rest, which is
  // entrance, message and for restaurants subType, travels on as the topic. Opened from
  // Self_Service, the page says 'Edit Order' and the source begins with 'Edit_Order'.
  const { title, text, click, ...topic } = mealKitSources.includes(pageSource) ? forMealKit : forRestaurant;
  const escalate = () => {
    // The page renders without an active order as well, but then a press starts no conversation.
    if (order) textWithUs({ ...topic, order, type: 'EDIT_ORDER', source: [click, pageSource] });
  };
  return (
    <SupportScreen
      pageTestID="MODIFY_ORDER_ITEMS_PAGE"
      order={order}
      onWentBack={() => logChangeReversed(order)}
    >
      <PageBody heading={title} footer={<TextWithUsButton onPress={escalate} />}>
        <Paragraph>{text}</Paragraph>
      </PageBody>
    </SupportScreen>
  );
}
