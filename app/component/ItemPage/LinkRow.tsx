/*
 * Draws a tappable title row with an arrow, and holds section styles that the allergen and
 * ingredient views import too. The row combines the header, the row layout and one rule from that
 * sheet, so a change to `sectionStyles` reaches beyond this component.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { readyArrowRight } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CommonIcon } from '../icon/CommonIcon';
import { Text } from '../Text/Text';

/** The look of the sections that follow each other on an item's page. */
export const sectionStyles = StyleSheet.create({
  title: { ...FontStyle.EyebrowMediumAlt, textTransform: 'uppercase' },
  header: { paddingHorizontal: CommonStyles.padding, paddingVertical: scale(24) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: scale(8) },
  topRule: { borderTopWidth: scale(1), borderTopColor: Color.Border.Default },
  bottomRule: { borderBottomWidth: scale(1), borderBottomColor: Color.Border.Default },
});

interface LinkRowProps {
  title: string;
  /**
   * Used as a key into `sectionStyles`: 'topRule' draws the line above the row, 'bottomRule' below
   * it. Renaming either style means renaming it here too.
   */
  rule: 'topRule' | 'bottomRule';
  onPress: () => void;
}

/** A section that opens on another page. */
export const LinkRow = ({ title, rule, onPress }: LinkRowProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.7}
    style={[sectionStyles.header, sectionStyles.row, sectionStyles[rule]]}
    onPress={guarded(onPress)}
  >
    <Text style={sectionStyles.title}>{title}</Text>
    <CommonIcon xml={readyArrowRight} width={10} height={16} />
  </TouchableOpacity>
);
