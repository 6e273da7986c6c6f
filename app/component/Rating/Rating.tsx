/*
 * Shows a dish's score out of 10 in a row with the number of days behind it and a mark to press
 * for an explanation. Without a rating it draws nothing. The press runs through `guarded`, so a
 * quick second one does not open another sheet.
 */
import { Image, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { TooltipEvent } from '@/analytics/TooltipEvent';
import type { RestaurantRatingRecord } from '@/module/restaurantDetail/type';
import { Resources } from '@/resources';
import { RLPIcon } from '@/resources/icons/featureSvg';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { ActionSheetV2 } from '../HopUp/ActionSheetV2';
import { SvgMarkup } from '../icon/SvgMarkup';
import { Text } from '../Text/Text';

export interface RatingProps {
  /**
   * A `taste_rating` of 8 appears as "8.0", and 0 as "0.0". If it is null or undefined the score
   * stays empty, while the rest of the row is still drawn.
   */
  rating?: Maybe<Pick<RestaurantRatingRecord, 'collected_days' | 'taste_rating'>>;
  style?: StyleProp<ViewStyle>;
}

/**
 * Needs nothing from the props, so it can stand outside the component. Reporting the click and
 * opening the sheet both happen inside the guard, and a press that it drops does neither.
 */
function explainRating(): void {
  TooltipEvent.ratingsTooltipClicked('BDP');
  Navigation.modal(ActionSheetV2, {
    title: 'Dish Rating',
    description:
      'A dish rating is calculated based on dish taste scores provided in Tolvik customer surveys.',
  });
}

/** A dish's score, the days that it covers, and an explanation on demand. */
export const Rating = ({ rating, style }: RatingProps) =>
  rating ? (
    <View style={[styles.row, style]}>
      <SvgMarkup xml={RLPIcon.star} width={scale(10)} height={scale(10)} />
      <Text style={styles.score}>{rating.taste_rating?.toFixed(1)}</Text>
      <Text style={styles.scaleEnd}>
        /10 <Text style={styles.period}>in last {rating.collected_days} days</Text>
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        aria-label="About dish ratings"
        onPress={guarded(explainRating)}
      >
        <Image source={Resources.icons.warn.default} style={styles.mark} />
      </TouchableOpacity>
    </View>
  ) : null;

/**
 * `scaleEnd` and `period` share a font style, so "/10" and the words nested after it differ in
 * colour alone.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  score: { ...FontStyle.ParagraphXSmallMed, marginLeft: scale(4) },
  scaleEnd: { ...FontStyle.ParagraphXSmall, marginLeft: scale(2), color: Color.Text.Subdued },
  period: { ...FontStyle.ParagraphXSmall, color: CommonStyles.color.black60 },
  mark: { width: scale(16), height: scale(16), marginLeft: scale(6) },
});
