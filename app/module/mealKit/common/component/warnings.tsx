/*
 * Draws the caution strips of the meal-kit pages: one for a payment that must be updated, one for
 * a delivery that was moved or has failed. Both share a strip that becomes a button when it gets a
 * press handler. The delivery banner decides from its props which message applies, and shows one
 * at most.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ChevronSmallIcon, Text, TooltipIcon } from '@/component';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { DateUtil } from '@/shared/DateUtil';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { getCalendarDay } from '../dates';
import type { DateOnly, YKConvertedOrderRecord } from '../type';

interface StripProps {
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

function CautionStrip({ style, onPress, children }: StripProps & { children: ReactNode }) {
  // Without a handler the strip is a plain View, with neither a button role nor a chevron, so it
  // doesn't look or announce itself as pressable.
  const Strip = onPress ? Pressable : View;
  return (
    <Strip {...(onPress && { role: 'button', onPress })} style={[styles.strip, style]}>
      <TooltipIcon type="caution" color="Icon.Critical" />
      <Text style={styles.text}>{children}</Text>
      {onPress && <ChevronSmallIcon direction="right" />}
    </Strip>
  );
}

export const CaptureFailedBanner = (props: StripProps) => (
  <CautionStrip {...props}>
    {'Please update your payment method by\ntoday so we can process your order.'}
  </CautionStrip>
);

interface WarningBannerProps {
  /** Reports a failed delivery whatever else is given. */
  type?: 'deliveryWarning';
  deliveryDate?: Maybe<DateOnly>;
  /**
   * Chooses the "date has been updated" message, unless type is given.
   */
  deliveryDateChangedBySystem?: Maybe<boolean>;
  convertedOrder?: Maybe<YKConvertedOrderRecord>;
  /** In design units. */
  marginTop?: number;
}

/** Says that a delivery was moved or has failed; renders nothing when all is well. */
export function WarningBanner({ type, marginTop = 16, ...week }: WarningBannerProps) {
  const style = { marginTop: scale(marginTop) };
  // The order of the checks sets the priority: an explicit type comes first, then a moved date,
  // then a failed converted order. A week that was both moved and failed shows the moved date when
  // no type is passed.
  if (!type && week.deliveryDateChangedBySystem) {
    const day = getCalendarDay(week.deliveryDate);
    // Without a calendar day the day number is left empty instead of printing "undefined".
    return (
      <CautionStrip style={style}>
        {'Due to limited availability, your delivery\n'}
        {`date has been updated to ${DateUtil.getWeekday(day, true)} ${day?.getDate() ?? ''}.`}
      </CautionStrip>
    );
  }
  // The link is a nested Text with its own onPress, so that part alone leads to Support while the
  // strip itself stays unpressable.
  return type || week.convertedOrder?.all_package_delivery_failed ? (
    <CautionStrip style={style}>
      {'There was an issue with your delivery.\nPlease contact '}
      <Text role="link" style={styles.link} onPress={() => Navigation.switch('Support')}>
        Customer Support
      </Text>
      .
    </CautionStrip>
  ) : null;
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingHorizontal: scale(24),
    paddingVertical: scale(12),
    backgroundColor: Color.Surface.Critical,
  },
  text: { ...FontStyle.ParagraphXSmall, flex: 1 },
  link: { ...FontStyle.ParagraphXSmallMed, textDecorationLine: 'underline' },
});
