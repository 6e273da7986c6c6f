import type { Metrics } from 'react-native-safe-area-context';
import { systemInsets } from './browser/systemBars.web';

/** A browser reports its insets only after the first layout; rendering needn't wait for them. */
export const initialWindowMetrics: Metrics = {
  frame: { x: 0, y: 0, width: globalThis.innerWidth ?? 0, height: globalThis.innerHeight ?? 0 },
  insets: systemInsets,
};
