import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import {
  createContext,
  type RefObject,
  useCallback,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useTopInset } from '@/component/useTopInset';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';
import { isFilterActive } from '../common/filter';
import type { YKMenuFilterRecord, YKMenuListRow } from '../common/type';
import type { MenuAttributes } from './type';
import { YKRDPEvent } from './YKRDPEvent';

interface Menu {
  listData: readonly YKMenuListRow[];
  commonAttributes: MenuAttributes;
}

/** The floating header appears this far before the first row reaches it. */
const LEAD = scale(20);

/** A jump goes this far into its category, which makes that category the active one. */
const OVERSHOOT = 1;

/** For how long a jump is repeated while the page and its floating header take their places, in ms. */
const SETTLING_TIME = 1000;

export const YKRDPAttributeContext = createContext<{ commonAttributes: MenuAttributes }>({
  commonAttributes: {},
});

/** Follows the filter only while the screen has the focus. */
export function useFilterFlag(filterData: YKMenuFilterRecord | null): { filterIconFlag: boolean } {
  const [filterIconFlag, setFlag] = useState(false);
  useFocusEffect(useCallback(() => setFlag(isFilterActive(filterData)), [filterData]));
  return { filterIconFlag };
}

/** `top` is counted from the first row. */
function findCategories(listData: Menu['listData']) {
  let top = 0;
  return listData.flatMap((row) => {
    const categories = row.type === 'Category' ? [{ ...row.categoryData, top }] : [];
    top += row.height;
    return categories;
  });
}

/** A covered list may not be laid out and can't scroll then, so the request waits until the page shows. */
function useScrollToTopEvent(offset: RefObject<number>, scrollToTop: (animated: boolean) => void): void {
  const isFocused = useIsFocused();
  const isPending = useRef(false);
  useDeviceEvent(EventKeysConfig.YKRDP_SCROLL_TO_TOP, () => {
    isPending.current = !isFocused;
    if (isFocused) scrollToTop(true);
  });
  const jumpToTop = useEffectEvent(() => scrollToTop(false));
  useEffect(() => {
    if (!isFocused || !isPending.current) return;
    isPending.current = false;
    let frame = 0;
    const end = Date.now() + SETTLING_TIME;
    // The page has the focus some frames before it is laid out again.
    const jump = () => {
      jumpToTop();
      if (offset.current > 0 && Date.now() < end) frame = requestAnimationFrame(jump);
    };
    jump();
    return () => cancelAnimationFrame(frame);
  }, [isFocused, offset]);
}

function useMenuScroll({ listData, commonAttributes }: Menu, glidesToTop: boolean) {
  const flatList = useRef<FlatList<YKMenuListRow>>(null);
  const offset = useRef(0);
  const topInset = useTopInset();
  const [headerHeight, setHeaderHeight] = useState(0);
  const [coveredHeight, setVariableHeaderHeight] = useState(topInset + CommonStyles.headerHeight + scale(48));
  const [opacity, setOpacity] = useState<0 | 1>(0);
  const [activeNav, setActiveNav] = useState<string>();
  const categories = useMemo(() => findCategories(listData), [listData]);
  const categoriesNav = useMemo(
    () => categories.map(({ name }, index) => ({ title: name, id: `mock_id_${index}`, index })),
    [categories],
  );
  /** At this offset the first row lies just under the floating header. */
  const firstRowOffset = headerHeight - coveredHeight;

  const markActiveCategory = () => {
    const depth = Math.ceil(offset.current - firstRowOffset);
    setActiveNav((categories.filter(({ name, top }) => name && top <= depth).at(-1) ?? categories[0])?.name);
  };
  const onRowsChange = useEffectEvent(markActiveCategory);
  useEffect(() => onRowsChange(), [categories]);

  const scroll = (to: number, animated = true) =>
    flatList.current?.scrollToOffset({ offset: Math.max(0, to), animated });
  const lastJump = useRef({ depth: 0, time: 0 });
  const scrollIntoMenu = (depth: number) => {
    // The first load asks for this while the skeleton is shown; the page must still open at its top.
    if (!flatList.current) return;
    lastJump.current = { depth, time: Date.now() };
    scroll(firstRowOffset + depth);
  };
  // The floating header grows by the filter's result strip, which would cover the row jumped to.
  const repeatJump = useEffectEvent(() => {
    const { depth, time } = lastJump.current;
    if (Date.now() - time < SETTLING_TIME) scroll(firstRowOffset + depth);
  });
  useEffect(() => repeatJump(), [coveredHeight]);
  useScrollToTopEvent(offset, (animated) => {
    lastJump.current.time = 0;
    scroll(0, animated && glidesToTop);
  });
  useDeviceEvent(EventKeysConfig.YKRDP_SCROLL_TO_FIRST_ITEM, () => scrollIntoMenu(0));

  const jump = (category: (typeof categories)[number] | undefined, filterType: string) => {
    if (category) YKRDPEvent.jumpLinkClicked({ commonAttributes, filterType, categoryName: category.name });
    scrollIntoMenu((category?.top ?? 0) + OVERSHOOT);
  };

  return {
    flatList,
    opacity,
    categoriesNav,
    activeNav,
    setHeaderHeight,
    setVariableHeaderHeight,
    /** The offset of a jump to the last category, which even a short list must be able to reach. */
    deepestJump: firstRowOffset + (categories.at(-1)?.top ?? 0) + OVERSHOOT,

    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
      offset.current = nativeEvent.contentOffset.y;
      setOpacity(offset.current > firstRowOffset - LEAD ? 1 : 0);
      markActiveCategory();
    },

    jumpLink: (jumpLinkId: string): void =>
      jump(
        categories.find(({ jump_link_id }) => jump_link_id === jumpLinkId),
        'Category Icon',
      ),

    scrollTo: (categoryName: string): void => {
      const category = categories.find(({ name }) => name && name === categoryName);
      if (category) jump(category, 'Category Name Header');
    },
  };
}

export type MenuScroll = ReturnType<typeof useMenuScroll>;

export const useYKRDPScroll = (menu: Menu): MenuScroll => useMenuScroll(menu, false);

export const useYKSSRDPScroll = (menu: Menu): MenuScroll => useMenuScroll(menu, true);
