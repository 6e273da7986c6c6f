/*
 * Renders the menu search as a panel above a backdrop: a text field and, under it, either the
 * matches or a message that nothing was found. The typed text is local state, while the search
 * type and the results live in the `menuSearch` module state. Every edit goes through
 * `changeText`, which either asks for a delayed search or clears the results, and `searchType`
 * then decides what is drawn below the field. The route parameters reach the module through an
 * effect, and the exported component is the one wrapped in the module's lifecycle.
 */
import { useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { HighLightKeywordContext, testID, Text, X16 } from '@/component';
import { ClearButton } from '@/component/InputV2/ClearButton';
import { slotStyles } from '@/component/Screen/slot';
import { useTopInset } from '@/component/useTopInset';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { menuSearchModule } from '../MenuSearchModule';
import { checkSearchQuery } from '../MenuSearchUtil';
import { type MenuSearchRouteParams, MenuSearchType } from '../type';
import { MenuSearchResultsList } from './MenuSearchResultsList';

const actions = actionsOf('menuSearch');

/**
 * Shared by the back button and the backdrop, so both ways out pass the same double-press guard.
 * Without it, a quick second tap could go back twice and close the page beneath as well.
 */
const leave = () =>
  PreventDoublePress.onPress(() => {
    dismissKeyboard();
    Navigation.goBack();
  });

function MenuSearchHopUp({ menu }: { menu: MenuSearchRouteParams }) {
  // A value other than the two compared below, such as `EMPTY_SEARCH`, draws nothing under the
  // bar.
  const { searchType } = useModuleState('menuSearch', ['searchType']);
  const [text, setText] = useState('');
  const topInset = useTopInset();
  // The field holds only accepted or blank text, so this is either a usable query or an empty
  // string. That is why submitting tests for no more than emptiness.
  const query = text.trim();
  // `void` discards what `dispatch` returns, because React takes an effect's return value for its
  // cleanup function. A new `menu` object runs the effect again, even if its fields are equal.
  useEffect(() => void dispatch(actions.setRouteParams(menu)), [menu]);

  const changeText = (typed: string) => {
    // The check sees the text as typed, while the search gets it trimmed: an accepted " rice "
    // keeps its blanks in the field but searches for "rice".
    const isAccepted = checkSearchQuery(typed);
    // Blanks stay in the field; a text beyond the limits empties it.
    setText(isAccepted || !typed.trim() ? typed : '');
    // A rejected text clears the results, so those of the previous query don't stay under it. The
    // keyboard's search key dispatches `menuSearchResults` directly instead of this delayed
    // action.
    dispatch(isAccepted ? actions.searchAfterPause(typed.trim()) : actions.clearResults());
  };

  return (
    <View {...testID('MENU_SEARCH_HOPUP')} accessible={false} style={styles.fill}>
      <View style={[styles.panel, { paddingTop: topInset }]}>
        <View style={styles.bar}>
          <TouchableOpacity
            accessibilityLabel="Back"
            {...testID('back_icon_on_menu_search_hopup')}
            accessibilityRole="button"
            hitSlop={CommonStyles.hitSlop12}
            onPress={leave}
          >
            <Image source={Resources.screenCommonIcons.back.default} style={slotStyles.image} />
          </TouchableOpacity>
          <View style={styles.field}>
            <TextInput
              {...testID('search_input_on_menu_search_hopup')}
              autoFocus
              autoCorrect={false}
              allowFontScaling={false}
              enablesReturnKeyAutomatically
              returnKeyType="search"
              placeholder="Search menu"
              placeholderTextColor={Color.Text.Subtle}
              value={text}
              style={styles.input}
              onChangeText={changeText}
              onSubmitEditing={() => query && dispatch(actions.menuSearchResults(query))}
            />
            {!!text && (
              <ClearButton
                icon={<X16 isCycle />}
                innerTestID="clear_on_menu_search_hopup"
                onPress={() => changeText('')}
              />
            )}
          </View>
        </View>
        {searchType === MenuSearchType.RESULTS_MENU_SEARCH && (
          <HighLightKeywordContext value={query}>
            <MenuSearchResultsList />
          </HighLightKeywordContext>
        )}
        {searchType === MenuSearchType.NO_RESULT_MENU_SEARCH && <NoResults />}
      </View>
      <Pressable accessible={false} style={styles.backdrop} onPress={leave} />
    </View>
  );
}

const NoResults = () => (
  <View style={styles.noResults}>
    <Text style={FontStyle.HeadingXSmall}>No results found</Text>
    <Text style={styles.advice}>Check your spelling or try searching for a different menu item</Text>
  </View>
);

export const MenuSearch = menuSearchModule.attachLifecycle(MenuSearchHopUp);

/**
 * `panel` may shrink and `backdrop` grows: a short result leaves the remaining height to the
 * backdrop, while a long one is held to the screen's height and scrolls inside the panel.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: { flexShrink: 1, backgroundColor: Color.Background.Default },
  backdrop: { flexGrow: 1, backgroundColor: Color.Surface.Backdrop },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scale(12),
    paddingHorizontal: scale(20),
  },
  field: {
    flex: 1,
    height: scale(44),
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: scale(12),
    paddingLeft: scale(18),
    paddingRight: scale(12),
    borderRadius: scale(22),
    backgroundColor: Color.Surface.Subdued,
  },
  input: {
    ...FontStyle.ParagraphSmall,
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    lineHeight: undefined,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  noResults: {
    alignItems: 'center',
    paddingTop: scale(32),
    paddingBottom: scale(48),
    paddingHorizontal: scale(50),
  },
  advice: {
    ...FontStyle.ParagraphSmall,
    marginTop: scale(8),
    textAlign: 'center',
    color: Color.Text.Subdued,
  },
});
