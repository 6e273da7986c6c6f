/*
 * Shows a restaurant's opening hours and its rating as two sections that don't depend on each
 * other. Either may be missing, and without both nothing is rendered. It stands below the web
 * document or alone on the page of a restaurant without an about text, where the caller passes a
 * style for the distance to the top.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Star, Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import type { OperatingDays } from '../../type';
import type { AboutRestaurantRouteParams } from '../type';

const RATING_NOTE =
  'A restaurant rating is calculated based on dish taste scores provided in Tolvik customer surveys.';

interface HoursAndRatingsProps extends Pick<AboutRestaurantRouteParams, 'hdrInfo' | 'restaurantRating'> {
  style?: StyleProp<ViewStyle>;
}

/**
 * A range gives "Monday-Sunday"; an entry without an end day gives that one day with no dash.
 */
const daysText = ({ day_of_week_from: from, day_of_week_to: to }: OperatingDays): string =>
  (to ? [from, to] : [from]).map((day) => FormatUtil.capitalizeFirst(day)).join('-');

export function HoursAndRatings({ hdrInfo, restaurantRating: rating, style }: HoursAndRatingsProps) {
  // A missing kitchen counts as one without hours.
  const week = hdrInfo?.operating_hours ?? [];
  // Returning null also avoids the block's padding, which would leave an empty strip.
  if (week.length === 0 && !rating) return null;
  // The caller's style comes last and wins over the block's own. Days are keyed by their place in
  // the list, while service hours are keyed by start time, so the start times within one entry
  // have to differ. The score is rounded to one decimal: 9 is shown as "9.0/10".
  return (
    <View style={[styles.block, style]}>
      {week.length > 0 && (
        <View style={styles.section}>
          <Text role="heading" style={FontStyle.EyebrowMediumAlt}>
            HOURS
          </Text>
          {week.map((days, index) => (
            <View key={index} style={styles.entry}>
              <Text style={FontStyle.ParagraphSmallMed}>{daysText(days)}</Text>
              {days.service_hours?.map(({ formatted_start_time: start, formatted_end_time: end }) => (
                <Text key={start} style={FontStyle.ParagraphSmall}>{`${start} – ${end}`}</Text>
              ))}
            </View>
          ))}
        </View>
      )}
      {rating && (
        <View style={[styles.section, styles.separated]}>
          <Text role="heading" style={FontStyle.EyebrowMediumAlt}>
            RATING
          </Text>
          <View style={[styles.entry, styles.line]}>
            <Star width={16} height={16} />
            <Text style={styles.score}>
              <Text style={FontStyle.ParagraphSmallMed}>{rating.taste_rating?.toFixed(1)}</Text>
              {`/10 (${rating.review_count} ratings in last ${rating.collected_days} days)`}
            </Text>
          </View>
          <Text style={styles.note}>{RATING_NOTE}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * The score takes the width left beside the star, so a long text wraps there and doesn't run off
 * the row.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: CommonStyles.padding, paddingBottom: scale(32) },
  section: { paddingVertical: scale(24) },
  separated: { borderTopWidth: scale(1), borderTopColor: Color.Border.Default },
  entry: { marginTop: scale(12) },
  line: { flexDirection: 'row', alignItems: 'center' },
  score: { ...FontStyle.ParagraphSmall, flex: 1, marginLeft: scale(6) },
  note: { ...FontStyle.ParagraphXSmall, marginTop: scale(8), color: Color.Text.Subtle },
});
