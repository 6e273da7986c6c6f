import { phoneModule } from '../phoneModule';

interface SplashScreen {
  /** Harmless when it is already hidden. */
  hide(): void;
}

export const SplashScreen = phoneModule<SplashScreen>('SplashScreen', { hide() {} });
