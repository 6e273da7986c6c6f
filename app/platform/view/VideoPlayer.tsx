import { useImperativeHandle, useRef, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Video, { ViewType, type ReactVideoSource, type VideoRef } from 'react-native-video';

export interface VideoPlayerHandle {
  /** Goes on from that second, also after the end. */
  seek(second: number): void;
}

export interface VideoPlayerProps {
  /** An address, or a video that ships with the app. */
  source: number | string;
  /** The box that the video covers. */
  style?: StyleProp<ViewStyle>;
  muted?: boolean;
  paused?: boolean;
  repeat?: boolean;
  onLoadStart?: () => void;
  /** Gets the length in seconds. */
  onLoad?: (duration: number) => void;
  /** A frame can be shown: the first one, and on some systems again after each wait for data. */
  onReadyForDisplay?: () => void;
  /** Gets the position in seconds, several times a second while the video moves. */
  onProgress?: (position: number) => void;
  /** The video has to wait for its data, or has it again. An iPhone also reports a wait at the end. */
  onBuffer?: (isBuffering: boolean) => void;
  /** With `repeat` an iPhone reports every end, an Android phone the first one, and a browser none. */
  onEnd?: () => void;
  onError?: () => void;
  testID?: string;
  ref?: Ref<VideoPlayerHandle>;
}

// The library takes a shipped file's number here, and its types don't say so.
const shipped = (uri: unknown) => ({ uri }) as ReactVideoSource;

export function VideoPlayer({ source, muted, onLoad, onProgress, onBuffer, ref, ...rest }: VideoPlayerProps) {
  const video = useRef<VideoRef>(null);
  useImperativeHandle(ref, () => ({ seek: (second) => video.current?.seek(second) }), []);

  return (
    <Video
      {...rest}
      ref={video}
      source={shipped(source)}
      resizeMode="cover"
      muted={muted}
      disableFocus={muted}
      preventsDisplaySleepDuringVideoPlayback={!muted}
      ignoreSilentSwitch="obey"
      // Android's other kind of view neither moves nor fades with its page.
      viewType={ViewType.TEXTURE}
      shutterColor="transparent"
      onLoad={({ duration }) => onLoad?.(duration)}
      onProgress={({ currentTime }) => onProgress?.(currentTime)}
      onBuffer={({ isBuffering }) => onBuffer?.(isBuffering)}
    />
  );
}
