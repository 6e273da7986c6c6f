import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { YKRDPActions } from '../common/actions';
import type { DateOnly } from '../common/type';

/** With a `defaultDate`, null included, the button opens the list of dates; without one it only closes the sheet. */
function handleDeliveryDateError(issue: { issueCode: string; defaultDate?: DateOnly | null }): void {
  const { issueCode, defaultDate } = issue;
  if (issueCode === 'NO_MORE_DELIVERY_DATE_AVAILABLE') {
    Navigation.modal(ActionSheet, {
      title: 'Unfortunately, there are no more available delivery dates',
      description: 'Would you like to browse another week’s menu instead?',
      primaryText: 'Browse next available menu',
      onPrimaryPress: () =>
        Navigation.switchToHomepage({
          routeName: TabsType.Yarrowby,
          params: { pageSource: 'Message Hopup' },
        }),
    });
    dispatch(YKRDPActions.getYKCycles({ fetchMenu: true, getTheLatestCycle: true }));
    return;
  }
  Navigation.modal(ActionSheet, {
    title: 'Unfortunately, this day is no longer available',
    description: 'Please select another delivery date.',
    primaryText: 'Select another date',
    onPrimaryPress: () => {
      if (defaultDate !== undefined) Navigation.switch('DeliveryDateList', { defaultDate });
    },
  });
}

export const YKCheckoutErrorHandle = { handleDeliveryDateError };
