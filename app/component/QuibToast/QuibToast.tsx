/*
 * Shows one message at a time and takes it through entrance, wait and exit. `show` stores the
 * message and springs the bubble in; when the spring has come to rest, `close` starts an animation
 * whose own delay is the wait, and its end removes the message and calls the callback. A `FADEOUT`
 * toast leaves by opacity, the others by sliding back up, so both animated values outlive a
 * message and have to be reset for the next.
 */
import { Component } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import type { QuibToastHandle, QuibToastOptions } from '@/service/navigation/overlays';
import { scale } from '@/shared/scale';
import { QuibToastBubble, type QuibToastContent } from './QuibToastBubble';
import { DURATION } from './QuibToastType';

interface QuibToastProps {
  /** The distance below the status bar, for toasts without an `offsetY`. */
  positionValue?: number;
  fadeOutDuration?: number;
}

interface QuibToastState {
  content: QuibToastContent | null;
}

const OUT_OF_SIGHT = -300;

/** The toast that drops in from the top. A new message replaces the text and callback but keeps the running timer. */
export class QuibToast extends Component<QuibToastProps, QuibToastState> implements QuibToastHandle {
  override state: QuibToastState = { content: null };

  private readonly offset = new Animated.Value(OUT_OF_SIGHT);
  private readonly opacity = new Animated.Value(1);
  /**
   * The same as `state.content`, but up to date at once, while `setState` may apply later. It
   * stays set during the exit, so a message that comes then counts as a replacement.
   */
  private content: QuibToastContent | null = null;
  private delay: number = DURATION.LENGTH_SHORT;
  private callback?: () => void;
  private exit?: Animated.CompositeAnimation;

  override componentWillUnmount() {
    this.offset.stopAnimation();
    this.opacity.stopAnimation();
  }

  show({ delay, callback, ...content }: QuibToastOptions): void {
    const isShown = this.content !== null;
    if (content.type === 'FADEOUT') {
      // Also cancels a fade that waits or runs.
      this.opacity.setValue(1);
      this.delay = delay ?? DURATION.FOREVER;
    } else if (!isShown) {
      // A toast that faded left opacity at 0 and offset at 0. Without these resets the next one
      // would be invisible, or would stand in place instead of dropping in.
      this.opacity.setValue(1);
      this.offset.setValue(OUT_OF_SIGHT);
      this.delay = delay ?? DURATION.LENGTH_SHORT;
    }
    this.callback = callback;
    this.setContent(content);
    if (!isShown) {
      this.enter();
    }
  }

  close(delay = this.delay, duration = this.props.fadeOutDuration ?? 300): void {
    if (!this.content) {
      return;
    }
    const [value, toValue] =
      this.content.type === 'FADEOUT' ? [this.opacity, 0] : [this.offset, OUT_OF_SIGHT];
    // Has to come before the new animation is stored: the stopped one reports back with `finished`
    // false and clears `exit`. Stopping also restarts the wait, so a tap 2000 ms into a delay of
    // 3000 gives another 3000.
    this.exit?.stop();
    this.exit = Animated.timing(value, { toValue, delay, duration, useNativeDriver: hasNativeDriver });
    this.exit.start(({ finished }) => {
      this.exit = undefined;
      // An exit that was stopped, by a newer one or by unmounting, must neither remove the message
      // nor call the callback.
      if (finished) this.disappear();
    });
  }

  /** Closes only a toast that may stay until somebody taps it. */
  closeFadeToast(delay?: number, duration?: number): void {
    const { type = 'NORMAL' } = this.content ?? {};
    if (type === 'FADEOUT' || (type === 'NORMAL' && this.delay === DURATION.FOREVER)) {
      this.close(delay, duration);
    }
  }

  private enter(): void {
    Animated.spring(this.offset, { toValue: 0, useNativeDriver: hasNativeDriver }).start(({ finished }) => {
      // Reads the delay only now, so a `FADEOUT` message that arrived during the entrance has its
      // say. An exit that takes over the offset ends the spring unfinished, and no second exit
      // follows.
      if (finished && this.delay !== DURATION.FOREVER) this.close();
    });
  }

  private disappear(): void {
    // Emptied before the callback runs, so a callback that shows another toast gets a full
    // entrance.
    this.setContent(null);
    this.callback?.();
  }

  private setContent(content: QuibToastContent | null): void {
    this.content = content;
    this.setState({ content });
  }

  override render() {
    const { content } = this.state;
    const { positionValue = scale(12) } = this.props;
    const closeOnTap = () => {
      this.close();
      content?.viewClick?.();
    };
    return (
      content && (
        <>
          {content.viewClick && <Pressable style={StyleSheet.absoluteFill} onPress={closeOnTap} />}
          <QuibToastBubble
            content={content}
            positionValue={positionValue}
            opacity={this.opacity}
            offset={this.offset}
            onPress={() => this.closeFadeToast()}
            onClose={() => this.close(0)}
          />
        </>
      )
    );
  }
}
