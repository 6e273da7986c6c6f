import type { Subscription } from '../Subscription';
import { onPhoneEvent, sendPhoneEvent } from './phoneEvents.web';

export const onLowMemory = (listener: () => void): Subscription =>
  onPhoneEvent('AppState', 'memoryWarning', listener);

/** Simulates the phone's low-memory warning. */
export const reportLowMemory = (): void => sendPhoneEvent('AppState', 'memoryWarning');
