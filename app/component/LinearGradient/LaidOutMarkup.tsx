import { useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { SvgMarkup } from '../icon/SvgMarkup';

interface LaidOutMarkupProps {
  build: (width: number, height: number) => string;
  /** Browsers round the measured size, which leaves a flat shape a little narrower than its box. */
  stretches?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Fills its parent with SVG markup built for the measured size, and lets touches through. */
export function LaidOutMarkup({ build, stretches, style }: LaidOutMarkupProps) {
  const [markup, setMarkup] = useState('');
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    setMarkup(width && height ? build(width, height) : '');
  };
  return (
    <View pointerEvents="none" style={[styles.full, style]} onLayout={handleLayout}>
      {!!markup && (
        <SvgMarkup
          key={markup}
          xml={markup}
          width="100%"
          height="100%"
          {...(stretches && { preserveAspectRatio: 'none' })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ full: { width: '100%', height: '100%' } });
