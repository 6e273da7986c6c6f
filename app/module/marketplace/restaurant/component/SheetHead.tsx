/*
 * Draws the head shared by the menu and more-info sheets: a title, a subtitle if there is one, and
 * a close button that leaves the closing to its caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { MPDPadding } from '../rowHeights';

interface SheetHeadProps {
  title: string;
  /**
   * Null, undefined and an empty string all leave the line out, so callers can pass optional data
   * straight through.
   */
  subtitle?: Maybe<string>;
  onClose: () => void;
}

export const SheetHead = ({ title, subtitle, onClose }: SheetHeadProps) => (
  <View style={styles.head}>
    <View style={styles.texts}>
      <Text accessibilityRole="header" style={FontStyle.EyebrowMediumAlt}>
        {title}
      </Text>
      {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
    <CloseButton icon={<X16 />} hitSlop={CommonStyles.hitSlop12} style={styles.close} onPress={onClose} />
  </View>
);

/**
 * The texts take all the width left over, which keeps the button at the right edge and makes a
 * long title wrap before it.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scale(20),
    paddingHorizontal: MPDPadding,
    borderBottomWidth: 1,
    borderBottomColor: Color.Border.Default,
  },
  texts: { flex: 1 },
  subtitle: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  close: { width: scale(24), height: scale(24) },
});
