import { View, type ViewProps } from 'react-native';

export interface PositionedViewProps extends Omit<ViewProps, 'onLayout'> {
  /** Gets the view's top inside its parent, and again whenever the view moves. */
  onPosition: (y: number) => void;
}

export const PositionedView = ({ onPosition, ...rest }: PositionedViewProps) => (
  <View {...rest} onLayout={({ nativeEvent }) => onPosition(nativeEvent.layout.y)} />
);
