/*
 * Lays out the welcome page over a video that fills the screen. The video plays clear at first;
 * its progress goes to `follow`, which starts a single animation once the words are due. That one
 * value drives the darkening, the fading in and the rising of the words together. The buttons are
 * outside the animated part and can be used from the start.
 */
import { useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, Text, TolvikLogo } from '@/component';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { WelcomeVideo } from './WelcomeVideo';
import type { WelcomeViewProps } from './WelcomeViewProps';

const title = 'Multiple restaurants.\nOne delivery.';
const text = 'Order from a collection of award-winning chefs and restaurants under one food hall.';

/** Position in the video, in seconds. */
const WORDS_APPEAR = 7;

/** From 0, a clear video, to 1, a darkened one with words. */
function useWords() {
  // The initializer function creates the animated value once; later renders keep the same one.
  const [shown] = useState(() => new Animated.Value(0));
  // A ref takes effect at once and causes no render. Progress is reported repeatedly, and each
  // call would otherwise start the animation anew.
  const hasBegun = useRef(false);
  const follow = (position: number) => {
    // At 6.9 seconds nothing happens, at 7 the words begin. When the video goes back to its start,
    // they stay, since nothing animates the value back to 0.
    if (hasBegun.current || position < WORDS_APPEAR) return;
    hasBegun.current = true;
    Animated.timing(shown, {
      toValue: 1,
      duration: 300,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    }).start();
  };
  return { shown, follow };
}

/** The welcome page with its video all over the screen. */
export function VideoScreen({ label, onStart, onLogin, onError, ...video }: WelcomeViewProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { shown, follow } = useWords();
  // The words start `scale(170)` below their place and are halfway there when `shown` is 0.5. The
  // shade's opacity is then 0.25, on its way to 0.5. Moving by a transform leaves the layout
  // alone, so the buttons don't shift.
  const rise = shown.interpolate({ inputRange: [0, 1], outputRange: [scale(170), 0] });

  return (
    <View style={styles.page}>
      <WelcomeVideo
        {...video}
        isVideoScreen
        style={StyleSheet.absoluteFill}
        onProgress={follow}
        onError={() => {
          // A video that fails may never reach the position, so the words are brought in right
          // away. The parent is told afterwards, as its own `onError` was taken out of the props
          // passed on.
          follow(WORDS_APPEAR);
          onError?.();
        }}
      />
      <Animated.View style={[styles.shade, { opacity: Animated.multiply(shown, 0.5) }]} />
      <TolvikLogo
        color="Icon.Dietary"
        override={{ position: 'absolute', top: top + scale(51), left: scale(91) }}
      />
      <View style={[styles.foot, { paddingBottom: Math.max(bottom, scale(24)) }]}>
        <Animated.View style={{ opacity: shown, transform: [{ translateY: rise }] }}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.text}>{text}</Text>
        </Animated.View>
        <Button type="primary" innerTestID="get started button" onPress={onStart}>
          {label}
        </Button>
        <Button innerTestID="login_button_on_welcome_page" onPress={onLogin}>
          LOGIN
        </Button>
      </View>
    </View>
  );
}

/**
 * The page's padding doesn't narrow the video or the shade, which are positioned absolutely. The
 * shade comes before the logo and the foot, so it darkens the video alone.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingHorizontal: CommonStyles.padding,
    backgroundColor: Color.Interactive.Decorative,
  },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: CommonStyles.color.pureBlack },
  foot: { gap: scale(12) },
  title: { ...FontStyle.HeadingSmall, color: Color.Text.OnInteractive },
  text: {
    ...FontStyle.ParagraphSmall,
    marginTop: scale(12),
    marginBottom: scale(16),
    color: Color.Text.OnInteractive,
  },
});
