/*
 * Tells the customer that an item has an age limit, either with the icon alone or with a full row
 * of icon and text. The row reuses the icon and passes a style that brings it back into the
 * layout. Neither part holds state or checks an age.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ageLimitIcon } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { CommonIcon } from '../icon/CommonIcon';
import { testID } from '../testID';
import { Text } from '../Text/Text';

interface AgeLimitIconProps {
  /**
   * Applied after the default style, so a `position` given here wins.
   */
  style?: StyleProp<ViewStyle>;
  innerTestID?: string;
}

/** Lies over its parent's content unless `style` places it otherwise. */
export const AgeLimitIcon = ({ style, innerTestID = '' }: AgeLimitIconProps) => (
  <View {...testID(innerTestID)} style={[styles.icon, style]}>
    <CommonIcon xml={ageLimitIcon} width={24} height={24} />
  </View>
);

export const AlcoholBanner = ({ innerTestID = '' }: { innerTestID?: string }) => (
  <View {...testID(innerTestID)} style={styles.banner}>
    <AgeLimitIcon innerTestID="age_limit_icon" style={styles.iconInRow} />
    <Text {...testID('age_limit_text')} style={FontStyle.ParagraphSmall}>
      Must be 21+ to order this item
    </Text>
  </View>
);

/**
 * `iconInRow` has to set `position`, because an absolute icon would take no room in the row and
 * the text would slide under it.
 */
const styles = StyleSheet.create({
  icon: { position: 'absolute', zIndex: 999 },
  iconInRow: { position: 'relative', marginHorizontal: scale(8) },
  banner: {
    height: scale(40),
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: scale(16),
    borderRadius: scale(2),
    backgroundColor: Color.Surface.Alert,
  },
});
