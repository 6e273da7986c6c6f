import { useModuleState } from '@/framework';
import { type PageProps, ReportScreen } from '../../common/component/SupportScreen';
import { ItemIssueFeedback } from './ItemIssueFeedback';
import { ItemIssueSelection } from './ItemIssueSelection';

/** Each unit has two of these pages in the stack, so going back finds every step as it was left. */
export function OrderItemIssue({ route: { params } }: PageProps<'OrderItemIssue'>) {
  const { selfServiceData: data } = useModuleState('support', ['selfServiceData']);
  const [item] = params.orderItems;
  const issue = params.itemIssues?.at(-1);
  if (data && item && params.type === 'selection') return <ItemIssueSelection {...{ params, data, item }} />;
  if (data && item && issue) return <ItemIssueFeedback {...{ params, data, item, issue }} />;
  return <ReportScreen pageTestID="ITEM_ISSUE_PAGE" received={params.eventAttributes} />;
}
