/*
 * Draws a vertical gradient, gold for members and green for others, that fades out downwards.
 */
import { StyleSheet, View } from 'react-native';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { gradientMarkup } from '@/component/LinearGradient/gradientMarkup';

const size = { width: 375, height: 308 };
/**
 * Has no angle brackets, so that `green` can append an attribute.
 */
const rectangle = `rect width="${size.width}" height="${size.height}"`;

/**
 * Full color down to half the height, 154 of 308, then fading to nothing.
 */
const gold = gradientMarkup({
  ...size,
  shape: rectangle,
  from: [0, 0],
  to: [0, size.height],
  stops: [
    { color: '#FFE495', offset: 0.5 },
    { color: '#FFE495', offset: 1, opacity: 0 },
  ],
});

/**
 * Holds until about 101 of 308, with the whole fill at 15 percent.
 */
const green = gradientMarkup({
  ...size,
  shape: `${rectangle} fill-opacity="0.15"`,
  from: [0, 0],
  to: [0, size.height],
  stops: [
    { color: '#17A101', offset: 0.328125 },
    { color: '#34A101', offset: 1, opacity: 0 },
  ],
});

/** The tint behind the top of the page. */
export const HomeHeaderBG = ({ isMember }: { isMember: boolean }) => (
  <View style={styles.behind}>
    <CommonIcon {...size} xml={isMember ? gold : green} />
  </View>
);

/**
 * Absolute, so it takes no room in the layout.
 */
const styles = StyleSheet.create({ behind: { position: 'absolute', top: 0, left: 0 } });
