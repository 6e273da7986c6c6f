import { useEffect, useState } from 'react';
import { isAndroid } from '@/platform/os';
import type { WindowSize } from '@/platform/window';
import { getUrlImgSize } from './getUrlImgSize';

/** The size in pixels of the image at an address, once it is known. */
export function useNaturalSize(address: string, isWanted: boolean) {
  const [known, setKnown] = useState<{ address: string; size: WindowSize }>();

  useEffect(() => {
    if (!isAndroid || !isWanted || !address) {
      return undefined;
    }
    let isCurrent = true;
    void getUrlImgSize(address).then((size) => {
      if (isCurrent) setKnown({ address, size });
    });
    return () => {
      isCurrent = false;
    };
  }, [address, isWanted]);

  return {
    size: isWanted && known?.address === address && known.size.width > 0 ? known.size : undefined,
    /** On iOS the load event carries the size. */
    noteLoadedSize: (size: WindowSize) => {
      if (!isAndroid && isWanted) setKnown({ address, size });
    },
  };
}
