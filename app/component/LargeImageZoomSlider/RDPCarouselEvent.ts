/*
 * Builds the analytics events of the carousel: a page shown, the sound switched, and a replay. The
 * first two describe the shown asset through `assetAttributes`, while the replay sends just the
 * restaurant and the number of pages. `useStage` sends the page and replay events, and the slider
 * sends the one for sound.
 */
import { restaurantNameAttributes } from '@/analytics/commerceAttributes';
import { customEvent } from '@/analytics/customEvent';
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { RestaurantDetailRecord } from '@/module/restaurantDetail/type';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { CarouselAssetRecord } from '../Video/carouselAsset';

export type HeroRestaurant = Pick<
  RestaurantDetailRecord,
  'id' | 'rdp_carousel_end_card_image' | 'restaurant_name_view'
>;

interface ShownAsset {
  restaurant: Maybe<HeroRestaurant>;
  assets: readonly CarouselAssetRecord[];
  /**
   * Counted from zero; the events count from one, so page 0 is sent as rank 1.
   */
  page: number;
  muted: boolean;
}

/**
 * A missing restaurant passes undefined on instead of throwing.
 */
const restaurantAttributes = (restaurant: Maybe<HeroRestaurant>) =>
  restaurantNameAttributes(restaurant?.id, restaurant?.restaurant_name_view);

/**
 * The ID comes from the video's address if there is one, otherwise from the image's. A page
 * outside the list gives an empty text to `getImageID`.
 */
const assetAttributes = ({ restaurant, assets, page }: ShownAsset) => ({
  ...restaurantAttributes(restaurant),
  Asset_Count: assets.length,
  Asset_Rank_Order: page + 1,
  Asset_ID: FormatUtil.getImageID(assets[page]?.videoUrl || assets[page]?.image_url || ''),
});

export const RDPCarouselEvent = {
  imageScrolled: customEvent('RDP_Carousel_Asset_Scrolled', (shown: ShownAsset, isAutomatic: boolean) => {
    // Undefined for a page outside the list, which is then sent as an image without audio. A menu
    // item's ID is sent just for images that aren't cover images.
    const asset = shown.assets[shown.page];
    return {
      ...assetAttributes(shown),
      Menu_Item_ID: asset && !asset.videoUrl && !asset.isCoverImage ? asset.itemId : '',
      Scrolled_By: isAutomatic ? 'auto' : 'customer',
      Asset_Type: asset?.videoUrl ? 'Video' : 'Image',
      Asset_Audio_Eligible: !!asset?.video_has_audio,
      Asset_Audio_On: !shown.muted,
    };
  }),

  /** `muted` is the state before the change. */
  logAudioEnabled: harmless('RDP_Carousel_Audio_Enabled', (shown: ShownAsset) =>
    EventCollectService.logCustomAction(
      shown.muted ? 'RDP_Carousel_Audio_Enabled' : 'RDP_Carousel_Audio_Disabled',
      assetAttributes(shown),
    ),
  ),

  logClickedReplay: customEvent(
    'RDP_Carousel_Replay_Clicked',
    (restaurant: Maybe<HeroRestaurant>, assetCount: number) => ({
      ...restaurantAttributes(restaurant),
      Asset_Count: assetCount,
    }),
  ),
};
