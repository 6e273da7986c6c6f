import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FastDeliveryTime, Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKRDPActions } from '../../common/actions';
import { formatDeliveryDate, getCycleTimeText } from '../../common/dates';
import type { DateOnly, YKCycleRecord, YKDeliveryDateRecord } from '../../common/type';
import { choiceStyles, WeekSheet } from '../component/WeekSheet';
import { ScheduleIcon } from './component/ScheduleIcon';

interface Weeks {
  cycles: readonly YKCycleRecord[];
  activeCycleId: string | null;
}

interface DeliveryDates {
  deliveryDateList: readonly YKDeliveryDateRecord[];
  defaultDate: DateOnly;
  cycleId: string;
}

/** How long one sheet takes to make way for the other, in ms. */
const CLOSING_TIME = 250;

const ChangeCycleWeekHopup = ({ cycles, ...sheet }: Weeks & { onDismiss?: () => void }) => (
  <WeekSheet
    {...sheet}
    weeks={cycles.map(({ id, start_date, end_date, earliest_delivery_date }) => ({
      id,
      label: `${getCycleTimeText(start_date)} - ${getCycleTimeText(end_date)}`,
      note: !!earliest_delivery_date && (
        <View style={styles.note}>
          <FastDeliveryTime color="Text.Decorative" />
          <Text style={FontStyle.ParagraphXXSmall}>
            {`Earliest delivery by ${getCycleTimeText(earliest_delivery_date)}`}
          </Text>
        </View>
      ),
    }))}
    onChoose={(activeCycleId) =>
      dispatch(YKRDPActions.setActiveCycle({ activeCycleId, fetchMenuData: true, sendEvent: true }))
    }
  />
);

export const showWeekSheet = (weeks: Weeks): void =>
  Navigation.modalV2(ChangeCycleWeekHopup, weeks, onlyOnce('ChangeCycleWeekHopup'));

function browseOtherWeeks(activeCycleId: string): void {
  const { ykCycleData } = getRootState().app.ykRdp;
  if (!ykCycleData) return;
  Navigation.goBack();
  setTimeout(() => showWeekSheet({ activeCycleId, cycles: ykCycleData.cycles }), CLOSING_TIME);
}

function ChangeDeliveryDateHopup(sheet: DeliveryDates & { onDismiss?: () => void }) {
  const { deliveryDateList, defaultDate, cycleId } = sheet;
  const { bottom } = useSafeAreaInsets();
  const choose = (date: DateOnly) =>
    PreventDoublePress.onPress(() => dispatch(YKRDPActions.setDeliveryDate({ date, cycleId })));
  return (
    <View style={[sheetStyles.sheet, styles.sheet]}>
      <Text role="heading" style={styles.title}>
        DELIVERY DATES
      </Text>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[choiceStyles.list, styles.days]}
      >
        {deliveryDateList.map(({ date, available }) => (
          <Pressable
            key={date}
            role="button"
            aria-selected={date === defaultDate}
            disabled={!available}
            style={[
              choiceStyles.choice,
              styles.day,
              !available && styles.fullDay,
              date === defaultDate && choiceStyles.selected,
            ]}
            onPress={() => choose(date)}
          >
            <Text style={[FontStyle.ParagraphSmallMed, !available && styles.fullDayText]}>
              {formatDeliveryDate(date)}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <Pressable
        role="button"
        style={[styles.footer, { paddingBottom: scale(16) + bottom / 3 }]}
        onPress={() => browseOtherWeeks(cycleId)}
      >
        <ScheduleIcon />
        <Text style={styles.question}>
          {'Looking for another delivery date? '}
          <Text style={styles.link}>Browse another week’s menu</Text>
        </Text>
      </Pressable>
      <CloseButton
        icon={<X16 />}
        style={[sheetStyles.close, styles.close]}
        onPress={() => sheet.onDismiss?.()}
      />
    </View>
  );
}

export const showDeliveryDateSheet = (dates: DeliveryDates): void =>
  Navigation.modalV2(ChangeDeliveryDateHopup, dates, onlyOnce('ChangeDeliveryDateHopup'));

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  sheet: { maxHeight: CommonStyles.modalMaxHeight },
  title: { ...FontStyle.EyebrowMediumAlt, marginVertical: scale(25), textAlign: 'center' },
  close: { top: scale(14) },
  days: { paddingBottom: scale(24) },
  day: { height: scale(52) },
  fullDay: { borderColor: Color.Interactive.Disabled, backgroundColor: Color.Interactive.Disabled },
  fullDayText: { color: Color.Text.Disabled },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(18),
    paddingTop: scale(16),
    paddingHorizontal: scale(30),
    backgroundColor: Color.Surface.Yarrowby,
  },
  question: { ...FontStyle.ParagraphXSmall, flex: 1 },
  link: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Interactive, textDecorationLine: 'underline' },
});
