import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { ActionSheet } from '@/component';
import { RLPUtil } from '@/module/restaurantList';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

export const showSorryModal = (onRetry?: () => void): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
    description: PromptConfig.OUT_OF_SERVICE_AREA_DESC,
    primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
    onPrimaryPress: onRetry,
    pageTestID: 'UNSERVED_AREA_HOPUP',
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
