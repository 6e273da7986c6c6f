import { useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { testID } from '@/component';
import { useIsInFront } from '@/component/useIsInFront';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { VideoPlayer, type VideoPlayerHandle, type VideoPlayerProps } from '@/platform/view/VideoPlayer';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import { loaderAnimation } from './loaderAnimation';
import welcomeVideo from './welcome_video.mp4';
import welcomeVideo2 from './welcome_video_2.mp4';

export interface WelcomeVideoProps extends Pick<
  VideoPlayerProps,
  'onReadyForDisplay' | 'onProgress' | 'onError'
> {
  isVideoScreen?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** At its first ends the full-screen video starts again; from then on only its last part repeats. */
const WHOLE_REPEATS = 2;
const LAST_PART = 10;

function useLastPart() {
  const player = useRef<VideoPlayerHandle>(null);
  const ends = useRef(0);
  // The player's own repeating hides the ends on some systems.
  const onEnd = () => {
    ends.current += 1;
    player.current?.seek(ends.current <= WHOLE_REPEATS ? 0 : LAST_PART);
  };
  return { ref: player, onEnd };
}

/** The welcome page's silent video. Pauses while it is covered, and falls back to dish images on an error. */
export function WelcomeVideo({ isVideoScreen = false, style, onError, ...reports }: WelcomeVideoProps) {
  const isInFront = useIsInFront();
  const lastPart = useLastPart();
  const [hasFailed, setHasFailed] = useState(false);

  return (
    <View {...testID('welcome_video')} style={[style, hasFailed && styles.ground]}>
      {hasFailed ? (
        <AnimationPlayer document={loaderAnimation} style={styles.dishes} autoPlay loop />
      ) : (
        <VideoPlayer
          {...reports}
          {...(isVideoScreen ? lastPart : { repeat: true })}
          source={isVideoScreen ? welcomeVideo2 : welcomeVideo}
          style={StyleSheet.absoluteFill}
          muted
          paused={!isInFront}
          onError={() => {
            setHasFailed(true);
            onError?.();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { paddingBottom: scale(28), backgroundColor: Color.Interactive.Default },
  dishes: { flex: 1 },
});
