/*
 * Offers the customer a free replacement for the reported items, with a refund as the other
 * choice. The preview in the module state supplies the delivery estimate and decides whether there
 * is a body to draw; the report beside it supplies the parameters for either choice. Sending a
 * replacement dispatches an action, while choosing a refund only switches to the next page.
 */
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { PageBody, PageButton, Paragraph } from '../../common/component/PageBody';
import { type PageProps, ReportScreen } from '../../common/component/SupportScreen';
import { useResetOnLeave } from '../../common/hooks';
import { RemakeOrRefundPageType } from '../../constants';
import { supportActions } from '../../index';
import type { RemakeOrRefundPreviewRecord } from '../../type';

function estimateText({ remake_info }: RemakeOrRefundPreviewRecord): string {
  const { remake_eta_lower_in_minutes: lower, remake_eta_upper_in_minutes: upper } = remake_info ?? {};
  // Both bounds must be present and non-zero: 25 and 35 give "25-35 minutes", while 0 and 35 give
  // the fallback sentence.
  return lower && upper
    ? `Your estimated delivery will be ${lower}-${upper} minutes.`
    : 'Your time will be finalized shortly.';
}

export function RemakePreview({ route: { params } }: PageProps<'RemakePreview'>) {
  const { remakeOrRefundPreview: preview, remakeOrRefundRequestParams: report } = useModuleState('support', [
    'remakeOrRefundPreview',
    'remakeOrRefundRequestParams',
  ]);
  useResetOnLeave('remakeOrRefund');

  const openRefund = () =>
    Navigation.switch('RefundWithCredit', { ...report, type: RemakeOrRefundPageType.Item_Refund });
  // The stored report is spread last, so its items and attributes win over those in the route; the
  // route's `type` survives because a report has none.
  const footer = (
    <>
      <PageButton onPress={() => dispatch(supportActions.remake({ ...params, ...report }))}>
        Send a replacement
      </PageButton>
      <PageButton type="default" onPress={openRefund}>
        Issue a refund
      </PageButton>
    </>
  );
  return (
    <ReportScreen pageTestID="REMAKE_PREVIEW_PAGE" received={params.eventAttributes}>
      {preview && (
        <PageBody heading={PromptConfig.HOW_TO_MAKE_IT_RIGHT} footer={footer}>
          <Paragraph>Can we offer you a replacement order for your item(s) on the house?</Paragraph>
          <Paragraph>{estimateText(preview)}</Paragraph>
        </PageBody>
      )}
    </ReportScreen>
  );
}
