import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Clock, DietarySaltIcon, DietIcons, SpicyIcon, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { DietCode } from '@/shared/vocabulary';
import { showCalUI, SODIUM_LIMIT } from '../../rules/nutrition';
import { ItemStockUtil } from '../../rules/stock';
import type { ItemState, MenuItemDetail } from '../../type';

/** What an information section shows beside the dish's record. */
export interface Facts extends Pick<ItemState, 'totalCalories' | 'totalSodium'> {
  mealData: MenuItemDetail;
  diets: DietCode[];
  statusText: string;
}

export const FACT_FIELDS = [
  'displayGFOrGFOptName',
  'itemSoldOut',
  'showGFTipsBanner',
  'totalCalories',
  'totalSodium',
] as const;

export type FactState = Pick<ItemState, (typeof FACT_FIELDS)[number]>;

/** The gluten-free badge is the one that the selection earns. */
export function getFacts(mealData: MenuItemDetail, quantity: number, state: FactState): Facts {
  const { totalCalories, totalSodium, displayGFOrGFOptName } = state;
  const diets = (mealData.diets ?? []).flatMap((diet) =>
    diet === DietCode.GLUTEN_FREE || diet === DietCode.GLUTEN_FREE_OPTIONAL
      ? (displayGFOrGFOptName ?? [])
      : diet,
  );
  const statusText = ItemStockUtil.showItemStock(
    mealData.max_available_qty,
    mealData.usage_quantity_in_cart,
    quantity,
    true,
  );
  return { mealData, diets: [...new Set(diets)], statusText, totalCalories, totalSodium };
}

export const FactRow = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.row, style]}>{children}</View>
);

export const Dot = ({ size = 3 }: { size?: number }) => (
  <View style={[styles.dot, { width: scale(size), height: scale(size) }]} />
);

export const Price = ({ text }: { text: Maybe<string> }) =>
  !!text && <Text style={FontStyle.ParagraphSmallMed}>{text}</Text>;

export const CostPerServing = ({ cost }: { cost: Maybe<string> }) =>
  !!cost && <Text style={styles.cost}>{`${cost} per serving`}</Text>;

export const isMultiServe = (item: MenuItemDetail): boolean => (item.servings_per_dish ?? 0) > 1;

export function Calories({ mealData, totalCalories }: Facts) {
  const calories = totalCalories ?? 0;
  const servings = mealData.servings_per_dish ?? 1;
  const perDish = mealData.discrete_unit ? `, ${servings} servings` : ` (${calories * servings} Cal)`;
  return (
    <Text
      style={FontStyle.ParagraphXXSmall}
    >{`${calories} Cal${isMultiServe(mealData) ? `/Serving${perDish}` : ''}`}</Text>
  );
}

const isSalty = ({ mealData, totalSodium }: Facts) =>
  showCalUI(mealData) && (totalSodium ?? 0) > SODIUM_LIMIT;

export const hasBadges = (facts: Facts): boolean =>
  facts.diets.length > 0 || facts.mealData.spicy || isSalty(facts);

export const Badges = (facts: Facts) => (
  <>
    <DietIcons diets={facts.diets} />
    {facts.mealData.spicy && <SpicyIcon spiceLevel={facts.mealData.spice_level} />}
    {isSalty(facts) && <DietarySaltIcon sodium={facts.totalSodium} style={styles.salt} />}
  </>
);

interface AllTypesOfInformationProps extends Facts {
  /** A dish of a bundle has no price of its own. */
  isFromBDP: boolean;
}

/** The price, the cost per serving, the calories, the badges and the stock. */
export function AllTypesOfInformation({ isFromBDP, ...facts }: AllTypesOfInformationProps) {
  const { mealData, statusText } = facts;
  const price = isFromBDP || mealData.has_preset_customizations ? null : mealData.formatted_base_price;
  const cost = isFromBDP ? null : mealData.cost_per_serving;
  const status = !!statusText && (
    <Text {...testID('item_status_on_mdp')} style={styles.status}>
      {statusText}
    </Text>
  );

  if (!showCalUI(mealData)) {
    return (
      <FactRow style={styles.first}>
        <Price text={price} />
        {!!price && !!cost && <Dot />}
        <CostPerServing cost={cost} />
        <Badges {...facts} />
        {status}
      </FactRow>
    );
  }
  if (isMultiServe(mealData)) {
    return (
      <View style={styles.lines}>
        <FactRow>
          <Price text={price} />
          {!!price && !cost && <Dot />}
          {cost ? <CostPerServing cost={cost} /> : <Calories {...facts} />}
        </FactRow>
        {!!cost && <Calories {...facts} />}
        {(hasBadges(facts) || status) && (
          <FactRow style={styles.badges}>
            <Badges {...facts} />
            {status}
          </FactRow>
        )}
      </View>
    );
  }
  return (
    <View style={styles.lines}>
      <FactRow>
        <Price text={price} />
        <CostPerServing cost={cost} />
        {!!(price || cost) && <Dot />}
        <Calories {...facts} />
        <Badges {...facts} />
      </FactRow>
      {status}
    </View>
  );
}

interface CookTimeProps {
  time: MenuItemDetail['preparation_time'];
  /** The compact sheet shows the time alone. */
  isIDPHopUp?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const CookTime = ({ time, isIDPHopUp, style }: CookTimeProps) =>
  !!time && (
    <FactRow style={[styles.first, styles.close, style]}>
      <CommonIcon xml={commonSvg.clockIcon} color="Icon.Highlight" width={20} height={20} />
      <Text style={FontStyle.ParagraphXSmall}>{isIDPHopUp ? time : `Cook Time: ${time}`}</Text>
    </FactRow>
  );

interface TimeAndCaloriesProps {
  /** In minutes. */
  time: Maybe<number>;
  mealData: MenuItemDetail;
  /** The smaller form, for a kit in a box's list. */
  isBox?: boolean;
}

/** The facts of a meal kit. */
export function TimeAndCalories({ time, mealData, isBox }: TimeAndCaloriesProps) {
  const calories = showCalUI(mealData) ? mealData.nutrition?.nutrition_fact_value : null;
  if (!time && !calories) return null;
  const servings = isMultiServe(mealData) ? `/Serving, ${mealData.servings_per_dish} Servings` : '';
  return (
    <FactRow style={styles.shrinking}>
      {!!time && (
        <FactRow style={[styles.close, styles.pill]}>
          <Clock />
          <Text style={FontStyle.ParagraphXXSmallMed}>{`${time} min`}</Text>
        </FactRow>
      )}
      {calories && <Dot size={isBox ? 2 : 4} />}
      {calories && (
        <Text style={FontStyle.ParagraphXXSmall}>{`${calories.round_calories} Cal${servings}`}</Text>
      )}
    </FactRow>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: scale(8),
    rowGap: scale(4),
  },
  close: { columnGap: scale(5) },
  shrinking: { flexShrink: 1 },
  first: { marginTop: scale(10) },
  lines: { marginTop: scale(10), gap: scale(5) },
  badges: { marginTop: scale(3) },
  dot: { borderRadius: scale(2), backgroundColor: CommonStyles.color.black50 },
  cost: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  status: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Highlight },
  salt: { marginLeft: 0 },
  pill: {
    paddingVertical: scale(3),
    paddingHorizontal: scale(8),
    borderRadius: scale(12),
    backgroundColor: Color.Surface.Banner,
  },
});
