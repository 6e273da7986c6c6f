import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent } from 'react-native';
import { scale } from '@/shared/scale';

/** The space above an open section's rows, and under a closed section's header. */
export const SECTION_GAP = scale(28);

/** The spaces above and below a closed section's texts, and its rule. */
const FRAME_HEIGHT = 2 * SECTION_GAP + scale(1);

/** In ms. */
const FADE = 200;
const UNFOLD = 300;

/** What a section gives the page, which opens, closes and scrolls to it. */
export interface ChoiceSectionHandle {
  openChoice: (disableAutoScroll?: boolean) => void;
  closeChoice: () => void;
  isOpen: boolean;
  isOpening: () => boolean;
  /** Of its rows. */
  valueHeight: number;
  /** Of the whole section once it has closed, whatever it looks like now. */
  closedHeight: number;
  index: number;
}

/** What the page offers its sections. */
export interface SectionHost {
  setHandle: (choiceId: string, handle: ChoiceSectionHandle) => void;
  /** Closes the other sections and scrolls to this one. True when a section above it is closing. */
  startAnimatedCallback: (choiceId: string, disableAutoScroll?: boolean) => boolean;
}

export interface SectionPlace {
  choiceId: string;
  index: number;
  host: SectionHost;
}

const move = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, { toValue, duration, delay, easing: Easing.ease, useNativeDriver: false });

const heightOf = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.height;

/** Opens and closes one section. `onOpen` hears of each opening, with whether the "Edit" link caused it. */
export function useSection({ choiceId, index, host }: SectionPlace, onOpen?: (isEdit: boolean) => void) {
  const [{ progress, rowsOpacity, tint }] = useState(() => ({
    progress: new Animated.Value(0),
    rowsOpacity: new Animated.Value(0),
    tint: new Animated.Value(0),
  }));
  const [isOpen, setOpen] = useState(false);
  const [valueHeight, setValueHeight] = useState(0);
  const [titleHeight, setTitleHeight] = useState(0);
  const [editHeight, setEditHeight] = useState(0);
  /** Unlike `isOpen`, this is false from the start of the closing, so that the section can be reopened midway. */
  const staysOpen = useRef(false);
  const hasOpened = useRef(false);
  const running = useRef<Animated.CompositeAnimation>(undefined);

  const play = (animation: Animated.CompositeAnimation, onFinish?: () => void) => {
    running.current?.stop();
    running.current = animation;
    animation.start(({ finished }) => finished && onFinish?.());
  };

  const open = ({ isEdit = false, disableAutoScroll = false }) => {
    const isDelayed = host.startAnimatedCallback(choiceId, disableAutoScroll);
    if (staysOpen.current) return;
    staysOpen.current = true;
    hasOpened.current = false;
    onOpen?.(isEdit);
    const unfold = Animated.sequence([
      move(progress, 1, UNFOLD, isDelayed ? FADE : 0),
      move(rowsOpacity, 1, FADE),
    ]);
    play(Animated.parallel([unfold, move(tint, 1, FADE)]), () => (hasOpened.current = true));
    setOpen(true);
  };

  const close = () => {
    if (!staysOpen.current) return;
    staysOpen.current = false;
    play(Animated.parallel([move(rowsOpacity, 0, FADE), move(tint, 0, FADE)]), () => {
      setOpen(false);
      play(move(progress, 0, UNFOLD));
    });
  };

  useEffect(() => {
    const openChoice = (disableAutoScroll?: boolean) => open({ disableAutoScroll });
    const isOpening = () => staysOpen.current && !hasOpened.current;
    const closedHeight = FRAME_HEIGHT + titleHeight + editHeight;
    host.setHandle(choiceId, {
      openChoice,
      closeChoice: close,
      isOpen,
      isOpening,
      valueHeight,
      closedHeight,
      index,
    });
  });
  useEffect(() => () => running.current?.stop(), []);

  return {
    isOpen,
    progress,
    rowsOpacity,
    tint,
    valueHeight,
    toggle: () => (staysOpen.current ? close() : open({})),
    edit: () => open({ isEdit: true }),
    onTitleLayout: (event: LayoutChangeEvent) => heightOf(event) > 0 && setTitleHeight(heightOf(event)),
    onRowsLayout: (event: LayoutChangeEvent) => heightOf(event) > 0 && setValueHeight(heightOf(event)),
    onSummaryLayout: (event: LayoutChangeEvent) => setEditHeight(heightOf(event)),
  };
}

export type SectionState = ReturnType<typeof useSection>;
