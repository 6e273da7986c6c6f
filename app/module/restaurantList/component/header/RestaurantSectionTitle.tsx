/*
 * Renders the row over a list section: a title or its skeleton on the left, and on the right a
 * reset button, the dining option switch or nothing. The parent decides through props what kind of
 * row it is. Only the right end reads module state itself, for the dining option and the
 * organisation's name. Reset dispatches an action and changes nothing here directly; the row looks
 * different once new props arrive.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, testID } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { rlpActions } from '../../index';
import { SmallCuisineFilterSkeleton } from '../filter/SmallCuisineFilterSkeleton';
import { DiningOptionSwitch } from './DiningOptionSwitch';

interface RestaurantSectionTitleProps {
  /**
   * An empty title leaves out the whole row, including the control at its end.
   */
  title: string;
  /** The row carries the switch between delivery and pickup; one section at most does. */
  showToggle: boolean;
  /** The list shows cuisine results. */
  showCuisine: boolean;
  /** The cuisine results are loading. */
  showCuisineSkeleton: boolean;
}

/**
 * Created once for the module, so the handler stays the same across renders and rows. Null stands
 * for no selected cuisine.
 */
const clearCuisine = guarded(() => dispatch(rlpActions.setCuisineSelected({ cuisineSelected: null })));

/** The control at the row's right end; there is none at an organisation's delivery point. */
function TitleControl({
  showCuisine,
  showToggle,
}: Pick<RestaurantSectionTitleProps, 'showCuisine' | 'showToggle'>) {
  const { rlp, main } = useModuleState({ rlp: ['diningOption'], main: ['tolvikSpotClientName'] });
  // Tested before the cuisine, so such a delivery point shows no Reset either. Under pickup the
  // name is ignored.
  if (rlp.diningOption !== TolvikDiningOptionView.PICKUP && main.tolvikSpotClientName) {
    return null;
  }
  // Reset wins over the switch when both flags are set.
  if (showCuisine) {
    return (
      <Text role="button" style={styles.reset} onPress={clearCuisine}>
        Reset
      </Text>
    );
  }
  return showToggle ? <DiningOptionSwitch diningOption={rlp.diningOption} /> : null;
}

/** The row over a section of the list. */
export const RestaurantSectionTitle = memo(function RestaurantSectionTitle({
  title,
  showToggle,
  showCuisine,
  showCuisineSkeleton,
}: RestaurantSectionTitleProps) {
  if (!title) {
    return null;
  }
  // The smaller bottom margin, 13 instead of 21, depends on `showToggle` alone, so it also applies
  // where the control turns out to be Reset or nothing.
  return (
    <View style={[styles.row, showToggle && styles.rowWithSwitch]}>
      {showCuisine && showCuisineSkeleton ? (
        <SmallCuisineFilterSkeleton />
      ) : (
        <Text {...testID(`${title.toLowerCase()}_on_rlp`)} role="heading" style={FontStyle.EyebrowSmallAlt}>
          {title}
        </Text>
      )}
      <TitleControl showCuisine={showCuisine} showToggle={showToggle} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: CommonStyles.padding,
    marginBottom: scale(21),
  },
  rowWithSwitch: { marginBottom: scale(13) },
  reset: { ...FontStyle.InteractiveXSmall, lineHeight: scale(28) },
});
