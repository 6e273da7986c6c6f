import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

const WIDTH = scale(159);
const HEIGHT = scale(32);

interface ToggleProps {
  tabs: readonly string[];
  active: string | undefined;
  onChange: (tab: string) => void;
}

/** Switches between a collection's day parts. */
export function Toggle({ tabs, active, onChange }: ToggleProps) {
  const width = WIDTH / tabs.length;
  const left = Math.max(tabs.indexOf(active ?? ''), 0) * width;
  const [translateX] = useState(() => new Animated.Value(left));
  useEffect(() => {
    const slide = Animated.timing(translateX, {
      toValue: left,
      duration: 300,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [translateX, left]);

  return (
    <View style={styles.toggle}>
      <View style={styles.frame} />
      <Animated.View style={[styles.block, { width, transform: [{ translateX }] }]} />
      {tabs.map((tab, index) => (
        <TouchableOpacity
          key={index}
          {...testID(`${tab}_button`)}
          accessibilityRole="tab"
          accessibilityState={{ selected: tab === active }}
          activeOpacity={0.8}
          style={styles.option}
          onPress={() => onChange(tab)}
        >
          <Text numberOfLines={1} style={[styles.label, tab === active && styles.activeLabel]}>
            {tab}
          </Text>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const pill = { position: 'absolute', height: HEIGHT, borderRadius: HEIGHT / 2 } as const;

const styles = StyleSheet.create({
  toggle: { width: WIDTH, height: HEIGHT, flexDirection: 'row' },
  frame: {
    ...pill,
    width: WIDTH,
    borderWidth: 1,
    borderColor: Color.Border.InteractiveDefault,
    backgroundColor: Color.Surface.Default,
  },
  block: { ...pill, backgroundColor: Color.Interactive.Default },
  option: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { ...FontStyle.EyebrowSmallAlt, textTransform: 'uppercase', color: Color.Text.Interactive },
  activeLabel: { color: Color.Text.OnInteractive },
});
