import { type ReactElement, type ReactNode, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { sidewaysTouch } from '@/platform/view/sidewaysTouch';
import { Color } from '@/shared/Color';
import { guarded } from '@/shared/PreventDoublePress';
import { RowSwipe } from './RowSwipe';
import type { SwipeRows } from './SwipeRows';

export interface SwipeRowProps {
  /** The rows of the same list. */
  rows: SwipeRows;
  /** Lies under the row's right end. */
  actions: ReactElement;
  /** How far the row opens. */
  actionsWidth: number;
  children: ReactNode;
}

/** A list row that slides to the left and uncovers what can be done with it. A tap on the open row closes it. */
export function SwipeRow({ rows, actions, actionsWidth, children }: SwipeRowProps) {
  const [isUncovered, setIsUncovered] = useState(false);
  const [swipe] = useState(() => new RowSwipe(rows, actionsWidth, setIsUncovered));

  return (
    <View style={styles.frame}>
      {isUncovered && <View style={[styles.actions, { width: actionsWidth }]}>{actions}</View>}
      <Animated.View
        {...swipe.panHandlers}
        style={[styles.row, sidewaysTouch, { transform: [{ translateX: swipe.position }] }]}
      >
        {children}
        {isUncovered && (
          // Guarded, since the second tap of a double tap would choose the row.
          <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={guarded(swipe.close)} />
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  row: { backgroundColor: Color.Background.Default },
});
