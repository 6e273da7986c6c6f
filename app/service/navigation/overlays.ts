import type { ReactElement } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface LoadingMaskHandle {
  /** From the start of a wait to its end, also while the spinner rests. */
  readonly isWaiting: boolean;
  /** 0 while the spinner rests, up to 1 at the end of a cycle. */
  readonly currentProgress: number;
  /** Switches that wait until the mask has gone; the newest runs first. */
  readonly routeQueue: (() => void)[];
  showLoading(immediate: boolean): void;
  hideLoading(): void;
}

export interface CoverLayerHandle {
  show(): void;
  hide(): void;
}

export type ToastOptions = {
  text: string | ReactElement;
  type?: 'ERROR' | 'NORMAL' | 'SUCCESS' | 'SLIDE';
  /** Time shown in ms; 0 keeps the toast until something closes it. */
  duration?: number;
  textStyle?: StyleProp<TextStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  callback?: () => void;
  innerTestID?: string;
};

export interface ToastHandle {
  show(options: ToastOptions): void;
}

export type QuibToastOptions = {
  text?: string | { text: string; type?: string }[];
  title?: string;
  type?: 'NORMAL' | 'FADEOUT' | 'SUCCESS' | 'DARK_NORMAL';
  /** Time in ms between the end of the entrance and the start of the exit. */
  delay?: number;
  callback?: () => void;
  offsetY?: number;
  cancelButtonIsCenterY?: boolean;
  innerTestID?: string;
  viewClick?: () => void;
};

export interface QuibToastHandle {
  show(options: QuibToastOptions): void;
  closeFadeToast(delay?: number, duration?: number): void;
}
