import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { Sheen } from '@/component/Skeleton/Sheen';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { CardImage } from '../../common/CardImage';
import { CARD_SIZE, giftCardStyles as common } from '../../common/styles';
import type { BuyGiftCardParams, GiftCardProductRecord } from '../../type';
import { CARD_GAP, designAt, snapOffsetsOf } from '../carousel';

const GiftCardImageSkeleton = () => (
  <View style={common.card}>
    <Sheen {...CARD_SIZE} duration={1000} rest={500} />
  </View>
);

interface RenderImageProps {
  design: GiftCardProductRecord;
  position: number;
  isChosen: boolean;
  onPress: () => void;
}

function RenderImage({ design, position, isChosen, onPress }: RenderImageProps) {
  const [isLoaded, setLoaded] = useState(false);
  return (
    <Pressable
      accessibilityLabel={`Design ${position + 1}`}
      {...testID(`gift_card_design_${position}`)}
      role="button"
      aria-selected={isChosen}
      style={styles.cell}
      onPress={onPress}
    >
      <CardImage uri={design.image_url} onLoad={() => setLoaded(true)} />
      <View style={[StyleSheet.absoluteFill, isLoaded && isChosen && styles.frame]}>
        {!isLoaded && <GiftCardImageSkeleton />}
      </View>
    </Pressable>
  );
}

interface ScrollableCardProps {
  data: readonly GiftCardProductRecord[];
  activeIndex?: number;
  setActiveIndex?: (index: number) => void;
  /** Frames the chosen design; a tap chooses one instead of opening the buy page. */
  showActiveUI?: boolean;
  routeParams?: BuyGiftCardParams;
}

export function ScrollableCard(props: ScrollableCardProps) {
  const { data, activeIndex, setActiveIndex, showActiveUI = false, routeParams } = props;
  const list = useRef<ScrollView>(null);
  const [startOffset] = useState(routeParams?.activeIndex ? routeParams.offset : 0);
  useEffect(() => {
    if (!startOffset) return undefined;
    const timer = setTimeout(() => list.current?.scrollTo({ x: startOffset, animated: false }));
    return () => clearTimeout(timer);
  }, [startOffset]);

  if (data.length === 0) {
    return (
      <View style={styles.placeholders}>
        <GiftCardImageSkeleton />
        <GiftCardImageSkeleton />
      </View>
    );
  }

  const snapOffsets = snapOffsetsOf(data.length);
  const onPress = (index: number) => {
    const offset = snapOffsets[Math.max(0, index - 1)];
    if (showActiveUI) list.current?.scrollTo({ x: index === 0 ? 0 : offset });
    else Navigation.switch('BuyGiftCard', { offset, activeIndex: index, isPreSelectCard: false });
  };

  return (
    <ScrollView
      ref={list}
      horizontal
      decelerationRate="fast"
      snapToOffsets={snapOffsets}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={8}
      contentContainerStyle={styles.list}
      onScroll={({ nativeEvent }) => {
        const index = designAt(nativeEvent.contentOffset.x, snapOffsets);
        if (index >= 0) setActiveIndex?.(index);
      }}
    >
      {data.map((design, index) => (
        <RenderImage
          key={design.id}
          design={design}
          position={index}
          isChosen={showActiveUI && index === activeIndex}
          onPress={() => onPress(index)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  placeholders: {
    flexDirection: 'row',
    gap: CARD_GAP,
    paddingLeft: CommonStyles.padding,
    overflow: 'hidden',
  },
  list: { paddingLeft: CommonStyles.padding, paddingRight: scale(14) },
  cell: { marginRight: CARD_GAP },
  frame: { borderWidth: scale(3), borderRadius: scale(10), borderColor: Color.Border.InteractiveSelected },
});
