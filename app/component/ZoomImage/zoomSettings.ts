import type { ReactNode } from 'react';
import type { LayoutChangeEvent, PanResponderCallbacks, StyleProp, ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import type { TouchPoint } from './touches';
import type { Placement } from './ZoomPosition';

export interface ZoomTarget extends Placement {
  duration?: number;
}

export interface ZoomMove {
  type: 'centerOn' | 'onPanResponderMove' | 'onPanResponderRelease';
  positionX: number;
  positionY: number;
  scale: number;
  /** Between two fingers. */
  zoomCurrentDistance: number;
}

type GestureDecisions = Required<
  Pick<
    PanResponderCallbacks,
    'onMoveShouldSetPanResponder' | 'onPanResponderTerminationRequest' | 'onStartShouldSetPanResponder'
  >
>;

export interface ZoomSettings extends GestureDecisions {
  cropWidth: number;
  /** Of the image at zoom 1. */
  cropHeight: number;
  minScale: number;
  maxScale: number;
  /** The controlled zoom. The parent must update it from `changeScale`, or the next render reverts the zoom. */
  currentScale: number;
  panToMove: boolean;
  pinchToZoom: boolean;
  enableDoubleClickZoom: boolean;
  doubleClickInterval: number;
  longPressTime: number;
  /** A touch that moved less than this is a tap. */
  clickDistance: number;
  maxOverflow: number;
  useNativeDriver: boolean;
  innerTestID: string;
}

export const defaultSettings: ZoomSettings = {
  cropWidth: CommonStyles.width,
  cropHeight: scale(210),
  minScale: 1,
  maxScale: 1.5,
  currentScale: 1,
  panToMove: true,
  pinchToZoom: true,
  enableDoubleClickZoom: true,
  doubleClickInterval: 500,
  longPressTime: 900,
  clickDistance: 0,
  maxOverflow: 300,
  useNativeDriver: false,
  innerTestID: '',
  onStartShouldSetPanResponder: () => true,
  onMoveShouldSetPanResponder: () => false,
  onPanResponderTerminationRequest: () => false,
};

export interface ZoomReports {
  onClick?: (point: TouchPoint) => void;
  onDoubleClick?: (point: TouchPoint) => void;
  onLongPress?: (point: TouchPoint) => void;
  onMove?: (move: ZoomMove) => void;
  /** The zoom was changed by a gesture or by `reset`. */
  changeScale?: (scale: number) => void;
  /** A touch that was no tap has ended; with its horizontal speed in units per millisecond. */
  responderRelease?: (speed: number, scale: number) => void;
  /** How far a drag went past the image's edge. */
  horizontalOuterRangeOffset?: (offset: number) => void;
  layoutChange?: (event: LayoutChangeEvent) => void;
}

export interface ImageViewerProps extends ZoomSettings, ZoomReports {
  /** The image. */
  children?: ReactNode;
  centerOn?: ZoomTarget;
  useHardwareTextureAndroid?: boolean;
  style?: StyleProp<ViewStyle>;
}
