/*
 * Shows the banner that belongs to the selected restaurant type, or nothing for ALL. The selection
 * passes through a short timer before it picks one of the ready-made elements, and the padding
 * below depends on whether the current dining option has cuisine filters.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useModuleState } from '@/framework';
import { LayoutAnimationUtil } from '@/shared/LayoutAnimationUtil';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { ToggleType } from '../../type';
import { LocalBanner, SignatureBanner } from './brandBanners';

/**
 * The elements are built once at module load and reused. The satisfies clause turns a toggle type
 * without an entry here into a type error.
 */
const banners = {
  ALL: null,
  SIGNATURE: <SignatureBanner />,
  LOCAL: <LocalBanner />,
} as const satisfies Record<ToggleType, unknown>;

/** The chosen type a moment later: the change is then a layout of its own, which can be animated. */
function useShownToggle(showCuisine: boolean): ToggleType {
  const { toggleType } = useModuleState('rlp', ['toggleType']);
  const wanted = showCuisine ? ToggleType.ALL : toggleType;
  // Starting from ALL means the first render has no banner, even if another type is already
  // selected.
  const [shown, setShown] = useState<ToggleType>(ToggleType.ALL);
  useEffect(() => {
    // The animation has to be configured right before the state change, because it applies to the
    // next layout.
    const timer = setTimeout(() => {
      LayoutAnimationUtil.easeInEaseOut();
      setShown(wanted);
    }, 4);
    // Drops a pending change when the wanted type changes again within the 4 ms or the component
    // unmounts.
    return () => clearTimeout(timer);
  }, [wanted]);
  return shown;
}

interface TabsToggleInfoProps {
  /** The list shows cuisine results. */
  showCuisine: boolean;
}

/** What the chosen kind of restaurant offers. */
export function TabsToggleInfo({ showCuisine }: TabsToggleInfoProps) {
  const banner = banners[useShownToggle(showCuisine)];
  const { rlp, pickUp, restaurant } = useModuleState({
    rlp: ['diningOption'],
    pickUp: ['cuisineFilters'],
    restaurant: ['cuisineFilters'],
  });
  const { cuisineFilters } = rlp.diningOption === TolvikDiningOptionView.PICKUP ? pickUp : restaurant;
  return (
    banner && <View style={cuisineFilters.length > 0 ? styles.overStrip : styles.overList}>{banner}</View>
  );
}

const styles = StyleSheet.create({
  overStrip: { paddingBottom: scale(3) },
  overList: { paddingBottom: scale(15) },
});
