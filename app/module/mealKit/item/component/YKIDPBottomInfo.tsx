/*
 * Shows the lower part of the product page for the chosen variant: a collapsible ingredient list,
 * then rows leading to the instructions and the nutrition picture. The data for both screens
 * travels in the route params, so those screens render what they are handed. Where the data is
 * missing, the row stays in place with a "Coming soon" note and no way to open it.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Collapse, PreviewImage, Text } from '@/component';
import { sectionStyles } from '@/component/ItemPage';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { YKProductBasicRecord, YKProductVariantRecord } from '../../common/type';

interface YKIDPBottomInfoProps {
  product: YKProductBasicRecord;
  variant: YKProductVariantRecord;
}

/**
 * Serves both as the row's label and as the title handed to the recipe screen, so the two stay the
 * same.
 */
const INSTRUCTIONS = 'INSTRUCTIONS';
/**
 * Stands in when the variant's calorie count is missing or 0.
 */
const ESTIMATED_CALORIES = 600;

/**
 * Either a picture or a non-empty list is enough to show the section; an empty list without a
 * picture hides it. Prepared products never show it, even if they carry ingredients.
 */
function YKIDPIngredients({ product, variant: { ingredient_image, ingredients } }: YKIDPBottomInfoProps) {
  if (product.product_line === 'PREPARED_AND_READY' || !(ingredient_image || ingredients?.length))
    return null;
  // Amounts are printed as received and don't follow the servings chosen above. That is why
  // products with a choice of servings get the note about 2 serving recipes.
  return (
    <Collapse
      defaultOpen
      label={<Text style={sectionStyles.title}>INGREDIENTS</Text>}
      labelStyle={sectionStyles.header}
      style={sectionStyles.topRule}
    >
      <View style={styles.ingredients}>
        {ingredient_image && (
          <PreviewImage
            source={{ uri: ingredient_image.image_url }}
            size="328x1"
            scaleBase="width"
            needChangeScaleSize
            crop={false}
            style={styles.image}
          />
        )}
        {ingredients?.map(({ quantity_unicode_str, name }, index) => (
          <View key={index} style={styles.ingredient}>
            <Text style={styles.amount}>{quantity_unicode_str}</Text>
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
        {product.can_choose_servings && (
          <Text style={styles.note}>Note: Measurements are for 2 serving recipes.</Text>
        )}
      </View>
    </Collapse>
  );
}

/** Without `open` the row has no arrow and ignores taps. */
const PageRow = ({ label, note, open }: { label: string; note?: string; open?: () => void }) => (
  <Pressable
    role="button"
    disabled={!open}
    style={[sectionStyles.header, sectionStyles.row, sectionStyles.topRule]}
    onPress={open}
  >
    <View>
      <Text style={sectionStyles.title}>{label}</Text>
      {!!note && <Text style={styles.note}>{note}</Text>}
    </View>
    {open && <Image source={Resources.icons.arrow.primaryRight} />}
  </Pressable>
);

export function YKIDPBottomInfo(props: YKIDPBottomInfoProps) {
  const {
    preparation_steps: prepareSteps,
    nutrition_image: nutritionImage,
    calories_per_serving,
  } = props.variant;
  // The || matters here: ?? would let a count of 0 through.
  const calories = calories_per_serving || ESTIMATED_CALORIES;
  // An empty list of steps counts as none, so the recipe screen isn't opened from here without a
  // step to show.
  return (
    <>
      <YKIDPIngredients {...props} />
      {prepareSteps?.length ? (
        <PageRow
          label={INSTRUCTIONS}
          open={() => Navigation.switch('YKIDPRecipe', { title: INSTRUCTIONS, prepareSteps })}
        />
      ) : (
        <PageRow label={INSTRUCTIONS} note="Coming soon" />
      )}
      {nutritionImage ? (
        <PageRow
          label="NUTRITION"
          note={`${calories} Cal/serving`}
          open={() => Navigation.switch('YKIDPNutrition', { nutritionImage })}
        />
      ) : (
        <PageRow label="NUTRITION" note={`Coming soon - ${calories} Cal (est.)`} />
      )}
    </>
  );
}

/**
 * The minimum width of the amounts lines up the ingredient names in a column; a longer amount
 * pushes its own name to the right.
 */
const styles = StyleSheet.create({
  ingredients: { gap: scale(8), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(24) },
  image: { alignSelf: 'center', marginBottom: scale(8) },
  ingredient: { flexDirection: 'row', gap: scale(8) },
  amount: { ...FontStyle.ParagraphSmallMed, minWidth: scale(60) },
  name: { ...FontStyle.ParagraphSmall, flex: 1 },
  note: { ...FontStyle.ParagraphXSmall, marginTop: scale(4), color: Color.Text.Subdued },
});
