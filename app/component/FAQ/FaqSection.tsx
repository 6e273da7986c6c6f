/*
 * Shows an article title that unfolds its HTML body. The body is first laid out at full height so
 * that it can be measured; once the loading flag is off and a height is known, the wrapper is
 * clipped to that height times an animated value between 0 and 1. The parent owns which section is
 * open: a press asks for a change, the new `isActive` starts the animation, and a completed
 * opening reports a scroll position.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  Easing,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { faqIcon } from '@/resources/icons/featureSvg';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { SvgMarkup } from '../icon/SvgMarkup';
import { Text } from '../Text/Text';
import { FAQWebView } from './FAQWebView';

export interface Article {
  title: string;
  /** HTML. */
  body?: string | null;
}

export interface FaqSectionProps {
  index: number;
  item: Article;
  isActive: boolean;
  setActiveIndex: (index: number | null) => void;
  onOpen: () => void;
  onScroll: (y: number) => void;
  topHeight: number;
  /** The bodies are being measured. */
  showFAQLoading: boolean;
  faqTitleStyle?: StyleProp<TextStyle>;
}

/** In ms. */
const MOVE_TIME = 50;

/** An article that opens and closes under its title. */
export function FaqSection({ item, isActive, showFAQLoading, ...props }: FaqSectionProps) {
  const [openness] = useState(() => new Animated.Value(0));
  const [openHeight, setOpenHeight] = useState<number>();

  // Reads the latest `topHeight` and `onScroll` without making them effect dependencies, so a new
  // offset does not restart the animation.
  const reportOpened = useEffectEvent(() => props.onScroll(props.topHeight + scale(76)));
  useEffect(() => {
    // Opening waits 50 ms, the time that a section closing in the same update needs, and then runs
    // from 50 to 100 ms. Height is a layout property, which the native driver cannot animate.
    const move = Animated.timing(openness, {
      toValue: isActive ? 1 : 0,
      delay: isActive ? MOVE_TIME : 0,
      duration: MOVE_TIME,
      easing: Easing.ease,
      useNativeDriver: false,
    });
    // `finished` is false when the cleanup stops the move, so an interrupted opening reports no
    // scroll.
    move.start(({ finished }) => finished && isActive && reportOpened());
    return () => move.stop();
  }, [isActive, openness]);

  const press = () => {
    props.setActiveIndex(isActive ? null : props.index);
    if (!isActive) props.onOpen();
  };
  // While loading, a layout higher than 1 replaces the stored height; afterwards one is accepted
  // only if none is stored yet.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    // Without a loading time, the first layout comes after it.
    if ((showFAQLoading || openHeight === undefined) && height > 1) setOpenHeight(height);
  };
  const isClipped = !showFAQLoading && openHeight !== undefined;

  return (
    <View>
      <TouchableWithoutFeedback accessibilityRole="button" aria-expanded={isActive} onPress={press}>
        <View style={styles.titleRow}>
          <Text style={[styles.title, props.faqTitleStyle]}>{item.title}</Text>
          <View style={styles.icon}>
            <SvgMarkup xml={isActive ? faqIcon.MINUS : faqIcon.PLUS} />
          </View>
        </View>
      </TouchableWithoutFeedback>
      <Animated.View
        style={isClipped && { overflow: 'hidden', height: Animated.multiply(openness, openHeight) }}
      >
        <FAQWebView html={item.body ?? ''} onLayout={measure} />
      </Animated.View>
      {isClipped && <Animated.View style={{ height: Animated.multiply(openness, scale(8)) }} />}
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'center', paddingVertical: scale(16) },
  title: { flex: 1, marginRight: scale(16) },
  icon: { width: scale(16), height: scale(16), alignItems: 'center', justifyContent: 'center' },
  line: { height: scale(1), backgroundColor: CommonStyles.color.black10 },
});
