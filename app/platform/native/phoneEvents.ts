import { NativeEventEmitter, NativeModules } from 'react-native';
import { MissingPhoneModuleException } from '../phoneModule';
import type { Subscription } from '../Subscription';

/** Listens to an event of one of the shell app's own modules. */
export function onPhoneEvent<Payload>(
  moduleName: string,
  eventName: string,
  listener: (payload: Payload) => void,
): Subscription {
  const phoneSide = NativeModules[moduleName];
  if (!phoneSide) {
    throw new MissingPhoneModuleException(`${moduleName} to send "${eventName}"`);
  }
  return new NativeEventEmitter(phoneSide).addListener(eventName, (payload: Payload) => listener(payload));
}
