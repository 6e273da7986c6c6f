/*
 * Shows the name of an item's primary badge, either as a pill or as plain text, and renders
 * nothing without a name. Secondary badges are not shown here.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { badgeStyles } from '../rowStyles';
import type { YKBadgeRecord } from '../type';

interface ItemBadgeProps {
  badge: Maybe<YKBadgeRecord>;
  style?: StyleProp<TextStyle & ViewStyle>;
  /** The larger look of the item page. */
  isIDP?: boolean;
}

export function ItemBadge({ badge, style, isIDP }: ItemBadgeProps) {
  const name = badge?.primary_badge?.name;
  if (!name) return null;
  // A pill keeps the name's own case except on the item page, while plain text is uppercased
  // everywhere: "New" stays "New" in a list pill but becomes "NEW" as text.
  return badge.primary_badge_display_type === 'BADGE' ? (
    <View style={[badgeStyles.pill, style]}>
      <Text style={isIDP ? styles.large : badgeStyles.pillText}>{isIDP ? name.toUpperCase() : name}</Text>
    </View>
  ) : (
    <Text style={[badgeStyles.text, isIDP && styles.large, style]}>{name.toUpperCase()}</Text>
  );
}

const styles = StyleSheet.create({
  large: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.Subdued },
});
