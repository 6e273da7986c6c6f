/*
 * Shows the app's animations on one page of samples, in three ways. Showings play by themselves,
 * looping or once, and start again when pressed. Steps are frozen at chosen progress values, side
 * by side. The loading mask is driven from outside by an animated value. To add an animation,
 * extend one of the two lists, whose names also serve as React keys and have to differ within
 * their list.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { processingAnimation } from '@/module/checkout/placing/component/processingAnimation';
import { reviewAnimation } from '@/module/checkout/placing/component/reviewAnimation';
import { interstitialAnimation } from '@/module/login/component/interstitialAnimation';
import { loaderAnimation } from '@/module/welcome/component/loaderAnimation';
import { AnimationPlayer, type AnimationDocument } from '@/platform/view/AnimationPlayer';
import { windowSize } from '@/platform/window';
import { Resources } from '@/resources';
import { StyleUtil } from '@/shared/StyleUtil';
import { Sample } from './Sample';

const { Color, FontStyle, scale } = StyleUtil;
/**
 * Read once, when the module loads, so the timelines keep their width if the window changes later.
 */
const { width: windowWidth } = windowSize();
const { spinner, location, order, map, rlp, challenges, review } = Resources.animations;

/**
 * One entry of the list below, passed whole to Playing as its props.
 */
interface Showing {
  name: string;
  document: AnimationDocument;
  box: { width: number; height: number };
  resizeMode?: 'contain' | 'cover';
  /** Plays once, and again when it is pressed. */
  once?: boolean;
  /**
   * Colour behind the animation; Playing falls back to white.
   */
  ground?: string;
}

/**
 * Sizes pass through scale, so a sample comes out as large as a design of these measures does in
 * the app. Entries that write their box out by hand, such as the pickup place, skip the scaling on
 * purpose of their fixed size.
 */
const box = (width: number, height: number) => ({ width: scale(width), height: scale(height) });
/**
 * Light drawings would vanish on white, so they get the green, and whatever belongs on a map gets
 * a map-like tone.
 */
const [white, green, mapGround] = [Color.Surface.Default, Color.Interactive.Default, '#EBE3D4'];

const showings: readonly Showing[] = [
  { name: 'Button loading', document: spinner.buttonLoading, box: box(25, 25), ground: green },
  { name: 'Button loading, plain', document: spinner.buttonLoading, box: box(25, 25) },
  { name: 'Map loading', document: map.tolvikLoading, box: box(30, 30), ground: mapGround },
  {
    name: "Customer's position",
    document: location.userLocation,
    box: box(36, 36),
    resizeMode: 'cover',
    ground: mapGround,
  },
  {
    name: 'Pickup place',
    document: location.hdrLocation,
    box: { width: 27.5, height: 36 },
    resizeMode: 'cover',
    ground: mapGround,
  },
  { name: 'Courier by car', document: map.car, box: box(60, 60), ground: mapGround },
  { name: 'Courier by scooter', document: map.motor, box: box(60, 60), ground: mapGround },
  { name: 'Order received', document: order.hdr_received, box: box(315, 200) },
  { name: 'Order being prepared', document: order.hdr_preparing, box: box(315, 200) },
  { name: 'Order on the way', document: order.hdr_onTheWay, box: box(315, 200) },
  { name: 'Order delivered', document: order.hdr_delivered, box: box(315, 200) },
  { name: 'No orders', document: order.empty, box: box(115, 127), once: true },
  { name: 'Serving your area', document: rlp.addressTransfer, box: box(115, 104) },
  { name: 'No challenges', document: challenges.blank, box: box(300, 200) },
  { name: 'Challenge completed', document: challenges.completed, box: box(300, 62), once: true },
  { name: 'Store review', document: review.googleReview, box: box(315, 168), once: true },
  { name: 'Welcome loader', document: loaderAnimation, box: box(315, 315), ground: green },
  { name: 'Placing an order', document: reviewAnimation, box: box(150, 208), once: true, ground: green },
  {
    name: 'Order processing',
    document: processingAnimation,
    box: box(105, 406),
    resizeMode: 'cover',
    ground: green,
  },
  {
    name: 'After the login',
    document: interstitialAnimation,
    box: box(105, 406),
    resizeMode: 'cover',
    ground: green,
  },
];

