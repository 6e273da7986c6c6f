import { Children, cloneElement, createRef, isValidElement, PureComponent, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { PagingScrollView } from '@/platform/view/PagingScrollView';
import { testID } from '../testID';
import { Arrows } from './Arrows';
import { normalisePage, restingSlot } from './pages';

export interface CarouselProps {
  /** The pages, each as wide as the carousel. A looping carousel sets `disabled` on the slots where it never stops. */
  children?: ReactNode;
  /** Its measured width is the width of a page. */
  style?: StyleProp<ViewStyle>;
  isLoop?: boolean;
  /** Jumps instead of sliding. */
  disabledAnimation?: boolean;
  /** Turns swiping off: only the parent, the arrows and the timers change the page. */
  disabledScroll?: boolean;
  /** Moves on `delay` milliseconds after each stop. */
  autoplay?: boolean;
  delay?: number;
  /** Moves on every `repeatInterval` seconds, from the start. */
  isRepeat?: boolean;
  repeatInterval?: number;
  showArrow?: boolean;
  onScrollEnd?: (page: number) => void;
  innerTestID?: string;
}

interface Size {
  width: number;
  height: number;
}

const defaults = { isLoop: true, delay: 4000, showArrow: true };

/** Pages to swipe through, one at a time. */
export class Carousel extends PureComponent<CarouselProps, Size> {
  static readonly defaultProps = defaults;

  override readonly state: Size = { width: 0, height: 0 };

  private readonly strip = createRef<ScrollView>();
  private page = 0;
  private offset = 0;
  private headingPage = 0;
  /** The slot to which the strip jumped in order to slide on from there. */
  private launchSlot?: number;
  private isUntouched = true;
  private wasArrowTapped = false;
  private placing?: ReturnType<typeof setTimeout>;
  private autoplaying?: ReturnType<typeof setTimeout>;
  private repeating?: ReturnType<typeof setTimeout>;

  private get pages() {
    return Children.toArray(this.props.children);
  }

  private get pageCount() {
    return this.pages.length;
  }

  private get loops() {
    return this.pageCount > 1 && !!this.props.isLoop && !this.props.disabledAnimation;
  }

  override componentDidMount() {
    this.armRepeat();
  }

  override componentDidUpdate() {
    if (!this.props.isRepeat) clearTimeout(this.repeating);
  }

  override componentWillUnmount() {
    this.stopTimers();
    clearTimeout(this.placing);
  }

  /** Moves to a page with a slide, and reports it. */
  readonly animateToPage = (wanted: number) => {
    const page = this.normalise(wanted);
    this.props.onScrollEnd?.(page);
    this.stopTimers();
    if (page !== this.page) this.slideTo(page);
    this.page = page;
    this.armAutoplay();
  };

  /** Puts a page in place at once. */
  readonly placeCritical = (page: number) => {
    this.page = page;
    this.jumpToSlot(restingSlot(page, this.pageCount, this.loops));
  };

  /** Scrolls without changing the current page, which is updated when scrolling next ends. */
  readonly scrollTo = (offset: number, animated = true) => {
    this.strip.current?.scrollTo({ x: offset, animated: animated && !this.props.disabledAnimation });
  };

  /** Handles a press on an arrow. */
  readonly arrowHandle = (isLeft = false) => {
    const next = this.page + (isLeft ? -1 : 1);
    const target = this.normalise(next);
    this.isUntouched = false;
    this.wasArrowTapped = true;
    if (this.props.isLoop || target === next) this.animateToPage(target);
  };

  private normalise(page: number) {
    return normalisePage(page, this.pageCount);
  }

  private jumpToSlot(slot: number) {
    this.scrollTo(slot * this.state.width, false);
  }

  private launchFrom(slot: number) {
    this.launchSlot = slot;
    this.jumpToSlot(slot);
  }

  /** When looping, first jumps to the copy of the page from which the slide goes in the right direction. */
  private slideTo(page: number) {
    const last = this.pageCount - 1;
    if (page === 0 && this.loops && this.page !== last) this.launchFrom(this.pageCount + 1);
    if (this.page === 0 && (page === 1 || page !== last)) this.launchFrom(0);
    this.scrollTo(restingSlot(page, this.pageCount, this.loops) * this.state.width);
  }

  private readonly stopTimers = () => {
    clearTimeout(this.autoplaying);
    clearTimeout(this.repeating);
  };

  private armAutoplay() {
    if (!this.props.autoplay || this.pageCount < 2) return;
    this.stopTimers();
    this.autoplaying = setTimeout(() => {
      const next = this.normalise(this.page + 1);
      const mayWrap = this.props.isLoop || this.props.disabledAnimation;
      if (next !== 0 || mayWrap) this.animateToPage(next);
    }, this.props.delay);
  }

  private armRepeat() {
    const { isRepeat, repeatInterval } = this.props;
    if (!isRepeat || !repeatInterval || this.pageCount < 2) return;
    clearTimeout(this.repeating);
    this.repeating = setTimeout(() => {
      this.animateToPage(this.page + 1);
      this.armRepeat();
    }, repeatInterval * 1000);
  }

  private readonly measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    this.setState({ width: layout.width, height: layout.height }, () => {
      clearTimeout(this.placing);
      this.placing = setTimeout(() => this.placeCritical(0), 1);
    });
  };

  private readonly follow = (offset: number) => {
    const position = offset / this.state.width;
    this.headingPage = this.normalise(offset > this.offset ? Math.ceil(position) : Math.floor(position));
    this.offset = offset;
  };

  private readonly settle = (offset: number) => {
    const slot = Math.round(offset / this.state.width);
    // An iPhone reports the end of a jump too, while the slide that follows it is under way.
    const isLaunch = slot === this.launchSlot;
    this.launchSlot = undefined;
    if (isLaunch) return;

    const pageBefore = this.page;
    const page = this.normalise(slot);
    this.placeCritical(page);
    this.armAutoplay();
    this.armRepeat();

    const hasNotLeftStart = this.isUntouched && page === 0 && this.headingPage === 0;
    if (!this.wasArrowTapped && (page === pageBefore || hasNotLeftStart)) return;
    this.props.onScrollEnd?.(page);
    this.wasArrowTapped = false;
    this.isUntouched = false;
  };

  private renderSlots() {
    const { pages, pageCount } = this;
    if (!this.loops) return pages;
    return [...pages, ...pages.slice(0, 2)].map((page, slot) =>
      isValidElement<{ disabled?: boolean }>(page)
        ? cloneElement(page, { key: slot, disabled: slot === 0 || slot === pageCount + 1 })
        : page,
    );
  }

  override render() {
    const { style, disabledScroll = false, showArrow = true, innerTestID = '' } = this.props;
    const { width, height } = this.state;
    const slots = this.renderSlots();
    return (
      <View style={[styles.frame, style]} onLayout={this.measure}>
        <PagingScrollView
          ref={this.strip}
          {...testID(innerTestID)}
          scrollEnabled={!disabledScroll}
          contentContainerStyle={{ width: width * slots.length, height }}
          onDragStart={this.stopTimers}
          onOffset={this.follow}
          onSettle={this.settle}
        >
          {slots}
        </PagingScrollView>
        <Arrows showArrow={showArrow} arrowHandle={this.arrowHandle} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
