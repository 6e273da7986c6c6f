import { useRef, useState } from 'react';
import { Animated, Easing, type ScrollView } from 'react-native';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useLater } from '@/component/useLater';
import { dispatch, getRootState } from '@/framework';
import { sum } from '@/module/meal';
import { CommonStyles } from '@/shared/CommonStyles';
import { bundleDetailActions } from '../index';
import type { ChoiceValue } from '../type';
import { type ChoiceSectionHandle, SECTION_GAP, type SectionHost } from './useSection';

/** In ms. */
const DELAY = { scroll: 100, sheet: 100, request: 300, spacer: 416 };
const SPACER_DURATION = 100;

type DishTest = (value: ChoiceValue) => boolean;

/** Keeps the page's scroll position in step with its sections, of which one is open at a time. */
export function useBDPScroll() {
  const later = useLater();
  const scrollView = useRef<ScrollView>(null);
  /** Ends the content while a section opens, so that the last sections can reach the top too. */
  const [spacer] = useState(() => new Animated.Value(0));
  const handles = useRef(new Map<string, ChoiceSectionHandle>());
  /** A load may ask for a section before it has been rendered. */
  const waiting = useRef<{ choiceId: string; disableAutoScroll?: boolean }>(undefined);
  /** The opening section to which the page has scrolled, and how far. */
  const goal = useRef<{ section: ChoiceSectionHandle; y: number }>(undefined);
  /** `top` is the offset at which the first section lies just under the page's header. */
  const sizes = useRef({ top: 0, content: 0, bottomArea: 0 });

  const scrollTo = (choiceId: string, disableAutoScroll?: boolean) => {
    const handle = handles.current.get(choiceId);
    waiting.current = handle ? undefined : { choiceId, disableAutoScroll };
    handle?.openChoice(disableAutoScroll);
  };

  /** Where the section will lie once the open ones above it have closed. */
  const getTarget = ({ index }: ChoiceSectionHandle) => {
    const above = [...handles.current.values()].filter((other) => other.index < index);
    return sizes.current.top + sum(above.map(({ closedHeight }) => closedHeight));
  };

  const scrollToSection = (section: ChoiceSectionHandle) => {
    const y = getTarget(section);
    goal.current = { section, y };
    scrollView.current?.scrollTo({ y });
  };

  /** On a busy phone the new line in a section above is measured only after the page has begun to scroll. */
  const correctScroll = () => {
    const { section, y } = goal.current ?? {};
    if (section?.isOpening() && getTarget(section) !== y) scrollToSection(section);
  };

  /** On a busy phone a section unfolds late. Without the spacer the page would be too short meanwhile, and slip back. */
  const shrinkSpacer = () => {
    const shrinking = { toValue: 0, duration: SPACER_DURATION, easing: Easing.ease, useNativeDriver: false };
    if ([...handles.current.values()].some(({ isOpening }) => isOpening()))
      later(SPACER_DURATION, shrinkSpacer);
    else Animated.timing(spacer, shrinking).start();
  };

  const startAnimatedCallback = (choiceId: string, disableAutoScroll?: boolean) => {
    const section = handles.current.get(choiceId);
    if (!section) return false;
    goal.current = undefined;
    const others = [...handles.current.values()].filter((other) => other !== section && other.isOpen);
    const isBelowOpenSection = others.some(({ index }) => index < section.index);
    const limit = sizes.current.content - CommonStyles.height + sizes.current.bottomArea;
    const grows = !(section.isOpen && getTarget(section) > limit);
    if (grows) spacer.setValue(disableAutoScroll ? 0 : section.valueHeight + SECTION_GAP);
    others.forEach((other) => other.closeChoice());
    if (disableAutoScroll) return isBelowOpenSection;
    later(DELAY.scroll, () => scrollToSection(section));
    if (grows) later(DELAY.spacer, shrinkSpacer);
    return isBelowOpenSection;
  };

  /** Opens the dish's section and, if asked to, the dish in the item sheet. */
  const showDish = (choiceId: string, isWanted: DishTest, opensSheet = true) => {
    const { itemOptions } = getRootState().app.bundleDetail;
    const item = itemOptions.find(({ id }) => id === choiceId)?.values.find(isWanted);
    if (!item) return;
    scrollTo(choiceId);
    const opening = { item, choiceId, isCustomized: false, isPreset: true };
    if (opensSheet) later(DELAY.sheet, () => dispatch(bundleDetailActions.modifyChoiceItem(opening)));
  };

  useDeviceEvent('OPEN_CHOICE_SECTION', (choiceId) => scrollTo(choiceId));
  useDeviceEvent('CLOSE_CHOICE_SECTION', (choiceId) => handles.current.get(choiceId)?.closeChoice());
  useDeviceEvent(
    'SCROLL_TO_CHOICE_SECTION',
    ({ id, isPreset, itemId, needHopUp = false, disableAutoScroll }) => {
      if (!id) return;
      if (isPreset) showDish(id, (value) => value.menu_item_id === itemId, needHopUp);
      else later(DELAY.request, () => scrollTo(id, disableAutoScroll));
    },
  );

  const host: SectionHost = {
    startAnimatedCallback,
    setHandle: (choiceId, handle) => {
      handles.current.set(choiceId, handle);
      correctScroll();
      const { current: wanted } = waiting;
      if (wanted && wanted.choiceId === choiceId) scrollTo(choiceId, wanted.disableAutoScroll);
    },
  };
  const setSize = (name: keyof typeof sizes.current, size: number) => void (sizes.current[name] = size);

  return { scrollView, spacer, host, scrollTo, showDish, setSize };
}

export type BDPScroll = ReturnType<typeof useBDPScroll>;
