/*
 * Shows one carousel under different settings: looping, with ends, moving by itself, led from
 * outside and with a single page. Pages makes the coloured pages, passes the remaining props to
 * the carousel and keeps the current page for the dots below. The page number flows back through
 * onScrollEnd, so the dots change once a scroll has ended.
 */
import { useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button, Carousel } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

type CarouselProps = ComponentProps<typeof Carousel>;

/**
 * The colours also serve as React keys for pages and dots, so they must differ from one another.
 * Their number is the upper limit for pageCount.
 */
const colors = [Color.Surface.Subtle, Color.Surface.Banner, Color.Surface.Blue95, Color.Surface.Membership];

interface PagesProps extends CarouselProps {
  pageCount: number;
}

/**
 * The props are spread before onScrollEnd, so a caller cannot replace the handler that feeds the
 * dots, though a style from the caller would win. A pageCount of 3 takes the first three colours;
 * one above 4 still gives four pages.
 */
function Pages({ pageCount, ...props }: PagesProps) {
  // Needed for the button shown when scrolling is disabled. Pages count from 0, so
  // animateToPage(2) leads to the page labelled 3.
  const carousel = useRef<Carousel>(null);
  const [page, setPage] = useState(0);
  const pages = colors.slice(0, pageCount);
  return (
    <>
      <Carousel ref={carousel} style={styles.carousel} {...props} onScrollEnd={setPage}>
        {pages.map((backgroundColor, index) => (
          <View key={backgroundColor} style={[styles.page, { backgroundColor }]}>
            <Text style={FontStyle.HeadingXLarge}>{index + 1}</Text>
          </View>
        ))}
      </Carousel>
      <View style={styles.dots}>
        {pages.map((color, index) => (
          <View key={color} style={[styles.dot, index === page && styles.currentDot]} />
        ))}
      </View>
      {props.disabledScroll && (
        <Button
          style={styles.button}
          size="small"
          type="outlined"
          onPress={() => carousel.current?.animateToPage(2)}
        >
          Go to page 3
        </Button>
      )}
    </>
  );
}

export const Carousels = () => (
  <>
    <Sample name="Looping">
      <Pages innerTestID="looping" pageCount={4} />
    </Sample>
    <Sample name="With two ends">
      <Pages innerTestID="ended" isLoop={false} pageCount={3} />
    </Sample>
    <Sample name="Moving on by itself, without arrows">
      <Pages showArrow={false} isRepeat repeatInterval={2} pageCount={4} />
    </Sample>
    <Sample name="Led by its owner alone">
      <Pages disabledScroll showArrow={false} pageCount={4} />
    </Sample>
    <Sample name="One page">
      <Pages pageCount={1} />
    </Sample>
  </>
);

/**
 * Shared by the carousel and its pages, so that one page fills the visible area exactly. It must
 * be set before the styles below, which read it as the module loads.
 */
const width = CommonStyles.width - scale(80);

const styles = StyleSheet.create({
  carousel: { width, height: scale(160), borderRadius: scale(8) },
  page: { alignItems: 'center', justifyContent: 'center', width, height: '100%' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: scale(8), padding: scale(12) },
  dot: {
    width: scale(6),
    height: scale(6),
    borderRadius: scale(3),
    backgroundColor: CommonStyles.color.black20,
  },
  button: { width: '100%' },
  currentDot: { backgroundColor: CommonStyles.color.black80 },
});
