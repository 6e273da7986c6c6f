import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { memo, useContext, useEffect, useState } from 'react';
import type { Module } from '../Module';
import { watchForeground } from './foreground';
import { MountedPage } from './MountedPage';

interface LifecycleProps {
  readonly module: Module<string, object>;
  readonly pages: MountedPage[];
  readonly newVisitOn: readonly string[];
  readonly isScreen: boolean;
}

/** Records count by identity: a page may have changed its copy of one that is handed to it again. */
function valuesOf(params: object | undefined, names: readonly string[]): unknown[] {
  const values = new Map(Object.entries(params ?? {}));
  return names.map((name) => values.get(name));
}

/** Renders nothing; runs the module's lifecycle while it is mounted. Outside every screen there is no route and no focus. */
export const Lifecycle = memo(function Lifecycle({ module, pages, newVisitOn, isScreen }: LifecycleProps) {
  const route = useContext(NavigationRouteContext);
  const params = route?.params;
  const navigation = useContext(NavigationContext);
  const [page] = useState(() => {
    const isOpen = () =>
      !route || !navigation || navigation.getState().routes.some(({ key }) => key === route.key);
    return new MountedPage(module, pages, { isScreen, ownsState: newVisitOn.length > 0, isOpen });
  });
  const identity = valuesOf(params, newVisitOn);

  useEffect(() => {
    page.enter(params);
    return () => page.leave();
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- other parameters don't make it another page
  }, [page, ...identity]);

  useEffect(() => {
    const stopFocus = navigation?.addListener('focus', () => page.focus(params));
    const stopBlur = navigation?.addListener('blur', () => page.notify('onBlur'));
    return () => {
      stopFocus?.();
      stopBlur?.();
    };
  }, [page, navigation, params]);

  useEffect(() => {
    const foreground = watchForeground({
      onActive: () => page.notify('onAppActive'),
      onInactive: () => page.notify('onAppInactive'),
    });
    return () => foreground.remove();
  }, [page]);

  return null;
});
