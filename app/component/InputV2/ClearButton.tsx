import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import clearMark from '@/resources/icons/clear.png';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { testID } from '../testID';

interface ClearButtonProps {
  innerTestID: string;
  onPress: () => void;
}

/** Empties the search field at whose end it stands. */
export const ClearButton = ({ innerTestID, onPress }: ClearButtonProps) => (
  <TouchableOpacity
    accessibilityLabel="Clear"
    {...testID(innerTestID)}
    accessibilityRole="button"
    hitSlop={CommonStyles.hitSlop12}
    onPress={onPress}
  >
    <Image source={clearMark} style={styles.mark} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({ mark: { width: scale(22), height: scale(22) } });
