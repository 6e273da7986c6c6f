import { Component } from 'react';
import { Animated } from 'react-native';
import type { ToastHandle, ToastOptions } from '@/service/navigation/overlays';
import { ToastBubble, type ToastContent } from './ToastBubble';
import { DURATION } from './ToastType';

interface ToastProps {
  fadeInDuration?: number;
  fadeOutDuration?: number;
  /** The opacity at the end of the fade-in. */
  opacity?: number;
  /** The delay between `close` and the fade-out, for a toast without a duration. */
  defaultCloseDelay?: number;
}

interface ToastState {
  content: ToastContent | null;
}

/** The black bubble for short notices and errors. A new message replaces the old one and restarts the timer. */
export class Toast extends Component<ToastProps, ToastState> implements ToastHandle {
  override state: ToastState = { content: null };

  private readonly opacity = new Animated.Value(0);
  private isRendered = false;
  private duration: number = DURATION.LENGTH_SHORT;
  private callback?: () => void;
  private timer?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    clearTimeout(this.timer);
    this.opacity.stopAnimation();
  }

  show({ duration, callback, ...content }: ToastOptions): void {
    const { fadeInDuration = 300, opacity = 1 } = this.props;
    clearTimeout(this.timer);
    this.duration = duration ?? DURATION.LENGTH_SHORT;
    this.callback = callback;
    this.isRendered = true;
    this.setState({ content });
    this.fade(opacity, fadeInDuration, () => {
      if (this.duration !== DURATION.FOREVER) this.close();
    });
  }

  close(delay = this.duration): void {
    const { fadeOutDuration = 300, defaultCloseDelay = 250 } = this.props;
    if (!this.isRendered) {
      return;
    }
    clearTimeout(this.timer);
    this.timer = setTimeout(
      () => this.fade(0, fadeOutDuration, () => this.disappear()),
      delay === DURATION.FOREVER ? defaultCloseDelay : delay,
    );
  }

  /** A new fade cancels the previous one, whose callback then doesn't run. */
  private fade(toValue: number, duration: number, next: () => void): void {
    // The bubble's place follows its opacity.
    Animated.timing(this.opacity, { toValue, duration, useNativeDriver: false }).start(({ finished }) => {
      if (finished) next();
    });
  }

  private disappear(): void {
    this.isRendered = false;
    this.setState({ content: null });
    this.callback?.();
  }

  override render() {
    const { content } = this.state;
    return content && <ToastBubble content={content} opacity={this.opacity} />;
  }
}
