/*
 * Shows the time section of the checkout page and reports the estimate to analytics. The summary
 * decides the form: a slot for a Tolvik spot order, a list of choices where there is more than one
 * way to get the order, or else a plain estimate. Reporting runs beside the rendering and depends
 * on the summary alone, not on the form that was chosen.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { dispatch } from '@/framework';
import { FormatUtil } from '@/shared/FormatUtil';
import { ScheduleTypeView } from '@/shared/vocabulary';
import { CheckoutUtil, getETA, isPickup, isScheduled, isTolvikSpot } from '../../CheckoutUtil';
import { sectionStyles } from '../../component/sectionStyles';
import { checkoutActions } from '../../index';
import type { CheckoutDataRecord, ScheduleOptionRecord } from '../../type';
import { deliveryDayText, getETAData, NO_TIMES } from '../times';
import { ChooseTime } from './ChooseTime';
import { ETAText } from './ETAText';

interface SummaryProps {
  checkoutData: CheckoutDataRecord;
}

/** Reports the estimate each time it changes by a minute or more. */
function useEstimateReport(summary: CheckoutDataRecord): void {
  // Kept in a ref because changing it must not cause a render. It starts undefined, so the first
  // known estimate is reported.
  const reported = useRef<string>(undefined);

  useEffect(() => {
    const times = getETA(summary);
    // Compares formatted texts rather than the time values, so a new summary whose times read the
    // same isn't reported again.
    const shown = [times.min_time, times.max_time].map((time) => FormatUtil.formatDate(time)).join();
    // An order that isn't scheduled needs both ends of the range before it is reported. A
    // scheduled one passes without them.
    const isKnown = isScheduled(summary) || (times.min_time && times.max_time);
    if (!isKnown || shown === reported.current) return;
    // Stored only once a report is due, so an estimate that was still unknown doesn't count as
    // reported.
    reported.current = shown;
    const estimate = { ...times, diningOption: summary.dining_option };
    dispatch(checkoutActions.sendCheckoutTimeEstimateViewedMParticle(estimate));
  }, [summary]);
}

const DiningOptionETA = ({ checkoutData }: SummaryProps) => (
  <View style={[sectionStyles.section, sectionStyles.row]}>
    <Text style={sectionStyles.title}>{isPickup(checkoutData) ? 'PICKUP TIME' : 'DELIVERY TIME'}</Text>
    <ETAText
      {...getETAData(checkoutData)}
      isFast={!!checkoutData.fast_pass_eta_time_range}
      innerTestID="estimated_time_on_checkout_page"
    />
  </View>
);

function TolvikSpotETA(props: { scheduleOption: ScheduleOptionRecord; isFullyBooked: boolean }) {
  const { any_time_slot_available, selected_time_slot: slot } = props.scheduleOption;
  // Being fully booked outranks available slots, and it also picks the message below. When slots
  // are available but none is selected, only the title shows.
  const isAvailable = any_time_slot_available && !props.isFullyBooked;

  return (
    <View style={[sectionStyles.section, sectionStyles.row]}>
      <Text style={sectionStyles.title}>DELIVERY TIME</Text>
      {!isAvailable && (
        <Text style={sectionStyles.note}>{props.isFullyBooked ? 'Fully booked' : NO_TIMES}</Text>
      )}
      {isAvailable && slot && (
        <View style={styles.slot}>
          <Text {...testID('spot_delivery_day_on_checkout_page')} style={sectionStyles.text}>
            {deliveryDayText(slot.start_time)}
          </Text>
          <Text {...testID('spot_delivery_time_on_checkout_page')} style={sectionStyles.text}>
            {FormatUtil.formatScheduledTimeSlots(slot.start_time, slot.end_time)}
          </Text>
        </View>
      )}
    </View>
  );
}

function renderSection(summary: CheckoutDataRecord) {
  if (isTolvikSpot(summary)) {
    // Without a schedule option this gives null, which also makes EstimateTime leave out the
    // divider.
    const { schedule_option: option, schedule_error_message_code: code } = summary;
    return (
      option && <TolvikSpotETA scheduleOption={option} isFullyBooked={CheckoutUtil.isFullyBooked(code)} />
    );
  }
  // The fee and the Fast Pass estimate count only as a pair, while scheduling is a choice by
  // itself. A fee without an estimate and without scheduling leads to the plain estimate.
  const hasChoice =
    (summary.formatted_fast_pass_fee && summary.fast_pass_eta_time_range) ||
    summary.supported_schedule_types?.includes(ScheduleTypeView.SCHEDULED);
  return hasChoice ? <ChooseTime checkoutData={summary} /> : <DiningOptionETA checkoutData={summary} />;
}

/** When the order will arrive or be ready, with the choice of another time where there is one. */
export function EstimateTime({ checkoutData }: SummaryProps) {
  // Called before the section is worked out and outside any condition, as the rules of hooks
  // demand, so it also runs when nothing is shown.
  useEstimateReport(checkoutData);
  const section = renderSection(checkoutData);
  return (
    section && (
      <>
        {section}
        <View style={sectionStyles.divider} />
      </>
    )
  );
}

const styles = StyleSheet.create({ slot: { alignItems: 'flex-end' } });
