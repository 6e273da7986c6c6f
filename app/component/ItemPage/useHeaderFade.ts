import { useCallback, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/** The height of the images and videos with which an item's page begins. */
export const MEDIA_HEIGHT = scale(318);

const { headerHeight, headerPaddingBottom } = CommonStyles;
const headerReach = headerHeight + headerPaddingBottom;

function getHeaderOpacity(offset: number, mediaHeight: number): number {
  const overlap = offset + headerReach - mediaHeight;
  if (overlap <= 0) return 0;
  if (overlap >= headerReach / 2) return 1;
  return Number((overlap / headerHeight / 2).toFixed(2)) * 2 + 0.1;
}

/** The header turns white as the media scroll away under it, and videos play only while a third of them shows. */
export function useHeaderFade(mediaHeight = MEDIA_HEIGHT) {
  const [opacity, setOpacity] = useState(0);
  const [isAutoScroll, setAutoScroll] = useState(true);

  const onScroll = useCallback(
    ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
      setOpacity(getHeaderOpacity(contentOffset.y, mediaHeight));
      setAutoScroll(contentOffset.y < (mediaHeight * 2) / 3);
    },
    [mediaHeight],
  );

  return { opacity, showWhiteBgIcon: opacity < 1, isAutoScroll, onScroll };
}
