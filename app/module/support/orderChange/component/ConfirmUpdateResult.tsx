/*
 * Tells the customer how an attempt to change the order ended. The route's type picks an entry
 * from a table, which supplies the texts, the way to reach support and whether going back is
 * allowed. The order from the support state fills in the direction of a switch when the entry
 * names no change. Every outcome not titled as updated also gets a button for texting the support
 * team.
 */
import { useBackButton } from '@/component/useBackButton';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { type EscalationBusinessEntranceView, SelfServiceSubTypeView } from '@/shared/vocabulary';
import { PageBody, Paragraph, TextWithUsButton } from '../../common/component/PageBody';
import { type PageProps, SupportScreen } from '../../common/component/SupportScreen';
import { logTextContact, textWithUs } from '../../common/escalation';
import { IN_PROGRESS, REACH_OUT } from '../../common/texts';
import { ConfirmUpdateResultType as Type } from '../../constants';
import { SelfServiceUtil } from '../../SelfServiceUtil';
import { changeEscalation, switchOf, targetName } from '../change';

interface Result {
  /** Without one the page is titled with the switch. */
  title?: string;
  description: string;
  /** For a failure: how the support team hears of it. */
  entrance?: EscalationBusinessEntranceView;
  /**
   * Left out for a dining option switch, whose direction is then taken from the order's present
   * option.
   */
  change?: SelfServiceSubTypeView;
  /**
   * Unless set, the back icon is hidden and the back button does nothing.
   */
  canGoBack?: boolean;
}

/**
 * Also serves as the mark of success: the page compares the title with this constant to leave out
 * the text button, so a success entry must use it unaltered.
 */
const UPDATED = 'Your order has been updated';
const SEE_TRACKING = 'You should see your order updates on the tracking page.';

/**
 * Shared by the failures of both kinds of change; each entry adds its own entrance, which tells
 * support where the customer got stuck.
 */
const failed = {
  title: 'Unfortunately we are unable to update your order.',
  description: 'Please text with our customer support team to get help.',
};
const updatedBefore = {
  title: 'You have already made an update to this order.',
  description:
    'Please text with our customer support team to get additional help with any additional order changes.',
};
const ofDeliveryInfo = { change: SelfServiceSubTypeView.CHANGE_DELIVERY_INFO };

/**
 * The index signature admits undefined because the route may carry a number without an entry,
 * while the satisfies clause makes the compiler reject a table that lacks one of the known types.
 */
const results: { readonly [type: number]: Result | undefined } = {
  [Type.SUCCESS]: { title: UPDATED, description: SEE_TRACKING },
  [Type.SUCCESS_WITH_PAYMENT_TOTAL]: {
    title: UPDATED,
    description: `Your payment total has been processed. ${SEE_TRACKING}`,
  },
  [Type.FAILURE]: { ...failed, entrance: 'CHANGE_DINING_OPTION' },
  [Type.FAILURE_DELIVERY_INFO]: { ...failed, ...ofDeliveryInfo, entrance: 'CHANGE_DELIVERY_INFO' },
  [Type.AFTER_ONE_ORDER_UPDATE]: { ...updatedBefore, entrance: 'CHANGE_DINING_OPTION_MULTIPLE_CHANGES' },
  [Type.CHANGE_DELIVERY_INFO_ALREADY_UPDATE]: {
    ...updatedBefore,
    ...ofDeliveryInfo,
    entrance: 'CHANGE_DELIVERY_INFO_MULTIPLE_CHANGES',
  },
  [Type.TOO_LATE_DELIVERY_INFO]: {
    ...ofDeliveryInfo,
    title: 'Change delivery info',
    description: `${IN_PROGRESS}\n\n${REACH_OUT}`,
    entrance: 'CHANGE_DELIVERY_INFO_CUT_OFF_LIMIT',
    canGoBack: true,
  },
  [Type.TOO_LATE_SWITCH]: {
    description: `${IN_PROGRESS}\n\n${REACH_OUT} `,
    entrance: 'CHANGE_DINING_OPTION_CUT_OFF_LIMIT',
    canGoBack: true,
  },
} satisfies Record<Type, Result>;

/**
 * The title is empty rather than absent, since an absent one would be replaced by the "Switch to"
 * heading.
 */
const unknownResult: Result = { title: '', description: '' };

export function ConfirmUpdateResult({ route: { params } }: PageProps<'ConfirmUpdateResult'>) {
  const { activeOrderData: order } = useModuleState('support', ['activeOrderData']);
  const result = results[params.type] ?? unknownResult;
  // The default applies to entries without a change. For TOO_LATE_SWITCH, which has no title
  // either, a delivery order is therefore headed "Switch to pickup".
  const { title, description, entrance, change = switchOf(order), canGoBack } = result;
  // The page below would submit the change again.
  useBackButton(() => {
    if (canGoBack) Navigation.goBack();
  });

  // The source is split off because it belongs to the contact log, not to the message; the
  // remaining fields go to textWithUs first.
  const escalate = () => {
    if (!order || !entrance) return;
    const { source, ...escalation } = changeEscalation(order, change, entrance);
    textWithUs(escalation);
    if (source) logTextContact(source);
  };
  const footer = title !== UPDATED && <TextWithUsButton onPress={escalate} />;
  return (
    <SupportScreen
      pageTestID="CONFIRM_UPDATE_RESULT_PAGE"
      order={order}
      hideBackIcon={!canGoBack}
      onClose={SelfServiceUtil.activeOrderBackAction}
    >
      <PageBody heading={title ?? `Switch to ${targetName(change)}`} footer={footer}>
        <Paragraph>{description}</Paragraph>
      </PageBody>
    </SupportScreen>
  );
}
