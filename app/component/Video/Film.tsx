/*
 * Plays the video of one carousel page and reports its progress to the page around it. Player
 * events fill refs for length and position, and from these the component works out whether the
 * video runs, stalls or has ended. Running and stopping are told to the owner in pairs, and the
 * end turns the carousel to the next page. Whether the first frame is there is state of the
 * parent, which this component sets and clears again.
 */
import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { logger } from '@/framework';
import { MediaControlUtil } from '@/platform/native/MediaControlUtil';
import { VideoPlayer } from '@/platform/view/VideoPlayer';
import type { Carousel } from '../Carousel/Carousel';
import { Spinner } from './Spinner';

export interface FilmProps {
  url: string;
  /** Its page's number. */
  index: number;
  /** The last page doesn't move on at its end; without it the carousel goes round. */
  assetLen?: number;
  repeat?: boolean;
  muted: boolean;
  video_has_audio?: boolean | null;
  carouselRef: RefObject<Carousel | null>;
  /** Told when the video runs, with the seconds left. */
  videoAnimationBar?: (seconds: number, index: number) => void;
  /** Told when it no longer runs. */
  onStopAnimation?: () => void;
  /** Told just before the carousel moves on by itself. */
  setIsAuto?: () => void;
  handleSetShowMutedIcon?: (show: boolean) => void;
  innerTestID?: string;
}

interface ShownFilmProps extends FilmProps {
  isPlaying: boolean;
  /**
   * Drops the 1500 ms wait before the spinner: loading then shows it after 0 ms and a stall after
   * 500, against 1500 and 2000 on later visits.
   */
  isFirstVisit: boolean;
  /** The first frame stands there. */
  isReady: boolean;
  setReady: (isReady: boolean) => void;
}

/** In ms. */
const WAITING = { beforeSpinner: 1500, stall: 500, atEnd: 50 };

function useLoadingLog(url: string) {
  // A ref, so that the time noted by begin survives the renders before end reads it. Begun at 1000
  // and ended at 1800, it logs 800.
  const start = useRef(0);
  const log = (action: string, elapsedTime: number) =>
    logger.info({ action, elapsedTime, info: { key: url } });
  return {
    begin() {
      start.current = Date.now();
      log('VIDEO_START_LOADING', 0);
    },
    end: () => log('VIDEO_LOADED', Date.now() - start.current),
  };
}

/** The player of the page that is shown. It goes with the page, and so begins at its start the next time. */
export function Film({ url, index, isPlaying, isReady, ...props }: ShownFilmProps) {
  const { muted, video_has_audio, setReady } = props;
  const duration = useRef(0);
  const position = useRef(0);
  // Lets a run be told once, though progress reports keep coming; a stop resets it.
  const isTold = useRef(false);
  const moveOn = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isStalled, setStalled] = useState(false);
  const loading = useLoadingLog(url);
  const isRunning = isPlaying && !isStalled;

  const tellStop = useEffectEvent(() => {
    isTold.current = false;
    props.onStopAnimation?.();
  });
  // The cleanup does the telling: it runs when isRunning turns false and also on unmount, so the
  // owner hears of a stop in both cases.
  useEffect(() => (isRunning ? () => tellStop() : undefined), [isRunning]);

  useEffect(() => {
    // An unknown audio flag (null) counts as silent. Unmuting during playback gets here too, as
    // muted is a dependency.
    if (isPlaying && isReady && video_has_audio && !muted) MediaControlUtil.pause();
  }, [isPlaying, isReady, video_has_audio, muted]);

  useEffect(
    () => () => {
      // A pending page turn must not fire once this page has gone. The setter has to keep its
      // identity between renders, or this cleanup would run in the middle of playback.
      clearTimeout(moveOn.current);
      setReady(false);
    },
    [setReady],
  );

  const follow = (seconds: number) => {
    // Two reports with the same position mean a stall. The first one that moves again only clears
    // it; isRunning is still false in that call, so the start is told at the next report.
    const stands = seconds === position.current;
    position.current = seconds;
    setStalled(stands);
    if (!isRunning || stands || isTold.current) return;
    isTold.current = true;
    // At second 3 of a 12-second video the owner gets 9.
    props.videoAnimationBar?.(duration.current - seconds, index);
  };
  const end = () => {
    // With 4 pages, index 3 stops here and index 2 goes on to 3. Without assetLen the two are
    // never equal, so every page moves on.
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
          loading.begin();
        }}
        onLoad={(seconds) => {
          duration.current = seconds;
          props.handleSetShowMutedIcon?.(true);
        }}
        onReadyForDisplay={() => {
          setReady(true);
          loading.end();
        }}
        onProgress={follow}
        onEnd={end}
      />
      <Spinner
        isWaiting={!isReady || (isPlaying && isStalled)}
        delay={(isReady ? WAITING.stall : 0) + (props.isFirstVisit ? 0 : WAITING.beforeSpinner)}
      />
    </>
  );
}
