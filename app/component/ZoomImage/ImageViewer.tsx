/*
 * Turns touches into a zoom and a position for its children, and reports them to a parent that
 * holds the current zoom. A touch starts with a snapshot of the position; moves pan with one
 * finger or pinch with two, and the end schedules a click or settles the image within its bounds.
 * The position object takes target numbers at once while its animated values catch up. It must
 * hold a new zoom before the parent is told, because an update with a different zoom animates the
 * image to the parent's value.
 */
import { Component } from 'react';
import {
  Animated,
  PanResponder,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type PanResponderGestureState,
} from 'react-native';
import { sidewaysTouch } from '@/platform/view/sidewaysTouch';
import { testID } from '../testID';
import { panSideways } from './panSideways';
import { centreX, distanceOf, pointOf, twoFingers } from './touches';
import { ZoomPosition } from './ZoomPosition';
import { defaultSettings, type ImageViewerProps, type ZoomMove, type ZoomTarget } from './zoomSettings';

/** What is known of a touch while it lasts. */
interface Touch {
  /**
   * The placement when the touch began: settle goes back to startX after too high a zoom, and
   * pinch compares with startScale.
   */
  startScale: number;
  startX: number;
  dx: number;
  dy: number;
  movedX: number;
  movedY: number;
  fingerDistance?: number;
  /** A double tap or a long press was reported; the rest of the touch is ignored. */
  isSpent: boolean;
}

const longPressSlack = 5;
const settleTime = 100;
const unitsPerZoom = 200;

/**
 * An image to zoom with two fingers or a double tap. Its top edge stays in place and the viewer grows with the zoom.
 * Gestures only change animated values and never re-render the component.
 */
export class ImageViewer extends Component<ImageViewerProps> {
  static readonly defaultProps = defaultSettings;

  private readonly position = new ZoomPosition();
  /**
   * Must come after position, which newTouch reads while the fields are being initialised.
   */
  private touch: Touch = this.newTouch();
  private pinchCentre = 0;
  private overflow = 0;
  /**
   * When the last one-finger touch began; 0 stands for none, since the clock is then far beyond
   * the double tap's interval.
   */
  private lastTapStart = 0;
  private pendingTap?: ReturnType<typeof setTimeout>;
  private pendingLongPress?: ReturnType<typeof setTimeout>;

  private readonly responder = PanResponder.create({
    onStartShouldSetPanResponder: (...touch) => this.props.onStartShouldSetPanResponder(...touch),
    onMoveShouldSetPanResponder: (...touch) => this.props.onMoveShouldSetPanResponder(...touch),
    onPanResponderTerminationRequest: (...touch) => this.props.onPanResponderTerminationRequest(...touch),
    onPanResponderGrant: (event) => this.start(event),
    onPanResponderMove: (event, gesture) => this.move(event, gesture),
    onPanResponderRelease: (event, gesture) => this.release(event, gesture),
    // Another view took the touch over, so it settles but can't become a click.
    onPanResponderTerminate: (_event, { vx }) => this.touch.isSpent || this.settle(vx),
  });

  override componentDidMount() {
    if (this.props.centerOn) this.centerOn(this.props.centerOn);
  }

  override componentDidUpdate({ centerOn: before }: ImageViewerProps) {
    const { centerOn: target, currentScale } = this.props;
    // Compared number by number, so an equal target in a new object doesn't restart the animation.
    // currentScale is checked last and wins: a target with another zoom is replaced by changeSale.
    const isNew = target?.x !== before?.x || target?.y !== before?.y || target?.scale !== before?.scale;
    if (target && isNew) this.centerOn(target);
    if (currentScale !== this.position.scale) this.changeSale(currentScale);
  }

  override componentWillUnmount() {
    clearTimeout(this.pendingTap);
    clearTimeout(this.pendingLongPress);
  }

  centerOn({ x, y, scale, duration }: ZoomTarget) {
    this.moveTo({ x, y, scale }, duration || 300);
  }

  changeSale(scale: number) {
    this.moveTo({ scale, x: 0, y: this.topAligned(scale) }, 300);
  }

  reset() {
    this.position.set({ scale: 1, x: 0, y: 0 });
    this.props.changeScale?.(1);
  }

  private moveTo(placement: Partial<ZoomTarget>, duration: number) {
    const { useNativeDriver } = this.props;
    // The end is reported only if the animation finishes; one that a new touch's movement
    // interrupts stays silent.
    this.position.moveTo(placement, duration, useNativeDriver, () => this.reportMove('centerOn'));
  }

