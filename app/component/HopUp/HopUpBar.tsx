/*
 * Lays out the top row of a hop-up: an empty square, the title and a close control of the same
 * size. The close press is passed on unguarded, so a caller that needs protection against double
 * taps puts it into `onClosePress`, as CommonErrorModal does.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';
import { CloseButton } from './CloseButton';

interface HopUpBarProps {
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  closeTestID?: string;
  closeIcon?: ReactElement;
  onClosePress: () => void;
}

/** The top of a hop-up: a title between two squares, the right one holding the close control. */
export const HopUpBar = ({
  title,
  titleStyle,
  numberOfLines = 1,
  closeTestID,
  closeIcon,
  onClosePress,
}: HopUpBarProps) => (
  <View style={styles.bar}>
    <View style={styles.square} />
    {!!title && (
      <Text role="heading" numberOfLines={numberOfLines} style={[styles.title, titleStyle]}>
        {title}
      </Text>
    )}
    <CloseButton
      icon={closeIcon}
      innerTestID={closeTestID}
      hitSlop={CommonStyles.hitSlop12}
      style={styles.square}
      onPress={onClosePress}
    />
  </View>
);

/**
 * Both squares are 24 wide before scaling, so the flexible title between them is centred in the
 * bar and not just in the space beside the control. Without a title, `space-between` still keeps
 * the control at the right.
 */
const styles = StyleSheet.create({
  bar: {
    height: scale(68),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: CommonStyles.padding,
    borderBottomWidth: scale(1),
    borderBottomColor: CommonStyles.color.warmWhite70,
  },
  square: { width: scale(24), height: scale(24) },
  title: {
    ...FontStyle.EyebrowMediumAlt,
    flex: 1,
    paddingHorizontal: scale(8),
    textAlign: 'center',
  },
});
