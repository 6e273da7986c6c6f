/*
 * Shows a single meal kit: its picture and texts, then a link row for each document it has. The
 * kit supplies the texts and documents, while `mealData` goes along for the top section and the
 * calories. `MKDP` deals with a missing kit before anything else, so the section below it can
 * count on having one.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { DietIcons, Text } from '@/component';
import { LinkRow } from '@/component/ItemPage';
import { scale } from '@/shared/scale';
import type { MealKitRecord, MenuItemDetail } from '../../type';
import { CostPerServing, FactRow, Price, TimeAndCalories } from '../info/facts';
import { infoStyles, ItemTop } from '../info/ItemTop';
import { openPdf } from '../navigation';

interface MKDPProps {
  data: MealKitRecord | null;
  /** The kit's own item, or its box. */
  mealData: MenuItemDetail;
  /**
   * When absent or empty, the whole price row goes, the cost per serving included.
   */
  basePrice?: string;
  isAutoScroll: boolean;
  isMealKitHopup?: boolean;
}

/**
 * `top` collects `mealData` and the two flags, which `ItemTop` receives unchanged together with
 * the kit.
 */
const MealKitSection = ({ data, basePrice, ...top }: MKDPProps & { data: MealKitRecord }) => (
  <ItemTop {...top} kit={data}>
    <Text role="heading" style={infoStyles.name}>
      {data.name}
    </Text>
    <Text style={[infoStyles.description, styles.short]}>{data.short_description}</Text>
    <FactRow style={styles.facts}>
      <TimeAndCalories time={data.preparation_time} mealData={top.mealData} />
      <DietIcons diets={data.diets} />
    </FactRow>
    <Text style={infoStyles.description}>{data.long_description}</Text>
    {!!basePrice && (
      <FactRow style={styles.price}>
        <Price text={basePrice} />
        <CostPerServing cost={data.cost_per_serving} />
      </FactRow>
    )}
  </ItemTop>
);

/** One meal kit with the ways to its documents. */
export const MKDP = memo(function MKDP({ data, ...rest }: MKDPProps) {
  if (!data) return null;
  // Each address decides on its own row, so a kit may show both, one or neither.
  const { recipe_card_pdf_url: recipe, nutrition_facts_pdf_url: nutrition } = data;
  return (
    <>
      <MealKitSection {...rest} data={data} />
      {!!recipe && <LinkRow title="RECIPE CARD" rule="topRule" onPress={() => openPdf(recipe)} />}
      {!!nutrition && <LinkRow title="NUTRITION" rule="topRule" onPress={() => openPdf(nutrition)} />}
    </>
  );
});

const styles = StyleSheet.create({
  short: { marginTop: scale(2) },
  facts: { marginTop: scale(12), marginBottom: scale(8) },
  price: { marginTop: scale(14), columnGap: scale(12) },
});