  private newTouch(): Touch {
    const { scale, x } = this.position;
    return { startScale: scale, startX: x, dx: 0, dy: 0, movedX: 0, movedY: 0, isSpent: false };
  }

  /** The y that keeps the image's top edge in place. */
  private topAligned(scale: number) {
    // With a cropHeight of 200 and a minScale of 1, the layer at zoom 1.5 is 300 high. Scaling
    // about its middle lifts the top edge by 75, and y = 50, itself scaled by 1.5, brings it back.
    return (this.props.cropHeight / 2) * (scale - this.props.minScale);
  }

  private reportMove(type: ZoomMove['type']) {
    const { x, y, scale } = this.position;
    const zoomCurrentDistance = this.touch.fingerDistance ?? 0;
    this.props.onMove?.({ type, positionX: x, positionY: y, scale, zoomCurrentDistance });
  }

  private start(event: GestureResponderEvent) {
    // A second touch cancels the click that the first one left waiting.
    clearTimeout(this.pendingTap);
    clearTimeout(this.pendingLongPress);
    this.touch = this.newTouch();
    const point = pointOf(event);
    this.pendingLongPress = setTimeout(() => {
      this.touch.isSpent = true;
      this.props.onLongPress?.(point);
    }, this.props.longPressTime);

    const fingers = twoFingers(event);
    if (fingers) {
      this.pinchCentre = centreX(fingers) - this.props.cropWidth / 2;
    } else if (Date.now() - this.lastTapStart < this.props.doubleClickInterval) {
      this.doubleTap(event);
    } else {
      this.lastTapStart = Date.now();
    }
  }

  private doubleTap(event: GestureResponderEvent) {
    clearTimeout(this.pendingLongPress);
    // Makes a third quick tap the first of a new pair.
    this.lastTapStart = 0;
    this.touch.isSpent = true;
    this.props.onDoubleClick?.(pointOf(event));
    if (!this.props.enableDoubleClickZoom) return;

    const { cropHeight, maxScale, useNativeDriver, changeScale } = this.props;
    const scale = this.position.scale === 1 ? maxScale : 1;
    // The new zoom is stored before changeScale is called, so the parent's answer matches it and
    // starts no second animation.
    this.position.moveTo({ scale, x: 0, y: (cropHeight / 2) * (scale - 1) }, settleTime, useNativeDriver);
    this.reportMove('centerOn');
    changeScale?.(scale);
  }

  private move(event: GestureResponderEvent, { dx, dy }: PanResponderGestureState) {
    const { touch } = this;
    if (touch.isSpent) return;
    const stepX = dx - touch.dx;
    const stepY = dy - touch.dy;
    // Kept up to date during a pinch too; otherwise the first step after lifting one finger would
    // contain the pinch's movement.
    Object.assign(touch, { dx, dy });

    const fingers = twoFingers(event);
    if (fingers) {
      clearTimeout(this.pendingLongPress);
      if (this.props.pinchToZoom) this.pinch(distanceOf(fingers));
    } else {
      touch.movedX += stepX;
      touch.movedY += stepY;
      const moved = Math.max(Math.abs(touch.movedX), Math.abs(touch.movedY));
      if (moved > longPressSlack) clearTimeout(this.pendingLongPress);
      if (this.props.panToMove) this.pan(stepX, stepY);
    }
    this.reportMove('onPanResponderMove');
  }

  private pan(stepX: number, stepY: number) {
    const { cropWidth, maxOverflow, maxScale, horizontalOuterRangeOffset } = this.props;
    const { x, y, scale } = this.position;
    const overflowBefore = this.overflow;
    const limit = this.position.sideLimit(cropWidth);
    const next = panSideways({ x, overflow: overflowBefore }, stepX, { scale, limit, maxOverflow });

    this.overflow = next.overflow;
    // The image follows a vertical drag only while its zoom is above maxScale; below that the top
    // edge stays put. The step is divided by the zoom because the translation is scaled with the
    // image.
    this.position.set({ x: next.x, y: scale > 1 && scale > maxScale ? y + stepY / scale : y });
    // Also called when the overflow has just returned to 0, so the parent gets that last value.
    if (next.overflow || overflowBefore) horizontalOuterRangeOffset?.(next.overflow);
  }

