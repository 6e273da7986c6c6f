import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { TouchFilterProps } from './TouchFilter';

/** In a browser, controls are pressed by the click that comes after the touch, whoever got the touch itself. */
export function TouchFilter({ endsTouch, ...rest }: TouchFilterProps) {
  const view = useRef<View>(null);
  const hasEnded = useRef(false);

  useEffect(() => {
    const element = view.current as unknown as Partial<HTMLElement> | null;
    const onClick = (event: Event) => {
      if (hasEnded.current) {
        event.stopPropagation();
        event.preventDefault();
      }
      hasEnded.current = false;
    };
    element?.addEventListener?.('click', onClick, { capture: true });
    return () => element?.removeEventListener?.('click', onClick, { capture: true });
  }, []);

  return (
    <View
      {...rest}
      ref={view}
      onStartShouldSetResponderCapture={({ nativeEvent }) => (hasEnded.current = endsTouch(nativeEvent))}
    />
  );
}
