/*
 * Lays out the header: the address line with its icons, the TolvikSpotHeader, a divider and, where
 * there is a choice, the tabs. The caller decides through props which icons may appear, while the
 * sort type, the spot's name and the presence of tabs come from the module state and a hook.
 * Address, sort and tabs handle their own presses; only the search is wired up here.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { currentList } from '../../currentList';
import { SortIcon } from '../filter/SortIcon';
import { TabsToggle } from '../toggle/TabsToggle';
import { useHasToggle } from '../toggle/useHasToggle';
import { PLACE_ROW_HEIGHT } from './headerSizes';
import { RLPAddressHeader } from './RLPAddressHeader';
import { RLPSearchIcon, RLPSearchPlace } from './RLPSearchIcon';
import { TolvikSpotHeader } from './TolvikSpotHeader';

/**
 * Reads the list at the moment of the press, so the search starts with the current dining option
 * and kind of restaurant. With ToggleType.ALL, for example, the source is 'Tolvik Mixed RLP'.
 */
function openSearch(): void {
  const { searchSource: source, diningOption, hdrId, hdrName, toggleType } = currentList();
  Navigation.switch('RestaurantSearch', { source, diningOption, hdrId, hdrName, toggleType });
}

interface RLPHeaderProps {
  /** The search icon comes with the first restaurants, and its place is kept until then. */
  isLoading: boolean;
  showSearchIcon: boolean;
  showSortIcon: boolean;
  /** False for the pickup list. */
  isDelivery: boolean;
  /** The list is scrolled further than the header is high. */
  showHighLight: boolean;
}

/** The header over the list, which slides away as the customer scrolls down. */
export function RLPHeader(props: RLPHeaderProps) {
  const { isLoading, showSearchIcon, showSortIcon, isDelivery, showHighLight } = props;
  const { rlp, main } = useModuleState({ rlp: ['sortType'], main: ['tolvikSpotClientName'] });
  const hasToggle = useHasToggle();
  // A spot counts only for delivery: the pickup list keeps its sort icon even while
  // tolvikSpotClientName is set. For delivery to a spot the icon stays hidden, whatever
  // showSortIcon says.
  const isAtTolvikSpot = isDelivery && !!main.tolvikSpotClientName;

  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <View style={styles.place}>
          <Text style={styles.eyebrow}>{isDelivery ? 'Delivery to' : 'Pickup at'}</Text>
          <RLPAddressHeader isDelivery={isDelivery} />
        </View>
        {showSortIcon && !isAtTolvikSpot && (
          <SortIcon sortType={rlp.sortType} innerTestID="sort_icon_on_rlp" />
        )}
        {showSearchIcon ? <RLPSearchIcon onSearch={openSearch} /> : isLoading && <RLPSearchPlace />}
      </View>
      <TolvikSpotHeader isDelivery={isDelivery} showHighLight={showHighLight} />
      <View style={CommonStyles.dividerFromNewDesign} />
      {hasToggle && <TabsToggle />}
    </View>
  );
}

/**
 * The fixed row height keeps what lies below from moving when icons come and go. The place takes
 * the remaining width, so the icons sit at the right edge and a long address is cut short before
 * it reaches them.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: CommonStyles.Surface.Subdued },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: PLACE_ROW_HEIGHT,
    paddingHorizontal: CommonStyles.padding,
  },
  place: { flex: 1, marginRight: scale(16) },
  eyebrow: { ...FontStyle.EyebrowXSmallSubtle, textTransform: 'uppercase' },
});
