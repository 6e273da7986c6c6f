import type { WelcomeVideoProps } from './WelcomeVideo';

/** The props of both layouts of the welcome page. */
export interface WelcomeViewProps extends Pick<WelcomeVideoProps, 'onReadyForDisplay' | 'onError'> {
  /** The main button's label. */
  label: string;
  onStart: () => void;
  onLogin: () => void;
}
