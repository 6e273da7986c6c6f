import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { membershipIcon } from '@/resources/icons/featureSvg';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import type { MembershipBenefitRecord } from '../type';

const DiscountBadge = ({ percent }: { percent: number }) => (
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

interface BenefitIcons {
  fees: ReactNode;
  fastPass: ReactNode;
  promotion: ReactNode;
}

/** The benefits that have a text, each with its icon. */
export function benefitRows(
  benefit: Maybe<MembershipBenefitRecord>,
  icons: BenefitIcons,
): { text: string; icon: ReactNode }[] {
  if (!benefit) return [];
  const percent = benefit.item_price_percentage_off;
  return [
    { text: percent ? benefit.formatted_item_price_discount : '', icon: <DiscountBadge percent={percent} /> },
    { text: benefit.formatted_waive_fees, icon: icons.fees },
    { text: benefit.formatted_fast_pass, icon: icons.fastPass },
    { text: benefit.formatted_membership_only_promotion, icon: icons.promotion },
  ].filter(({ text }) => text);
}

const styles = StyleSheet.create({
  badge: { width: scale(58), height: scale(59), alignItems: 'center', justifyContent: 'center' },
  star: { position: 'absolute' },
  percent: { flexDirection: 'row', alignItems: 'center' },
});
