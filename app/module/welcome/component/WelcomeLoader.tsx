/*
 * Shows a looping animation while the first restaurant list loads, then opens the restaurant tab.
 * On mount the page dispatches the load that belongs to its `source` and waits for the
 * WELCOME_LOADER_CLOSE event. Whichever comes first, the event or the longest wait, leads to
 * `openRestaurants`, which sets the dining option and resets the route.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { actionsOf, dispatch } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { TabsType } from '@/service/navigation/TabsType';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { WelcomeLoaderSource } from '../type';
import { loaderAnimation } from './loaderAnimation';

const SHORTEST = 2_000;
const LONGEST = 10_000;

/** Calls back when the first list has loaded, within a minimum and a maximum wait. */
function useLoadedList(onLoaded: () => void): void {
  // The effect below runs once per mount, yet this calls the `onLoaded` of the latest render.
  const goOn = useEffectEvent(onLoaded);

  useEffect(() => {
    const start = Date.now();
    const listener = DeviceEvents.addListener(EventKeysConfig.WELCOME_LOADER_CLOSE, () => {
      // Without this, a repeated event could open the restaurants a second time.
      listener.remove();
      clearTimeout(timer);
      // An event after 500 ms waits another 1500 ms. After 3000 ms the delay is -1000, which a
      // timer treats as none.
      timer = setTimeout(goOn, SHORTEST - (Date.now() - start));
    });
    let timer = setTimeout(() => {
      // An event that comes after the longest wait must not start another timer.
      listener.remove();
      goOn();
    }, LONGEST);
    return () => {
      listener.remove();
      clearTimeout(timer);
    };
  }, []);
}

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

const loads = {
  [WelcomeLoaderSource.DELIVERY]: () => dispatch(actionsOf('restaurant').deliveryWelcomeLoad()),
  [WelcomeLoaderSource.PICKUP]: () => dispatch(actionsOf('pickUp').pickupWelcomeLoad()),
};

function openRestaurants(source: WelcomeLoaderSource): void {
  const diningOption = source === WelcomeLoaderSource.DELIVERY ? DELIVERY : PICKUP;
  dispatch(actionsOf('rlp').setDiningOption({ diningOption }));
  Navigation.switchToHomepage({ isResetRoute: true, routeName: TabsType.RLP });
}

/** The loading page before a new customer's first restaurant list. */
export function WelcomeLoader({ route }: StackScreenProps<RouteParams, 'WelcomeLoader'>) {
  const { source } = route.params;
  useLoadedList(() => openRestaurants(source));

  // Runs after the effect in `useLoadedList`, so the listener is there before the load can lead to
  // its event; `DeviceEvents` doesn't repeat earlier ones.
  useEffect(() => {
    dispatch(actionsOf('main').clearOnboardingClickOrder());
    loads[source]();
    // The tabs that open next have one for the meal kits where there are any.
    dispatch(actionsOf('ykRdp').getYKCycles({}));
  }, [source]);

  return (
    <SafeAreaView style={styles.page}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <AnimationPlayer document={loaderAnimation} style={styles.animation} autoPlay loop />
    </SafeAreaView>
  );
}

const { width } = CommonStyles;

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: Color.Interactive.Default },
  animation: { width, height: width },
});
