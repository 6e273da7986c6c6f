import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import type { AddressRouteParams } from '../common/type';
import type { ShownAddresses } from './selection';

interface Choice extends ShownAddresses {
  /** The list could not be loaded. */
  hasFailed: boolean;
}

function isChosen({ data, currentLocationData, hasFailed }: Choice): boolean {
  // Without the list, the session's address counts; a failed load must not trap the customer on this page.
  if (!data && (SessionService.addressLine || hasFailed)) return true;
  const addresses = [data?.browser_location, currentLocationData, ...(data?.addresses ?? [])];
  return addresses.some((address) => address?.selected);
}

function showAddAddressSheet(source: AddressSource | undefined): void {
  const isCheckout = source === AddressSource.Checkout || source === AddressSource.YK_Checkout;
  Navigation.modal(
    ActionSheet,
    isCheckout
      ? {
          title: PromptConfig.ORDER_ADD_ADDRESS_TITLE,
          primaryText: PromptConfig.ORDER_ADD_ADDRESS_BUTTON_TITLE,
          pageTestID: 'ENTER_ADDRESS_HOPUP',
        }
      : {
          title: PromptConfig.RESTAURANT_ADD_ADDRESS_TITLE,
          primaryText: PromptConfig.RESTAURANT_ADD_ADDRESS_BUTTON_TITLE,
        },
  );
}

/** Goes back from the address page once an address is chosen; until then it says what is missing. */
export function leaveAddressList({ source, diningOption }: AddressRouteParams, choice: Choice): void {
  const { data } = choice;
  const needsNone = diningOption === TolvikDiningOptionView.PICKUP || source === AddressSource.Onboarding;
  if (needsNone || isChosen(choice)) {
    Navigation.goBack();
  } else if (!data?.addresses?.length && !data?.tolvik_spot_addresses?.length) {
    Navigation.message(PromptConfig.NO_ADDRESS_SELECTED, 'ERROR');
  } else {
    showAddAddressSheet(source);
  }
}
