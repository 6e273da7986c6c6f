import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, PreviewImage, Text } from '@/component';
import { useLoadingStatus } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { formatRecentDayTime } from '@/shared/format/dateTime';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { challengeProgress } from '../progress';
import { type ChallengeProgressRecord, type ChallengeView, START_CHALLENGE } from '../type';
import { ChallengeText } from './ChallengeText';

interface OpenChallengeProps {
  challenge: ChallengeView;
  progress: ChallengeProgressRecord | null;
  hasCompletedChallenge: boolean;
  onStart: () => void;
}

const TRACK_WIDTH = scale(324);

function Progress({ progress }: { progress: ChallengeProgressRecord }) {
  const { ratio, text } = challengeProgress(progress);
  return (
    <>
      <View style={styles.track}>
        <View style={[styles.filled, { width: ratio * TRACK_WIDTH }]} />
      </View>
      <View style={styles.figures}>
        <Text style={FontStyle.ParagraphSmallMed}>Challenge Started</Text>
        <Text style={FontStyle.ParagraphSmallMed}>{text}</Text>
      </View>
    </>
  );
}

export function OpenChallenge({ challenge, progress, hasCompletedChallenge, onStart }: OpenChallengeProps) {
  const isStarting = useLoadingStatus(START_CHALLENGE);
  const { bottom } = useSafeAreaInsets();
  const endText = challenge.end_time ? `ENDS ${formatRecentDayTime(challenge.end_time, 'm/d', 3)}` : '';

  return (
    <View style={styles.scene}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {!hasCompletedChallenge && (
          <Text style={styles.band}>{'Start earning rewards, opt in to\na new challenge'}</Text>
        )}
        <View style={styles.column}>
          <PreviewImage
            source={{ uri: challenge.feature_image?.image_url }}
            size="326x217"
            useOriginalUrl
            unUseAnimation
            style={styles.image}
          />
          <ChallengeText challenge={challenge} endText={endText} />
          {progress && <Progress progress={progress} />}
        </View>
      </ScrollView>
      {!progress && (
        <Button
          type="primary"
          loading={isStarting}
          style={[styles.start, { bottom: Math.max(bottom, scale(24)) }]}
          onPress={guarded(onStart)}
        >
          START CHALLENGE
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { flex: 1, backgroundColor: Color.Surface.Banner },
  content: { paddingBottom: scale(120) },
  band: {
    ...FontStyle.HeadingXXSmall,
    paddingVertical: scale(20),
    backgroundColor: Color.Surface.Default,
    textAlign: 'center',
  },
  column: { width: scale(326), alignSelf: 'center' },
  image: { marginVertical: scale(24), overflow: 'hidden', borderRadius: scale(12) },
  track: {
    width: TRACK_WIDTH,
    height: scale(8),
    marginTop: scale(24),
    overflow: 'hidden',
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Default,
  },
  filled: { height: '100%', borderRadius: scale(4), backgroundColor: Color.Surface.Highlight },
  figures: { flexDirection: 'row', justifyContent: 'space-between', marginTop: scale(8) },
  start: { position: 'absolute', width: scale(326), alignSelf: 'center' },
});
