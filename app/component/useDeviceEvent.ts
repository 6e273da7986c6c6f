import { useEffect, useRef } from 'react';
import { DeviceEvents, type Listener } from '@/platform/DeviceEvents';

/** Calls the latest render's listener at each of these events, for as long as the component is mounted. */
export function useDeviceEvent<Name extends string>(name: Name, listener: Listener<Name>): void {
  // Not `useEffectEvent`, which this React never renews inside `memo`.
  const latest = useRef(listener);
  useEffect(() => {
    latest.current = listener;
  });
  useEffect(() => {
    const subscription = DeviceEvents.addListener(name, (...values) => latest.current(...values));
    return () => subscription.remove();
  }, [name]);
}
