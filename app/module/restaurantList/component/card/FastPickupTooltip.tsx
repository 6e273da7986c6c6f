/*
 * Draws a small gradient bubble with a pointer, an icon, a message and a close button. It keeps no
 * state: the close button calls hideTooltip, and the parent has to stop rendering it.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { LinearGradientSVG, Text } from '@/component';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

interface FastPickupTooltipProps {
  hideTooltip: () => void;
}

/** Points from the list's first card up at the switch to pickup. */
export function FastPickupTooltip({ hideTooltip }: FastPickupTooltipProps) {
  // Order matters here, as later siblings are drawn on top: the body covers the lower part of the
  // pointer, and the gradient comes first in the body to lie behind the icon and text.
  return (
    <View style={styles.tooltip}>
      <View style={styles.pointer} />
      <View style={styles.body}>
        <View style={StyleSheet.absoluteFill}>
          <LinearGradientSVG type="Onboarding" />
        </View>
        <Image source={Resources.icons.fulfillmentOption.fastPickup} style={styles.icon} />
        <Text style={styles.text}>
          Save <Text style={styles.time}>10-20 min</Text> with pickup
        </Text>
        <TouchableOpacity
          accessibilityRole="button"
          aria-label="Close"
          hitSlop={CommonStyles.hitSlop20}
          onPress={hideTooltip}
        >
          <Image source={Resources.icons.close.white} style={styles.close} />
        </TouchableOpacity>
      </View>
    </View>
  );
}

/**
 * Spread after the font styles, so this colour wins over one they may set.
 */
const white = { color: CommonStyles.Text.OnInteractive };

/**
 * The pointer is a 12-unit square turned by 45 degrees. Its centre lies 1 below the bubble's top
 * edge and its half diagonal is about 8.5, so a tip of roughly 7.5 shows above. It has to stay
 * outside the body, whose hidden overflow would cut that tip off.
 */
const styles = StyleSheet.create({
  tooltip: { position: 'absolute', top: -scale(4), right: CommonStyles.padding, width: scale(278) },
  pointer: {
    position: 'absolute',
    top: -scale(5),
    right: scale(30),
    width: scale(12),
    height: scale(12),
    backgroundColor: '#01391E',
    transform: [{ rotate: '45deg' }],
  },
  body: {
    height: scale(48),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scale(12),
    overflow: 'hidden',
    borderRadius: scale(4),
  },
  icon: { width: scale(24), height: scale(24), marginRight: scale(10) },
  text: { ...FontStyle.ParagraphXSmall, ...white, flex: 1 },
  time: { ...FontStyle.ParagraphXSmallMed, ...white },
  close: { width: scale(16), height: scale(16) },
});
