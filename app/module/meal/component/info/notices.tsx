/*
 * Renders the short notes that belong to a dish: sold-out ingredients, the disclaimer, and the
 * line on alcohol or gluten-free preparation. The first two go through one box, `Notice`, which
 * draws nothing for an empty text; the raw-food warning is a plain footnote instead. `Disclaimer`
 * is meant to be placed at two spots with different `showRaw` values, and each type of banner
 * appears at one of them.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GFTipsBanner, Text } from '@/component';
import type { GFBannerSource } from '@/component/GFTipsBanner/GFBannerSource';
import { AlcoholBanner, sectionStyles } from '@/component/ItemPage';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { MenuItemSubTypeView, TolvikDisclaimerType } from '@/shared/vocabulary';
import { MealUtil } from '../../rules/MealUtil';
import type { MenuItemDetail } from '../../type';

const SOUS_VIDE = 'This dish is cooked sous-vide and may appear pink but is fully cooked and safe to enjoy.';
const RAW_FOODS =
  '*Consuming raw or undercooked meats, poultry, seafood, shellfish, or eggs may increase your risk of foodborne illness.';

/**
 * An empty text gives `false`, which React draws as nothing, so callers pass their text on without
 * checking it first.
 */
const Notice = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) =>
  !!text && (
    <View style={[styles.box, style]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );

export const OOSIngredientItems = ({ items }: { items: MenuItemDetail['oos_ingredient_items'] }) => (
  <Notice text={MealUtil.getIngredientsOOS(items, true)} />
);

interface DisclaimerProps extends Pick<MenuItemDetail, 'disclaimer_banner'> {
  /** The warning about raw food, at the page's end, in place of the notices at its top. */
  showRaw?: boolean;
}

export function Disclaimer({ disclaimer_banner: banner, showRaw }: DisclaimerProps) {
  // Both sides must agree. A raw-food banner without `showRaw` compares true with false and draws
  // nothing, and so does a sous-vide banner with `showRaw`. An absent flag counts as false.
  if (!banner || (banner.disclaimer_type === TolvikDisclaimerType.RAW_FOODS) !== !!showRaw) return null;
  switch (banner.disclaimer_type) {
    case TolvikDisclaimerType.RAW_FOODS:
      return (
        <View style={[sectionStyles.topRule, sectionStyles.header]}>
          <Text style={styles.footnote}>{RAW_FOODS}</Text>
        </View>
      );
    case TolvikDisclaimerType.SOUS_VIDE:
      return <Notice text={SOUS_VIDE} />;
    // The wording comes with the banner here, so a missing description leaves no box behind.
    case TolvikDisclaimerType.OTHER:
      return <Notice text={banner.other_description} />;
    default:
      return null;
  }
}

interface DietBannerProps {
  mealData: MenuItemDetail;
  showGFTipsBanner: boolean;
  source: GFBannerSource;
}

/** A drink's age limit, or else the note on a dish that was made gluten-free. */
export function DietBanner({ mealData, showGFTipsBanner, source }: DietBannerProps) {
  // The drink's banner wins: for an alcoholic item `showGFTipsBanner` is not looked at.
  if (mealData.sub_type !== MenuItemSubTypeView.ALCOHOLIC_BEVERAGE) {
    return showGFTipsBanner && <GFTipsBanner source={source} />;
  }
  return (
    <AlcoholBanner
      innerTestID={source === 'IDP' ? 'alcohol_banner_on_meal_detail_page' : 'alcohol_banner_on_meal_hopup'}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    marginTop: scale(16),
    padding: scale(8),
    borderRadius: scale(2),
    backgroundColor: Color.Surface.Alert,
  },
  text: {
    ...CommonStyles.ctasTertiary,
    lineHeight: scale(18),
    letterSpacing: 0,
    color: CommonStyles.color.black80,
  },
  footnote: { ...FontStyle.ParagraphXXSmall, color: Color.Text.Subdued },
});
