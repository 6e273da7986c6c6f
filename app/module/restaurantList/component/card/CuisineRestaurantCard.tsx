/*
 * Assembles the card for a restaurant found by cuisine: image on top, text and dishes below, and
 * one brand mark over the image where it applies. The brand category is checked once, and the
 * answer selects the image, the frame and the mark and is passed down to the text. The search
 * result itself is kept together as one object for the press handler and the text part.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { PreviewImage } from '@/component';
import type { CuisineRestaurantRecord } from '@/module/restaurantSearch/type';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { LocalLogo, SignatureBadge } from './BrandMarks';
import { CARD_WIDTH, cardStyles } from './cardStyles';
import { CuisineRestaurantCardInfo } from './CuisineRestaurantCardInfo';
import { clickRestaurant, type CuisineResult } from './openCuisineResult';

interface CuisineRestaurantCardProps extends CuisineResult {
  exactETA: boolean;
  rlpShowBrandCategoryToggle: boolean;
}

/**
 * Plain design units. The frames at the end of the file scale them, and SignatureBadge does its
 * own scaling, so it has to receive the unscaled height.
 */
const LOCAL_HEIGHT = 182;
const OWN_HEIGHT = 210;

interface CuisineCardImageProps {
  restaurant: CuisineRestaurantRecord;
  isLocalRestaurant: boolean;
}

function CuisineCardImage({ restaurant, isLocalRestaurant }: CuisineCardImageProps) {
  const { image_url, web_hero_image_key } = restaurant;
  const look = { scaleBase: 'width', resizeMode: 'cover', showPlaceholderImg: true } as const;
  // Local restaurants use image_url alone. The others prefer the web hero image, requested at
  // 315x210 to match the frame; without it they fall back to image_url at 315x267, and the cover
  // mode crops that to the same 210-high frame.
  return isLocalRestaurant ? (
    <PreviewImage
      {...look}
      source={{ uri: image_url }}
      size="315x182"
      style={[localFrame, cardStyles.image]}
    />
  ) : (
    <PreviewImage
      {...look}
      source={{ uri: web_hero_image_key ?? image_url }}
      size={web_hero_image_key ? '315x210' : '315x267'}
      style={[ownFrame, cardStyles.image]}
    />
  );
}

/** A restaurant that was found for the chosen cuisine. */
export const CuisineRestaurantCard = memo(function CuisineRestaurantCard({
  exactETA,
  rlpShowBrandCategoryToggle,
  ...found
}: CuisineRestaurantCardProps) {
  // The rest object is new on each render, so memo helps at the level of this card, where the
  // props are compared one by one.
  const { restaurant } = found;
  const isLocalRestaurant = GlobalUtil.checkIsMP(restaurant.brand_category);
  // With accessible off, the card is not merged into one element for screen readers, and the dish
  // buttons inside stay reachable. The logo's top of 104 plus its size of 70 ends at 174, which is
  // 8 above the lower edge of the 182-high local image.
  return (
    <View style={cardStyles.cell}>
      <Pressable accessible={false} onPress={guarded(() => clickRestaurant(found))} style={cardStyles.card}>
        <CuisineCardImage restaurant={restaurant} isLocalRestaurant={isLocalRestaurant} />
        <CuisineRestaurantCardInfo
          {...found}
          exactETA={exactETA}
          isLocalRestaurant={isLocalRestaurant}
          rlpShowBrandCategoryToggle={rlpShowBrandCategoryToggle}
        />
        {rlpShowBrandCategoryToggle && !isLocalRestaurant && <SignatureBadge imageHeight={OWN_HEIGHT} />}
        {isLocalRestaurant && !!restaurant.small_logo_image_key && (
          <LocalLogo address={restaurant.small_logo_image_key} top={104} />
        )}
      </Pressable>
    </View>
  );
});

const localFrame = { width: CARD_WIDTH, height: scale(LOCAL_HEIGHT) };
const ownFrame = { width: CARD_WIDTH, height: scale(OWN_HEIGHT) };
