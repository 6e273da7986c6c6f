import { useNavigation, useRoute } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { createContext, type ReactNode, use, useCallback, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchFilter } from '@/platform/view/TouchFilter';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { ignoreSecondTap, noteTouch } from '@/shared/PreventDoublePress';

/** In ms. A page shows for some frames before its transition starts. Should none start, the app can be used after this. */
const LONGEST_START = 2_500;

/** From the start of its transition: a page is all but in its place by then, and takes a brisk press of its next button. */
const TIME_TO_ARRIVE = 400;

const NoteTransition = createContext((_key: string, _isMoving: boolean) => {});

/** Tells the gate when the enclosing page or hop-up opens or closes. */
export function useTransition(): void {
  const { key } = useRoute();
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();
  const note = use(NoteTransition);

  useLayoutEffect(() => {
    let arrival: ReturnType<typeof setTimeout> | undefined;
    const end = () => note(key, false);
    const begin = (time: number) => {
      clearTimeout(arrival);
      arrival = setTimeout(end, time);
      note(key, true);
      ignoreSecondTap();
    };
    begin(LONGEST_START);
    const stopListening = [
      navigation.addListener('transitionStart', () => begin(TIME_TO_ARRIVE)),
      navigation.addListener('transitionEnd', end),
    ];
    return () => {
      clearTimeout(arrival);
      stopListening.forEach((stop) => stop());
      end();
    };
  }, [key, navigation, note]);
}

/**
 * Ends all touches from the press that opens or closes a page until it has arrived: the second tap of a double
 * tap would press what has just taken the first one's place, or open the same page again.
 */
export function TransitionGate({ children }: { children: ReactNode }) {
  const [moving, setMoving] = useState<readonly string[]>([]);
  const note = useCallback((key: string, isMoving: boolean) => {
    setMoving((keys) => [...keys.filter((other) => other !== key), ...(isMoving ? [key] : [])]);
  }, []);
  const isClosed = moving.length > 0;

  return (
    // A phone that is busy delivers a touch late, to what lay under the finger before: the cover alone isn't enough.
    <TouchFilter style={styles.fill} endsTouch={(touch) => noteTouch(touch) || isClosed}>
      <NoteTransition value={note}>{children}</NoteTransition>
      {/* Text fields, lists and web pages get their touches from the phone itself, which leaves out a view that shows nothing. */}
      {isClosed && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </TouchFilter>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
