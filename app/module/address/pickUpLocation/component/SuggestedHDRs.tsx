import { useMemo } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import type { HdrItemRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import type { LocationActions } from '../hooks';
import { RenderActiveItem } from './RenderActiveItem';

interface SuggestedHDRsProps extends LocationActions {
  list: readonly HdrItemRecord[];
}

/** In points; a finger that moves less is about to tap. */
const SWIPE = 20;

/** Up to three locations that the customer most likely wants. A swipe upwards leads to all of them. */
export function SuggestedHDRs({ list, ...actions }: SuggestedHDRsProps) {
  const { setShowMap } = actions;
  const swipe = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponderCapture: (_, { dy }) => dy < -SWIPE,
        onPanResponderGrant: () => setShowMap(false, true),
      }),
    [setShowMap],
  );

  return (
    <View {...swipe.panHandlers}>
      <View style={styles.bar} />
      {list.map((item, index) => (
        <RenderActiveItem
          {...actions}
          key={item.id}
          isShowMap
          item={item}
          showLine={index < list.length - 1}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'center',
    width: scale(40),
    height: scale(4),
    marginTop: scale(10),
    borderRadius: scale(2),
    backgroundColor: Color.Border.Default,
  },
});
