import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import {
  Animated,
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Resources } from '@/resources';
import { ignoreSecondTap } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { useOpening } from './useOpening';

export interface CollapseHandle {
  /** Opens or closes without calling `onChange`. */
  setVisible(visible: boolean): void;
}

export interface CollapseProps {
  label?: ReactNode;
  icon?: ReactNode;
  labelStyle?: StyleProp<ViewStyle>;
  /** Stands under the label, also while closed. */
  description?: ReactNode;
  children?: ReactNode;
  /** Makes the component controlled: a tap only calls `onChange`, and the parent opens and closes it. */
  open?: boolean;
  defaultOpen?: boolean;
  /** In ms. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  onChange?: (open: boolean) => void;
  onAnimationEnd?: (open: boolean) => void;
  ref?: Ref<CollapseHandle>;
}

/** A header that opens and closes the content below it. */
export function Collapse({
  label,
  icon = <Image source={Resources.icons.arrow.default} style={styles.arrow} />,
  labelStyle,
  description,
  children,
  open,
  defaultOpen = false,
  duration = 250,
  style,
  onChange,
  onAnimationEnd,
  ref,
}: CollapseProps) {
  const [visible, setVisible] = useState(open ?? defaultOpen);
  const [lastOpen, setLastOpen] = useState(open);
  const { turn, height, measure } = useOpening(visible, { duration, onAnimationEnd });

  if (open !== lastOpen) {
    setLastOpen(open);
    setVisible(open ?? visible);
  }
  useImperativeHandle(ref, () => ({ setVisible }), []);

  const onPress = () => {
    onChange?.(!visible);
    if (open === undefined) setVisible(!visible);
    // At the end of a page that grows shorter, what lay above the header moves under the finger.
    ignoreSecondTap();
  };
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '-180deg'] });

  return (
    <View style={[styles.collapse, style]}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={visible}
        activeOpacity={0.7}
        style={[styles.header, labelStyle]}
        onPress={onPress}
      >
        <View style={styles.row}>
          <View style={styles.label}>{label}</View>
          <Animated.View style={{ transform: [{ rotate }] }}>{icon}</Animated.View>
        </View>
        {description}
      </TouchableOpacity>
      <Animated.View aria-hidden={!visible} style={[styles.area, { height }]}>
        <View style={styles.content} onLayout={measure}>
          {children}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  collapse: { flexGrow: 1, flexShrink: 1 },
  header: { padding: scale(30) },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, marginRight: scale(8) },
  arrow: { width: scale(16), height: scale(10) },
  area: { overflow: 'hidden' },
  content: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
