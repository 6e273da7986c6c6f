import type { Escalation } from '../common/escalation';
import type {
  ItemIssueReasonRecord,
  ItemIssueRecord,
  OrderOptionValueRecord,
  SelfServiceEscalationItem,
  SelfServiceEventAttributes,
  SelfServiceOrderRecord,
} from '../type';

/** From the number of units of each reported line. */
export function itemCounts(quantities: readonly number[]): SelfServiceEventAttributes {
  const multiple = quantities.filter((quantity) => quantity > 1).length;
  return {
    Issue_Items_Count: quantities.length,
    Issue_Items_Single_Qty: quantities.length - multiple,
    Issue_Items_Multiple_Qty: multiple,
  };
}

/** "{dish-a: 2}, {dish-b: 1}": each unit's menu item with the number of its reasons. */
export const itemsDetail = (issues: readonly ItemIssueRecord[], order: SelfServiceOrderRecord): string =>
  issues
    .map(({ order_item_id, item_issue_reason_codes: codes }) => {
      const line = order.order_items?.find((item) => item.order_item_id === order_item_id);
      return `{${line?.menu_item_id}: ${codes.length}}`;
    })
    .join(', ');

/** The reasons that any of the units has, in the order of the backend's list. */
export const reasonsOf = (
  issues: readonly ItemIssueRecord[],
  reasons: readonly ItemIssueReasonRecord[],
): ItemIssueReasonRecord[] =>
  reasons.filter(({ reason_code }) =>
    issues.some((issue) => issue.item_issue_reason_codes.includes(reason_code)),
  );

/** Without `portions` the value's own row was pressed, which picks or drops it. */
export function pickOptionValue(
  picked: readonly OrderOptionValueRecord[],
  value: OrderOptionValueRecord,
  portions?: number,
): OrderOptionValueRecord[] {
  const isValue = ({ option_value_id }: OrderOptionValueRecord) => option_value_id === value.option_value_id;
  if (!picked.some(isValue)) return [...picked, { ...value, quantity: portions ?? 1 }];
  if (!portions) return picked.filter((other) => !isValue(other));
  return picked.map((other) => (isValue(other) ? { ...other, quantity: portions } : other));
}

/** What all escalations about reported items have in common. */
export const aboutItems = (
  order: SelfServiceOrderRecord,
  items: readonly SelfServiceEscalationItem[],
): Omit<Escalation, 'entrance'> => ({
  order,
  items,
  type: 'MISSING_INCORRECT_ITEM',
  message: 'I need more help with my missing/incorrect item(s)',
});

/** A new entry goes to the end, so that the list keeps the order of choosing. */
export const toggled = <Entry>(chosen: readonly Entry[], entry: Entry): Entry[] =>
  chosen.includes(entry) ? chosen.filter((other) => other !== entry) : [...chosen, entry];
