import { useCallback, useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { windowSize } from '@/platform/window';
import { useEffectOnTop } from '../useScreenFocus';

export interface InViewProps extends ViewProps {
  onVisibleChange: (isVisible: boolean) => void;
  /** Ends after the first time that the view is seen. */
  onlyTriggerViewedOnce?: boolean;
}

interface Watch {
  rectangle: { left: number; top: number; width: number; height: number };
  reported?: boolean;
  isDone: boolean;
}

const PERIOD = 50;

/** A view cut off on its left still counts: only its right edge must be on the screen. */
function isOnScreen({ left, top, width, height }: Watch['rectangle']): boolean {
  const screen = windowSize();
  const bottom = top + height;
  const right = left + width;
  return bottom !== 0 && top >= 0 && bottom <= screen.height && right > 0 && right <= screen.width;
}

/**
 * Reports when a view becomes fully visible while its screen has the focus. It keeps the props of its
 * first render; change `key` to restart it.
 */
export function InView({ onVisibleChange, onlyTriggerViewedOnce = false, ...rest }: InViewProps) {
  const view = useRef<View>(null);
  const watch = useRef<Watch>({ rectangle: { left: 0, top: 0, width: 0, height: 0 }, isDone: false });
  const [first] = useState({ onVisibleChange, onlyTriggerViewedOnce });

  const watchView = useCallback(() => {
    const state = watch.current;
    if (state.isDone) {
      return undefined;
    }
    const checkVisibility = () => {
      const isVisible = isOnScreen(state.rectangle);
      view.current?.measureInWindow((left, top, width, height) => {
        state.rectangle = { left, top, width, height };
      });
      if (isVisible === state.reported) {
        return;
      }
      state.reported = isVisible;
      if (isVisible && first.onlyTriggerViewedOnce) {
        state.isDone = true;
        clearInterval(timer);
      }
      first.onVisibleChange(isVisible);
    };
    const timer = setInterval(checkVisibility, PERIOD);
    return () => clearInterval(timer);
  }, [first]);
  useEffectOnTop(watchView);

  return <View {...rest} ref={view} />;
}
