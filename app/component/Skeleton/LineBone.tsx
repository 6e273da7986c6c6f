import { use } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Lines } from './Lines';
import { SkeletonScreen } from './SkeletonScreen';

interface LineBoneProps {
  line?: number;
}

/** A pulsing headline with text under it. */
export const LineBone = ({ line }: LineBoneProps) => (
  <SkeletonScreen>
    <PulsingLines line={line} />
  </SkeletonScreen>
);

function PulsingLines({ line }: LineBoneProps) {
  const { animation } = use(SkeletonScreen.context);
  const opacity = animation?.interpolate({ inputRange: [0, 1], outputRange: [1, 0.5] });
  return (
    <Animated.View style={[styles.block, { opacity }]}>
      <Lines line={line} lineStyle={[styles.headline, styles.firstText, styles.text]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', backgroundColor: CommonStyles.color.brightWhite },
  headline: { height: scale(18) },
  firstText: { height: scale(13), marginTop: scale(8) },
  text: { height: scale(13) },
});
