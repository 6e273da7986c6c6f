/*
 * Draws the search field and everything below it from the addressSearch state. Before anything is
 * found it offers the current location and, for some sources, the way to the Tolvik spots;
 * afterwards predictions come first and points follow. A tapped prediction goes to the module's
 * selectItem, while a tapped point goes to choosePoint together with the route params.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { dispatch, useStoreState } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { AddressSource } from '@/shared/vocabulary';
import { AddressUtil } from '../../common/AddressUtil';
import type { AddressRouteParams } from '../../common/type';
import { addressSearchActions } from '../../index';
import { TolvikSpotItem } from '../../tolvikSpot/component/TolvikSpotItem';
import { openTolvikSpots } from '../../tolvikSpot/navigation';
import { choosePoint } from '../navigation';
import { isOrderChange } from '../orderChange';
import { AddressPredictionItem } from './AddressPredictionItem';
import { CurrentLocationItem } from './CurrentLocationItem';
import { SearchInput } from './SearchInput';
import { TolvikSpotAddressSearchItem } from './TolvikSpotAddressSearchItem';

interface AddressSearchListProps {
  params: AddressRouteParams;
}

/**
 * Retrying uses onSearch like typing does, so it waits for the typing pause and counts as the
 * newest search. The message stays until that search succeeds or the field is cleared.
 */
const SearchError = ({ keyword }: { keyword: string }) => (
  <View style={styles.error}>
    <Text style={styles.reason}>We couldn’t search for this address.</Text>
    <Text role="button" style={styles.retry} onPress={() => dispatch(addressSearchActions.onSearch(keyword))}>
      Try again
    </Text>
  </View>
);

/** Finds the address for a delivery while the customer types. */
export function AddressSearchList({ params }: AddressSearchListProps) {
  // keyword changes at once, while query changes only with the results. After typing “12 Ma” and
  // then “12 Main”, the rows still mark “12” and “Ma” until the next response.
  const { keyword, list, query, tolvikSpotList, hasFailed, currentLocation } = useStoreState('addressSearch');
  // Onboarding is the one source whose field does not focus itself: the module first asks for
  // location permission and emits the focus event if it is not granted.
  const { source } = params;
  // One result of either kind is enough: with no predictions and two points, the current location
  // and Tolvik spots rows both disappear.
  const hasFound = list.length > 0 || tolvikSpotList.length > 0;
  // Governs only the row that opens the Tolvik spots. Points found by the search itself are listed
  // for every source.
  const showsPoints = !isOrderChange(source) && !AddressUtil.isMealKitSource(source);

  // Taps on rows are handled while the keyboard is open, instead of the first tap only closing it.
  // A point counts as the first row only when no prediction stands above it. The index serves as a
  // prediction's key only if it has neither id.
  return (
    <View {...testID('ADDRESS_SEARCH_PAGE')} style={styles.page}>
      <View style={styles.input}>
        <SearchInput keyword={keyword} focusesItself={source !== AddressSource.Onboarding} />
      </View>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.results}
      >
        {hasFailed && <SearchError keyword={keyword} />}
        {!hasFound && currentLocation && <CurrentLocationItem place={currentLocation} />}
        {!hasFound && showsPoints && <TolvikSpotItem gotoTolvikSpot={() => openTolvikSpots(params)} />}
        <View style={styles.found}>
          {list.map((prediction, index) => (
            <AddressPredictionItem
              key={prediction.place_id ?? prediction.mapbox_id ?? index}
              prediction={prediction}
              index={index}
              query={query}
            />
          ))}
          {tolvikSpotList.map((point, index) => (
            <TolvikSpotAddressSearchItem
              key={point.corporate_client_id}
              point={point}
              isFirst={index === 0 && list.length === 0}
              query={query}
              onPress={() => choosePoint(point, params)}
            />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  input: { paddingHorizontal: scale(20), paddingTop: scale(12), paddingBottom: scale(8) },
  results: { paddingBottom: scale(34) },
  found: { paddingHorizontal: scale(20) },
  error: {
    marginHorizontal: scale(20),
    paddingVertical: scale(14),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  reason: { ...FontStyle.ParagraphXSmall, flexShrink: 1, color: Color.Text.Subtle },
  retry: { ...FontStyle.InteractiveXSmallInline, marginLeft: scale(12) },
});
