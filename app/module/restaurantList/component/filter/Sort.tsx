/*
 * Shows the sort sheet, where a choice stays local until it is applied. Tapping an option or RESET
 * changes only the component's own state; APPLY dispatches the chosen strategy and goes back, and
 * the close button goes back without dispatching. The applied sort in the rlp module state is the
 * starting point and the value that taps are compared with.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, Text, testID } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { RestaurantSortStrategy } from '@/shared/vocabulary';
import { currentList } from '../../currentList';
import { RestaurantListEvent } from '../../delivery/RestaurantListEvent';
import { TolvikSortTypeEvent } from '../../delivery/type';
import { rlpActions } from '../../index';
import { SortOption } from './SortOption';

const { RECOMMENDED, DELIVERY_TIME, PRICE_ASC } = RestaurantSortStrategy;

/**
 * Each row carries one label per dining option, under keys that have to equal the diningOption
 * values, because the label is looked up as names[diningOption].
 */
const options = [
  { strategy: RECOMMENDED, DELIVERY: 'Recommended (Default)', PICKUP: 'Recommended (Default)' },
  { strategy: DELIVERY_TIME, DELIVERY: 'Delivery Time', PICKUP: 'Pickup Time' },
  { strategy: PRICE_ASC, DELIVERY: 'Price (Low to High)', PICKUP: 'Price (Low to High)' },
] as const;

/** Lets the customer choose the list's order; the backend sorts. */
export function Sort() {
  const { diningOption, sortType: applied } = useModuleState('rlp', ['diningOption', 'sortType']);
  // The applied sort is only the initial value; a later change of it in the module state does not
  // replace the choice made here.
  const [chosen, setChosen] = useState<RestaurantSortStrategy>(applied);
  const [isChanged, setIsChanged] = useState(false);
  const { top, bottom } = useSafeAreaInsets();

  const choose = (strategy: RestaurantSortStrategy) => {
    setChosen(strategy);
    // Once true this stays true, even when the customer returns to the applied sort. With
    // RECOMMENDED applied, tapping DELIVERY_TIME and then RECOMMENDED leaves APPLY enabled.
    setIsChanged((was) => was || strategy !== applied);
  };
  const apply = () => {
    dispatch(rlpActions.sortRestaurantList(chosen));
    Navigation.goBack();
  };
  // Only preselects the default; the list keeps its order until APPLY is pressed, which is why
  // this also enables that button. The event reports the sort that is applied, not the one that
  // was just highlighted.
  const reset = () => {
    setChosen(RECOMMENDED);
    setIsChanged(true);
    RestaurantListEvent.resetSort(TolvikSortTypeEvent[applied], currentList().brandCategory);
  };
  // Follows the local choice, so RESET turns itself off once pressed and comes back when another
  // option is tapped.
  const canReset = chosen !== RECOMMENDED;

  return (
    <View
      {...testID('SORT_BY_HOPUP')}
      style={[styles.page, { paddingTop: top, paddingBottom: bottom || scale(12) }]}
    >
      <View style={styles.header}>
        <CloseButton
          innerTestID="back_button_on_sort_by_hopup"
          style={styles.close}
          onPress={Navigation.goBack}
        />
        <Text role="heading" style={FontStyle.EyebrowMedium}>
          SORT BY
        </Text>
      </View>
      <View role="radiogroup" style={styles.options}>
        {options.map(({ strategy, ...names }) => (
          <SortOption
            key={strategy}
            strategy={strategy}
            name={names[diningOption]}
            isChosen={strategy === chosen}
            onPress={() => choose(strategy)}
          />
        ))}
      </View>
      <Button
        type="primary"
        disabled={!isChanged}
        innerTestID="apply_button_on_sort_by_hopup"
        style={styles.button}
        onPress={apply}
      >
        APPLY
      </Button>
      <Button
        type="plain"
        disabled={!canReset}
        innerTestID="reset_button_on_sort_by_popup"
        style={styles.button}
        txtStyle={canReset && styles.reset}
        onPress={reset}
      >
        RESET
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonStyles.Surface.Default },
  header: {
    height: scale(68),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: CommonStyles.Border.Default,
  },
  close: { position: 'absolute', left: scale(16), width: scale(44), height: scale(44) },
  options: { flex: 1, paddingTop: scale(5), paddingHorizontal: CommonStyles.padding },
  button: { alignSelf: 'center' },
  reset: { color: CommonStyles.color.forestGreen },
});
