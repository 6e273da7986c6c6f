import type { Subscription } from '../Subscription';
import { onPhoneEvent, sendPhoneEvent } from './phoneEvents.web';

export const onLowMemory = (listener: () => void): Subscription =>
  onPhoneEvent('AppState', 'memoryWarning', listener);

/** Plays the phone's notice. */
export const reportLowMemory = (): void => sendPhoneEvent('AppState', 'memoryWarning');
