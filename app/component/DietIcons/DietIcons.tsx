/*
 * Shows a dish's diets as a row of badges. `getDiets` decides which names get one and keeps their
 * order; this component only lays them out.
 */
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { DietIcon } from '../icon/DietIcon';
import { testID } from '../testID';
import { getDiets } from './getDiets';

export interface DietIconsProps {
  diets?: Maybe<readonly string[]>;
  /** Also shows the vegetarian badge of a vegan dish. */
  showFullyIcon?: boolean;
  /** The space between two badges. */
  margin?: number;
  /**
   * Merged after the row's own style.
   */
  style?: StyleProp<ViewStyle>;
  innerTestID?: string;
}

export const DietIcons = memo(function DietIcons({
  diets,
  showFullyIcon,
  margin = scale(8),
  style,
  innerTestID = '',
}: DietIconsProps) {
  // Tests the list before filtering, so a list with only unknown names still renders a row,
  // without badges. The margin goes before each badge but the first: three badges have two gaps.
  return diets?.length ? (
    <View {...testID(innerTestID)} style={[styles.row, style]}>
      {getDiets(diets, showFullyIcon).map((diet, index) => (
        <View key={diet} style={index > 0 && { marginLeft: margin }}>
          <DietIcon dietName={diet} />
        </View>
      ))}
    </View>
  ) : null;
});

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
