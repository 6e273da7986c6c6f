import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { createContext, type ReactNode, use, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchFilter } from '@/platform/view/TouchFilter';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { ignoreSecondTap, noteTouch } from '@/shared/PreventDoublePress';

/** In ms. A page is on the screen for some frames before its transition starts. Should none start, the app can be used again. */
const LONGEST_START = 2_500;

/** From the start of its transition: all but in its place by then, a page takes a brisk press of its next button. */
const TIME_TO_ARRIVE = 400;

/** Closes the gate for so many ms, whatever was left of the time before. */
const CloseGate = createContext((_time: number) => {});

/** Closes the gate while the enclosing page or hop-up opens or closes. */
export function useTransition(): void {
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();
  const closeGate = use(CloseGate);

  useLayoutEffect(() => {
    closeGate(LONGEST_START);
    const stopListening = [
      navigation.addListener('transitionStart', () => closeGate(TIME_TO_ARRIVE)),
      navigation.addListener('transitionEnd', () => closeGate(0)),
    ];
    return () => {
      stopListening.forEach((stop) => stop());
      closeGate(0);
    };
  }, [navigation, closeGate]);
}

/**
 * Ends all touches from the press that opens or closes a page until it has arrived: the second tap of a double
 * tap would press what has just taken the first one's place, or open the same page again.
 */
export function TransitionGate({ children }: { children: ReactNode }) {
  const [isClosed, setClosed] = useState(false);
  const arrival = useRef<ReturnType<typeof setTimeout>>(undefined);
  const closeGate = useCallback((time: number) => {
    clearTimeout(arrival.current);
    setClosed(time > 0);
    if (!time) return;
    ignoreSecondTap();
    arrival.current = setTimeout(setClosed, time, false);
  }, []);

  return (
    // A phone that is busy delivers a touch late, to what lay under the finger before: the cover alone isn't enough.
    <TouchFilter style={styles.fill} endsTouch={(touch) => noteTouch(touch) || isClosed}>
      <CloseGate value={closeGate}>{children}</CloseGate>
      {/* Text fields, lists and web pages get their touches from the phone itself, which leaves out a view that shows nothing. */}
      {isClosed && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </TouchFilter>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
