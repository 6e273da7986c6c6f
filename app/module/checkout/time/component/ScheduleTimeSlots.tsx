/*
 * Lets the customer pick a delivery slot, grouped by day. The page asks for the list when it
 * mounts and shows a skeleton until timeSlotsData is there; only then does the chooser mount,
 * starting from the slot passed in the route. The pick stays in local state until the button
 * dispatches it. A pick that the current list no longer offers is dropped.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button, Screen, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ScheduleErrorMessageCode } from '@/shared/vocabulary';
import { CheckoutErrorHandle } from '../../CheckoutErrorHandle';
import { sectionStyles } from '../../component/sectionStyles';
import { checkoutActions } from '../../index';
import type { ScheduleTimeSlotSelection, ScheduleTimeSlotsRecord } from '../../type';
import { groupByDay, leadTimeNote, matches, type SlotDay } from '../times';
import { ScheduleTimeSlotsSkeleton, slotGrid, TimeSlotItem } from './TimeSlotItem';

interface DayTabsProps {
  days: readonly SlotDay[];
  shownDay: SlotDay | undefined;
  onPress: (index: number) => void;
}

/**
 * Labels serve as keys, so no two days may share one. The shown day is found by identity, which
 * works because shownDay is taken from the same days array in the same render.
 */
const DayTabs = ({ days, shownDay, onPress }: DayTabsProps) => (
  <View style={styles.tabBar}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tabs}>
      {days.map((day, at) => (
        <Pressable
          key={day.label}
          role="tab"
          aria-selected={day === shownDay}
          style={[styles.tab, day === shownDay && styles.shownTab]}
          onPress={() => onPress(at)}
        >
          <Text style={day === shownDay ? FontStyle.ParagraphSmallMed : styles.otherDay}>{day.label}</Text>
        </Pressable>
      ))}
    </ScrollView>
  </View>
);

const SelectButton = ({ selection }: { selection?: ScheduleTimeSlotSelection }) => (
  <Button
    type="primary"
    disabled={!selection}
    style={styles.button}
    onPress={() => selection && dispatch(checkoutActions.updateTimeSlot(selection))}
  >
    SELECT TIME
  </Button>
);

function SlotChooser({
  list,
  activeItem,
}: {
  list: ScheduleTimeSlotsRecord;
  activeItem?: ScheduleTimeSlotSelection;
}) {
  const [selection, setSelection] = useState(activeItem);
  const [dayIndex, setDayIndex] = useState(0);
  const slots = list.time_slots;
  const days = groupByDay(slots);
  // A reloaded list may have fewer days than the index expects, so the first day stands in. With
  // no days at all this is undefined and the grid stays empty.
  const shownDay = days[dayIndex] ?? days[0];
  // A slot that is still listed but no longer selectable counts as gone.
  const isOffered = slots.some((slot) => slot.selectable && matches(slot, selection));

  // The slot is gone: the one that the order had, or one that a reloaded list no longer offers.
  if (selection && !isOffered) {
    // Setting state during rendering makes React render again at once, before the stale pick
    // reaches the screen. It can't loop, because the condition fails as soon as the selection is
    // undefined.
    setSelection(undefined);
    setDayIndex(0);
  }

  // Checks activeItem and not selection, which the block above has already cleared by the time
  // effects run. As an effect event it reads current values without being a dependency, so the
  // message comes once per mount and not after each reload.
  const checkActiveItem = useEffectEvent(() => {
    if (!activeItem || slots.some((slot) => slot.selectable && matches(slot, activeItem))) return;
    const errorCode = ScheduleErrorMessageCode.TIME_SLOT_NO_LONGER_AVAILABLE;
    CheckoutErrorHandle.handleScheduleError({ errorCode, isFormTimeSlotsPage: true });
  });
  useEffect(() => checkActiveItem(), []);

  // Clears the pick along with the change of day, so the button can't submit a slot from a day
  // that is out of sight.
  const showDay = (index: number) => {
    setDayIndex(index);
    setSelection(undefined);
  };

  return (
    <>
      {days.length > 1 ? (
        <DayTabs days={days} shownDay={shownDay} onPress={showDay} />
      ) : (
        <Text style={styles.note}>{leadTimeNote(list)}</Text>
      )}
      <ScrollView key={shownDay?.label} contentContainerStyle={slotGrid}>
        {shownDay?.slots.map((slot) => (
          <TimeSlotItem
            key={slot.start_time.getTime()}
            item={slot}
            selected={slot.selectable && matches(slot, selection)}
            setActiveItem={setSelection}
          />
        ))}
      </ScrollView>
      <SelectButton selection={selection} />
    </>
  );
}

export function ScheduleTimeSlots({ route }: StackScreenProps<RouteParams, 'ScheduleTimeSlots'>) {
  const { timeSlotsData } = useModuleState('checkout', ['timeSlotsData']);

  useEffect(() => {
    // Loading on mount is paired with clearing on unmount, so the next visit starts from the
    // skeleton and not from old slots.
    dispatch(checkoutActions.getTimeSlots());
    return () => void dispatch(checkoutActions.removeTimeSlotsData());
  }, []);

  return (
    <Screen titleConfig={{ title: 'SELECT A TIME' }}>
      {timeSlotsData ? (
        <SlotChooser list={timeSlotsData} activeItem={route.params?.activeItem} />
      ) : (
        <>
          <ScheduleTimeSlotsSkeleton style={styles.skeleton} />
          <SelectButton />
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  tabBar: { borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
  tabs: { gap: scale(24), paddingHorizontal: CommonStyles.padding },
  tab: { paddingVertical: scale(12), borderBottomWidth: scale(2), borderBottomColor: 'transparent' },
  shownTab: { borderBottomColor: Color.Border.InteractiveSelected },
  otherDay: { ...FontStyle.ParagraphSmall, color: Color.Text.Subtle },
  note: {
    ...sectionStyles.note,
    marginTop: scale(8),
    marginHorizontal: CommonStyles.padding,
    textAlign: 'center',
  },
  skeleton: { flex: 1, alignContent: 'flex-start', overflow: 'hidden' },
  button: { alignSelf: 'center', marginTop: scale(16), marginBottom: scale(34) },
});
