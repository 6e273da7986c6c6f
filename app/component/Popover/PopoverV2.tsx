import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { Arrow } from './Arrow';
import type { Direction } from './DirectionOption';
import { oppositeOf, placeBeside, type Rectangle, type Size } from './placeBeside';

interface PopoverV2Props {
  /** The anchor, in the parent that holds it and the bubble. */
  layout?: Rectangle;
  visible?: boolean;
  children?: Maybe<string>;
  /** The side of the anchor on which the bubble stands. */
  position?: Direction;
  /** The length of the arrow's slanted sides. */
  hypotenuseWidth?: number;
  /** From the anchor to the arrow's tip. */
  offset?: number;
  /** In seconds. */
  duration?: number;
  /** Called with `false` when the bubble hides itself. */
  onChange?: (isVisible: boolean) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  triangleStyle?: StyleProp<ViewStyle>;
  innerTestID?: string;
}

/** Follows each change of `visible`, and turns false by itself after `duration`. */
function useShown({ visible = false, duration = 3, onChange }: PopoverV2Props): boolean {
  const [state, setState] = useState({ visible: false, isShown: false });
  if (state.visible !== visible) {
    setState({ visible, isShown: visible });
  }
  const { isShown } = state;
  const milliseconds = useEffectEvent(() => duration * 1000);
  const hide = useEffectEvent(() => {
    setState({ ...state, isShown: false });
    onChange?.(false);
  });
  useEffect(() => {
    if (!isShown) {
      return undefined;
    }
    const timer = setTimeout(() => hide(), milliseconds());
    return () => clearTimeout(timer);
  }, [isShown]);
  return isShown;
}

/** A dark bubble that places itself beside an anchor. */
export function PopoverV2(props: PopoverV2Props) {
  const { layout, children, style, offset = scale(8) } = props;
  const position = props.position && props.position in oppositeOf ? props.position : 'top';
  const [size, setSize] = useState<Size>();
  const isShown = useShown(props);

  if (!children && size) {
    setSize(undefined);
  }
  if (!isShown || !children || !layout) {
    return null;
  }
  const depth = (props.hypotenuseWidth ?? scale(12, true)) / Math.SQRT2;
  const place = size && placeBeside(layout, position, size, offset + depth);
  return (
    <View pointerEvents="box-none" style={styles.room}>
      <View
        style={[styles.bubble, style, place ?? styles.unmeasured]}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      >
        <Arrow
          side={oppositeOf[position]}
          depth={depth}
          color={StyleSheet.flatten([styles.bubble, style]).backgroundColor}
          style={props.triangleStyle}
        />
        <Text {...testID(props.innerTestID ?? '')} style={[styles.text, props.textStyle]}>
          {children}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as the parent, so that the text breaks as it would there, wherever the bubble stands.
  room: { position: 'absolute', zIndex: 1, top: 0, left: 0, width: '100%', alignItems: 'flex-start' },
  bubble: {
    paddingVertical: scale(6),
    paddingHorizontal: scale(10),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Strong,
  },
  unmeasured: { opacity: 0 },
  text: { ...FontStyle.OldParagraphSmall, color: Color.Text.OnInteractive },
});
