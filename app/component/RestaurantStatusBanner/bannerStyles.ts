/*
 * Holds the card frame that the banners here share: a fixed height with centred content.
 */
import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';

export const bannerStyles = StyleSheet.create({
  card: {
    height: scale(90),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 3,
    backgroundColor: Color.Surface.Default,
  },
});
