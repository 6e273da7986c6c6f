/*
 * Shows the image carousel at the top of the page, or a shimmering placeholder until the
 * restaurant is loaded. The carousel runs on its own copy of the items, replaced only by the
 * RDP_CAROUSEL_CLEAR event, while the rest of the restaurant's data follows the props.
 */
import { memo, useMemo, useState } from 'react';
import { LargeImageZoomSlider } from '@/component';
import { SvgMarkup } from '@/component/icon/SvgMarkup';
import { Sheen } from '@/component/Skeleton/Sheen';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { RDPAssetCarouselUtil } from '@/component/Video/carouselAsset';
import { getRootState } from '@/framework';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';
import type { RestaurantDetailRecord } from '../../type';

export const HERO_HEIGHT = RDPAssetCarouselUtil.getCarouselHeight();

/** The white page below the hero, with openings for three lines of text. */
const skeletonMask = `<svg viewBox="0 0 375 647" preserveAspectRatio="none" xmlns="http://www.w3.org/2000/svg">
  <path fill="#fff" fill-rule="evenodd" d="M0 520H375V647H0Z M25 546h210v28H25Z M25 588h300v14H25Z M25 614h160v14H25Z"/>
</svg>`;

/**
 * The sheen shows through above 520 and in the mask's three openings. Its height of 647 repeats
 * the mask's viewBox, so the two must change together.
 */
const HeaderSkeleton = () => (
  <Sheen width={CommonStyles.width} height={scale(647)} duration={1000} rest={1000}>
    <SvgMarkup xml={skeletonMask} width="100%" height="100%" />
  </Sheen>
);

interface BigCardProps {
  restaurantInfo: RestaurantDetailRecord | null;
  isAutoScroll: boolean;
}

/** The hero. It starts again after each load of the whole page, but not after a reload in the background. */
export const BigCard = memo(function BigCard({ restaurantInfo, isAutoScroll }: BigCardProps) {
  // The prop only seeds this state at mount; later records don't reach it.
  const [items, setItems] = useState(restaurantInfo?.rdp_carousel_items);
  // The same items give the same array, so a render alone doesn't hand the slider new assets.
  const assets = useMemo(
    () => RDPAssetCarouselUtil.getCarouselAssets({ rdp_carousel_items: items ?? [] }),
    [items],
  );
  // Reads the store, not the prop, so the new record must be stored before the event is sent.
  useDeviceEvent(EventKeysConfig.RDP_CAROUSEL_CLEAR, () =>
    setItems(getRootState().app.detail.restaurantInfo?.rdp_carousel_items),
  );
  return restaurantInfo ? (
    <LargeImageZoomSlider
      carouselAssets={assets}
      restaurantInfo={restaurantInfo}
      isAutoScroll={isAutoScroll}
    />
  ) : (
    <HeaderSkeleton />
  );
});
