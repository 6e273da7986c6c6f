import { useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { testID } from '../../../component';
import { useIsInFront } from '../../../component/useIsInFront';
import { VideoPlayer, type VideoPlayerHandle, type VideoPlayerProps } from '../../../platform/VideoPlayer';
import welcomeVideo from './welcome_video.mp4';
import welcomeVideo2 from './welcome_video_2.mp4';

export interface WelcomeVideoProps extends Pick<
  VideoPlayerProps,
  'onReadyForDisplay' | 'onProgress' | 'onError'
> {
  isVideoScreen?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The full-screen video runs twice from its start; from then on only its last part repeats. */
const WHOLE_RUNS = 2;
const LAST_PART = 10;

function useLastPart() {
  const player = useRef<VideoPlayerHandle>(null);
  const [runs, setRuns] = useState(0);
  const repeat = runs < WHOLE_RUNS;
  const onEnd = () => {
    if (repeat) setRuns(runs + 1);
    else player.current?.seek(LAST_PART);
  };
  return { ref: player, repeat, onEnd };
}

/** The welcome page's silent video. It rests while something else is in front. */
export function WelcomeVideo({ isVideoScreen = false, style, ...reports }: WelcomeVideoProps) {
  const isInFront = useIsInFront();
  const lastPart = useLastPart();

  return (
    <View {...testID('welcome_video')} style={style}>
      <VideoPlayer
        {...reports}
        {...(isVideoScreen ? lastPart : { repeat: true })}
        source={isVideoScreen ? welcomeVideo2 : welcomeVideo}
        style={StyleSheet.absoluteFill}
        muted
        paused={!isInFront}
      />
    </View>
  );
}
