import { ActionSheet } from '@/component';
import { CartEvent } from '@/module/cart';
import { Navigation } from '@/service/Navigation';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import type { TolvikSpotLink } from './type';

/** The organisation's delivery point that a link names takes no more orders today. */
export function tellOfClosedPoint(link: TolvikSpotLink): void {
  const { corporate_client_name } = link;
  CartEvent.spotScheduleErrorMessageShown({
    tolvikSpotBasicInfo: { corporate_client_name },
    screenName: 'Change Address',
  });
  Navigation.modalV2(ActionSheet, {
    title: 'Unfortunately, orders to this Tolvik Spot are closed for the day',
    description: 'Browse from a wider variety of restaurants outside your Tolvik Spot.',
    primaryText: 'CHOOSE ANOTHER LOCATION',
    onPrimaryPress: () =>
      Navigation.switchV2({
        name: 'AddressList',
        params: {
          source: AddressSource.TolvikSpotDeepLink,
          diningOption: TolvikDiningOptionView.PICKUP,
          tolvikSpotDeeplinkParams: link,
        },
      }),
  });
}
