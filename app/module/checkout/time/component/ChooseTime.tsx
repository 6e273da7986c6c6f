/*
 * Lets the customer choose between the usual time, a paid Fast Pass and a scheduled slot, as far
 * as the summary offers them. The rows hold no selection of their own: a press dispatches an
 * action or opens another page, and the next summary decides which row is marked. The first press
 * on the paid Fast Pass may bring up a membership offer, which is remembered in fastPassOffer
 * outside the component.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { useScreenFocus } from '@/component/useScreenFocus';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { ScheduleTypeView } from '@/shared/vocabulary';
import { isPickup } from '../../CheckoutUtil';
import { sectionStyles } from '../../component/sectionStyles';
import { checkoutActions } from '../../index';
import type { CheckoutDataRecord, CheckoutMembershipProductRecord, ScheduleOptionRecord } from '../../type';
import { fastPassOffer, getETAData, NO_TIMES, selectionOf } from '../times';
import { ETAText } from './ETAText';
import { GetFastPassModal } from './GetFastPassModal';

const FAST_PASS_ID = 'fast_pass_selection_on_checkout_page';

const setFastPass = (isOn: boolean) => dispatch(checkoutActions.updateFastPass(isOn));

/**
 * Shows the membership modal at most once for as long as fastPassOffer keeps its flag, and only if
 * there is a product to offer. In the other cases the paid Fast Pass is applied directly.
 */
function chooseFastPass(product: CheckoutMembershipProductRecord | null): void {
  if (product && !fastPassOffer.wasMade) {
    // The modal calls this from its skip and close buttons, so turning down the membership still
    // applies the Fast Pass that was pressed.
    const onDismiss = () => setFastPass(true);
    Navigation.modalV2(GetFastPassModal, { product, pageTestID: 'GET_FAST_PASS_HOPUP' }, { onDismiss });
  } else {
    setFastPass(true);
  }
  // Has to come after the check above; set any earlier, the flag would keep the modal from ever
  // opening.
  fastPassOffer.wasMade = true;
}

interface TimeRowProps {
  label: string;
  id: string;
  isSelected: boolean;
  disabled: boolean;
  isUnavailable?: boolean;
  children: ReactNode;
  onPress: () => void;
}

/**
 * What remains in touch is disabled and onPress, which go straight to the touchable. The other
 * props are taken out because they only shape the look, the test ID or the accessibility state.
 */
const TimeRow = ({ label, id, isSelected, isUnavailable, children, ...touch }: TimeRowProps) => (
  <TouchableOpacity
    {...touch}
    {...testID(id)}
    accessibilityRole="radio"
    aria-checked={isSelected}
    style={[
      sectionStyles.row,
      sectionStyles.option,
      styles.row,
      isSelected && styles.selected,
      isUnavailable && styles.unavailable,
    ]}
  >
    <Text style={[styles.label, isUnavailable && styles.subdued]}>{label}</Text>
    {children}
  </TouchableOpacity>
);

function ScheduleRow({ option }: { option: ScheduleOptionRecord | null }) {
  const slot = option?.selected_time_slot;
  // A missing option counts as having no times, which greys the row and disables it.
  const isUnavailable = !option?.any_time_slot_available;
  const prompt = isUnavailable ? NO_TIMES : 'Select a time';

  return (
    <TimeRow
      label="Schedule"
      id="schedule_time_selection_on_checkout_page"
      isSelected={!!slot}
      disabled={isUnavailable}
      isUnavailable={isUnavailable}
      onPress={() => Navigation.switch('ScheduleTimeSlots', slot ? { activeItem: selectionOf(slot) } : {})}
    >
      <Text style={[sectionStyles.text, isUnavailable && styles.subdued]}>
        {slot ? FormatUtil.formatScheduledTimeSlots(slot.start_time, slot.end_time) : prompt}
      </Text>
    </TimeRow>
  );
}

/** Which row is selected follows the backend's summary, not the press. */
export function ChooseTime({ checkoutData: summary }: { checkoutData: CheckoutDataRecord }) {
  // Goes false while another screen covers this one, which disables the standard and Fast Pass
  // rows and stops a second press from dispatching or opening a modal again.
  const isOnTop = useScreenFocus();
  const { apply_fast_pass, formatted_fast_pass_fee: fee, supported_schedule_types: types } = summary;
  const { ETA, originalETA } = getETAData(summary);
  const isOnDemand = !!types?.includes(ScheduleTypeView.ON_DEMAND);
  // Needs on-demand delivery, a fee and a Fast Pass estimate together. With a fee of "$3" but no
  // estimate the paid row is left out.
  const offersPaidFastPass = isOnDemand && !!fee && !!summary.fast_pass_eta_time_range;
  // Fast Pass that comes with the membership replaces the standard row instead of adding one, so
  // the two Fast Pass rows, which share a test ID, never appear together.
  const includesFastPass = !offersPaidFastPass && summary.membership_fast_pass;
  const hasSlot = !!summary.schedule_option?.selected_time_slot;
  // A chosen slot outranks both on-demand rows, so neither is marked as selected while the summary
  // has one.
  const isUsual = !apply_fast_pass && !hasSlot;

  return (
    <View style={sectionStyles.section}>
      <Text style={sectionStyles.title}>CHOOSE A {isPickup(summary) ? 'PICKUP' : 'DELIVERY'} TIME</Text>
      {isOnDemand && (
        <TimeRow
          label={includesFastPass ? 'Fast Pass' : 'Standard'}
          id={includesFastPass ? FAST_PASS_ID : 'standard_time_selection_on_checkout_page'}
          isSelected={isUsual}
          disabled={isUsual || !isOnTop}
          onPress={() => setFastPass(false)}
        >
          {includesFastPass ? (
            <ETAText isFast ETA={ETA} originalETA={originalETA} />
          ) : (
            <ETAText isFast={false} ETA={originalETA ?? ETA} />
          )}
        </TimeRow>
      )}
      {offersPaidFastPass && (
        <TimeRow
          label={`Fast Pass (+${fee})`}
          id={FAST_PASS_ID}
          isSelected={apply_fast_pass && !hasSlot}
          disabled={apply_fast_pass || !isOnTop}
          onPress={() => chooseFastPass(summary.eligible_membership_product)}
        >
          <ETAText isFast ETA={ETA} />
        </TimeRow>
      )}
      {types?.includes(ScheduleTypeView.SCHEDULED) && <ScheduleRow option={summary.schedule_option} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: scale(50), paddingVertical: scale(6), paddingHorizontal: scale(14) },
  label: { ...FontStyle.ParagraphSmallMed, flexShrink: 1 },
  selected: { borderColor: Color.Border.InteractiveSelected },
  unavailable: { borderColor: 'transparent', backgroundColor: Color.Interactive.Disabled },
  subdued: { color: Color.Text.Subtle },
});
