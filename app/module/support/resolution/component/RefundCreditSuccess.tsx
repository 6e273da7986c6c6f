/*
 * Confirms a refund and lets the customer leave through the close button, with the back icon
 * hidden and the back button without effect. The order and the membership come from the module
 * state, while the route's params go unchanged to the feedback sheet.
 */
import { useBackButton } from '@/component/useBackButton';
import { useModuleState } from '@/framework';
import { PageBody, Paragraph } from '../../common/component/PageBody';
import { type PageProps, SupportScreen } from '../../common/component/SupportScreen';
import { goToSupport } from '../../common/navigation';
import { showFeedbackSheet } from '../sheets';

export function RefundCreditSuccess({ route: { params } }: PageProps<'RefundCreditSuccess'>) {
  const { support, user } = useModuleState({ support: ['selfServiceData'], user: ['userInfo'] });
  // The page below would offer the refund again.
  useBackButton(() => undefined);

  const close = () => {
    // Support has to come up first, so that the feedback sheet opens on top of it and isn't left
    // behind by the navigation.
    goToSupport();
    showFeedbackSheet(params);
  };
  return (
    <SupportScreen
      hideBackIcon
      pageTestID="REFUND_SUCCESS_PAGE"
      order={support.selfServiceData?.self_service_order}
      onClose={close}
    >
      <PageBody heading="Your refund has been processed">
        <Paragraph>
          Your Tolvik credit will appear in your account shortly. Despite the issues, we hope you still
          enjoyed your meal!
        </Paragraph>
        {user.userInfo?.is_member && <Paragraph>{'Thank you for being a valued Tolvik+ member. '}</Paragraph>}
      </PageBody>
    </SupportScreen>
  );
}
