import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { CartEvent } from '@/module/cart';
import { RLPUtil } from '@/module/restaurantList';
import { Navigation } from '@/service/Navigation';
import { responseErrorMessage } from '@/service/responseErrorCode';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import type { AddressChoice, TolvikSpotLink } from './type';

export const showSorryModal = (onRetry?: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
    description: PromptConfig.OUT_OF_SERVICE_AREA_DESC,
    primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
    onPrimaryPress: onRetry,
    pageTestID: 'UNSERVED_AREA_HOPUP',
  });

export const showHouseNumberSheet = (addInstructions: () => void, searchPlace: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_TITLE,
    description: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_DESC,
    primaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_CTA_TITLE,
    onPrimaryPress: addInstructions,
    secondaryText: PromptConfig.ADDRESS_DISMISS_STREET_NUMBER_SEC_CTA_TITLE,
    onSecondaryPress: searchPlace,
    pageTestID: 'MISS_HOUSE_NUMBER_HOPUP',
  });

function browsePickup(): void {
  PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.ERROR_MESSAGE;
  RLPUtil.switchRouteAndSetDiningOption({ diningOption: TolvikDiningOptionView.PICKUP });
}

/** The address isn't served, but food can be collected nearby. */
export const alludePickUpModal = (onRetry?: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.OUT_OF_SERVICE_AREA_ALLUDE_PICK_UP_TITLE,
    description: PromptConfig.OUT_OF_SERVICE_AREA_ALLUDE_PICK_UP_DESC,
    primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
    onPrimaryPress: onRetry,
    secondaryText: 'BROWSE PICKUP',
    onSecondaryPress: browsePickup,
  });

/** Shown when the phone only allows an approximate position. The customer can type the address instead. */
export const showPreciseLocationSheet = (onEnterAddress: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.LOCATION_ACCURACY_TITLE,
    description: PromptConfig.LOCATION_ACCURACY_DESC,
    primaryText: PromptConfig.LOCATION_ACCURACY_PRIMARY_TEXT,
    onPrimaryPress: PermissionsUtil.openSettings,
    secondaryText: PromptConfig.LOCATION_ACCURACY_SECONDARY_TEXT,
    onSecondaryPress: onEnterAddress,
  });

interface ComingSoonKitchen {
  hdr_id?: string;
  hdr_name?: string;
}

/** For a rejected address where a kitchen opens soon. The error's message names the kitchen, as JSON. */
export function showComingSoonSheet(error: unknown): void {
  const { hdr_id, hdr_name }: ComingSoonKitchen = JSON.parse(responseErrorMessage(error) || '{}');
  if (hdr_id && hdr_name) {
    dispatch(actionsOf('rlp').comingSoonNotifyHopup({ hdr_id, hdr_name }));
  }
}

/** The organisation's delivery point that a link names takes no more orders today. */
export function showPointClosedSheet(link: TolvikSpotLink): void {
  const { corporate_client_name } = link;
  CartEvent.spotScheduleErrorMessageShown({
    tolvikSpotBasicInfo: { corporate_client_name },
    screenName: 'Change Address',
  });
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.SPOT_CLOSED_TITLE,
    description: PromptConfig.SPOT_CLOSED_DESC,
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

/** The organisation's delivery point that was chosen takes no more orders today. */
export function showSpotIneligibleSheet(choice: AddressChoice): void {
  const { address, routeParams } = choice;
  const plainAddress = { ...address, corporate_client_id: null };
  CartEvent.spotScheduleErrorMessageShown({ tolvikSpotBasicInfo: address, screenName: 'Change Address' });
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.SPOT_CLOSED_TITLE,
    description: PromptConfig.SPOT_CLOSED_DELIVER_ELSEWHERE_DESC,
    primaryText: 'DELIVER TO THIS ADDRESS',
    onPrimaryPress: () =>
      dispatch(actionsOf('deliveryAddressList').checkAddress({ ...choice, address: plainAddress })),
    secondaryText: PromptConfig.BROWSE_PICKUP_LOCATIONS,
    onSecondaryPress: () =>
      Navigation.switchV2({
        name: 'AddressList',
        params: { ...routeParams, diningOption: TolvikDiningOptionView.PICKUP },
      }),
  });
}
