/*
 * Draws a horizontal strip of cuisines and turns taps into selections in the rlp module state. A
 * tap only dispatches the choice; the highlight and the scrolling follow the cuisineSelected prop.
 * useCentring owns the ref that the ScrollView has to receive, and stripOffsets does the
 * arithmetic both for centring and for the position reported after a drag.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { dispatch, useModuleState } from '@/framework';
import { SearchRestaurantEvent } from '@/module/restaurantSearch';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { currentList } from '../../currentList';
import type { CuisineFilterRecord } from '../../delivery/type';
import { rlpActions } from '../../index';
import { ToggleType } from '../../type';
import { useHasToggle } from '../toggle/useHasToggle';
import { CuisineItem } from './CuisineItem';
import { SeeAllCuisines } from './SeeAllCuisines';
import { offsetOfCuisine, reachedCuisine } from './stripOffsets';

const BEFORE_ARMED = 100;

interface CuisineFilterProps {
  data: readonly CuisineFilterRecord[];
  /** The list shows cuisine results. */
  showCuisine: boolean;
  cuisineSelected: string | null;
}

/** Brings one chosen cuisine into view; after that the strip stays where the customer leaves it. */
function useCentring({ data, cuisineSelected }: CuisineFilterProps, toggleType: ToggleType) {
  const strip = useRef<ScrollView>(null);
  const isArmed = useRef(false);
  // As an effect event this reads the latest data and selection, so the effects need not rerun
  // when data changes. The flag is cleared before scrolling, which keeps later choices from moving
  // the strip. A name absent from data gives index -1, which offsetOfCuisine clamps to 0, the
  // start of the strip.
  const centre = useEffectEvent(() => {
    if (isArmed.current && cuisineSelected) {
      isArmed.current = false;
      const index = data.findIndex(({ cuisine_name }) => cuisine_name === cuisineSelected);
      strip.current?.scrollTo({ x: offsetOfCuisine(index), animated: true });
    }
  });

  // A new toggleType restarts the wait and arms the strip again; the cleanup cancels a timer that
  // is still pending. If nothing is selected when it fires, the flag stays set and the effect
  // below centres the first choice made later.
  useEffect(() => {
    const timer = setTimeout(() => {
      isArmed.current = true;
      centre();
    }, BEFORE_ARMED);
    return () => clearTimeout(timer);
  }, [toggleType]);
  useEffect(() => centre(), [cuisineSelected]);

  return strip;
}

function reportScroll(count: number, offset: number): void {
  const { hdrId = '', hdrName = '', diningOption, brandCategory } = currentList();
  // Turns a zero-based index into a position counted from 1. If the window less its padding were
  // 360 and a step 80, offset 0 would give floor(4.5) = 4 and position 5, but with only 3 cuisines
  // the index stops at 2 and the position is 3.
  const position = reachedCuisine(offset, count) + 1;
  SearchRestaurantEvent.sendCuisineFilterScrollEvent({
    hdrId,
    hdrName,
    diningOption,
    brandCategory,
    count,
    position,
  });
}

/** The cuisines to choose from, side by side. */
export function CuisineFilter(props: CuisineFilterProps) {
  const { data, showCuisine, cuisineSelected } = props;
  const { toggleType, hideLocalBanner } = useModuleState('rlp', ['toggleType', 'hideLocalBanner']);
  const hasToggle = useHasToggle();
  const strip = useCentring(props, toggleType);
  // This return must stay below the hooks, which have to run in the same order on every render.
  if (data.length === 0) {
    return null;
  }
  const isUnderBanner = !showCuisine && !hideLocalBanner && toggleType !== ToggleType.ALL;

  return (
    <View style={[styles.frame, !hasToggle && styles.space]}>
      {hasToggle && !isUnderBanner && <View style={CommonStyles.dividerFromNewDesign} />}
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.content}
        onScrollEndDrag={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
          reportScroll(data.length, nativeEvent.contentOffset.x)
        }
      >
        {data.map(({ cuisine_name: name, illustration }, position) => {
          const isSelected = name === cuisineSelected;
          // Tapping the selected cuisine sends null, which clears the selection.
          const choice = { cuisineSelected: isSelected ? null : name, position };
          return (
            <CuisineItem
              key={name}
              name={name}
              imageUrl={illustration?.image_url}
              isSelected={isSelected}
              onPress={guarded(() => dispatch(rlpActions.setCuisineSelected(choice)))}
            />
          );
        })}
        <SeeAllCuisines />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { paddingBottom: scale(12) },
  space: { paddingTop: scale(4) },
  content: { paddingLeft: scale(15), paddingRight: CommonStyles.padding },
});