/**
 * Each press raises run, which is the key of the player. React then discards the old player and
 * mounts a new one, and autoPlay starts that from the beginning. Without the changing key, a press
 * would leave an animation that plays once standing at its end.
 */
const Playing = ({ name, document, box: size, resizeMode, once = false, ground = white }: Showing) => {
  const [run, setRun] = useState(0);
  return (
    <Sample name={once ? `${name} (press to play again)` : name}>
      <Pressable style={[styles.ground, { backgroundColor: ground }]} onPress={() => setRun(run + 1)}>
        <AnimationPlayer
          key={run}
          document={document}
          style={size}
          resizeMode={resizeMode}
          autoPlay
          loop={!once}
        />
      </Pressable>
    </Sample>
  );
};

/**
 * Each point is a progress between 0 and 1 at which the animation is held: 0.25 is a quarter of
 * the way through. Points are used as keys as well, so none may occur twice in an entry.
 */
const steps: readonly {
  document: AnimationDocument;
  name: string;
  points: readonly number[];
  box: ViewStyle;
}[] = [
  {
    name: 'Four steps',
    document: order.timeline,
    points: [0.2, 0.4, 0.6, 0.83],
    box: { width: windowWidth - scale(92), height: scale(38) },
  },
  {
    name: 'Three steps',
    document: order.short_timeline,
    points: [0.18, 0.4, 0.56],
    box: { width: windowWidth - scale(92), height: scale(38) },
  },
  {
    name: 'Loading mask: start, half and end look alike',
    document: spinner.spinner2,
    points: [0, 0.25, 0.5, 1],
    box: { width: 60, height: 60 },
  },
];

/** The mask moves its spinner itself, in 1.8 seconds a run. */
const LoadingMaskSpinner = () => {
  // The initializer function runs only on the first render, so the same value lives as long as the
  // component and renders don't reset the run.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Linear easing keeps the speed even across the seam where one run ends and the next starts
    // from 0; an easing that slows down would show there as a pause in every round.
    const running = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: 1800,
        easing: Easing.linear,
        useNativeDriver: false,
      }),
    );
    running.start();
    // Without this the endless loop would go on after the sample has left the page.
    return () => running.stop();
  }, [progress]);
  return (
    <Sample name="Loading mask">
      <AnimationPlayer document={spinner.spinner2} progress={progress} style={styles.spinner} />
    </Sample>
  );
};

/**
 * The key goes on the outermost element of each mapped entry. The frozen steps use cover and the
 * sizes of their entry, whereas a showing may choose its own resize mode.
 */
export const Animations = () => (
  <>
    <LoadingMaskSpinner />
    {steps.map(({ name, document, points, box: size }) => (
      <Sample key={name} name={name}>
        <View style={styles.steps}>
          {points.map((point) => (
            <View key={point}>
              <AnimationPlayer document={document} progress={point} resizeMode="cover" style={size} />
              <Text style={FontStyle.ParagraphXXSmall}>{point}</Text>
            </View>
          ))}
        </View>
      </Sample>
    ))}
    {showings.map((showing) => (
      <Playing key={showing.name} {...showing} />
    ))}
  </>
);

/**
 * In ground, the negative margin cancels the padding: the animation stays where it would be
 * without either, while the colour reaches 16 scaled units further on every side. The hidden
 * overflow cuts the animation off at the rounded corners.
 */
const styles = StyleSheet.create({
  ground: {
    alignItems: 'center',
    margin: -scale(16),
    padding: scale(16),
    borderRadius: scale(12),
    overflow: 'hidden',
  },
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8) },
  spinner: { width: 60, height: 60 },
});
