/*
 * Shows a list of swipeable rows that share one SwipeRows object, through which the rows are
 * coordinated and the action's label closes what is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { SwipeRow } from '@/component/SwipeRow/SwipeRow';
import { SwipeRows } from '@/component/SwipeRow/SwipeRows';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * The names are also the keys, so they must differ.
 */
const dishes = ['Miso aubergine', 'Lemon chicken', 'Green curry'];

export function SwipedRows() {
  // The initialiser function runs on the first render alone, so every row gets the same object for
  // as long as the component is mounted. Passing a new one at each render would break the link
  // between rows.
  const [rows] = useState(() => new SwipeRows());
  return (
    <Sample name="Swipe a row to the left: at most one stays open">
      {dishes.map((dish) => (
        <SwipeRow
          key={dish}
          rows={rows}
          actionsWidth={scale(100)}
          actions={
            <View style={styles.action}>
              <Text style={styles.label} onPress={rows.close}>
                CLOSE
              </Text>
            </View>
          }
        >
          <Text style={styles.dish}>{dish}</Text>
        </SwipeRow>
      ))}
    </Sample>
  );
}

const styles = StyleSheet.create({
  dish: { ...FontStyle.ParagraphSmall, paddingVertical: scale(16) },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Color.Surface.Warning },
  label: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.OnInteractive },
});
