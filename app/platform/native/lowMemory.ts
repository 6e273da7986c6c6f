/*
 * Passes on the system's memory warnings until the subscription is removed.
 */
import { AppState } from 'react-native';
import type { Subscription } from '../Subscription';

export const onLowMemory = (listener: () => void): Subscription =>
  AppState.addEventListener('memoryWarning', listener);
