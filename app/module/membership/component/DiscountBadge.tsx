/*
 * Draws a percentage with its sign and an "off" mark, stacked over a star.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { membershipIcon } from '@/resources/icons/featureSvg';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/**
 * The percent may be missing: the number is then blank, but the star and the other icons are still
 * drawn.
 */
export const DiscountBadge = ({ percent }: { percent?: number }) => (
  <View style={styles.badge}>
    <View style={styles.star}>
      <CommonIcon xml={membershipIcon.percentStar} width={58} height={59} />
    </View>
    <View style={styles.percent}>
      <Text style={FontStyle.HeadingXXSmall}>{percent}</Text>
      <CommonIcon xml={membershipIcon.percentIcon} width={10} height={11} />
    </View>
    <View>
      <CommonIcon xml={membershipIcon.off} width={22} height={9} />
    </View>
  </View>
);

/**
 * The star is positioned absolutely and rendered first, so it takes no space in the layout and
 * lies behind the texts that the badge centres.
 */
const styles = StyleSheet.create({
  badge: { width: scale(58), height: scale(59), alignItems: 'center', justifyContent: 'center' },
  star: { position: 'absolute' },
  percent: { flexDirection: 'row', alignItems: 'center' },
});
