import type { RestaurantDetailRecord } from '@/module/restaurantDetail/type';
import { scale } from '@/shared/scale';

/** One page of a restaurant's hero carousel. */
export interface CarouselAssetRecord {
  image_url: string;
  /** An image of the restaurant's own carousel. */
  isCoverImage: boolean;
  title: string;
  itemId: string;
  coverId: string;
  isOverridden: boolean;
  video_has_audio: boolean | null;
  videoUrl: string | null;
  isNormalVideo: boolean;
  /** The first page with an image. */
  isFirst: boolean;
  /** Shown until the video plays. */
  poster: string | null;
}

export const initCarouselAsset: CarouselAssetRecord = {
  image_url: '',
  isCoverImage: false,
  title: '',
  itemId: '',
  coverId: '',
  isOverridden: false,
  video_has_audio: null,
  videoUrl: null,
  isNormalVideo: false,
  isFirst: false,
  poster: null,
};

/** The screen that shows a carousel, by its route. */
export const CarouselSource = {
  IDP: 'Meal',
  BDP: 'BundleDetail',
  WAIT_LIST_IDP: 'WaitListIDP',
  WAIT_LIST_BDP: 'WaitListBundleDetail',
  MPIDP: 'MPIDP',
  YKIDP: 'YKIDP',
} as const;
export type CarouselSource = (typeof CarouselSource)[keyof typeof CarouselSource];

/** The seconds that an image of the hero carousel stays. */
export const ImageAnimationTime = 5;

const lowCarousels: readonly (CarouselSource | undefined)[] = [
  CarouselSource.IDP,
  CarouselSource.BDP,
  CarouselSource.WAIT_LIST_IDP,
  CarouselSource.WAIT_LIST_BDP,
];

export const RDPAssetCarouselUtil = {
  getCarouselAssets({
    rdp_carousel_items: items,
  }: Pick<RestaurantDetailRecord, 'rdp_carousel_items'>): CarouselAssetRecord[] {
    const firstImage = items.find(({ image }) => image);
    return items.map((item) => {
      const { image, video, video_has_audio } = item;
      if (video) {
        return {
          ...initCarouselAsset,
          videoUrl: video.video_url,
          video_has_audio,
          isNormalVideo: true,
          poster: video.thumbnail_image_url,
        };
      }
      return image
        ? {
            ...initCarouselAsset,
            isFirst: item === firstImage,
            image_url: image.image_url,
            isCoverImage: true,
            coverId: image.image_key,
          }
        : initCarouselAsset;
    });
  },

  getCarouselHeight: (source?: CarouselSource): number => scale(lowCarousels.includes(source) ? 318 : 520),
};
