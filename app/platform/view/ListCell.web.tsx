import { useCallback, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

/**
 * What a virtualised list puts each row in. In browsers a row's size is told a moment late, to the listener of
 * the place that the row had before; in a list that has become shorter, that place may be gone.
 */
export function ListCell({ onLayout, ...rest }: ViewProps) {
  const listener = useRef(onLayout);
  useLayoutEffect(() => {
    listener.current = onLayout;
  }, [onLayout]);
  const report = useCallback((event: LayoutChangeEvent) => listener.current?.(event), []);
  return <View {...rest} onLayout={report} />;
}
