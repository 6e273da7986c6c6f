import { StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { formatDateTime } from '@/shared/format/dateTime';
import { scale } from '@/shared/scale';
import type { CreditHistoryRecord } from '../type';

export function CreditItem({ entry, isExpired }: { entry: CreditHistoryRecord; isExpired: boolean }) {
  const faded = isExpired && styles.faded;
  return (
    <>
      <View {...testID('credit_on_credit_page')} style={styles.row}>
        <View style={styles.line}>
          <Text {...testID('type_on_credit_page')} numberOfLines={1} style={[styles.type, faded]}>
            {entry.type}
          </Text>
          <Text {...testID('credit_amount_on_credit_page')} style={[FontStyle.ParagraphSmall, faded]}>
            {entry.formatted_credit}
          </Text>
        </View>
        <View style={styles.line}>
          <Text style={[styles.date, faded]}>{entry.created_time && formatDateTime(entry.created_time)}</Text>
          {entry.expire_date && (
            <Text style={[FontStyle.ParagraphXSmall, !isExpired && styles.expires]}>
              {`${isExpired ? 'Expired' : 'Expires'}: ${formatDateTime(entry.expire_date)}`}
            </Text>
          )}
        </View>
      </View>
      <View style={CommonStyles.dividerLineStyle} />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    height: scale(82),
    justifyContent: 'center',
    gap: scale(4),
    paddingHorizontal: CommonStyles.padding,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: scale(12) },
  type: { ...FontStyle.ParagraphSmallMed, flexShrink: 1 },
  date: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  expires: { color: Color.Text.Highlight },
  faded: { color: Color.Text.Disabled },
});
