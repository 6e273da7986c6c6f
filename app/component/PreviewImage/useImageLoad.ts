import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import { logger } from '@/framework';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import type { WindowSize } from '@/platform/window';
import { SessionService } from '@/service/SessionService';
import { Stopwatch } from './Stopwatch';
import { useLoadTries } from './useLoadTries';

const SLOW_LOAD = 500;

export const fadeIn = (opacity: Animated.Value): void =>
  Animated.timing(opacity, {
    toValue: 1,
    duration: 400,
    easing: Easing.bezier(0, 0, 0.2, 1),
    useNativeDriver: hasNativeDriver,
  }).start();

export const logFailedLoad = (uri: string, elapsedTime: number, errorMessage: string): void =>
  logger.warn({
    action: 'IMAGE_LOADING',
    elapsedTime,
    errorCode: 'ERROR_IMAGE_LOADING',
    errorMessage,
    info: { uri, deviceId: SessionService.deviceId ?? '' },
  });

interface ImageLoad {
  address: string;
  /** Names the image in the log. */
  loggedAddress: string;
  /** Something lies over the image while it loads. Otherwise loading it renders nothing again. */
  showsLoading: boolean;
  onLoad: (size: WindowSize) => void;
}

/** Loads an image, retries on errors, fades it in once it is whole, and logs slow and failed loads. */
export function useImageLoad({ address, loggedAddress, showsLoading, onLoad }: ImageLoad) {
  const { hasFailed, loadKey, tryAgain } = useLoadTries(address);
  const [isLoading, setIsLoading] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  const [watch] = useState(() => new Stopwatch(Date.now()));

  const handlers = {
    onLoadStart: () => {
      if (showsLoading) {
        setIsLoading(true);
        // What lies over the image gives way to it at once.
        opacity.setValue(1);
      }
      const info = { key: loggedAddress };
      logger.info({ action: 'IMAGE_LOADING_DELAY', elapsedTime: watch.elapsed(), info });
      watch.start();
    },
    onLoad: (size: WindowSize) => {
      setIsLoading(false);
      fadeIn(opacity);
      const elapsedTime = watch.elapsed();
      if (elapsedTime > SLOW_LOAD) {
        logger.info({ action: 'IMAGE_LOADING', elapsedTime, info: { key: loggedAddress } });
      }
      onLoad(size);
    },
    onError: () => {
      setIsLoading(false);
      logFailedLoad(loggedAddress, watch.elapsed(), 'Loading image failed');
      watch.start();
      tryAgain();
    },
  };
  return { hasFailed, isLoading, loadKey, opacity, handlers };
}
