/*
 * Draws a banner for the open challenge that leads to the challenges screen. Whether progress data
 * is present decides between two states: an invitation with a chevron, or an end date with a
 * progress bar. The viewed event sits inside the banner, so it is mounted only when there is a
 * challenge to show.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Chevron16, PreviewImage, testID, Text } from '@/component';
import { challengeProgress, ChallengesCLickSource, ChallengesPageSource } from '@/module/challenges';
import type { ChallengeProgressRecord, GetOpenChallengeResponse } from '@/module/challenges/type';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { sendClick } from '../../sectionEvents';
import { HomeModuleName } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { sectionStyles } from '../Section';

/**
 * Both states of the banner lead here. The click is sent after the navigation call and carries no
 * attributes beyond the module name.
 */
function openChallenges(): void {
  Navigation.switch('Challenges', {
    pageSource: ChallengesPageSource.HomePage,
    clickSource: ChallengesCLickSource.HomePageBanner,
  });
  sendClick(HomeModuleName.CHALLENGES);
}

/**
 * The ratio is a fraction and is turned into a percentage of the track: 0.25 fills a quarter of
 * it. Both the bar and the caption come from one challengeProgress result, so they agree.
 */
function Progress({ progress }: { progress: ChallengeProgressRecord }) {
  const { ratio, text } = challengeProgress(progress);
  return (
    <>
      <View style={styles.track}>
        <View style={[styles.filled, { width: `${ratio * 100}%` }]} />
      </View>
      <View style={styles.captions}>
        <Text style={styles.caption}>Challenge Started</Text>
        <Text style={styles.caption}>{text}</Text>
      </View>
    </>
  );
}

/** Invites to the open challenge, or shows how far the customer has come in it. */
export function ChallengesBanner({ data }: { data: GetOpenChallengeResponse }) {
  const { open_challenge: challenge, challenge_process: progress } = data;
  // Progress alone isn't enough to show the banner; without an open challenge nothing is rendered,
  // whatever else the data holds.
  if (!challenge) return null;
  // Used only once there is progress, as the invitation has no end date in its text.
  const end = challenge.end_time ? FormatUtil.formatRecentDayTime(challenge.end_time, 'm/d', 3) : '';
  return (
    <Pressable
      {...testID('challenge_banner_on_home_page')}
      role="button"
      style={[sectionStyles.card, sectionStyles.inset, styles.card]}
      onPress={openChallenges}
    >
      <View style={sectionStyles.line}>
        <View style={styles.texts}>
          <Text style={sectionStyles.eyebrow}>{progress ? `ENDS ${end}` : 'OPT IN TO EARN REWARDS'}</Text>
          <Text style={FontStyle.HeadingXXSmall}>{challenge.header}</Text>
        </View>
        <PreviewImage source={{ uri: challenge.feature_icon?.image_url }} size="50x50" />
        {!progress && <Chevron16 />}
      </View>
      {progress && <Progress progress={progress} />}
      <ModuleViewedEventComponent moduleName={HomeModuleName.CHALLENGES} />
    </Pressable>
  );
}

/**
 * The track hides its overflow, which gives the filled part the same rounded ends and cuts off
 * anything wider than the track. The texts take all the free width, which pushes the icon and
 * chevron to the right.
 */
const styles = StyleSheet.create({
  card: { marginTop: scale(16) },
  texts: { flex: 1, gap: scale(4) },
  track: {
    height: scale(4),
    marginTop: scale(12),
    overflow: 'hidden',
    borderRadius: scale(2),
    backgroundColor: Color.Interactive.Disabled,
  },
  filled: { height: '100%', backgroundColor: Color.Surface.Highlight },
  captions: { flexDirection: 'row', justifyContent: 'space-between', marginTop: scale(6) },
  caption: { ...FontStyle.ParagraphXXSmall, color: Color.Text.Subdued },
});
