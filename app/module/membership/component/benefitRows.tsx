/*
 * Turns a membership's benefit record into rows of text and icon for a screen to lay out. The
 * caller supplies the icons and the badge sizes, while the discount's badge is built here because
 * the percentage is drawn into it. Rows without a text are dropped at the end, so the result can
 * hold fewer than four, but their order stays the same.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { membershipIcon } from '@/resources/icons/featureSvg';
import { getCustomFontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import type { Maybe } from '@/shared/format/Maybe';
import type { MembershipBenefitRecord } from '../type';

interface IconSize {
  width: number;
  height: number;
}

interface BadgeSizes {
  star: IconSize;
  percent: IconSize;
  off: IconSize;
}

/**
 * The number and the two small icons are positioned absolutely, so they lie over the star instead
 * of below it.
 */
const DiscountBadge = ({ percent, sizes }: { percent: number; sizes: BadgeSizes }) => (
  <View style={styles.badge}>
    <CommonIcon xml={membershipIcon.percentStar} {...sizes.star} />
    <View style={styles.text}>
      <View style={styles.percent}>
        <Text style={styles.number}>{percent}</Text>
        <CommonIcon xml={membershipIcon.percentIcon} {...sizes.percent} />
      </View>
      <CommonIcon xml={membershipIcon.off} {...sizes.off} />
    </View>
  </View>
);

interface BenefitIcons {
  discount: BadgeSizes;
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
  // A percentage of 0 blanks the discount's text even if the record has one, and the filter then
  // drops that row.
  const percent = benefit.item_price_percentage_off;
  return [
    {
      text: percent ? benefit.formatted_item_price_discount : '',
      icon: <DiscountBadge percent={percent} sizes={icons.discount} />,
    },
    { text: benefit.formatted_waive_fees, icon: icons.fees },
    { text: benefit.formatted_fast_pass, icon: icons.fastPass },
    { text: benefit.formatted_membership_only_promotion, icon: icons.promotion },
  ].filter(({ text }) => text);
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
  text: { position: 'absolute', alignItems: 'center' },
  percent: { flexDirection: 'row', alignItems: 'center' },
  number: getCustomFontStyle({ fontFamily: FontType.fabrikatBold, fontSize: 22, lineHeight: 22 }),
});
