import { Component } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import type { QuibToastHandle, QuibToastOptions } from '@/service/navigation/overlays';
import { scale } from '@/shared/scale';
import { QuibToastBubble, type QuibToastLook } from './QuibToastBubble';
import { DURATION } from './QuibToastType';

interface QuibToastProps {
  /** From the phone's own bar to a toast without a place of its own. */
  positionValue?: number;
  fadeOutDuration?: number;
}

interface QuibToastState {
  look: QuibToastLook | null;
}

const OUT_OF_SIGHT = -300;

/** The toast that drops in from the top. A new message takes over text and callback, not the time of the old one. */
export class QuibToast extends Component<QuibToastProps, QuibToastState> implements QuibToastHandle {
  override state: QuibToastState = { look: null };

  private readonly offset = new Animated.Value(OUT_OF_SIGHT);
  private readonly opacity = new Animated.Value(1);
  private look: QuibToastLook | null = null;
  private delay: number = DURATION.LENGTH_SHORT;
  private callback?: () => void;
  private exit?: Animated.CompositeAnimation;

  override componentWillUnmount() {
    this.offset.stopAnimation();
    this.opacity.stopAnimation();
  }

  show({ delay, callback, ...look }: QuibToastOptions): void {
    const isShown = this.look !== null;
    if (look.type === 'FADEOUT') {
      // Also cancels a fade that waits or runs.
      this.opacity.setValue(1);
      this.delay = delay ?? DURATION.FOREVER;
    } else if (!isShown) {
      this.opacity.setValue(1);
      this.offset.setValue(OUT_OF_SIGHT);
      this.delay = delay ?? DURATION.LENGTH_SHORT;
    }
    this.callback = callback;
    this.draw(look);
    if (!isShown) {
      this.enter();
    }
  }

  close(delay = this.delay, duration = this.props.fadeOutDuration ?? 300): void {
    if (!this.look) {
      return;
    }
    const [value, toValue] = this.look.type === 'FADEOUT' ? [this.opacity, 0] : [this.offset, OUT_OF_SIGHT];
    this.exit?.stop();
    this.exit = Animated.timing(value, { toValue, delay, duration, useNativeDriver: hasNativeDriver });
    this.exit.start(({ finished }) => {
      this.exit = undefined;
      if (finished) this.disappear();
    });
  }

  /** Closes only a toast that may stay until somebody taps it. */
  closeFadeToast(delay?: number, duration?: number): void {
    const { type = 'NORMAL' } = this.look ?? {};
    if (type === 'FADEOUT' || (type === 'NORMAL' && this.delay === DURATION.FOREVER)) {
      this.close(delay, duration);
    }
  }

  private enter(): void {
    Animated.spring(this.offset, { toValue: 0, useNativeDriver: hasNativeDriver }).start(({ finished }) => {
      if (finished && this.delay !== DURATION.FOREVER) this.close();
    });
  }

  private disappear(): void {
    this.draw(null);
    this.callback?.();
  }

  private draw(look: QuibToastLook | null): void {
    this.look = look;
    this.setState({ look });
  }

  override render() {
    const { look } = this.state;
    const { positionValue = scale(12) } = this.props;
    const closeOnTap = () => {
      this.close();
      look?.viewClick?.();
    };
    return (
      look && (
        <>
          {look.viewClick && <Pressable style={StyleSheet.absoluteFill} onPress={closeOnTap} />}
          <QuibToastBubble
            look={look}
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
