import { type NativeTouchEvent, View, type ViewProps } from 'react-native';

export interface TouchFilterProps extends ViewProps {
  /** Asked with every touch, before a control gets it. When it returns true, none does. */
  endsTouch: (touch: NativeTouchEvent) => boolean;
}

export const TouchFilter = ({ endsTouch, ...rest }: TouchFilterProps) => (
  <View {...rest} onStartShouldSetResponderCapture={({ nativeEvent }) => endsTouch(nativeEvent)} />
);
