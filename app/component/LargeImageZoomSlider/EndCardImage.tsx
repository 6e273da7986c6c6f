/*
 * Lays a last image with a dark shade and a replay button over the carousel. `visible` switches
 * the card's opacity, touches and accessibility at once, while `rise` lifts the button row and
 * fades it in over 200 ms. Hiding leaves the card mounted, which is what lets the image load
 * ahead.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, TouchableOpacity, View } from 'react-native';
import { orderStatusSvg } from '@/resources/icons/featureSvg';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';
import { SvgMarkup } from '../icon/SvgMarkup';
import { PreviewImage } from '../PreviewImage/PreviewImage';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface EndCardImageProps {
  imageUrl: string;
  visible: boolean;
  height: number;
  handleReplay: () => void;
}

/** Covers the carousel after its last page. It is rendered before, so that its image is preloaded. */
export function EndCardImage({ imageUrl, visible, height, handleReplay }: EndCardImageProps) {
  const [rise] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!visible) {
      // Hiding resets the row in one step, so the next showing starts from the bottom again.
      rise.setValue(0);
      return undefined;
    }
    // One value drives both the opacity and `bottom`, and the native driver cannot animate a
    // layout property such as `bottom`, so it stays off.
    const rising = Animated.timing(rise, {
      toValue: 1,
      duration: 200,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    rising.start();
    // Ends a rise that is cut short by hiding or unmounting.
    return () => rising.stop();
  }, [rise, visible]);

  // If scale(76) gives 76, a rise of 0.5 puts the row at 68 with half its opacity. The starting 60
  // is in points, not scaled.
  const bottom = rise.interpolate({ inputRange: [0, 1], outputRange: [60, scale(76)] });
  return (
    <View
      pointerEvents={visible ? 'auto' : 'none'}
      aria-hidden={!visible}
      style={[StyleSheet.absoluteFill, { opacity: visible ? 1 : 0 }]}
    >
      {!!imageUrl && (
        <PreviewImage
          isFixSize
          size="414x574"
          source={{ uri: imageUrl }}
          resizeMode="cover"
          style={{ width: CommonStyles.width, height }}
        />
      )}
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <Animated.View style={[styles.buttonRow, { bottom, opacity: rise }]}>
        <TouchableOpacity
          {...testID('replay_button_on_rdp_carousel')}
          accessibilityRole="button"
          activeOpacity={0.8}
          style={styles.button}
          onPress={handleReplay}
        >
          <SvgMarkup xml={orderStatusSvg.reset} width={scale(13)} height={scale(15)} />
          <Text style={styles.text}>Replay</Text>
        </TouchableOpacity>
      </Animated.View>
    </View>
  );
}

/**
 * In `text` the spread comes first, so that the font, spacing and color after it replace any that
 * body1 brings.
 */
const styles = StyleSheet.create({
  shade: { backgroundColor: 'rgba(0,0,0,0.25)' },
  buttonRow: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  button: {
    width: scale(91),
    height: scale(36),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(4),
    backgroundColor: CommonStyles.color.brightWhite,
  },
  text: {
    ...CommonStyles.body1,
    marginLeft: scale(5),
    fontFamily: FontType.volteMedium,
    letterSpacing: 0,
    color: CommonStyles.color.darkForestGreen,
  },
});
