/*
 * Shows a sheet with the restaurant's opening time and the length of a time slot, and lets the
 * customer close it. The caller passes the opening as a Date and the slot length in minutes; both
 * are only formatted into text here. Viewing the sheet and pressing its main button are each
 * reported as an event. No time is chosen on the sheet, as the text points to checkout for that.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Navigation } from '@/service/Navigation';
import { RLPEvent } from '@/service/RLPEvent';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { RestaurantDetailEvent } from '../RestaurantDetailEvent';

export interface ScheduleRDPHopUpProps {
  opening: Date;
  schedule_order_window_length_in_minutes: number;
  /**
   * Runs for the close button only. The main button leaves through confirm, which doesn't call it.
   */
  onDismiss: () => void;
}

/**
 * Reports the press and then leaves by going back one step in the navigation, so it relies on the
 * sheet being the topmost entry there.
 */
function confirm(): void {
  RestaurantDetailEvent.scheduleHopUpCTAClicked();
  Navigation.goBack();
}

/** Tells that a restaurant which opens later already takes orders. */
export function ScheduleRDPHopUp(props: ScheduleRDPHopUpProps) {
  const { opening, schedule_order_window_length_in_minutes: minutes, onDismiss } = props;
  // The empty dependency list reports the view once per mount, not again when the props change.
  useEffect(() => RLPEvent.scheduleBannerViewed({ pageSource: 'RDP' }), []);

  // The opening goes through two formatters, one for the hour and one for the day. A window of 15
  // minutes reads as 'Select a 15-minute time slot at checkout.'
  return (
    <View style={[sheetStyles.sheet, styles.sheet]}>
      <View style={styles.header}>
        <View style={styles.square} />
        <Image source={Resources.imgs.schedule.rdpHopUp} style={styles.image} />
        <CloseButton
          icon={<CommonIcon xml={commonSvg.close16} width={16} height={16} color="Text.Default" />}
          hitSlop={CommonStyles.hitSlop12}
          style={[styles.square, styles.close]}
          onPress={onDismiss}
        />
      </View>
      <Text role="heading" style={styles.title}>
        {`This restaurant opens at ${FormatUtil.formatHours(opening)}, but you can schedule your order for ${FormatUtil.formatScheduledDay(opening)}`}
      </Text>
      <Text style={styles.text}>{`Select a ${minutes}-minute time slot at checkout.`}</Text>
      <Button type="primary" style={styles.button} onPress={confirm}>
        {PromptConfig.GOT_IT}
      </Button>
    </View>
  );
}

/**
 * The header spreads its three children apart. The empty square on the left is as wide as the
 * close button, 16 units, which keeps the image between them in the centre.
 */
const styles = StyleSheet.create({
  sheet: { paddingTop: scale(24), paddingBottom: scale(50), paddingHorizontal: CommonStyles.padding },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  square: { width: scale(16), height: scale(16) },
  close: { marginTop: scale(6) },
  image: { width: scale(58.42), height: scale(53) },
  title: { ...CommonStyles.heading3, marginTop: scale(15), textAlign: 'center' },
  text: { ...FontStyle.ParagraphSmall, marginTop: scale(12), textAlign: 'center', opacity: 0.8 },
  button: { width: '100%', marginTop: scale(30) },
});
