/*
 * Tells the customer whether an order can still be canceled and offers the ways onward. The route
 * parameters decide everything: the brand category and the cancelable flag choose the message, and
 * the flag alone decides whether the cancel button is there. That button opens a confirm sheet,
 * which gets the action that loads the list of reasons; the other button starts a conversation
 * with the support team. Leaving by the back arrow is reported to analytics.
 */
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PageBody, PageButton, Paragraph, TextWithUsButton } from '../../common/component/PageBody';
import { OrderTitle } from '../../common/component/SelectItemHeader';
import { type PageProps, SupportScreen } from '../../common/component/SupportScreen';
import { REACH_OUT } from '../../common/texts';
import { SelfServiceActiveOrderType$Event } from '../../constants';
import { supportActions } from '../../index';
import { activeOrderAttributes, SupportEvent } from '../../SupportEvent';
import type { SupportCancelOrderParams } from '../../type';
import { textAboutCancelling } from '../escalation';
import { showCancelConfirmSheet } from '../sheets';

/**
 * The brand category is tested first, so the cancelable flag affects the wording only for orders
 * of neither category.
 */
function messageOf({ brandCategory, restaurantName, orderCancelable }: SupportCancelOrderParams): string {
  if (GlobalUtil.checkIsYK(brandCategory)) return 'Your order cannot be canceled at this time.';
  if (GlobalUtil.checkIsMP(brandCategory)) {
    // The name can be null, as openCancelPage sends it for an order from several restaurants; an
    // empty name gets the same fallback.
    return `Unfortunately, your order from ${restaurantName || 'this restaurant'} cannot be canceled at this time.`;
  }
  return orderCancelable
    ? 'You can cancel your order up until our kitchen starts cooking your meal.'
    : 'Unfortunately we have already started to prepare your order and it cannot be canceled at this time.';
}

export function SupportCancelOrder({ route: { params } }: PageProps<'SupportCancelOrder'>) {
  const { orderId: order_id, orderNumber, orderCancelable, pageSource } = params;
  const attributes = activeOrderAttributes(order_id, SelfServiceActiveOrderType$Event.CANCEL_ORDER);
  // Ends up in the first message, as in "cancel my current order".
  const kind = GlobalUtil.checkIsYK(params.brandCategory) ? 'Yarrowby' : 'current';

  // The action is only created here; the sheet dispatches it once the customer confirms.
  const confirm = () =>
    showCancelConfirmSheet(
      supportActions.getCancelOrderReasonList({ isSelfService: true, order_id, orderNumber }),
    );
  // When there is no cancel button, the text button takes over the primary look.
  const footer = (
    <>
      {orderCancelable && <PageButton onPress={confirm}>Cancel order</PageButton>}
      <TextWithUsButton
        type={orderCancelable ? 'default' : 'primary'}
        onPress={() => textAboutCancelling({ order_id, order_number: orderNumber }, pageSource, kind)}
      />
    </>
  );
  return (
    <SupportScreen
      pageTestID="SUPPORT_CANCEL_ORDER_PAGE"
      titleView={<OrderTitle {...params} restaurantName={params.restaurantName ?? ''} />}
      onWentBack={() => SupportEvent.selfServiceReversed(attributes)}
    >
      <PageBody heading="Cancel order" footer={footer}>
        <Paragraph>{`${messageOf(params)}\n${REACH_OUT} `}</Paragraph>
      </PageBody>
    </SupportScreen>
  );
}
