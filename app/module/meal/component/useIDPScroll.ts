/*
 * Ties a dish's header to the scroll position and moves the content to an option on request.
 * useOptionScroll holds the reported positions in refs and returns the functions that jump to
 * them. useIDPScroll adds the fading header, works out how much of the content is covered and
 * passes that height on. Blocks have to report their positions before a jump can reach them.
 */
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import type { CollapseHandle } from '@/component/Collapse/Collapse';
import { getHeaderSpacer, useHeaderFade } from '@/component/ItemPage';
import { useLater } from '@/component/useLater';
import { useTopInset } from '@/component/useTopInset';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { MealUtil } from '../rules/MealUtil';
import { getAllUnits } from '../rules/SelectedOptionUtil';
import type { ItemState, MenuItemDetail } from '../type';

/** The top of each featured option's block in the scroll content, by option id. */
export type SectionOffsets = Record<string, { y: number }>;

/** The header's height while a strip of ingredients hangs under it. */
export const SHORT_HEADER = CommonStyles.headerHeight - scale(10);
/**
 * The wait between telling the drawer to open and scrolling to it.
 */
const DRAWER_OPENING = 300;

/** Brings parts of a scroll view's content just under what covers its top. The functions never change. */
export function useOptionScroll(mealData: MenuItemDetail | null, coveredHeight = 0) {
  const later = useLater();
  const scrollViewRef = useRef<ScrollView>(null);
  const collapseRef = useRef<CollapseHandle>(null);
  const nav = useRef<SectionOffsets>({});
  const drawerOffset = useRef(0);
  const latest = useRef({ mealData, coveredHeight });
  // The functions below are made once, so they read the dish and the covered height from this ref.
  // Without the update they would go on using those of the first render.
  useLayoutEffect(() => {
    latest.current = { mealData, coveredHeight };
  });

  return useMemo(() => {
    // With 120 covered, a block at 500 scrolls to 380; one at 80 would give -40 and stops at 0.
    const scroll = (y: number) =>
      scrollViewRef.current?.scrollTo({ y: Math.max(y - latest.current.coveredHeight, 0) });
    const isInDrawer = (optionId: string) =>
      latest.current.mealData?.special_requests?.some(({ options }) =>
        options.some(({ id }) => id === optionId),
      );
    return {
      scrollViewRef,
      collapseRef,
      scroll,
      scrollToTop: () => scroll(0),
      // Featured blocks are looked up first. For an option in the drawer the target is the
      // drawer's top, not the option's row, and an id found in neither place does nothing.
      scrollTo: (optionId: string) => {
        const section = nav.current[optionId];
        if (section) {
          scroll(section.y);
        } else if (isInDrawer(optionId)) {
          collapseRef.current?.setVisible(true);
          // The offset is read when the wait is over, so a position reported in the meantime
          // counts.
          later(DRAWER_OPENING, () => scroll(drawerOffset.current));
        }
      },
      setNavOffset: (offsets: SectionOffsets) => {
        nav.current = offsets;
      },
      setInDrawerOffset: (y: number) => {
        drawerOffset.current = y;
      },
    };
  }, [later]);
}

type ScrolledItem = Pick<
  ItemState,
  'mealData' | 'needCustomizeBYOItem' | 'selectedOptions' | 'totalCalories'
>;

function getCalorieTip(item: MenuItemDetail | null, totalCalories: number | null): string | undefined {
  // Only null means that there is no total; 0 is still shown as "0 Cal". A total of 640 for a dish
  // with two servings reads "640 Cal/Serving", with no division here.
  if (totalCalories === null || !MealUtil.showCalUI(item) || !MealUtil.showCalInHeader(item))
    return undefined;
  return `${totalCalories} Cal${(item?.servings_per_dish ?? 0) > 1 ? '/Serving' : ''}`;
}

/** What the header shows once the dish's own price and calories have scrolled away. */
function useHeaderTexts({ mealData, selectedOptions, totalCalories }: ScrolledItem, isOpaque: boolean) {
  // Nothing is computed while the header is still see-through, nor for a dish that is neither
  // build-your-own nor preset.
  const getPriceAndCalories = useMemo(
    () =>
      isOpaque && (mealData?.is_byo_menu_item || mealData?.has_preset_customizations)
        ? MealUtil.getPriceAndCalories({
            ...mealData,
            selectedOptions,
            basePrice: mealData.base_price,
            baseValue: mealData.nutrition?.nutrition_fact_value,
          })
        : undefined,
    [isOpaque, mealData, selectedOptions],
  );
  return { getPriceAndCalories, rightTip: isOpaque ? getCalorieTip(mealData, totalCalories) : undefined };
}

/** How the item page and the item sheet follow their scroll position, and scroll by themselves. */
export function useIDPScroll(item: ScrolledItem) {
  const { mealData, needCustomizeBYOItem, selectedOptions } = item;
  const topInset = useTopInset();
  const fade = useHeaderFade();
  const isOpaque = fade.opacity >= 1;
  const texts = useHeaderTexts(item, isOpaque);
  const [addStatusBarHeight, setAddStatusBarHeight] = useState(true);
  const [stripHeight, setStripHeight] = useState(0);
  // Kept in a ref because it's read only at the moment of a jump and needs no render.
  const infoHeight = useRef(0);

  const showSelectSection = isOpaque && needCustomizeBYOItem && getAllUnits(selectedOptions).length > 0;
  // While the strip of selections shows, the shorter header is what covers the content.
  const topHeight =
    getHeaderSpacer(topInset, !addStatusBarHeight) +
    (showSelectSection ? SHORT_HEADER - scale(1) : CommonStyles.headerHeight);
  // The strip's last measured height counts only while the dish is still being built.
  const jumps = useOptionScroll(mealData, topHeight + (needCustomizeBYOItem ? stripHeight : 0));

  return {
    ...fade,
    ...texts,
    ...jumps,
    showSelectSection,
    topHeight,
    addStatusBarHeight,
    setAddStatusBarHeight,
    setTopSelectionOffset: ({ nativeEvent }: LayoutChangeEvent) => setStripHeight(nativeEvent.layout.height),
    mealSectionOnLayout: useCallback(({ nativeEvent }: LayoutChangeEvent) => {
      infoHeight.current = nativeEvent.layout.height;
    }, []),
    // This calls scrollTo directly because the header and inset are already taken off; the shared
    // scroll would subtract the covered height a second time. An info height of 600, a header of
    // 50, an inset of 40 and a scaled gap of 15 give 495.
    scrollToMealSection: () => {
      const y = infoHeight.current - CommonStyles.headerHeight - topInset - scale(15);
      jumps.scrollViewRef.current?.scrollTo({ y: Math.max(y, 0) });
    },
  };
}

export type IDPScroll = ReturnType<typeof useIDPScroll>;
