import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useSyncExternalStore } from 'react';

/** Whether the enclosing screen is on top. Always true outside of any screen. */
export function useScreenFocus(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stopListening = [
        navigation?.addListener('focus', onChange),
        navigation?.addListener('blur', onChange),
      ];
      return () => stopListening.forEach((stop) => stop?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/** Runs an effect each time that the enclosing screen comes on top, and ends it when another does. Renders nothing again. */
export function useEffectOnTop(effect: () => (() => void) | undefined): void {
  const navigation = use(NavigationContext);
  useEffect(() => {
    let end: (() => void) | undefined;
    const start = () => {
      end?.();
      end = effect();
    };
    const stop = () => {
      end?.();
      end = undefined;
    };
    const stopListening = [navigation?.addListener('focus', start), navigation?.addListener('blur', stop)];
    if (navigation?.isFocused() ?? true) start();
    return () => {
      stopListening.forEach((stopOne) => stopOne?.());
      stop();
    };
  }, [navigation, effect]);
}
