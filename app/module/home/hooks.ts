/*
 * Derives from the store what the Home tab needs: which cart banner to show, the place that
 * restaurant pages are opened with, and the cart id.
 */
import { useMemo } from 'react';
import { type RootState, useModuleState, useSelector } from '@/framework';
import type { Maybe } from '@/shared/format/Maybe';
import { HomeCartBannerType, type HomePlace } from './type';

/**
 * A missing date counts as 0, so it loses to any later date, and a cart without dates yields 0.
 */
const latestOf = (...dates: Maybe<Date>[]) => Math.max(...dates.map((date) => date?.getTime() ?? 0));

/** The cart that the Home tab shows: of two, the one that was changed or looked at last. */
export function useShowHomeCartBanner(): HomeCartBannerType {
  const { cart, ykCartBanner: mealKit } = useModuleState({
    cart: ['cartInfo', 'lastViewDate'],
    ykCartBanner: ['cartBanner', 'YKLastViewDate'],
  });
  // Without a cart id the dates don't matter: the meal kit's banner is shown if there is one.
  if (!cart.cartInfo.cart_id) return mealKit.cartBanner ? HomeCartBannerType.YK : HomeCartBannerType.NULL;
  // The comparison is strict, so with equal times the Tolvik cart is shown.
  const isMealKitLater =
    mealKit.cartBanner &&
    latestOf(mealKit.cartBanner.cart_updated_time, mealKit.YKLastViewDate) >
      latestOf(cart.cartInfo.cart_updated_time, cart.lastViewDate);
  return isMealKitLater ? HomeCartBannerType.YK : HomeCartBannerType.Tolvik;
}

export function useHomePlace(): HomePlace {
  const { data, diningOption } = useModuleState('home', ['data', 'diningOption']);
  const hdrID = data?.hdr_info?.hdr_id ?? '';
  // The object stays the same until one of its two values changes, so it can serve as a dependency
  // or prop without causing needless updates.
  return useMemo(() => ({ diningOption, hdrID }), [diningOption, hdrID]);
}

export const useCartId = (): string => useSelector(({ app }: RootState) => app.cart.cartInfo.cart_id);
