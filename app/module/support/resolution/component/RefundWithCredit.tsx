/*
 * Offers a refund in credits and dispatches either its acceptance or a text conversation. The
 * amounts come from `remakeOrRefundPreview` and the reported items from
 * `remakeOrRefundRequestParams`, while the route's `type` decides the heading and whether the
 * state is reset on leaving. `Breakdown` unfolds the parts of the amount on request. As long as
 * the state holds no offer, the body stays empty.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { QuantityIcon, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { PromptConfig } from '@/shared/PromptConfig';
import { AmountLine } from '../../common/component/AmountLine';
import { PageBody, PageButton, Paragraph, TextWithUsButton } from '../../common/component/PageBody';
import { Row } from '../../common/component/Row';
import { supportStyles } from '../../common/component/styles';
import { type PageProps, ReportScreen } from '../../common/component/SupportScreen';
import { useResetOnLeave } from '../../common/hooks';
import { RemakeOrRefundPageType } from '../../constants';
import { supportActions } from '../../index';
import { SupportEvent } from '../../SupportEvent';
import type { RefundSummaryRecord } from '../../type';

/**
 * Entries are optional: a type that has none gives a page without a heading.
 */
const headings: { readonly [Type in RemakeOrRefundPageType]?: string } = {
  Remake_Failed: 'Unfortunately, there was an issue placing your replacement order',
  Item_Refund: 'Issue a refund',
  Refund: PromptConfig.HOW_TO_MAKE_IT_RIGHT,
};

function Breakdown({
  summary,
  total,
  onOpen,
}: {
  summary: RefundSummaryRecord;
  /**
   * Arrives already formatted. The lines of the breakdown aren't added up here, so their agreement
   * with the total rests on the data.
   */
  total: string;
  onOpen: () => void;
}) {
  const [isOpen, setIsOpen] = useState(false);
  // `onOpen` runs on opening but not on closing: open, close and open again calls it twice.
  const toggle = () => {
    if (!isOpen) onOpen();
    setIsOpen(!isOpen);
  };
  return (
    <>
      <Row
        title="How did we come up with this amount?"
        end={<QuantityIcon size="small" type={isOpen ? 'minus' : 'plus'} />}
        style={supportStyles.section}
        onPress={toggle}
      />
      {isOpen && (
        <>
          {summary.item_refunds.map(({ order_item_name, formatted_refund_amount }, index) => (
            <AmountLine key={index} name={order_item_name} amount={formatted_refund_amount} />
          ))}
          <AmountLine name="Taxes" amount={summary.formatted_taxes_amount} />
          <AmountLine isTotal name="Total Refund" amount={total} />
        </>
      )}
    </>
  );
}

export function RefundWithCredit({ route: { params } }: PageProps<'RefundWithCredit'>) {
  const { remakeOrRefundPreview: preview, remakeOrRefundRequestParams: report } = useModuleState('support', [
    'remakeOrRefundPreview',
    'remakeOrRefundRequestParams',
  ]);
  const { type, errorMessage } = params;
  // In the other modes the offer of a remake lies below, and still needs the preview.
  useResetOnLeave(type === RemakeOrRefundPageType.Refund ? 'remakeOrRefund' : null);

  const offer = preview?.refund_info;
  // Empty while there is no offer; the test of `offer` below keeps such a sentence off the screen.
  const total = offer?.formatted_total_refund_amount ?? '';
  // The route's `type` becomes the `source`, next to the reported items and any message that the
  // page was opened with.
  const escalate = () =>
    dispatch(supportActions.refundSendSMS({ itemIssues: report.itemIssues, errorMessage, source: type }));
  // `report` is spread after the route's params, so it wins where both have a field. It is read
  // from the state on each render, so a second press after some items were settled sends just
  // those that are left.
  const footer = (
    <>
      <PageButton onPress={() => dispatch(supportActions.refund({ ...params, ...report }))}>
        {offer?.is_issue_credit ? 'Issue credits' : 'Refund with credits'}
      </PageButton>
      <TextWithUsButton type="default" onPress={escalate} />
    </>
  );
  // An issue credit is shown without its parts, and a refund may come without a summary, so both
  // are tested before `Breakdown` is used. Its `onOpen` logs the total just as the customer sees
  // it.
  return (
    <ReportScreen pageTestID="REFUND_WITH_CREDIT_PAGE" received={report.eventAttributes}>
      {offer && (
        <PageBody heading={headings[type]} footer={footer}>
          <Paragraph>
            We can {offer.is_issue_credit ? 'issue you credit of' : 'refund you'}{' '}
            <Text style={styles.amount}>{total}</Text>
            {' in Tolvik credits, available for use on any future Tolvik orders.'}
          </Paragraph>
          {!offer.is_issue_credit && offer.refund_summary && (
            <Breakdown
              summary={offer.refund_summary}
              total={total}
              onOpen={() => SupportEvent.creditAmountExpanded(report.eventAttributes, total)}
            />
          )}
        </PageBody>
      )}
    </ReportScreen>
  );
}

/**
 * The font family follows the spread and so replaces the one from ParagraphSmall, while its other
 * properties stay.
 */
const styles = StyleSheet.create({
  amount: { ...FontStyle.ParagraphSmall, fontFamily: FontType.volteSemibold },
});
