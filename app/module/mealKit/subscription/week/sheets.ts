/*
 * Opens the questions and the notice that the week editor puts in front of the user. The answers
 * go back through a callback or as actions, so nothing is stored here.
 */
import { ActionSheet } from '@/component';
import { AddQuibToastRoutePage, QuibToastInPageType } from '@/component/QuibToastInPage/messages';
import { dispatch } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { YKManageOrderActions } from '../../common/actions';
import { formatDeliveryDate } from '../../common/dates';
import type { DateOnly, YKPeriodItemRecord } from '../../common/type';
import { showEarliestDaySheet } from '../sheets';

/** Asks whether a change applies to all later deliveries. `change` names it, such as "this address". */
export const showScopeSheet = (change: string, onAnswer: (updateAll: boolean) => void): void =>
  Navigation.modal(ActionSheet, {
    title: `Would you like to update to ${change} for all deliveries?`,
    primaryText: 'This delivery only',
    onPrimaryPress: () => onAnswer(false),
    secondaryText: 'Update for all deliveries',
    onSecondaryPress: () => onAnswer(true),
  });

export function showEarliestDateSheet(date: Maybe<DateOnly>): void {
  // A date such as `2039-05-01` is formatted as a day, while other text, such as "tomorrow", is
  // shown as it is with a capital. The pattern checks the shape alone, not whether the day exists.
  // A missing date fails it and falls through to the second branch.
  const day = /^\d{4}-\d\d-\d\d$/.test(date ?? '')
    ? formatDeliveryDate(date)
    : (FormatUtil.capitalizeFirst(date) ?? '');
  showEarliestDaySheet(day, {
    // Without a date neither answer dispatches anything.
    accept: () => date && dispatch(YKManageOrderActions.updateDeliveryDate(date)),
    change: () => date && dispatch(YKManageOrderActions.getListPeriodPreViewDeliveryDate(date)),
  });
}

export function showSoldOutToast(items: readonly YKPeriodItemRecord[], onClose: () => void): void {
  // A single item is named, as in "The Lemon Salmon is"; with several the sentence stays general.
  // An empty list would read "Some dishes are" too, so the caller should have at least one item.
  const subject = items.length === 1 ? `The ${items[0]?.product_name} is` : 'Some dishes are';
  DeviceEvents.emit(AddQuibToastRoutePage.YKManageOrder, {
    id: 'oos_item',
    type: QuibToastInPageType.Caution,
    text: `${subject} sold out or no longer available and will be removed from your order.`,
    duration: 0,
    zIndex: 1,
    onClose,
  });
}
