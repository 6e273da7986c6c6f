/*
 * Checks which value reaches the native feedback module on each system, loading a fresh copy of
 * the utility for every case.
 */
import { Platform } from 'react-native';
import type * as VibrationFile from './VibrationUtil';

const mockPlayed = jest.fn();
jest.mock('@/platform/native/impactFeedback', () => ({ playImpact: mockPlayed, vibrate: mockPlayed }));

test.each([
  { os: 'ios', options: undefined, plays: 1 },
  { os: 'ios', options: { iOSUIImpactFeedbackStyle: 0 }, plays: 0 },
  { os: 'android', options: undefined, plays: [0, 50] },
  { os: 'android', options: { iOSUIImpactFeedbackStyle: 0 }, plays: [0, 5] },
  { os: 'android', options: { iOSUIImpactFeedbackStyle: 2 }, plays: [0, 50] },
] as const)('$os with $options plays $plays', ({ os, options, plays }) => {
  jest.isolateModules(() => {
    // The OS is replaced before the require because a platform flag worked out while modules load
    // would otherwise keep its earlier value.
    jest.replaceProperty(Platform, 'OS', os);
    const { VibrationUtil }: typeof VibrationFile = require('./VibrationUtil');
    VibrationUtil.vibration(options);
  });
  expect(mockPlayed).toHaveBeenLastCalledWith(plays);
});
