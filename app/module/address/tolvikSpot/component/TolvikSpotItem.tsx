/*
 * Shows a row that leads to the organisations' delivery points and tells how many there are. The
 * count comes from the address list that useAddresses supplies; the row starts no loading itself,
 * so it appears once that list holds at least one point. Where a press leads is left to the
 * parent.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { ChevronSmallIcon, testID, Text, TolvikSpot } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { useAddresses } from '../../list/hooks';

interface TolvikSpotItemProps {
  /**
   * Called without arguments: the parent has to know the route parameters that the next page
   * needs.
   */
  gotoTolvikSpot: () => void;
}

/** Leads to the organisations' delivery points, where there are any. */
export function TolvikSpotItem({ gotoTolvikSpot }: TolvikSpotItemProps) {
  // Undefined as long as there is no list, or when the list has no such field.
  const count = useAddresses().data?.tolvik_spot_addresses?.length;
  // Undefined and 0 are treated alike, so the row takes no space while loading and never announces
  // zero organisations.
  if (!count) return null;

  return (
    <TouchableOpacity
      {...testID('tolvik_spot')}
      accessibilityRole="button"
      style={styles.row}
      onPress={guarded(gotoTolvikSpot)}
    >
      <View style={styles.icon}>
        <TolvikSpot />
      </View>
      <View style={styles.texts}>
        <View style={styles.title}>
          <Text style={styles.name}>Tolvik Spot</Text>
          <View {...testID('tolvik_spot_flag')} style={styles.badge}>
            <Text style={styles.badgeText}>NEW</Text>
          </View>
        </View>
        <Text {...testID('available_organizations')} style={styles.count}>
          {`${count} organizations available`}
        </Text>
      </View>
      <ChevronSmallIcon color="Icon.Default" />
    </TouchableOpacity>
  );
}

/**
 * The texts take the width left between icon and chevron through flex: 1. The row has a minimum
 * height instead of a fixed one, so larger text can stretch it.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: scale(72),
    marginHorizontal: scale(20),
    marginBottom: scale(20),
    paddingVertical: scale(14),
    flexDirection: 'row',
    alignItems: 'center',
  },
  icon: { width: scale(20), alignItems: 'center' },
  texts: { flex: 1, marginHorizontal: scale(14), gap: scale(2) },
  title: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  name: FontStyle.ParagraphSmallMed,
  badge: {
    paddingHorizontal: scale(8),
    paddingVertical: scale(2),
    borderRadius: scale(10),
    backgroundColor: Color.Surface.Banner,
  },
  badgeText: { ...FontStyle.EyebrowXSmallAlt, color: Color.Text.Interactive },
  count: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
});
