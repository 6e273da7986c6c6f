/*
 * Opens the sheets, modals and toasts that belong to a restaurant's page. The larger components
 * are imported on demand, while the simple ones are configured in place. Only the explanation of
 * scheduled orders has conditions of its own; the others appear whenever they are called.
 */
import { ActionSheet } from '@/component';
import { actionsOf, async, dispatch, getRootState } from '@/framework';
import { SCHEDULE_BANNER_HOPUP_TOTAL_COUNT } from '@/module/restaurantList';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import { CommonStyles } from '@/shared/CommonStyles';
import { PromptConfig } from '@/shared/PromptConfig';
import type { RDPRecommendationListProps } from './component/RDPRecommendationList';
import type { ScheduleRDPHopUpProps } from './component/ScheduleRDPHopUp';
import { firstStartTime, isSchedulable, isTolvikSpotRestaurantAvailable } from './restaurantStatus';
import type { RDPRecommendationListItem, RestaurantDetailRecord, RestaurantDetailRouteParams } from './type';

const RDPRecommendationList = async<RDPRecommendationListProps>(
  () => sync(import('./component/RDPRecommendationList')).RDPRecommendationList,
);

const ScheduleRDPHopUp = async<ScheduleRDPHopUpProps>(
  () => sync(import('./component/ScheduleRDPHopUp')).ScheduleRDPHopUp,
);

export const showCondensedList = (
  lists: readonly RDPRecommendationListItem[],
  routerParams: RestaurantDetailRouteParams,
): void =>
  Navigation.modal(
    RDPRecommendationList,
    { isFromTop: true, lists, routerParams },
    onlyOnce('RDPRecommendationList'),
  );

/** Explains scheduled orders at a restaurant that opens later: once per run of the app, and only a few times at all. */
export function showScheduleRDPHopUp(restaurant: RestaurantDetailRecord): void {
  const { schedule_order_window_length_in_minutes, restaurant_level_tolvik_spot_info: spot } = restaurant;
  const opening = firstStartTime(restaurant);
  // A window of 0 minutes or a missing start time ends here too, so the modal below gets a real
  // value for both of its properties.
  if (!isSchedulable(restaurant) || !schedule_order_window_length_in_minutes || !opening) return;
  if (spot && isTolvikSpotRestaurantAvailable(spot)) return;
  // Nothing stored counts as 0 showings. With a limit of 3, for example, stored counts of 0, 1 and
  // 2 let the modal open, and 3 stops it.
  const showings = storage.getNumber(StorageKey.SCHEDULE_BANNER_HOPUP_COUNT) ?? 0;
  // Two separate limits: the count is kept in storage, the flag in the root state. Either one is
  // enough to suppress the modal.
  if (showings >= SCHEDULE_BANNER_HOPUP_TOTAL_COUNT || getRootState().app.main.didShowRDPScheDuleHopUp)
    return;

  Navigation.modal(ScheduleRDPHopUp, { opening, schedule_order_window_length_in_minutes });
  dispatch(actionsOf('main').setScheduleBannerAndHopUpDidShow('RDP'));
  // Written only after every early return has been passed, so a visit that showed nothing doesn't
  // use up a showing.
  storage.set(StorageKey.SCHEDULE_BANNER_HOPUP_COUNT, showings + 1);
}

/**
 * The button and the dismissal share one handler, so closing the sheet without pressing the button
 * also leads to the homepage rather than back to the unavailable restaurant.
 */
export function showRestaurantUnavailableSheet(): void {
  const goHome = () => Navigation.switchToHomepage();
  Navigation.modalV2(
    ActionSheet,
    {
      title: 'So sorry, but this restaurant is not available now.',
      primaryText: PromptConfig.GOT_IT,
      onPrimaryPress: goHome,
      pageTestID: 'UNAVAILABLE_RESTAURANT_HOPUP',
    },
    { onDismiss: goHome },
  );
}

/**
 * The offset equals the header's height, which keeps the message clear of the header.
 */
export const showSoldOutToast = (name: string): void =>
  Navigation.quibMessage({
    type: 'FADEOUT',
    text: `The ${name} sold out and can’t be added to your order.`,
    offsetY: CommonStyles.headerHeight,
  });
