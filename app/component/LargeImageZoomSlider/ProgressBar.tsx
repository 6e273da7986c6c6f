/*
 * Draws the run of the carousel as a row of segments over its lower edge, with the sound button
 * above them. It keeps no state: the page and the fill come from the stage, and the animated width
 * moves without a render for each step. Touches outside the button pass through to the pages
 * below.
 */
import { Animated, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { verticalGradient } from '@/platform/view/verticalGradient';
import iconMute from '@/resources/icons/icon_mute.png';
import iconVolume from '@/resources/icons/icon_volume.png';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import type { CarouselAssetRecord } from '../Video/carouselAsset';

export interface ProgressBarProps {
  carouselAssets: readonly CarouselAssetRecord[];
  currentShowIndex: number;
  muted: boolean;
  /** The shown video has loaded. */
  showMutedIcon: boolean;
  /**
   * Receives the wanted state, not the present one: a press while muted passes false.
   */
  setMuted: (muted: boolean) => void;
  /** How far the shown page has run, from 0 to 1. */
  animatedValue: Animated.Value;
}

/** A progress segment for each page, and the mute button for the current one. */
export function ProgressBar({
  carouselAssets,
  currentShowIndex,
  muted,
  showMutedIcon,
  setMuted,
  animatedValue,
}: ProgressBarProps) {
  // An empty list, or an index outside it, counts as a page without audio.
  const hasAudio = !!carouselAssets[currentShowIndex]?.video_has_audio;
  // A single page has no segments and no shade, but can still have the sound button.
  const hasSegments = carouselAssets.length > 1;
  // A fill of 0.55 becomes a width of 55%. Width is a layout property, which the native driver
  // can't animate, so `useSegmentFill` runs without that driver.
  const width = animatedValue.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });

  // With three pages and the second one shown, the first segment is full, the second grows and the
  // third shows just its track. Both outer views are `box-none`, or they would take the taps meant
  // for the pages.
  return (
    <View pointerEvents="box-none" style={[styles.lowerPart, hasSegments && styles.shade]}>
      <View {...testID(hasAudio ? 'has_volume_icon' : '')} pointerEvents="box-none" style={styles.band}>
        {hasSegments &&
          carouselAssets.map((_, page) => (
            <View key={page} style={styles.track}>
              {page < currentShowIndex && <View style={[styles.fill, styles.full]} />}
              {page === currentShowIndex && <Animated.View style={[styles.fill, { width }]} />}
            </View>
          ))}
        {showMutedIcon && hasAudio && (
          <TouchableOpacity
            accessibilityRole="button"
            aria-label={muted ? 'Sound on' : 'Sound off'}
            style={styles.sound}
            onPress={guarded(() => setMuted(!muted))}
          >
            <Image source={muted ? iconMute : iconVolume} style={styles.soundIcon} />
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

/**
 * The button is placed absolutely so that it takes no share of the row; the segments divide the
 * full width among themselves, whether it shows or not.
 */
const styles = StyleSheet.create({
  lowerPart: { position: 'absolute', left: 0, right: 0, bottom: 0, height: scale(60) },
  shade: verticalGradient('rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.2)'),
  band: {
    position: 'absolute',
    left: scale(33),
    right: scale(33),
    bottom: scale(20),
    height: scale(2),
    flexDirection: 'row',
    gap: scale(6.5),
  },
  track: { flex: 1, backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  fill: { height: '100%', backgroundColor: CommonStyles.color.brightWhite },
  full: { width: '100%' },
  sound: { position: 'absolute', right: 0, bottom: scale(10), zIndex: 1 },
  soundIcon: { width: scale(32), height: scale(32) },
});
