import { Vibration } from 'react-native';
import { phoneModule } from '../phoneModule';

interface VibrationUtil {
  vibration(style: number): void;
}

const feedback = phoneModule<VibrationUtil>('VibrationUtil', { vibration() {} });

/** iOS: a tap of one of the system's impact styles, 0 (light) to 4 (rigid). */
export const playImpact = (style: number): void => feedback.vibration(style);

/** Android: pauses and pulses in turn, in milliseconds, played once. */
export const vibrate = (pattern: number[]): void => Vibration.vibrate(pattern);
