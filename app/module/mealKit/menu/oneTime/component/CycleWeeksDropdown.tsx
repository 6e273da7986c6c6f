/*
 * Renders the header row of the one-time menu: the selected week, its delivery day and the filter
 * icon. The week and the list come in as props, while the chosen delivery dates and the location
 * are read from module state. Pressing the week opens the week sheet directly; pressing the date
 * dispatches an action that loads the possible dates first. Both presses are guarded against
 * double taps.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FastDeliveryTime, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch, useModuleState } from '@/framework';
import { CaretDown16 } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKRDPActions } from '../../../common/actions';
import { formatShortDeliveryDate, getCycleDateRange } from '../../../common/dates';
import type { YKCycleRecord } from '../../../common/type';
import { YKRDPUtil } from '../../../common/YKRDPUtil';
import { YKRDPFilterIcon } from '../../filter/controls';
import { getShownDate } from '../deliveryDate';
import { showWeekSheet } from '../sheets';

interface CycleWeeksDropdownProps {
  activeCycleId: string | null;
  cycles: readonly YKCycleRecord[];
  style?: StyleProp<ViewStyle>;
}

/**
 * Shows nothing without a date or a current location. If the earliest day for the week is the 5th
 * and the 5th is shown, the line reads "Earliest delivery by"; with the 7th it reads "Delivery
 * for". The date is a pressable text inside the week's Pressable and takes its own taps, so they
 * don't open the week sheet.
 */
function DeliveryLine({ cycle }: { cycle: YKCycleRecord }) {
  const { ykRdp, main } = useModuleState({ ykRdp: ['selectedCycleDeliveryDate'], main: ['currentLocation'] });
  const date = getShownDate(cycle, ykRdp.selectedCycleDeliveryDate);
  if (!date || !main.currentLocation) return null;
  return (
    <View style={styles.line}>
      <FastDeliveryTime color="Text.Decorative" />
      <Text style={styles.delivery}>
        {date === YKRDPUtil.getEarliestDeliveryDate(cycle) ? 'Earliest delivery by ' : 'Delivery for '}
        <Text
          role="link"
          style={[styles.delivery, styles.date]}
          onPress={guarded(() => dispatch(YKRDPActions.showDeliveryDateHopup(date, cycle.id)))}
        >
          {formatShortDeliveryDate(date)}
        </Text>
      </Text>
    </View>
  );
}

/** The shown week and its delivery day, each of which opens its sheet, and the filter icon. */
export function CycleWeeksDropdown({ activeCycleId, cycles, style }: CycleWeeksDropdownProps) {
  // Undefined while no week is selected or when the list lacks it. The selector is then left out,
  // but the filter icon stays.
  const cycle = cycles.find(({ id }) => id === activeCycleId);
  return (
    <View style={[styles.row, style]}>
      {cycle && (
        <Pressable
          accessible={false}
          hitSlop={CommonStyles.hitSlop12}
          style={styles.selector}
          onPress={guarded(() => showWeekSheet({ activeCycleId, cycles }))}
        >
          <View style={styles.line}>
            <Text style={FontStyle.EyebrowMediumAlt}>
              {`MENU FOR ${getCycleDateRange(cycle.start_date, cycle.end_date).toUpperCase()}`}
            </Text>
            <CommonIcon xml={CaretDown16} width={14} height={18} />
          </View>
          <DeliveryLine cycle={cycle} />
        </Pressable>
      )}
      <YKRDPFilterIcon menu="ykRdp" />
    </View>
  );
}

/**
 * The minimum height keeps the row from shrinking to the icon when no week is shown.
 */
const styles = StyleSheet.create({
  row: { minHeight: scale(24), alignItems: 'center', justifyContent: 'center' },
  selector: { alignItems: 'center', gap: scale(7) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  delivery: { ...FontStyle.ParagraphXSmall, color: Color.Text.Interactive },
  date: { textDecorationLine: 'underline' },
});
