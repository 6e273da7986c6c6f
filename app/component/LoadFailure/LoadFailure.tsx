/*
 * Fills the gap with a centred title, a hint and one button. It holds no state and shows no
 * progress: a press goes to the caller's `onRetry`, so the caller has to start the new attempt and
 * to take this view away once that succeeds.
 */
import { StyleSheet, View } from 'react-native';

import { Color } from '../../shared/Color';
import { FontStyle } from '../../shared/FontStyle';
import { scale } from '../../shared/scale';
import { Button } from '../Button/Button';
import { Text } from '../Text/Text';

export interface LoadFailureProps {
  onRetry: () => void;
}

/** Stands where a part of the page would, when it could not be loaded. */
export const LoadFailure = ({ onRetry }: LoadFailureProps) => (
  <View style={styles.block}>
    <Text style={styles.title}>Connection error</Text>
    <Text style={styles.description}>Check your internet connection and try again.</Text>
    <Button type="outlined" innerTestID="try_again_button" style={styles.button} onPress={onRetry}>
      TRY AGAIN
    </Button>
  </View>
);

/**
 * `alignItems` centres each child's box, not the lines within it, so a description that wraps
 * needs its own `textAlign`.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: scale(20), paddingVertical: scale(40), alignItems: 'center' },
  title: FontStyle.HeadingXSmall,
  description: {
    ...FontStyle.ParagraphSmall,
    marginTop: scale(8),
    color: Color.Text.Subtle,
    textAlign: 'center',
  },
  button: { marginTop: scale(24) },
});
