import type { WelcomeVideoProps } from './WelcomeVideo';

/** What both layouts of the welcome page are given. */
export interface WelcomeViewProps extends Pick<WelcomeVideoProps, 'onReadyForDisplay' | 'onError'> {
  /** Of the main button. */
  label: string;
  onStart: () => void;
  onLogin: () => void;
}
