/*
 * Lists the membership's perks as bullets, followed by an optional footnote, and renders nothing
 * when there is no benefit record.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import type { MembershipBenefitRecord } from '../type';
import { membershipStyles as common } from './styles';

/**
 * Null and empty perks are filtered out, so no bullet stands without text; with two of four set,
 * two bullets appear in the fixed order below. The footnote does not depend on them and can appear
 * alone.
 */
export function PerkList({ benefits }: { benefits: Maybe<MembershipBenefitRecord> }) {
  if (!benefits) return null;
  const perks = [
    benefits.formatted_item_price_discount,
    benefits.formatted_waive_fees,
    benefits.formatted_fast_pass,
    benefits.formatted_membership_only_promotion,
  ].filter(Boolean);

  return (
    <View style={styles.list}>
      {perks.map((perk) => (
        <View key={perk} style={styles.perk}>
          <Text aria-hidden style={FontStyle.ParagraphSmall}>
            •
          </Text>
          <Text style={[FontStyle.ParagraphSmall, common.grow]}>{perk}</Text>
        </View>
      ))}
      {!!benefits.asterisk_text && <Text style={common.footnote}>{benefits.asterisk_text}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: scale(8) },
  perk: { flexDirection: 'row', gap: scale(10) },
});
