import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ProfileUtil } from '../ProfileUtil';

interface AvatarProps {
  name?: string;
  isMember: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Avatar({ name, isMember, style }: AvatarProps) {
  const shortName = ProfileUtil.shortName(name);
  return (
    <View style={[styles.avatar, style]}>
      <View style={[styles.badge, isMember && styles.memberBadge]}>
        <Text style={styles.initial}>{shortName.charAt(0)}</Text>
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {shortName}
      </Text>
      {isMember && <Text style={styles.member}>Tolvik+ Member</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  avatar: { alignItems: 'center' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(64),
    height: scale(64),
    borderRadius: scale(32),
    backgroundColor: CommonStyles.color.forestGreen,
  },
  memberBadge: { backgroundColor: Color.Icon.MembershipDark },
  initial: { ...FontStyle.HeadingSmall, color: CommonStyles.color.brightWhite },
  name: { ...FontStyle.HeadingXSmall, marginTop: scale(12) },
  member: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(4) },
});