  private pinch(distance: number) {
    const { fingerDistance, startScale } = this.touch;
    this.touch.fingerDistance = distance;
    // The first distance of a touch is only the base for the next one.
    if (fingerDistance === undefined) return;

    const { cropWidth, minScale, maxScale, changeScale } = this.props;
    const { scale: scaleBefore, x: xBefore } = this.position;
    const scale = Math.max(minScale, scaleBefore + (distance - fingerDistance) / unitsPerZoom);
    // The sideways position follows the pinch only if the touch began at maxScale or above;
    // otherwise the image is centred. With a centre of -37.5 and a zoom from 1.5 to 2, the shift
    // is -37.5 * 0.5 / 2 = -9.375, so x grows by 9.375 before clamping.
    const growsFurther = startScale >= maxScale && scale >= startScale;
    const shift = (this.pinchCentre * (scale - scaleBefore)) / scale;
    this.position.set({ scale, y: this.topAligned(scale) });
    // A separate step, since clampX takes its limit from the zoom just set: for a width of 375
    // that is 93.75 at zoom 2, but 62.5 at 1.5.
    this.position.set({ x: growsFurther ? this.position.clampX(xBefore - shift, cropWidth) : 0 });
    changeScale?.(scale);
  }

  private release(event: GestureResponderEvent, { dx, dy, vx }: PanResponderGestureState) {
    clearTimeout(this.pendingLongPress);
    if (this.touch.isSpent) return;

    const { clickDistance, doubleClickInterval } = this.props;
    // Strictly less, so with a clickDistance of 0 a touch settles instead of becoming a click.
    const isTap = event.nativeEvent.changedTouches.length === 1 && Math.hypot(dx, dy) < clickDistance;
    if (!isTap) return this.settle(vx);
    const point = pointOf(event);
    // Waits out the interval in which a second tap could still make this a double tap.
    this.pendingTap = setTimeout(() => this.props.onClick?.(point), doubleClickInterval);
  }

  private settle(speed: number) {
    clearTimeout(this.pendingLongPress);
    const { cropWidth, maxScale, useNativeDriver, changeScale, responderRelease } = this.props;
    const { scale, x, y } = this.position;
    // Receives the zoom as the fingers left it, before it is cut to maxScale.
    responderRelease?.(speed, scale);

    if (scale > maxScale) {
      // Jumps without animation and drops the sideways movement made since the touch began.
      this.position.set({ scale: maxScale, x: this.touch.startX, y: this.topAligned(maxScale) });
      changeScale?.(maxScale);
    } else {
      const rest = scale > 1 ? { x: this.position.clampX(x, cropWidth), y } : { x: 0, y: 0 };
      this.position.moveTo(rest, settleTime, useNativeDriver);
    }
    // Reset without a call to horizontalOuterRangeOffset; responderRelease has already told the
    // parent that the drag is over.
    this.overflow = 0;
    this.reportMove('onPanResponderRelease');
  }

  private layerHeight() {
    const { cropHeight, minScale, maxScale } = this.props;
    // Equal bounds leave no range to interpolate over, so the height is a fixed number.
    if (minScale === maxScale) return minScale * cropHeight;
    return this.position.animated.heightScale.interpolate({
      inputRange: [minScale, maxScale],
      outputRange: [minScale * cropHeight, maxScale * cropHeight],
    });
  }

  override render() {
    const { cropWidth, cropHeight, style, innerTestID, children, layoutChange } = this.props;
    // In the transform below the translations follow the scale and are enlarged by it: x = 10
    // moves the image by 15 at zoom 1.5. This is why steps and limits are divided by the zoom.
    const { scale, x, y } = this.position.animated;
    return (
      <View
        {...testID(innerTestID)}
        {...this.responder.panHandlers}
        style={[styles.frame, { width: cropWidth }, style]}
      >
        {/* Two views, because one can't mix the native driver with an animated height. */}
        <Animated.View style={{ height: this.layerHeight() }}>
          <Animated.View
            renderToHardwareTextureAndroid={this.props.useHardwareTextureAndroid}
            style={{ height: '100%', transform: [{ scale }, { translateX: x }, { translateY: y }] }}
          >
            <View style={{ width: cropWidth, height: cropHeight }} onLayout={layoutChange}>
              {children}
            </View>
          </Animated.View>
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  frame: { ...sidewaysTouch, alignItems: 'center', overflow: 'hidden', backgroundColor: 'transparent' },
});
