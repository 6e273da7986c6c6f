import { useEffect, useMemo, useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { CollectionsRouteParams, TolvikGetFeaturedCollectionResponse } from '../type';
import { type CollectionLine, CollectionsUtil } from './CollectionsUtil';

export function useDayPartHooks(collection: TolvikGetFeaturedCollectionResponse | null) {
  const [chosen, setActiveDayPartName] = useState<string>();
  const activeDayPartName = CollectionsUtil.activeDayPart(collection, chosen);
  // The default part becomes the choice, so that a reload with another default doesn't change the page.
  if (activeDayPartName !== chosen) setActiveDayPartName(activeDayPartName);

  const tabs = CollectionsUtil.dayPartsOf(collection).map(({ day_part_name }) => day_part_name);
  const listData = useMemo(
    () => CollectionsUtil.filterListData(collection, activeDayPartName),
    [collection, activeDayPartName],
  );
  return { activeDayPartName, tabs, listData, setActiveDayPartName };
}

/** Lets the list render its new rows before it scrolls to them, in ms. */
const SCROLL_DELAY = 10;

/** The header turns opaque once the hero block has scrolled under it. */
export function useHeroScroll(isLoading: boolean) {
  const list = useRef<FlatList<CollectionLine>>(null);
  const [headerHeight, setHeaderHeight] = useState(CommonStyles.headerHeight);
  const [heroHeight, setHeroHeight] = useState(0);
  const [isPastHero, setPastHero] = useState(false);
  // The list that follows the skeleton starts at its top.
  if (isLoading && isPastHero) setPastHero(false);

  const scrollTo = (offset: number, animated = true) => list.current?.scrollToOffset({ offset, animated });
  useDeviceEvent(EventKeysConfig.COLLECTIONS_SCROLL_TO_TOP, () => {
    scrollTo(0, false);
    setPastHero(false);
  });

  return {
    list,
    isPastHero,
    headerHeight,
    setHeaderHeight,
    setHeroHeight,
    scrollToTop: () => scrollTo(0),
    scrollToRows: () => setTimeout(() => scrollTo(heroHeight - headerHeight + 2), SCROLL_DELAY),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setPastHero(nativeEvent.contentOffset.y + headerHeight > heroHeight),
  };
}

/** A link loads a collection in place and leaves the route's id as it was, so a later link to that id starts no new visit. */
export function useRouteCollection(params: CollectionsRouteParams | undefined): void {
  useEffect(() => {
    const shownId = getRootState().app.collections.routeParams?.id;
    if (params?.id && shownId && params.id !== shownId)
      dispatch(actionsOf('collections').getData(params.id, true));
  }, [params]);
}
