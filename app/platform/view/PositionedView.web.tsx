import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { PositionedViewProps } from './PositionedView';

/** A browser reports a layout only when the view's own size changes, so this watches the parent's size too. */
export function PositionedView({ onPosition, ...rest }: PositionedViewProps) {
  const view = useRef<View>(null);
  const report = useEffectEvent(onPosition);

  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element?.parentElement) return undefined;
    const observer = new ResizeObserver(() => report(element.offsetTop));
    observer.observe(element.parentElement);
    return () => observer.disconnect();
  }, []);

  return <View {...rest} ref={view} onLayout={({ nativeEvent }) => onPosition(nativeEvent.layout.y)} />;
}
