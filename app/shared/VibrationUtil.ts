/*
 * Plays a short tap: iOS receives the impact style itself, other systems an array of numbers
 * picked from it. The style object maps names to numbers and back, while the type of the same name
 * admits the numbers alone.
 */
import { playImpact, vibrate } from '@/platform/native/impactFeedback';
import { isIos } from '@/platform/os';

const impactStyles = { Light: 0, Medium: 1, Heavy: 2, Soft: 3, Rigid: 4 } as const;
const impactStyleNames = { 0: 'Light', 1: 'Medium', 2: 'Heavy', 3: 'Soft', 4: 'Rigid' } as const;

export const UIImpactFeedbackStyle = { ...impactStyles, ...impactStyleNames };

export type UIImpactFeedbackStyle = (typeof impactStyles)[keyof typeof impactStyles];

interface VibrationOptions {
  iOSUIImpactFeedbackStyle?: UIImpactFeedbackStyle;
}

export const VibrationUtil = {
  /** The short tap that confirms a change. */
  vibration({ iOSUIImpactFeedbackStyle: style = UIImpactFeedbackStyle.Medium }: VibrationOptions = {}): void {
    // Light is 0 yet survives the default, which replaces only undefined.
    if (isIos) {
      playImpact(style);
    } else {
      vibrate([0, style === UIImpactFeedbackStyle.Light ? 5 : 50]);
    }
  },
};
