/*
 * Plays a looping animation between login and home, then resets the route to HomePage. A timer
 * counts cycles, and an effect tries to leave once the first has passed. The two location values
 * from the main state decide whether data is preloaded on mount, and their changes also trigger
 * another try to leave.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { LinearGradientSVG, testID } from '@/component';
import { GradientType } from '@/component/LinearGradient/gradients';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { interstitialAnimation } from './interstitialAnimation';

/**
 * In milliseconds, so the page stays for at least 4.3 seconds.
 */
const CYCLE = 4_300;

/** Goes home after one animation cycle. If a hop-up covers the page, retries after each cycle and location change. */
function useGoHomeAfterCycle(address: string | null, pickupLocation: object | null): void {
  const [cycles, setCycles] = useState(0);

  useEffect(() => {
    // The updater form is needed because this effect runs once: a plain cycles + 1 would go on
    // using the first 0 and stop at 1.
    const clock = setInterval(() => setCycles((past) => past + 1), CYCLE);
    return () => clearInterval(clock);
  }, []);

  useEffect(() => {
    // While cycles is 0, a location change does nothing. If a sheet is the current route at 4.3
    // seconds, this try is skipped, and the next comes at 8.6 seconds or at an earlier location
    // change.
    if (cycles > 0 && Navigation.currentRoute?.name === 'IntermediatePage') {
      Navigation.resetRoute('HomePage');
    }
  }, [cycles, address, pickupLocation]);
}

/** The loading page between a login and the home page. */
export function IntermediatePage() {
  const { currentLocation, currentHdrItem } = useModuleState('main', ['currentLocation', 'currentHdrItem']);
  useGoHomeAfterCycle(currentLocation, currentHdrItem);

  const preload = useEffectEvent(() => {
    // With neither value there is no preload, and one that arrives later doesn't start it, since
    // the effect below runs on mount only.
    if (currentLocation || currentHdrItem) dispatch(actionsOf('rlp').getDataByOnEnter(true));
  });
  useEffect(() => preload(), []);

  return (
    <View {...testID('INTERMEDIA_PAGE')} style={styles.page}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <LinearGradientSVG type={GradientType.Onboarding} style={StyleSheet.absoluteFill} />
      <AnimationPlayer
        document={interstitialAnimation}
        resizeMode="cover"
        style={styles.animation}
        autoPlay
        loop
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonStyles.color.forestGreen },
  animation: { flex: 1, width: scale(210), marginLeft: scale(82.5) },
});
