import type { ViewStyle } from 'react-native';

/** Style of a view that takes pinches and sideways drags itself. Only browsers have to be told. */
export const sidewaysTouch: ViewStyle = {};
