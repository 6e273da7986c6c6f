/*
 * Renders a dish's nutrition facts: serving size, servings and calories on top, then a two-column
 * grid of nutrients and up to two notes. The grid is driven by `NUTRIENTS`, which pairs each label
 * with its field, and `hasFacts` reads the same list, so a nutrient added there is both shown and
 * counted. Callers are expected to ask `hasFacts` first, as the view itself checks only that a
 * record exists.
 */
import { StyleSheet, View } from 'react-native';
import type { NutritionFact, SelectionNutritionRecord } from '@/module/meal/type';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { DietarySaltIcon } from '../../DietarySaltIcon/DietarySaltIcon';
import { testID } from '../../testID';
import { Text } from '../../Text/Text';

const CALORIES_NOTE = '2,000 Calories a day is used for general nutrition advice, but calorie needs vary';
const KIDS_CALORIES_NOTE =
  '1,200 to 1,400 calories a day is used for general nutrition advice for children ages 4 to 8 years and 1,400 to 2,000 calories a day for children ages 9 to 13 years, but calorie needs vary.';
/**
 * Starts with a space because it follows the salt icon inside the same sentence: "Warning: ",
 * icon, " indicates that…".
 */
const SODIUM_NOTE =
  ' indicates that the sodium (salt) content of this item is higher than the total daily recommended limit (2,300 mg). High sodium intake can increase blood pressure and risk of heart disease and stroke.';

/** In the order of the grid, row by row. */
const NUTRIENTS = [
  ['Total Fat', 'round_total_fat_text'],
  ['Carbs', 'round_carbs_text'],
  ['Saturated Fat', 'round_saturated_fat_text'],
  ['Fiber', 'round_fiber_text'],
  ['Trans Fat', 'round_trans_fat_text'],
  ['Sugar', 'round_sugar_text'],
  ['Cholesterol', 'round_cholesterol_text'],
  ['Protein', 'round_protein_text'],
  ['Sodium', 'round_sodium_text'],
] as const satisfies readonly (readonly [string, keyof NutritionFact])[];

/**
 * A missing flag counts as false and gives the general note.
 */
export const getCaloriesDisclaimer = (isForKids: Maybe<boolean>): string =>
  isForKids ? KIDS_CALORIES_NOTE : CALORIES_NOTE;

/**
 * One non-empty text is enough, and "0 g" counts because it is a non-empty string. The serving
 * fields are not looked at, so a record with nothing but a serving size has no facts.
 */
export const hasFacts = (fact: Maybe<NutritionFact>): boolean =>
  !!fact && (!!fact.round_calories_text || NUTRIENTS.some(([, field]) => fact[field]));

export interface NutritionInfoViewProps {
  nutritionData: Omit<SelectionNutritionRecord, 'any_option_mismatch'>;
  /** Embedded in the nutrition page of a bundle. */
  isBundle?: boolean;
  /** The selection holds more sodium than the daily limit. */
  showSodium?: boolean;
  /**
   * Read here in the standalone form only; when embedded, the parent block renders the calorie
   * note.
   */
  display_calories?: boolean;
  /**
   * Permits the sodium warning, which also needs `showSodium`. Unlike the calorie note it appears
   * in a bundle too.
   */
  display_sodium?: boolean;
}

/**
 * The value is a nested Text, so it flows on the label's line and still has a test ID of its own.
 * A missing value leaves the label standing, and so does 0, which is shown as blank.
 */
const Figure = ({
  label,
  testId,
  value,
}: {
  label: string;
  testId: string;
  value: Maybe<number | string>;
}) => (
  <Text style={FontStyle.ParagraphSmallMed}>
    {`${label} `}
    <Text {...testID(testId)}>{value || ''}</Text>
  </Text>
);

/**
 * `notes` collects all remaining props, including those a caller spreads in for its own use; just
 * the three note flags are read from it.
 */
export function NutritionInfoView({ nutritionData, isBundle, ...notes }: NutritionInfoViewProps) {
  const fact = nutritionData.nutrition_fact;
  if (!fact) return null;
  // A quantity of 2 with the unit "cups" gives "2 cups". Without a quantity the unit is dropped as
  // well and the figure stays blank.
  const servingSize =
    fact.servings_size_quantity && `${fact.servings_size_quantity} ${fact.servings_size_unit ?? ''}`;

  return (
    <View style={styles.block}>
      <Text role="heading" style={FontStyle.ParagraphMediumMed}>
        Nutritional Information
      </Text>
      <View style={styles.head}>
        <View style={styles.serving}>
          <Figure label="Serving Size " testId="serving_size" value={servingSize} />
          <Figure label="Servings per dish " testId="serving_per_dish" value={fact.servings_per_dish} />
        </View>
        <View style={styles.calories}>
          <Figure label="Calories " testId="calories" value={fact.round_calories_text} />
        </View>
      </View>
      <View style={styles.grid}>
        {NUTRIENTS.map(([label, field], index) => (
          <View
            key={label}
            style={[
              styles.cell,
              index % 2 === 1 && styles.rightCell,
              isBundle && styles.lightRule,
              label === 'Sodium' && styles.lastCell,
            ]}
          >
            <Text style={FontStyle.ParagraphXSmall}>{label}</Text>
            <Text {...testID(`${label}_value`)} style={FontStyle.ParagraphXSmallMed}>
              {fact[field]}
            </Text>
          </View>
        ))}
      </View>
      {!isBundle && notes.display_calories && (
        <Text style={styles.note}>
          {getCaloriesDisclaimer(nutritionData.display_kids_calories_disclaimer)}
        </Text>
      )}
      {notes.display_sodium && notes.showSodium && (
        <Text style={styles.note}>
          {'Warning: '}
          <DietarySaltIcon sodium={2400} style={styles.salt} />
          {SODIUM_NOTE}
        </Text>
      )}
    </View>
  );
}

/**
 * The cells wrap in pairs by width alone: 144 for even indexes on the left, 140 for odd ones on
 * the right. Sodium, at index 8, stands alone in the last row, where `lastCell` removes its line;
 * it has to come after `cell` in the array to win. `salt` is lowered with a transform, which moves
 * the icon without changing the layout of the text around it.
 */
const styles = StyleSheet.create({
  block: { marginHorizontal: CommonStyles.padding, marginBottom: scale(26) },
  head: { flexDirection: 'row', marginTop: scale(16), marginBottom: scale(12) },
  serving: { flex: 1, gap: scale(6) },
  calories: { width: scale(141) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  cell: {
    width: scale(144),
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: scale(12),
    borderBottomWidth: scale(1),
    borderBottomColor: Color.Border.Default,
  },
  rightCell: { width: scale(140) },
  lightRule: { borderBottomColor: CommonStyles.color.warmWhite70 },
  lastCell: { borderBottomWidth: 0 },
  note: { ...FontStyle.ParagraphXSmall, marginTop: scale(25), color: Color.Text.Subdued },
  salt: { width: scale(16), height: scale(16), marginLeft: 0, transform: [{ translateY: scale(3) }] },
});
