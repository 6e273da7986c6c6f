import { StyleSheet } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';

/** A header's left and right end: equally wide, so that the title stands in the middle. */
export const slotStyles = StyleSheet.create({
  slot: {
    minWidth: CommonStyles.headerIconWidth,
    minHeight: CommonStyles.headerIconWidth,
    alignItems: 'center',
    justifyContent: 'center',
  },
  /** Images keep their own size where it fits. */
  image: {
    maxWidth: CommonStyles.headerIconWidth,
    maxHeight: CommonStyles.headerIconWidth,
    resizeMode: 'contain',
  },
});
