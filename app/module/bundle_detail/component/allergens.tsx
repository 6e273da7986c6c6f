/*
 * Shows allergens in two places: as small badges on a dish's row, and as the list for the whole
 * bundle. The badges take their list as given and cut it short. The bundle's view first joins the
 * allergens of the picked dishes with the bundle's `basic_allergens`, then has `toSortedAllergens`
 * turn that map into a list.
 */
import { StyleSheet, View } from 'react-native';
import { AllergensIcon, Text } from '@/component';
import { AllergensView } from '@/component/ItemPage';
import type { ItemAllergen } from '@/service/api/records/dish';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { MAX_ALLERGEN_BADGES, toSortedAllergens } from '../rules/dishRow';
import { toAllergenMap } from '../rules/totals';
import type { AllergenMap, BundleData } from '../type';

/** The badges on a dish's row, for those of its allergens that the customer has declared. */
export function BDPChoicesValueAllergens({ allergens }: { allergens: readonly ItemAllergen[] }) {
  if (allergens.length === 0) return null;
  // If the maximum were 3, five allergens would give three badges and "+2". A list within the
  // maximum gives zero or less, and the comparison below then yields `false`, which renders
  // nothing, where a bare 0 would be rendered as text outside a `Text`.
  const others = allergens.length - MAX_ALLERGEN_BADGES;
  // The name is the key, so a list must not hold the same name twice.
  return (
    <View style={styles.badges}>
      {allergens.slice(0, MAX_ALLERGEN_BADGES).map(({ name, display_name }) => (
        <View key={name} aria-label={display_name} style={styles.badge}>
          <AllergensIcon allergenName={name} color="Icon.Critical" width={16} height={16} />
        </View>
      ))}
      {others > 0 && <Text style={styles.others}>{`+${others}`}</Text>}
    </View>
  );
}

interface BundleAllergensViewProps {
  bundleData: BundleData;
  selectedAllergens: AllergenMap;
}

/** The allergens of the bundle as it is picked. */
export const BundleAllergensView = ({ bundleData, selectedAllergens }: BundleAllergensViewProps) => (
  <AllergensView
    isBlack
    userAllergens={bundleData.user_allergens}
    mealAllergens={toSortedAllergens({ ...selectedAllergens, ...toAllergenMap(bundleData.basic_allergens) })}
  />
);

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scale(4) },
  badge: {
    width: scale(24),
    height: scale(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(12),
    backgroundColor: Color.Surface.Critical,
  },
  others: { ...FontStyle.HeadingXXSmall, color: Color.Icon.Critical },
});
