import { FlatList, StyleSheet, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { formatDateTime } from '@/shared/format/dateTime';
import { scale } from '@/shared/scale';
import type { ChallengeView } from '../type';
import { ChallengeText } from './ChallengeText';

const Card = ({ challenge }: { challenge: ChallengeView }) => (
  <View style={styles.card}>
    <View style={styles.icon}>
      <PreviewImage source={{ uri: challenge.feature_icon?.image_url }} size="50x50" useOriginalUrl />
    </View>
    <ChallengeText
      challenge={challenge}
      endText={challenge.end_time ? `ENDED ${formatDateTime(challenge.end_time, 'mm/dd')}` : ''}
      headerStyle={styles.header}
    />
    <View style={styles.done}>
      <CommonIcon xml={commonSvg.check16} width={16} height={16} />
      <Text style={FontStyle.ParagraphSmallMed}>Challenge Completed</Text>
    </View>
  </View>
);

export const CompletedChallenges = ({ challenges }: { challenges: readonly ChallengeView[] }) => (
  <FlatList
    data={challenges}
    keyExtractor={({ challenge_id }) => challenge_id}
    renderItem={({ item }) => <Card challenge={item} />}
    contentContainerStyle={styles.list}
  />
);

const styles = StyleSheet.create({
  list: { gap: scale(16), padding: scale(24) },
  card: { padding: scale(20), borderRadius: scale(12), backgroundColor: Color.Surface.Subdued },
  icon: { position: 'absolute', top: scale(16), right: scale(16) },
  header: { marginRight: scale(54) },
  done: { flexDirection: 'row', alignItems: 'center', gap: scale(8), marginTop: scale(16) },
});
