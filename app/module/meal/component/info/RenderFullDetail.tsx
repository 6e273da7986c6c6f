import { Animated, StyleSheet, View, type ViewProps } from 'react-native';
import { DietIcons, ImageZoomSlider, PreviewImage, testID, Text } from '@/component';
import { BestOfTolvik } from '@/component/BestOfTolvik/BestOfTolvik';
import { GFBannerSource } from '@/component/GFTipsBanner/GFBannerSource';
import { MEDIA_HEIGHT } from '@/component/ItemPage';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { MenuItemType } from '@/shared/vocabulary';
import type { MenuItemDetail } from '../../type';
import {
  AllTypesOfInformation,
  CookTime,
  CostPerServing,
  FactRow,
  Price,
  TimeAndCalories,
  type Facts,
} from './facts';
import { infoStyles } from './ItemTop';
import { DietBanner, Disclaimer, OOSIngredientItems } from './notices';
import { SMALL_IMAGE, type SheetLayoutProps } from './RenderHopUp';

interface RenderFullDetailProps extends SheetLayoutProps {
  /** 0 is the compact look, 1 the page look. */
  animationValue: Animated.Value;
  isFinished: boolean;
  isFromBDP: boolean;
  mealSectionOnLayout: ViewProps['onLayout'];
}

const Description = ({ text }: { text: string }) =>
  !!text && <Text style={infoStyles.description}>{text}</Text>;

function KitFacts({ mealData }: { mealData: MenuItemDetail }) {
  const kit = mealData.meal_kit_structure;
  return (
    <>
      {kit && (
        <>
          <Description text={kit.short_description} />
          <FactRow style={styles.kitFacts}>
            <TimeAndCalories time={kit.preparation_time} mealData={mealData} />
            <DietIcons diets={kit.diets} />
          </FactRow>
        </>
      )}
      <Description text={mealData.long_description} />
      <FactRow style={styles.kitPrice}>
        {!mealData.has_preset_customizations && <Price text={mealData.formatted_base_price} />}
        <CostPerServing cost={kit?.cost_per_serving} />
      </FactRow>
    </>
  );
}

function DishFacts({ facts, isFromBDP }: { facts: Facts; isFromBDP: boolean }) {
  const { rating, preparation_time, long_description } = facts.mealData;
  return (
    <>
      {!!rating?.top_rating_text && <Text style={infoStyles.rating}>{rating.top_rating_text}</Text>}
      <CookTime time={preparation_time} />
      <Description text={long_description} />
      <AllTypesOfInformation {...facts} isFromBDP={isFromBDP} />
    </>
  );
}

/** The top of the sheet when it fills the screen. Its small image grows into the strip of images. */
export function RenderFullDetail(props: RenderFullDetailProps) {
  const { facts, animationValue, isFinished, showGFTipsBanner } = props;
  const { mealData } = facts;
  const images = mealData.large_images ?? [];
  const hasDots = images.length > 1;

  const between = (compact: number, page: number) =>
    animationValue.interpolate({ inputRange: [0, 1], outputRange: [compact, page] });
  const opacity = animationValue.interpolate({ inputRange: [0, 0.7, 1], outputRange: [0, 0, 1] });
  const growingImage = {
    top: between(MEDIA_HEIGHT + scale(hasDots ? 43 : 22), 0),
    left: between(CommonStyles.padding, 0),
    width: between(SMALL_IMAGE, CommonStyles.width),
    height: between(SMALL_IMAGE, MEDIA_HEIGHT),
  };
  const growingName = { fontSize: between(scale(17), scale(24)), lineHeight: between(scale(22), scale(32)) };

  return (
    <View onLayout={props.mealSectionOnLayout}>
      <ImageZoomSlider
        imageUrls={images}
        size="414x351"
        maxScale={1}
        spotlight={mealData.spotlight_tag}
        style={[styles.strip, !isFinished && styles.invisible]}
      />
      <View style={styles.block}>
        <View style={styles.row}>
          <Animated.View style={{ width: between(SMALL_IMAGE + scale(10), 0), height: SMALL_IMAGE }} />
          <View style={[styles.texts, { marginTop: scale(hasDots ? 2 : 22) }]}>
            <BestOfTolvik
              featuredCollectionBadgeInfo={mealData.featured_collection_badge_info}
              styles={styles.badge}
            />
            <Animated.Text
              {...testID(`${mealData.name}_on_meal_hopup`)}
              role="heading"
              allowFontScaling={false}
              style={[infoStyles.name, growingName]}
            >
              {mealData.name}
            </Animated.Text>
            <Animated.View style={{ opacity }}>
              {mealData.menu_item_type === MenuItemType.MEAL_KIT ? (
                <KitFacts mealData={mealData} />
              ) : (
                <DishFacts facts={facts} isFromBDP={props.isFromBDP} />
              )}
            </Animated.View>
            <Disclaimer disclaimer_banner={mealData.disclaimer_banner} />
          </View>
        </View>
        <DietBanner {...{ mealData, showGFTipsBanner }} source={GFBannerSource.MEAL_HOP_UP} />
        {!props.itemSoldOut && <OOSIngredientItems items={mealData.oos_ingredient_items} />}
      </View>
      {!isFinished && images[0] && (
        <Animated.View style={[styles.growingImage, growingImage]}>
          <PreviewImage
            size="414x351"
            source={{ uri: images[0].image_url }}
            resizeMode="cover"
            style={styles.fill}
          />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { minHeight: MEDIA_HEIGHT },
  invisible: { opacity: 0 },
  block: { paddingHorizontal: CommonStyles.padding, paddingBottom: scale(24) },
  row: { flexDirection: 'row' },
  texts: { flex: 1 },
  badge: { marginBottom: scale(6) },
  kitFacts: { marginTop: scale(10), marginBottom: scale(12) },
  kitPrice: { marginTop: scale(14), columnGap: scale(12) },
  growingImage: { position: 'absolute' },
  fill: { width: '100%', height: '100%' },
});
