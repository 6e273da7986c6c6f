/*
 * Slides a panel with `translateY` between 0, over the map, and the window height, below it, and
 * takes it out of the layout once it is hidden.
 */
import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { CommonStyles } from '@/shared/CommonStyles';

const SLIDING_TIME = 200;

/** The list lies on a panel: below the window while the map shows, and over the map otherwise. */
export function usePanel(onSwitch?: (isShowMap: boolean) => void) {
  const [isShowMap, setIsShowMap] = useState(true);
  const [isAway, setIsAway] = useState(true);
  const [top] = useState(() => new Animated.Value(CommonStyles.height));

  const setShowMapView = (show: boolean, animated = false): void => {
    setIsShowMap(show);
    // Comes before the slide, or a rising panel would stay undisplayed until the slide ends.
    setIsAway(false);
    onSwitch?.(show);
    Animated.timing(top, {
      toValue: show ? CommonStyles.height : 0,
      duration: animated ? SLIDING_TIME : 0,
      easing: Easing.ease,
      useNativeDriver: hasNativeDriver,
    }).start(({ finished }) => {
      // An interrupted slide reports `finished` as false; hiding the panel then would blank one
      // that is on its way back up.
      if (finished) setIsAway(show);
    });
  };

  const panelStyle = { display: isAway ? 'none' : 'flex', transform: [{ translateY: top }] } as const;

  return { isShowMap, panelStyle, setShowMapView };
}
