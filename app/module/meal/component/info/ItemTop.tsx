import { useMemo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getItemSubType, getMenuItemType, restaurantNameAttributes } from '@/analytics/commerceAttributes';
import { BestOfTolvik } from '@/component/BestOfTolvik/BestOfTolvik';
import { IDPCarousel, MEDIA_HEIGHT } from '@/component/ItemPage';
import { CarouselSource } from '@/component/Video/carouselAsset';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { MenuItemType } from '@/shared/vocabulary';
import type { MealKitRecord, MenuItemDetail } from '../../type';

interface ItemTopProps {
  mealData: MenuItemDetail;
  /** Its images are shown in place of the item's own. */
  kit?: MealKitRecord;
  /** The kit is one of a box. */
  isMealKitHopup?: boolean;
  isAutoScroll: boolean;
  children: ReactNode;
}

function getCarouselAttributes(item: MenuItemDetail, kit: MealKitRecord | undefined, isInBox: boolean) {
  const names = item.restaurant_name_view;
  const shown = kit ?? item;
  return {
    ...restaurantNameAttributes(item.restaurant_id, names),
    Menu_Item_ID: shown.id,
    Item_Type: getMenuItemType(isInBox ? MenuItemType.MEAL_KIT : item.menu_item_type),
    Item_Sub_Type: getItemSubType(item),
    Menu_Item_Name: shown.name,
    Menu_Item_Type: FormatUtil.formatMenuItemType(item.sub_type),
    Brand_Item_ID: shown.brand_item_id ?? '',
  };
}

/** How the page of a dish, a kit or a box begins: the media, the collection's badge, then the children. */
export function ItemTop({ mealData, kit, isMealKitHopup = false, isAutoScroll, children }: ItemTopProps) {
  const eventParams = useMemo(
    () => getCarouselAttributes(mealData, kit, isMealKitHopup),
    [mealData, kit, isMealKitHopup],
  );
  const { large_images, feature_videos, spotlight_tag } = mealData;
  const media = kit
    ? { large_images: kit.large_images, mkTag: kit.meal_kit_tag }
    : { large_images, feature_videos, spotlight_tag };
  return (
    <>
      <IDPCarousel
        {...media}
        {...{ isAutoScroll, eventParams }}
        source={CarouselSource.IDP}
        size="414x351"
        height={MEDIA_HEIGHT}
      />
      <View style={styles.block}>
        <BestOfTolvik
          featuredCollectionBadgeInfo={mealData.featured_collection_badge_info}
          styles={styles.badge}
        />
        {children}
      </View>
    </>
  );
}

export const infoStyles = StyleSheet.create({
  name: { ...FontStyle.HeadingXSmall, lineHeight: scale(32) },
  rating: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(8), color: Color.Surface.Highlight },
  description: { ...FontStyle.ParagraphSmall, marginTop: scale(8), color: Color.Text.Subdued },
});

const styles = StyleSheet.create({
  block: { paddingHorizontal: CommonStyles.padding, paddingTop: scale(22), paddingBottom: scale(24) },
  badge: { marginBottom: scale(6) },
});
