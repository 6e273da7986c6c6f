import { useNavigation, useRoute } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { type ReactNode, useLayoutEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchFilter } from '@/platform/view/TouchFilter';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { isMoving, noteTransition, onTransition } from '@/service/navigation/transitions';
import { ignoreSecondTap, noteTouch } from '@/shared/PreventDoublePress';

/** A page is on the screen for some frames before its transition starts. Should none start, the app can be used after this. */
const LONGEST_START = 2_500;

/**
 * In ms from the start of its transition: by then a page lies within a few pixels of its place. The last of them take
 * another 100 ms, in which a brisk press of the next button would be lost.
 */
const TIME_TO_ARRIVE = 400;

/** Tells the gate when the enclosing page or hop-up opens or closes. */
export function useTransition(): void {
  const { key } = useRoute();
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();

  useLayoutEffect(() => {
    let arrival: ReturnType<typeof setTimeout> | undefined;
    const end = () => noteTransition(key, false);
    const begin = (time: number) => {
      clearTimeout(arrival);
      arrival = setTimeout(end, time);
      noteTransition(key, true);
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
  }, [key, navigation]);
}

/**
 * Ends all touches from the press that opens or closes a page until it has arrived: the second tap of a double
 * tap would press what has just taken the first one's place, or open the same page again.
 */
export function TransitionGate({ children }: { children: ReactNode }) {
  const isClosed = useSyncExternalStore(onTransition, isMoving);
  return (
    // A phone that is busy delivers a touch late, to what lay under the finger before: the cover alone isn't enough.
    <TouchFilter style={styles.fill} endsTouch={(touch) => noteTouch(touch) || isMoving()}>
      {children}
      {/* Text fields, lists and web pages get their touches from the phone itself, which leaves out a view that shows nothing. */}
      {isClosed && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </TouchFilter>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
