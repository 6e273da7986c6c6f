/*
 * Shows the sort button and, while an order other than the recommended one is applied, a marker
 * beside it. A press opens the Sort sheet as a full-screen modal and reports the sort in force at
 * that moment.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { testID } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { manualSort } from '@/resources/icons/featureSvg';
import { Navigation } from '@/service/Navigation';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { RestaurantSortStrategy } from '@/shared/vocabulary';
import { currentList } from '../../currentList';
import { RestaurantListEvent } from '../../delivery/RestaurantListEvent';
import { TolvikSortTypeEvent } from '../../delivery/type';
import { Sort } from '../../sheets';

/**
 * Extends the touch area on three sides of the small icon; the right side gets a narrower 7.
 */
const margin = scale(11);

interface SortIconProps {
  sortType: RestaurantSortStrategy;
  innerTestID: string;
}

/** Opens the choice of the list's order. */
export function SortIcon({ sortType, innerTestID }: SortIconProps) {
  const navigation = useNavigation();
  const isSorted = sortType !== RestaurantSortStrategy.RECOMMENDED;

  // Focus is checked at the time of the press rather than on render, so a press that arrives when
  // another screen has the focus neither opens a sheet nor sends an event.
  const openSort = () => {
    if (navigation.isFocused()) {
      Navigation.modal(Sort, {}, { fullScreen: true });
      RestaurantListEvent.clickSortIcon(TolvikSortTypeEvent[sortType], currentList().brandCategory);
    }
  };

  return (
    <TouchableOpacity
      accessibilityLabel="Sort"
      {...testID(innerTestID)}
      accessibilityRole="button"
      hitSlop={{ top: margin, left: margin, bottom: margin, right: scale(7) }}
      style={isSorted && styles.besideMarker}
      onPress={guarded(openSort)}
    >
      <CommonIcon xml={manualSort.sortIcon} width={20} height={16} />
      {isSorted && (
        <CommonIcon
          xml={manualSort.selectedSort}
          color="Icon.Highlight"
          width={20}
          height={16}
          style={styles.marker}
        />
      )}
    </TouchableOpacity>
  );
}

/**
 * The marker is positioned absolutely and takes no space in the layout, sticking out 12 to the
 * right of the button. The extra margin on the button makes up for part of that.
 */
const styles = StyleSheet.create({
  besideMarker: { marginRight: scale(5) },
  marker: { position: 'absolute', right: scale(-12), top: scale(3) },
});
