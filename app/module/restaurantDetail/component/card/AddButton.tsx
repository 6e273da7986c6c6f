/*
 * Draws the plus button for adding a dish, either plain or laid over an image. ImageAddButton is
 * AddButton with a smaller hit area and a fixed position, and the caller's onPress does the
 * adding.
 */
import { Image, type Insets, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { testID } from '@/component';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

interface AddButtonProps {
  /** The dish's. */
  name: string;
  onPress: () => void;
  disabled?: boolean;
  hitSlop?: Insets;
  innerTestID?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The name serves only the accessibility label: 'Soup' is announced as 'Add Soup'. It and
 * innerTestID are taken out so that the rest can be spread onto the Pressable.
 */
export const AddButton = ({
  name,
  hitSlop = CommonStyles.hitSlop20,
  innerTestID,
  ...props
}: AddButtonProps) => (
  <Pressable
    {...props}
    role="button"
    accessibilityLabel={`Add ${name}`}
    {...(innerTestID && testID(innerTestID))}
    hitSlop={hitSlop}
  >
    <Image source={Resources.icons.add.addItems} style={styles.icon} />
  </Pressable>
);

/** On a white disc over the lower right corner of a dish's image. */
export const ImageAddButton = (props: Pick<AddButtonProps, 'name' | 'onPress'>) => (
  <AddButton {...props} hitSlop={CommonStyles.hitSlop12} style={styles.overImage} />
);

/**
 * The radius of 12 is half the icon's 24, which makes the background a full circle; change them
 * together.
 */
const styles = StyleSheet.create({
  icon: { width: scale(24), height: scale(24) },
  overImage: {
    position: 'absolute',
    right: scale(4),
    bottom: scale(4),
    borderRadius: scale(12),
    backgroundColor: Color.Surface.Default,
  },
});
