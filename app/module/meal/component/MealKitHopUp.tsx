/*
 * Shows a single kit in a full-height sheet and logs that it was viewed. The kit comes as a prop,
 * while the box it belongs to and the route are read from the `meal` store, so that store must
 * still hold the box's page. Without `mealData` only the header and an empty scroll view appear.
 */
import { use, useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { testID } from '@/component';
import { MealHeader, useHeaderFade } from '@/component/ItemPage';
import { useModuleState } from '@/framework';
import { Color } from '@/shared/Color';
import { MEAL_HOPUP } from '../constants';
import { IDPEvent } from '../event/IDPEvent';
import type { MealKitRecord } from '../type';
import { MKDP } from './mealKit/MKDP';

/** One kit of the box whose page lies below. */
export function MealKitHopUp({ data, onDismiss }: { data: MealKitRecord; onDismiss: () => void }) {
  const { mealData, routeParams } = useModuleState('meal', ['mealData', 'routeParams']);
  const { opacity, showWhiteBgIcon, onScroll } = useHeaderFade();
  const insets = use(SafeAreaInsetsContext);

  // `useEffectEvent` lets the effect below keep an empty dependency list and still read the
  // current values. Later changes in the store therefore log no further view, and if the dish or
  // the route is missing at mount, the event is skipped for good.
  const logView = useEffectEvent(() => {
    if (mealData && routeParams) IDPEvent.mealKitHopupEvent({ mealData, routeParams, mealKitData: data });
  });
  useEffect(() => logView(), []);

  return (
    <View {...testID(MEAL_HOPUP)} style={styles.sheet}>
      <MealHeader isClose backAction={onDismiss} {...{ opacity, showWhiteBgIcon }} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingBottom: insets?.bottom }}
        onScroll={onScroll}
        onMomentumScrollEnd={onScroll}
      >
        {mealData && <MKDP data={data} mealData={mealData} isAutoScroll isMealKitHopup />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { height: '100%', backgroundColor: Color.Surface.Default } });
