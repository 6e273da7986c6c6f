import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { logger } from '@/framework';
import { MediaControlUtil } from '@/platform/native/MediaControlUtil';
import { isIos } from '@/platform/os';
import { VideoPlayer } from '@/platform/view/VideoPlayer';
import type { Carousel } from '../Carousel/Carousel';
import { Spinner } from './Spinner';

export interface PlaybackProps {
  url: string;
  /** The index of this page. */
  index: number;
  /** The number of pages. When given, the carousel stops at the last page; otherwise it loops. */
  assetLen?: number;
  repeat?: boolean;
  muted: boolean;
  video_has_audio?: boolean | null;
  carouselRef: RefObject<Carousel | null>;
  /** Called when playback starts or resumes, with the seconds left. */
  videoAnimationBar?: (seconds: number, index: number) => void;
  /** Called when playback stops. */
  onStopAnimation?: () => void;
  /** Told just before the carousel moves on by itself. */
  setIsAuto?: () => void;
  handleSetShowMutedIcon?: (show: boolean) => void;
  innerTestID?: string;
}

interface ActiveVideoProps extends PlaybackProps {
  isPlaying: boolean;
  isFirstVisit: boolean;
  /** Whether the first frame is displayed. */
  isReady: boolean;
  setReady: (isReady: boolean) => void;
  /** Whether the video's length is known, from now or from an earlier showing. */
  isLengthKnown: boolean;
  setLengthKnown: (isKnown: boolean) => void;
}

/** In ms. */
const WAITING = { beforeSpinner: 1500, stall: 500, atEnd: 50 };

/** In seconds. An iPhone's player also waits for data once it has played all there is. */
const LAST_PART = 1;

function useLoadingLog(url: string) {
  const start = useRef(0);
  const log = (action: string, elapsedTime: number) =>
    logger.info({ action, elapsedTime, info: { key: url } });
  return {
    begin() {
      start.current = Date.now();
      log('VIDEO_START_LOADING', 0);
    },
    end() {
      if (start.current > 0) log('VIDEO_LOADED', Date.now() - start.current);
      start.current = 0;
    },
  };
}

/** The player of the current page. It unmounts when the page changes, so the video restarts the next time. */
export function ActiveVideo({ url, index, isPlaying, isReady, isLengthKnown, ...props }: ActiveVideoProps) {
  const { muted, video_has_audio, setReady } = props;
  const duration = useRef(0);
  const position = useRef(0);
  const isStartReported = useRef(false);
  const moveOn = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isStalled, setStalled] = useState(false);
  const loading = useLoadingLog(url);
  const isRunning = isPlaying && !isStalled;

  // An iPhone's loading time runs from when the length is known to the first movement.
  const beginLoading = useEffectEvent(() => loading.begin());
  useEffect(() => {
    if (isIos && isLengthKnown) beginLoading();
  }, [isLengthKnown]);

  const reportStop = useEffectEvent(() => {
    isStartReported.current = false;
    props.onStopAnimation?.();
  });
  useEffect(() => (isRunning ? () => reportStop() : undefined), [isRunning]);

  useEffect(() => {
    if (isPlaying && isReady && video_has_audio && !muted) MediaControlUtil.pause();
  }, [isPlaying, isReady, video_has_audio, muted]);

  useEffect(
    () => () => {
      clearTimeout(moveOn.current);
      setReady(false);
    },
    [setReady],
  );

  const follow = (seconds: number) => {
    const hasMoved = seconds !== position.current;
    position.current = seconds;
    if (isIos && seconds > 0) loading.end();
    if (!isRunning || !hasMoved || isStartReported.current) return;
    isStartReported.current = true;
    props.videoAnimationBar?.(duration.current - seconds, index);
  };
  const noteBuffering = (isBuffering: boolean) =>
    setStalled(isBuffering && position.current < duration.current - LAST_PART);
  const end = () => {
    if (index + 1 === props.assetLen) return;
    props.setIsAuto?.();
    moveOn.current = setTimeout(() => props.carouselRef.current?.animateToPage(index + 1), WAITING.atEnd);
  };

  return (
    <>
      <VideoPlayer
        source={url}
        muted={muted}
        paused={!isPlaying}
        repeat={props.repeat}
        testID={props.innerTestID}
        style={StyleSheet.absoluteFill}
        onLoadStart={() => {
          props.handleSetShowMutedIcon?.(false);
          if (!isIos) loading.begin();
        }}
        onLoad={(seconds) => {
          duration.current = seconds;
          props.setLengthKnown(true);
          if (!isIos) loading.end();
          props.handleSetShowMutedIcon?.(true);
        }}
        onReadyForDisplay={() => setReady(true)}
        onProgress={follow}
        onBuffer={noteBuffering}
        onEnd={end}
      />
      <Spinner
        isWaiting={!isReady || (isPlaying && isStalled)}
        delay={(isReady ? WAITING.stall : 0) + (props.isFirstVisit ? 0 : WAITING.beforeSpinner)}
      />
    </>
  );
}
