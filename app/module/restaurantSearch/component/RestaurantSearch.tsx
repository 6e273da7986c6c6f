/*
 * Hosts the search field and, beneath it, the one view that fits the current `searchType` in the
 * module state. Typing goes through `useSearchField`; submitting, or a keyword sent by device
 * event, goes through `searchText`. The views below get `setText` to write into the field and read
 * the trimmed text from `HighLightKeywordContext`. Going back from the header either clears a
 * finished search or leaves the screen.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { HighLightKeywordContext, InputV2, Screen, X16 } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { ClearButton } from '@/component/InputV2/ClearButton';
import { useBackButton } from '@/component/useBackButton';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useTimer } from '@/component/useLater';
import { getRootState, useModuleState } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';
import { useSearchField } from '../hooks';
import { searchText, type SetText } from '../presses';
import { restaurantSearchModule } from '../RestaurantSearchModule';
import { type RestaurantSearchRouteParams, RestaurantSearchType } from '../type';
import { InstantSearch } from './InstantSearch';
import { NoResultSearch } from './NoResultSearch';
import { ResultsSearchList } from './ResultsSearchList';
import { SearchResultSkeleton } from './SearchResultSkeleton';
import { SearchSuggestionList } from './SearchSuggestionList';

const PLACEHOLDER = 'Search restaurant or cuisine';
const MAX_LENGTH = 80;
/**
 * Milliseconds to wait before focusing the field when the screen opens without a keyword.
 */
const FOCUS_DELAY = 100;
/** Lets the keyboard leave first. */
const BACK_DELAY = 50;

const { CUISINE_SEARCH, INSTANT_SEARCH, NO_RESULT_SEARCH, RESULTS_SEARCH, SKELETON } = RestaurantSearchType;

function Content({ showsRecent, setText }: { showsRecent: boolean; setText: SetText }) {
  // Subscribed to here and not in the screen, so a change of view need not redraw the field above
  // it.
  const { searchType } = useModuleState('restaurantSearch', ['searchType']);
  switch (searchType) {
    case CUISINE_SEARCH:
      return <SearchSuggestionList showsRecent={showsRecent} setText={setText} />;
    case INSTANT_SEARCH:
      return <InstantSearch setText={setText} />;
    case RESULTS_SEARCH:
      return <ResultsSearchList />;
    case NO_RESULT_SEARCH:
      return <NoResultSearch clickCuisineName={setText} />;
    case SKELETON:
      return <SearchResultSkeleton />;
  }
}

function RestaurantSearchScreen({ route }: { route: { params?: RestaurantSearchRouteParams } }) {
  // The cuisine list adds its keyword when it returns here; only the first parameters count.
  const [{ keyword, isRLPCuisine, autoFocus }] = useState(route.params ?? {});
  // Two focus flags with separate uses: `isFocused` decides on the placeholder and the search
  // icon, while `wasFocused` decides whether recent searches are offered.
  const { input, text, isFocused, wasFocused, setText, clear, ...handlers } = useSearchField();
  const later = useTimer();

  // With a keyword the field is left alone here, as there is already something to search for.
  // Without one it gets the focus after the delay; the optional chaining covers a field that is
  // not mounted at that moment.
  useEffect(() => {
    if (!keyword) later(() => input.current?.focus(), FOCUS_DELAY);
  }, [keyword, later, input]);
  // The field does not start this search itself, so both steps are needed: `setText` shows the
  // query and `searchText` runs it, with the flag that says whether it came from a cuisine
  // shortcut.
  useDeviceEvent(EventKeysConfig.SEARCH_RESULT_KEYWORD, (query, isCuisineShortcut) => {
    setText(query);
    searchText(query, isCuisineShortcut);
  });
  // Goes back directly, whereas the header button runs `leaveResultsOrScreen` and may stay on the
  // screen.
  useBackButton(Navigation.goBack);

  // Reads the state when it runs, not when the screen was drawn, because the search type may
  // change during the delay before it. After a search, found or not, it clears the field and
  // stays; during typing, loading or suggestions it leaves. With `isRLPCuisine` set it leaves even
  // from results.
  const leaveResultsOrScreen = () => {
    const { searchType } = getRootState().app.restaurantSearch;
    const hasSearched = searchType === RESULTS_SEARCH || searchType === NO_RESULT_SEARCH;
    if (hasSearched && !isRLPCuisine) {
      clear();
    } else {
      Navigation.goBack();
    }
  };
  const pressBack = () => {
    dismissKeyboard();
    later(leaveResultsOrScreen, BACK_DELAY);
  };

  // The field keeps the text exactly as typed, spaces included; just the copy for the context is
  // trimmed. The clear button appears once there is text, and the search icon shows while the
  // field is both empty and unfocused.
  return (
    <Screen
      titleConfig={{ title: 'SEARCH' }}
      showLine
      pageTestID="RESTAURANT_SEARCH_PAGE"
      leftIconConfig={{ onPress: pressBack }}
    >
      <InputV2
        {...handlers}
        ref={input}
        innerTestID="search_input_on_restaurant_search_page"
        value={text}
        placeholder={isFocused ? undefined : PLACEHOLDER}
        prefix={!isFocused && !text && <CommonIcon xml={commonSvg.input_search} width={18} height={18} />}
        suffix={
          !!text && (
            <ClearButton
              icon={<X16 isCycle />}
              innerTestID="input_clear_on_restaurant_search_page"
              onPress={clear}
            />
          )
        }
        maxLength={MAX_LENGTH}
        autoFocus={autoFocus}
        autoCorrect={false}
        returnKeyType="search"
        enablesReturnKeyAutomatically
        style={styles.field}
        onSubmitEditing={() => searchText(text)}
      />
      <HighLightKeywordContext value={text.trim()}>
        <Content showsRecent={wasFocused} setText={setText} />
      </HighLightKeywordContext>
    </Screen>
  );
}

/**
 * Other code must use this wrapped component, since the bare screen is not connected to the
 * module's lifecycle.
 */
export const RestaurantSearch = restaurantSearchModule.attachLifecycle(RestaurantSearchScreen);

const styles = StyleSheet.create({
  field: { marginTop: scale(20), marginBottom: scale(4), paddingHorizontal: CommonStyles.padding },
});
