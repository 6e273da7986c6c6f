import type { Metrics } from 'react-native-safe-area-context';

/** A browser reports its insets only after the first layout; rendering needn't wait for them. */
export const initialWindowMetrics: Metrics = {
  frame: { x: 0, y: 0, width: globalThis.innerWidth ?? 0, height: globalThis.innerHeight ?? 0 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
