import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../app/component';
import { SwipeRow } from '../../app/component/SwipeRow/SwipeRow';
import { SwipeRows } from '../../app/component/SwipeRow/SwipeRows';
import { Color } from '../../app/shared/Color';
import { FontStyle } from '../../app/shared/FontStyle';
import { scale } from '../../app/shared/scale';
import { Sample } from './Sample';

const dishes = ['Miso aubergine', 'Lemon chicken', 'Green curry'];

export function SwipedRows() {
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
