/*
 * Plays a video in the browser's own element and turns its media events into the callbacks that
 * the props name. Playback follows `paused` through an effect, which also starts the video after
 * the mount; the ref's `seek` moves the position.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';
import { Image, View } from 'react-native';
import type { VideoPlayerProps } from './VideoPlayer';

const covering = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const;

/** A browser may block autoplay; the first frame is still shown. */
const play = (video: HTMLVideoElement | null) => void video?.play().catch(() => undefined);

export function VideoPlayer({
  source,
  style,
  muted,
  paused = false,
  repeat = false,
  onLoadStart,
  onLoad,
  onReadyForDisplay,
  onProgress,
  onBuffer,
  onEnd,
  onError,
  testID,
  ref,
}: VideoPlayerProps) {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    if (paused) video.current?.pause();
    else play(video.current);
  }, [paused]);

  // `seek` reads `paused`, so the handle is made again when that changes.
  useImperativeHandle(
    ref,
    () => ({
      seek(second) {
        if (!video.current) return;
        video.current.currentTime = second;
        // A video that has ended doesn't go on by itself from its new position.
        if (!paused) play(video.current);
      },
    }),
    [paused],
  );

  return (
    <View testID={testID} style={style}>
      <video
        ref={video}
        src={typeof source === 'string' ? source : Image.resolveAssetSource(source).uri}
        style={covering}
        muted={muted}
        loop={repeat}
        playsInline
        onLoadStart={onLoadStart}
        onLoadedMetadata={({ currentTarget }) => onLoad?.(currentTarget.duration)}
        onLoadedData={onReadyForDisplay}
        onTimeUpdate={({ currentTarget }) => onProgress?.(currentTarget.currentTime)}
        onWaiting={() => onBuffer?.(true)}
        onCanPlay={() => {
          // This event comes again after a wait for data, so `onReadyForDisplay` can be called
          // more than once.
          onReadyForDisplay?.();
          onBuffer?.(false);
        }}
        onEnded={onEnd}
        onError={onError}
      />
    </View>
  );
}
