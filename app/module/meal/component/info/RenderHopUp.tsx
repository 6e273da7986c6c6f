import { StyleSheet, View } from 'react-native';
import { PreviewImage, testID, Text } from '@/component';
import { BestOfTolvik } from '@/component/BestOfTolvik/BestOfTolvik';
import { GFBannerSource } from '@/component/GFTipsBanner/GFBannerSource';
import { sectionStyles } from '@/component/ItemPage';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { MenuItemType } from '@/shared/vocabulary';
import { showCalUI } from '../../rules/nutrition';
import {
  Badges,
  Calories,
  CookTime,
  Dot,
  FactRow,
  hasBadges,
  isMultiServe,
  Price,
  type Facts,
} from './facts';
import { DietBanner, Disclaimer, OOSIngredientItems } from './notices';

export interface SheetLayoutProps {
  facts: Facts;
  itemSoldOut: boolean;
  showGFTipsBanner: boolean;
}

export const SMALL_IMAGE = scale(90);

function PriceAndFacts(facts: Facts) {
  const { mealData } = facts;
  const price = mealData.formatted_base_price;
  if (!showCalUI(mealData)) {
    return (
      <FactRow>
        <Price text={price} />
        <Badges {...facts} />
      </FactRow>
    );
  }
  return (
    <>
      <FactRow style={isMultiServe(mealData) && styles.stacked}>
        <Price text={price} />
        {!!price && !isMultiServe(mealData) && <Dot />}
        <Calories {...facts} />
      </FactRow>
      {hasBadges(facts) && (
        <FactRow style={styles.badges}>
          <Badges {...facts} />
        </FactRow>
      )}
    </>
  );
}

/** The top of the compact sheet: a small image beside the dish's facts. */
export function RenderHopUp({ facts, itemSoldOut, showGFTipsBanner }: SheetLayoutProps) {
  const { mealData, statusText } = facts;
  return (
    <View style={[sectionStyles.bottomRule, styles.section]}>
      <View style={styles.row}>
        <PreviewImage
          size="414x351"
          source={{ uri: mealData.small_image_url }}
          resizeMode="cover"
          style={styles.image}
        />
        <View style={styles.texts}>
          <BestOfTolvik
            featuredCollectionBadgeInfo={mealData.featured_collection_badge_info}
            styles={styles.badge}
          />
          <Text
            {...testID(`${mealData.name}_on_meal_hopup`)}
            role="heading"
            style={FontStyle.ParagraphMediumMedMobile}
          >
            {mealData.name}
          </Text>
          {mealData.menu_item_type === MenuItemType.MENU_ITEM && (
            <CookTime isIDPHopUp time={mealData.preparation_time} style={styles.time} />
          )}
          {!!mealData.short_description && (
            <Text style={styles.description}>{mealData.short_description}</Text>
          )}
          <PriceAndFacts {...facts} />
          {!!statusText && <Text style={styles.status}>{statusText}</Text>}
        </View>
      </View>
      <DietBanner {...{ mealData, showGFTipsBanner }} source={GFBannerSource.MEAL_HOP_UP} />
      <Disclaimer disclaimer_banner={mealData.disclaimer_banner} />
      {!itemSoldOut && <OOSIngredientItems items={mealData.oos_ingredient_items} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // The details' own rule covers this one when they follow directly.
  section: { marginBottom: scale(-1), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(20) },
  row: { flexDirection: 'row', gap: scale(10), marginTop: scale(7) },
  image: { width: SMALL_IMAGE, height: SMALL_IMAGE },
  texts: { flex: 1, gap: scale(3) },
  badge: { marginTop: scale(-4), marginBottom: scale(3) },
  time: { marginTop: scale(2) },
  description: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  stacked: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'flex-start', rowGap: scale(2) },
  badges: { marginTop: scale(2) },
  status: { ...FontStyle.ParagraphXSmallMed, color: CommonStyles.color.darkForestGreen },
});
