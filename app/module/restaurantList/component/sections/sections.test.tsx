/*
 * Runs the delivery and pickup list hooks against the app's real store and checks titles, the
 * switch, placeholders, the tooltip and memoized cards. The tests share that store, so each calls
 * begin before it renders a hook, which puts four modules back to their first state with the
 * test's change on top. Cards are never mounted: the tests read the props of the elements that the
 * sections hold.
 */
import { act, renderHook } from '@testing-library/react-native';
import { isValidElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { dispatch, type RootState } from '@/framework';
import { loadingAction, setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import '@/shell/modules';
import { wasTipShownToday } from '../../delivery/fastPickupTip';
import { GET_RESTAURANT_LIST } from '../../delivery/RestaurantState';
import type { RestaurantCardRecord, RestaurantCardTags } from '../../delivery/type';
import type { RestaurantItemProps } from '../card/RestaurantItem';
import type { RestaurantListSection } from './RestaurantListSection';
import { useDeliveryList } from './useDeliveryList';
import { usePickupList } from './usePickupList';

type AppState = RootState['app'];
type Change = {
  [Name in 'main' | 'pickUp' | 'restaurant' | 'rlp']?: Partial<AppState[Name]>;
};

/**
 * Read while the file loads, before a test has dispatched anything, so that begin has an untouched
 * state to go back to.
 */
const { main, pickUp, restaurant, rlp } = app.store.getState().app;
const firstState = { main, pickUp, restaurant, rlp };

/** The state of the first start with this change. */
const begin = (change: Change) =>
  act(() =>
    Object.entries({ ...firstState, ...change }).forEach(([name, state]) =>
      dispatch(setStateAction(name, { ...firstState[name as keyof Change], ...state }, 'test')),
    ),
  );

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={app.store}>{children}</Provider>;

/**
 * The cast allows cards with nothing but an id and status tags, which is all that these tests need
 * of them.
 */
const cards = (tags: RestaurantCardTags, ...ids: readonly string[]) =>
  ids.map((id) => ({ ...tags, id }) as RestaurantCardRecord);

/**
 * Across the delivery groups below each id occurs once, so a list of ids also tells which groups
 * the cards came from.
 */
const open = { availableRestaurants: cards({ isAvailable: true }, 'a', 'b') };
const soon = { openingSoonList: cards({ isOpeningSoon: true }, 'c') };
const paused = { pausedForOrdersRestaurants: cards({ isPausedForOrders: true }, 'd', 'e') };
const closed = { closedForTonightList: cards({ isClosed: true }, 'f') };
const coming = { comingSoonRestaurants: cards({ isComingSoon: true }, 'g', 'h') };

const atPickup = {
  availableRestaurants: cards({ isHDRAvailable: true }, 'a'),
  openSoonRestaurants: cards({ isHDROpenSoon: true }, 'b', 'c'),
  pausedForOrdersRestaurants: cards({ isHDRPaused: true }, 'd'),
};

const spot = { tolvikSpotClientName: 'Halden Robotics' };
/**
 * An empty object will do, because the delivery list only asks whether there is a value: with one,
 * no section gets the switch.
 */
const spotInfo = { tolvikSpotInfo: {} as AppState['restaurant']['tolvikSpotInfo'] };

/** The titles of the filled sections; an arrow marks the one with the switch between delivery and pickup. */
const titlesOf = (sections: readonly RestaurantListSection[]) =>
  sections
    .filter((section) => section.cards.length > 0)
    .map(({ title, showToggle }) => title + (showToggle ? ' ⇄' : ''));

/**
 * Both hooks run in one render, so a row of the table can expect titles of either list or of both.
 */
function useTitles() {
  const { deliverySections } = useDeliveryList();
  const { pickupSections } = usePickupList();
  return { delivery: titlesOf(deliverySections), pickup: titlesOf(pickupSections) };
}

// Paused and coming-soon groups have no title on delivery, hence the empty strings. When nothing
// is open or opening soon, the switch moves to the paused group, and its entry is the empty title
// plus the arrow.
test.each<[Change, { delivery?: string[]; pickup?: string[] }]>([
  [{}, { delivery: [], pickup: [] }],
  [
    { restaurant: { ...open, ...soon, ...paused, ...closed, ...coming } },
    { delivery: ['2 OPEN NOW ⇄', '1 OPENING SOON', '', '1 CLOSED', ''] },
  ],
  [{ restaurant: { ...paused, ...closed } }, { delivery: [' ⇄', '1 CLOSED'] }],
  [{ restaurant: open, main: spot }, { delivery: ['2 RESTAURANTS ⇄'] }],
  [{ restaurant: { ...open, ...spotInfo } }, { delivery: ['2 OPEN NOW'] }],
  [{ pickUp: atPickup, main: spot }, { pickup: ['1 OPEN NOW ⇄', '2 OPENING SOON', ''] }],
])('with %o the sections are titled %o', (change, titles) => {
  begin(change);
  // toMatchObject ignores a list that the row leaves out, but it compares arrays at full length,
  // so an extra filled section fails the test.
  expect(renderHook(useTitles, { wrapper }).result.current).toMatchObject(titles);
});

// The last row has no placeholder although the load is marked as running in the test: the delivery
// list goes by the isReady and loading fields of its own module, not by the loading status of the
// action.
test.each<[Partial<AppState['restaurant']>, boolean]>([
  [{}, true],
  [{ isReady: true, loading: true }, true],
  [{ isReady: true }, false],
])('an empty list with %o has a placeholder while it reloads: %s', (state, isShown) => {
  begin({ restaurant: state });
  act(() => void dispatch(loadingAction(true, GET_RESTAURANT_LIST)));
  const { deliveryShowSkeleton } = renderHook(useDeliveryList, { wrapper }).result.current;
  expect(deliveryShowSkeleton).toBe(isShown);
});

/** The restaurants whose card has this property set. */
function cardsWith(property: keyof RestaurantItemProps): readonly string[] {
  const { deliverySections } = renderHook(useDeliveryList, { wrapper }).result.current;
  // The flags are read from the element's props. isValidElement also narrows their type, so that
  // the property can be looked up.
  return deliverySections
    .flatMap((section) => section.cards)
    .filter(({ element }) => isValidElement<RestaurantItemProps>(element) && element.props[property])
    .map(({ id }) => id);
}

const tooltip = { tooltipVisible: true };
const mixed = { rlpShowBrandCategoryToggle: true };

// The tooltip goes to the first filled group among open, opening soon and closed: a and b, else c,
// else f. With the category toggle on, it also needs the SIGNATURE type, so an unset type and
// LOCAL both give none.
test.each<[Change, readonly string[]]>([
  [{ restaurant: { ...open, ...soon, ...closed } }, []],
  [{ restaurant: { ...open, ...soon, ...closed, ...tooltip } }, ['a', 'b']],
  [{ restaurant: { ...soon, ...closed, ...tooltip } }, ['c']],
  [{ restaurant: { ...closed, ...coming, ...tooltip } }, ['f']],
  [{ restaurant: { ...open, ...tooltip, ...mixed } }, []],
  [{ restaurant: { ...open, ...tooltip, ...mixed }, rlp: { toggleType: 'SIGNATURE' } }, ['a', 'b']],
  [{ restaurant: { ...open, ...tooltip, ...mixed }, rlp: { toggleType: 'LOCAL' } }, []],
])('with %o the tooltip may lie over %j, and is not shown again that day', (change, ids) => {
  // The stored day outlives begin, which resets only the store; left in place, it would make a row
  // without a tooltip look as if one had been shown.
  storage.delete(StorageKey.FAST_PICKUP_TOOLTIP_LAST_SHOWN);
  begin(change);
  expect(cardsWith('showToggle')).toEqual(ids);
  // This has to come after cardsWith, since rendering the hook there runs the effect that marks
  // the tip as shown.
  expect(wasTipShownToday()).toBe(ids.length > 0);
});

// Of the paused d and e only d is expected, and of g and h only g: cardSection keeps the flag at
// index 0.
test('the first card of a group without a title carries its heading', () => {
  begin({ restaurant: { ...open, ...paused, ...coming } });
  expect([cardsWith('showPausedForOrders'), cardsWith('showComingSoonHeader')]).toEqual([['d'], ['g']]);
});

test('a change of one section leaves the cards of the others as they are', () => {
  begin({ restaurant: { ...open, ...closed } });
  const { result } = renderHook(useDeliveryList, { wrapper });
  const elements = () =>
    result.current.deliverySections.flatMap((section) => section.cards.map(({ element }) => element));
  // Open cards come before closed ones, so they keep their indexes when the closed group goes and
  // can be compared place by place.
  const before = elements();
  // The module's state is a new object now, but it holds the same array of open restaurants, so
  // the shallow comparison finds nothing changed in that section.
  begin({ restaurant: open });
  // Two open cards and a closed one make 3, and 2 remain. Without this check an empty list would
  // pass the comparison below.
  expect([before.length, elements().length]).toEqual([3, 2]);
  expect(elements().every((element, at) => element === before[at])).toBe(true);
});
