import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ForwardArrow } from '../../component/rows';
import { ProfileUtil } from '../ProfileUtil';
import { type ProfileKey, profileKeys } from '../type';

const rows = Object.entries(profileKeys) as [ProfileKey, string][];

/** What the profile holds; each row leads to the page that changes it. */
export function UserInfoList({ userInfo }: { userInfo: UserInfoRecord | null }) {
  const lacksPassword = !userInfo?.user_completed;

  const edit = (key: ProfileKey) =>
    key === 'password' && lacksPassword
      ? Navigation.switchV2({ name: 'CompleteAccount' })
      : Navigation.switch('EditProfile', { key });

  return rows.map(([key, label], index) => (
    <TouchableOpacity
      key={key}
      accessibilityRole="button"
      style={[styles.row, index > 0 && styles.divided]}
      onPress={() => edit(key)}
    >
      <View style={styles.texts}>
        <Text style={styles.label}>{label}</Text>
        <Text
          {...testID(label)}
          style={[styles.value, key === 'password' && lacksPassword && FontStyle.InteractiveSmall]}
        >
          {ProfileUtil.valueOf(key, userInfo)}
        </Text>
      </View>
      <ForwardArrow />
    </TouchableOpacity>
  ));
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: CommonStyles.padding,
    paddingVertical: scale(16),
  },
  divided: { borderTopWidth: 1, borderColor: Color.Border.Default },
  texts: { flex: 1, gap: scale(4) },
  value: { ...FontStyle.ParagraphSmall, minHeight: FontStyle.ParagraphSmall.lineHeight },
  label: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
});
