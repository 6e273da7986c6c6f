import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import type { AddressChoice } from '@/module/address/common/type';
import { CartEvent } from '@/module/cart';
import { Navigation } from '@/service/Navigation';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

export class CheckoutErrorHandle {
  /** The organisation's delivery point that was chosen takes no more orders today. */
  static tolvikSpotIneligible(this: void, choice: AddressChoice): void {
    const { address, routeParams } = choice;
    const plainAddress = { ...address, corporate_client_id: null };
    CartEvent.spotScheduleErrorMessageShown({ tolvikSpotBasicInfo: address, screenName: 'Change Address' });
    Navigation.modalV2(ActionSheet, {
      title: 'Unfortunately, orders to this Tolvik Spot are closed for the day',
      description:
        'You can still order directly to your address or pickup from a Tolvik location. Browse from a wider variety of restaurants outside your Tolvik Spot.',
      primaryText: 'DELIVER TO THIS ADDRESS',
      onPrimaryPress: () =>
        dispatch(actionsOf('deliveryAddressList').checkAddress({ ...choice, address: plainAddress })),
      secondaryText: 'Browse pickup locations',
      onSecondaryPress: () =>
        Navigation.switchV2({
          name: 'AddressList',
          params: { ...routeParams, diningOption: TolvikDiningOptionView.PICKUP },
        }),
    });
  }
}
