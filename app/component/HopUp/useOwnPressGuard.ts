import { useState } from 'react';
import { PreventDoublePress, throttle } from '@/shared/PreventDoublePress';

/** Drops the second tap of a double tap on one control, whatever was pressed elsewhere. */
export function useOwnPressGuard(): (press: () => void) => void {
  const [guard] = useState(() =>
    throttle({ interval: PreventDoublePress.intervalsTime }, (press: () => void) => press()),
  );
  return guard;
}
