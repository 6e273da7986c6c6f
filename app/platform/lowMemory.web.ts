/*
 * Carries low-memory warnings over the simulated phone's events, with listener and sender using
 * the same pair of names.
 */
import { onPhoneEvent, sendPhoneEvent } from './phoneEvents.web';
import type { Subscription } from './Subscription';

export const onLowMemory = (listener: () => void): Subscription =>
  onPhoneEvent('AppState', 'memoryWarning', listener);

/** Plays the phone's notice. */
export const reportLowMemory = (): void => sendPhoneEvent('AppState', 'memoryWarning');
