/*
 * Covers the app with a touch-catching layer and drives one animated value, progress, from 0 to 1
 * per spinner cycle. showLoading and hideLoading move the phase between hidden, shown and
 * finishing, and disappear closes each run by resetting the state and running the tasks in
 * routeQueue. At any time either a timer counts down a rest or an animation runs, and starting one
 * cancels its predecessor. A hide doesn't cut a moving spinner short: it lets the turn reach a
 * half or a full cycle first.
 */
import { Component } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { async, ErrorBoundary } from '@/framework';
import type { LoadingMaskHandle } from '@/service/navigation/overlays';

// The mask is up as the app starts: the first screen doesn't wait for the animation to be loaded.
const Spinner = async(() => sync(import('./Spinner')).Spinner);

/**
 * Milliseconds. A cycle takes progress from 0 to 1, so half a turn lasts 900. The rest separates
 * two cycles and also precedes the first one when the mask isn't shown immediately.
 */
const cycleLength = 1800;
const restLength = 2000;
const fadeLength = 400;

interface LoadingMaskState {
  isShown: boolean;
  hasSpinner: boolean;
}

const hidden: LoadingMaskState = { isShown: false, hasSpinner: false };

/** Covers the app while it waits, and queues the navigation that is requested while its spinner moves. */
export class LoadingMask extends Component<object, LoadingMaskState> implements LoadingMaskHandle {
  override state = hidden;
  isWaiting = false;
  currentProgress = 0;
  readonly routeQueue: (() => void)[] = [];

  private phase: 'hidden' | 'shown' | 'finishing' = 'hidden';
  private readonly progress = new Animated.Value(0);
  private readonly opacity = new Animated.Value(1);
  private timer?: ReturnType<typeof setTimeout>;
  private running?: Animated.CompositeAnimation;

  override componentDidMount() {
    // The durations and the choice of ending are computed from this copy, so it has to follow each
    // change of the value, including the resets to 0.
    this.progress.addListener(({ value }) => {
      this.currentProgress = value;
    });
  }

  override componentWillUnmount() {
    clearTimeout(this.timer);
    // Stopping reports the animation as unfinished, so no follow-up step sets state after the
    // unmount.
    this.running?.stop();
    this.progress.removeAllListeners();
  }

  showLoading(immediate: boolean) {
    this.isWaiting = true;
    if (this.phase === 'shown') {
      return;
    }
    // A mask that is still fading out is caught here: its ending stops before it can call
    // disappear, and the opacity returns to 1.
    this.running?.stop();
    this.opacity.setValue(1);
    if (this.phase === 'hidden') {
      this.phase = 'shown';
      // Without hasSpinner the mask is see-through but already blocks touches, so a short wait
      // passes without a visible spinner.
      this.setState({ isShown: true });
    }
    if (immediate) {
      this.playCycle();
    } else {
      this.playCycleLater();
    }
  }

  hideLoading() {
    this.isWaiting = false;
    // This must be read before forgetTimer clears the timer. A pending timer with progress at 0
    // means that nothing moves, so the mask can go at once.
    const isResting = this.timer !== undefined && this.currentProgress === 0;
    this.forgetTimer();
    if (this.phase === 'hidden') {
      return;
    }
    this.phase = 'finishing';
    if (isResting) {
      this.disappear();
    } else if (this.currentProgress <= 0.5) {
      this.playEnding();
    } else {
      this.playToCycleEnd(() => this.playEnding());
    }
  }

  private forgetTimer() {
    clearTimeout(this.timer);
    this.timer = undefined;
  }

  private playCycleLater() {
    this.forgetTimer();
    this.timer = setTimeout(() => this.playCycle(), restLength);
  }

  private playCycle() {
    this.forgetTimer();
    this.setState({ hasSpinner: true });
    this.playToCycleEnd(() => this.playCycleLater());
  }

  private playToCycleEnd(next: () => void) {
    this.play(this.moveProgress(1), () => {
      // Without the reset the next cycle would start at 1 and get a duration of 1800 * (1 - 1) =
      // 0.
      this.progress.setValue(0);
      next();
    });
  }

  private playEnding() {
    // The fade is timed to end with the half turn. At progress 0.25 there are 450 ms left, so it
    // starts after 50 and takes 400. At 0.4 only 180 ms are left, so it starts at once and
    // outlasts the turn by 220.
    const untilHalf = cycleLength * (0.5 - this.currentProgress);
    const fade = Animated.timing(this.opacity, {
      toValue: 0,
      duration: fadeLength,
      delay: Math.max(0, untilHalf - fadeLength),
      useNativeDriver: false,
    });
    this.play(Animated.parallel([this.moveProgress(0.5), fade]), () => this.disappear());
  }

  private moveProgress(toValue: number) {
    return Animated.timing(this.progress, {
      toValue,
      duration: cycleLength * (toValue - this.currentProgress),
      easing: Easing.linear,
      useNativeDriver: false,
    });
  }

  /** `next` is skipped when the animation is interrupted: the code that stopped it takes over. */
  private play(animation: Animated.CompositeAnimation, next: () => void) {
    this.running?.stop();
    this.running = animation;
    animation.start(({ finished }) => {
      if (finished) {
        next();
      }
    });
  }

  private disappear() {
    // The phase and state are reset before the tasks run, so a task that shows the mask again
    // starts a new run.
    this.phase = 'hidden';
    this.progress.setValue(0);
    this.setState(hidden);
    for (let task = this.routeQueue.pop(); task; task = this.routeQueue.pop()) {
      task();
    }
  }

  override render() {
    return (
      this.state.isShown && (
        <View style={styles.mask} {...testID('loading symbol')}>
          {this.state.hasSpinner && (
            <ErrorBoundary>
              <Spinner progress={this.progress} opacity={this.opacity} />
            </ErrorBoundary>
          )}
        </View>
      )
    );
  }
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
