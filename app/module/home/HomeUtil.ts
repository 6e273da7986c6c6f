import { getRootState } from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { UserService } from '@/service/UserService';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { HomeItemRecord, HomePageRequest } from './type';

const CHALLENGE_SHOWINGS = 3;

/** The place where the customer orders now, as requests name it. */
export function currentPlace(): Pick<HomePageRequest, 'dining_option' | 'hdr_id'> {
  const { rlp, main } = getRootState().app;
  const isPickup = rlp.diningOption === TolvikDiningOptionView.PICKUP;
  return { dining_option: rlp.diningOption, hdr_id: isPickup ? (main.currentHdrItem?.id ?? null) : null };
}

/** Null while the customer has not said where to deliver or to pick up. */
export function homePageRequest(): HomePageRequest | null {
  const { home, main, restaurant } = getRootState().app;
  const place = currentPlace();
  const isPickup = place.dining_option === TolvikDiningOptionView.PICKUP;
  if (!(isPickup ? main.currentHdrItem : main.currentLocation)) return null;

  const formerKitchen = home.data?.hdr_info?.hdr_id;
  // Until the delivery list has loaded, nothing says that the kitchen has changed.
  const kitchen = isPickup ? place.hdr_id : restaurant.hdrInfo?.id || formerKitchen;
  const former = formerKitchen && formerKitchen === kitchen ? home.data : null;
  return {
    ...place,
    recommended_dish_ids: former?.recommended_items?.map(({ item_id }) => item_id).join() ?? null,
    chef_restaurant_ids: former?.chefs?.map(({ restaurant_id }) => restaurant_id).join() ?? null,
  };
}

/** The order banners take the challenge's place. */
export function orderBanners(): { hasRateOrders: boolean; hasTrackedOrders: boolean } {
  const { rateOrders, trackingBanner } = getRootState().app.general;
  return {
    hasRateOrders: rateOrders.length > 0,
    hasTrackedOrders: UserService.isLogin && trackingBanner.length > 0,
  };
}

/** Counts one more showing of the invitation to a challenge; returns false when it has had its three. */
export function countChallengeShowing(challengeId: string): boolean {
  const counts = storage.getObject<Record<string, number>>(StorageKey.CHALLENGE_BANNER_VIEWED) ?? {};
  const count = counts[challengeId] ?? 0;
  if (count >= CHALLENGE_SHOWINGS) return false;
  storage.setObject(StorageKey.CHALLENGE_BANNER_VIEWED, { ...counts, [challengeId]: count + 1 });
  return true;
}

/** A bundle's saved choices as its page preselects them. */
export const mapHomeRecommendItemToGoTosData = ({ choices }: Pick<HomeItemRecord, 'choices'>) =>
  choices?.map(({ choice_id, choice_values }) => ({
    choice_id,
    choice_values: choice_values?.map(({ choice_menu_item: item, ...value }) => ({
      choice_value_id: value.choice_value_id,
      menu_item_id: item?.menu_item_id ?? '',
      menu_item_item_number: '',
      max_available_qty: value.max_available_qty,
      oos_ingredient_items: value.oos_ingredient_items,
      selected_quantity: value.quantity,
      selected_choice_menu_item: { menu_item_id: item?.menu_item_id ?? '', options: item?.options ?? [] },
    })),
  }));
