/*
 * Receives memory warnings as phone events, under the names given here.
 */
import type { Subscription } from '../Subscription';
import { onPhoneEvent } from './phoneEvents.web';

export const onLowMemory = (listener: () => void): Subscription =>
  onPhoneEvent('AppState', 'memoryWarning', listener);
