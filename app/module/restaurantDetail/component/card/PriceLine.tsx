/*
 * Lays out a price and its icons in one row, with no state of its own. Diets, spice level and
 * sodium go unchanged to the icon components, so the caller decides which values apply.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DietarySaltIcon, DietIcons, SpicyIcon, testID, Text } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import type { SpiceLevelView } from '@/shared/vocabulary';

interface PriceLineProps {
  /**
   * Serves only to build the test IDs; it isn't drawn.
   */
  name: string;
  price: string;
  diets: Maybe<readonly string[]>;
  spiceLevel: Maybe<SpiceLevelView>;
  sodium?: number;
  style?: StyleProp<ViewStyle>;
  /** Follows the icons. */
  children?: ReactNode;
}

/** A dish's price with its diet, spice and sodium icons. */
export const PriceLine = ({ name, price, diets, spiceLevel, sodium, style, children }: PriceLineProps) => (
  <View style={[styles.line, style]}>
    <Text {...testID(`${name}_price_on_rdp`)} numberOfLines={1} style={styles.price}>
      {price}
    </Text>
    <DietIcons diets={diets} innerTestID={`${name}_diet_tag_on_rdp`} style={styles.icon} />
    <SpicyIcon spiceLevel={spiceLevel} style={styles.icon} />
    <DietarySaltIcon sodium={sodium} />
    {children}
  </View>
);

/**
 * With flexShrink at 0 the price keeps its full width when the icons crowd the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  price: { ...CommonStyles.volteXSmallMed, flexShrink: 0 },
  icon: { marginLeft: scale(8) },
});
