import { Component } from 'react';
import { Animated } from 'react-native';
import type { ToastHandle, ToastOptions } from '@/service/navigation/overlays';
import { ToastBubble, type ToastLook } from './ToastBubble';
import { DURATION } from './ToastType';

interface ToastProps {
  fadeInDuration?: number;
  fadeOutDuration?: number;
  /** What a fade-in reaches. */
  opacity?: number;
  /** From a `close` to the fade-out of a toast without a time of its own. */
  defaultCloseDelay?: number;
}

interface ToastState {
  look: ToastLook | null;
}

/** The black bubble for short notices and errors. A new message takes the place of the old one and has its own time. */
export class Toast extends Component<ToastProps, ToastState> implements ToastHandle {
  override state: ToastState = { look: null };

  private readonly opacity = new Animated.Value(0);
  private isDrawn = false;
  private duration: number = DURATION.LENGTH_SHORT;
  private callback?: () => void;
  private timer?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    clearTimeout(this.timer);
    this.opacity.stopAnimation();
  }

  show({ duration, callback, ...look }: ToastOptions): void {
    const { fadeInDuration = 300, opacity = 1 } = this.props;
    clearTimeout(this.timer);
    this.duration = duration ?? DURATION.LENGTH_SHORT;
    this.callback = callback;
    this.isDrawn = true;
    this.setState({ look });
    this.fade(opacity, fadeInDuration, () => {
      if (this.duration !== DURATION.FOREVER) this.close();
    });
  }

  close(delay = this.duration): void {
    const { fadeOutDuration = 300, defaultCloseDelay = 250 } = this.props;
    if (!this.isDrawn) {
      return;
    }
    clearTimeout(this.timer);
    this.timer = setTimeout(
      () => this.fade(0, fadeOutDuration, () => this.disappear()),
      delay === DURATION.FOREVER ? defaultCloseDelay : delay,
    );
  }

  /** A fade takes the place of the one before it, which then leads to nothing. */
  private fade(toValue: number, duration: number, next: () => void): void {
    // The bubble's place follows its opacity.
    Animated.timing(this.opacity, { toValue, duration, useNativeDriver: false }).start(({ finished }) => {
      if (finished) next();
    });
  }

  private disappear(): void {
    this.isDrawn = false;
    this.setState({ look: null });
    this.callback?.();
  }

  override render() {
    const { look } = this.state;
    return look && <ToastBubble look={look} opacity={this.opacity} />;
  }
}
