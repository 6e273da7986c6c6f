import { Image, StyleSheet, type ImageRequireSource } from 'react-native';
import { scale } from '@/shared/scale';

/** The small image that goes with a notice. */
export const Mark = ({ source }: { source: ImageRequireSource }) => (
  <Image source={source} style={styles.mark} />
);

const styles = StyleSheet.create({ mark: { width: scale(16), height: scale(16) } });
