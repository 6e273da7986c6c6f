import type { ReactNode, Ref } from 'react';
import type { ScrollView as PlainScrollView, StyleProp, ViewStyle } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

export interface PagingScrollViewProps {
  ref?: Ref<PlainScrollView>;
  testID?: string;
  accessible?: boolean;
  accessibilityLabel?: string;
  /** Whether the user can swipe. */
  scrollEnabled: boolean;
  contentContainerStyle: StyleProp<ViewStyle>;
  children: ReactNode;
  onDragStart: () => void;
  onOffset: (offset: number) => void;
  /** The strip has come to rest after a swipe. */
  onSettle: (offset: number) => void;
}

/** A horizontal strip that always rests on a page as wide as itself. */
export const PagingScrollView = ({ onDragStart, onOffset, onSettle, ...rest }: PagingScrollViewProps) => (
  <ScrollView
    {...rest}
    horizontal
    pagingEnabled
    bounces={false}
    showsHorizontalScrollIndicator={false}
    automaticallyAdjustContentInsets={false}
    scrollEventThrottle={16}
    onScrollBeginDrag={onDragStart}
    onScroll={({ nativeEvent }) => onOffset(nativeEvent.contentOffset.x)}
    onMomentumScrollEnd={({ nativeEvent }) => onSettle(nativeEvent.contentOffset.x)}
  />
);
