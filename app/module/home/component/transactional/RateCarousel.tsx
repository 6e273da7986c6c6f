/*
 * Pages through cards of equal height, with a row of dots that marks the current one. The carousel
 * keeps its own scroll position while the lit dot comes from React state, so whatever moves one
 * must also move the other. A single card is rendered without carousel or dots.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Carousel } from '@/component';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import type { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';

/** Above and below a card, for its shadow. */
const ROOM = scale(8);

interface RateCarouselProps {
  cards: readonly ReactNode[];
  cardHeight: number;
  /** The event that brings back the first card. */
  returnOn: EventKeysConfig;
}

/**
 * A page is as wide as the screen and pads the card by ROOM above and below, which is why the
 * carousel's height is cardHeight plus twice ROOM.
 */
const Page = ({ children }: { children: ReactNode }) => <View style={styles.page}>{children}</View>;

function Pages({ cards, cardHeight, returnOn }: RateCarouselProps) {
  const carousel = useRef<Carousel>(null);
  // Starts again at 0 whenever the number of cards changes, since the key given below remounts
  // this component. Left at 2 with only two cards remaining, it would match no dot and all of them
  // would be faint.
  const [current, setCurrent] = useState(0);
  // The jump and the state change belong together: the dots read only the state, so it is set here
  // without relying on onScrollEnd to report the jump.
  useDeviceEvent(returnOn, () => {
    carousel.current?.placeCritical(0);
    setCurrent(0);
  });
  return (
    <View>
      <Carousel
        ref={carousel}
        showArrow={false}
        style={{ height: cardHeight + 2 * ROOM }}
        onScrollEnd={setCurrent}
      >
        {cards.map((card, index) => (
          <Page key={index}>{card}</Page>
        ))}
      </Carousel>
      <View style={styles.dots}>
        {cards.map((_, index) => (
          <View key={index} style={[styles.dot, index !== current && styles.faint]} />
        ))}
      </View>
    </View>
  );
}

/** One card alone, or several to page through. */
export const RateCarousel = (props: RateCarouselProps) =>
  props.cards.length > 1 ? (
    // The current page may be gone when an order has left the list.
    <Pages key={props.cards.length} {...props} />
  ) : (
    <Page>{props.cards[0]}</Page>
  );

const styles = StyleSheet.create({
  page: { width: CommonStyles.width, paddingVertical: ROOM, paddingHorizontal: CommonStyles.padding },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: scale(6), marginVertical: scale(2) },
  dot: { width: scale(6), height: scale(6), borderRadius: scale(3), backgroundColor: Color.Icon.Default },
  faint: { opacity: 0.2 },
});
