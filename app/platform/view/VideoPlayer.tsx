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
  /** The first frame can be shown. */
  onReadyForDisplay?: () => void;
  /** Gets the position in seconds, several times a second. */
  onProgress?: (position: number) => void;
  /** Each end counts, also of a video that repeats. */
  onEnd?: () => void;
  onError?: () => void;
  testID?: string;
  ref?: Ref<VideoPlayerHandle>;
}

// The library takes a shipped file's number here, and its types don't say so.
const shipped = (uri: unknown) => ({ uri }) as ReactVideoSource;

export function VideoPlayer({ source, muted, onLoad, onProgress, ref, ...rest }: VideoPlayerProps) {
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
      ignoreSilentSwitch="obey"
      // Android's other kind of view neither moves nor fades with its page.
      viewType={ViewType.TEXTURE}
      shutterColor="transparent"
      onLoad={({ duration }) => onLoad?.(duration)}
      onProgress={({ currentTime }) => onProgress?.(currentTime)}
    />
  );
}
