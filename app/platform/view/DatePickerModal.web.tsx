/*
 * Draws a month calendar in a modal sheet, for browsers. The calendar keeps two states of its own,
 * the shown month and the chosen date; tapping a day changes only the latter, and the owner hears
 * of it when Confirm is pressed. Days are compared by their local midnight, while the time of day
 * of the given `date` is carried over into the choice.
 */
import { useEffect, useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { systemInsets } from '../browser/systemBars.web';
import type { DatePickerModalProps } from './DatePickerModal';

/**
 * The constructor carries months over the year's end: December plus 1 is month 12, which becomes
 * January of the next year, and January minus 1 becomes December of the year before.
 */
const firstOfMonth = (date: Date, monthsLater = 0) =>
  new Date(date.getFullYear(), date.getMonth() + monthsLater, 1);

/**
 * Gives milliseconds, not a `Date`, so that `===` compares values. It works on a copy because
 * `setHours` changes its object.
 */
const midnight = (date: Date) => new Date(date).setHours(0, 0, 0, 0);

/** Another day at the same time, as a phone's picker gives it. */
function moveTo(day: Date, date: Date): Date {
  // Year, month and day are set in one call. Going from January 31 to February 10, setting the
  // month alone would first give February 31, which rolls over into March.
  const moved = new Date(date);
  moved.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
  return moved;
}

/** A month's days in weeks from Sunday to Saturday; nothing where a week reaches out of the month. */
function weeksOf(month: Date): (Date | undefined)[][] {
  // Day 0 of the next month is the last day of this one, so its date is the month's length.
  const length = new Date(month.getFullYear(), month.getMonth() + 1, 0).getDate();
  const days = Array.from({ length }, (_, day) => new Date(month.getFullYear(), month.getMonth(), day + 1));
  // `month` must be the first of its month, since its weekday is the number of blanks: a month
  // that starts on a Wednesday gets 3.
  const cells = [...Array.from<undefined>({ length: month.getDay() }), ...days];
  // A month can need six weeks: 6 blanks and 31 days make 37 cells, more than the 35 of five
  // weeks. Shorter months get six rows too, so the sheet keeps its height while paging. Cells
  // beyond the last day read as undefined.
  return Array.from({ length: 6 }, (_, week) =>
    Array.from({ length: 7 }, (_cell, weekday) => cells[week * 7 + weekday]),
  );
}

/**
 * Later children lie above earlier ones: the sheet covers the backdrop, so that taps on it don't
 * cancel, and the cover lies over both.
 */
export const DatePickerModal = (props: DatePickerModalProps) => (
  <Modal transparent animationType="fade" visible={props.open} onRequestClose={props.onCancel}>
    <Pressable aria-label="Cancel" style={styles.backdrop} onPress={props.onCancel} />
    <Calendar {...props} />
    <OpeningCover />
  </Modal>
);

/** Without it, the second tap of a double tap on what opens the calendar chooses another day. */
function OpeningCover() {
  const [isOpening, setIsOpening] = useState(true);

  // For the first 500 ms the transparent view takes the taps. The clean-up stops the timer if the
  // calendar closes sooner.
  useEffect(() => {
    const timer = setTimeout(() => setIsOpening(false), 500);
    return () => clearTimeout(timer);
  }, []);

  return isOpening && <View style={StyleSheet.absoluteFill} />;
}

function Calendar({ date, minimumDate, onConfirm, onCancel }: DatePickerModalProps) {
  // `date` only gives the first value; a new prop while the calendar is mounted doesn't move the
  // choice.
  const [chosen, choose] = useState(date);
  const [month, setMonth] = useState(firstOfMonth(date));
  // Both sides are the first of a month at midnight, so the days don't matter: with a minimum of
  // May 20, May is the last month reachable backwards.
  const isFirstMonth = month <= firstOfMonth(minimumDate);

  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <Arrow
          name="Previous month"
          sign="‹"
          disabled={isFirstMonth}
          onPress={() => setMonth(firstOfMonth(month, -1))}
        />
        <Text style={styles.month}>
          {month.toLocaleDateString('en-US', { month: 'long', year: 'numeric' })}
        </Text>
        <Arrow name="Next month" sign="›" onPress={() => setMonth(firstOfMonth(month, 1))} />
      </View>
      <View style={styles.week}>
        {['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'].map((weekday) => (
          <Text key={weekday} style={styles.weekday}>
            {weekday}
          </Text>
        ))}
      </View>
      {weeksOf(month).map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map((day, weekday) => (
            <View key={weekday} style={styles.cell}>
              {day && (
                <Day
                  day={day}
                  isChosen={midnight(day) === midnight(chosen)}
                  disabled={midnight(day) < midnight(minimumDate)}
                  onPress={() => choose(moveTo(day, date))}
                />
              )}
            </View>
          ))}
        </View>
      ))}
      <View style={styles.buttons}>
        <Text role="button" style={styles.button} onPress={onCancel}>
          Cancel
        </Text>
        <Text role="button" style={styles.button} onPress={() => onConfirm(chosen)}>
          Confirm
        </Text>
      </View>
    </View>
  );
}

/**
 * `name` is what a screen reader says, as the `sign` alone would tell it little.
 */
interface ArrowProps {
  name: string;
  sign: string;
  disabled?: boolean;
  onPress: () => void;
}

const Arrow = ({ name, sign, disabled, onPress }: ArrowProps) => (
  <Pressable
    role="button"
    aria-label={name}
    disabled={disabled}
    style={[styles.arrow, disabled && styles.faint]}
    onPress={onPress}
  >
    <Text style={styles.sign}>{sign}</Text>
  </Pressable>
);

interface DayProps {
  day: Date;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * Both styles can apply at once: a chosen day that is disabled is green and faint.
 */
const Day = ({ day, isChosen, disabled, onPress }: DayProps) => (
  <Pressable
    role="button"
    aria-label={day.toDateString()}
    aria-selected={isChosen}
    disabled={disabled}
    style={[styles.day, isChosen && styles.chosenDay, disabled && styles.faint]}
    onPress={onPress}
  >
    <Text style={[styles.number, isChosen && styles.chosenNumber]}>{day.getDate()}</Text>
  </Pressable>
);

const green = '#044123';
const text = { fontFamily: 'Volte', fontSize: 16, color: '#231f20' };

/**
 * The components above may use this constant because they read it only when they render, after the
 * module has run. In the sheet, `marginTop: 'auto'` pushes it to the bottom edge. Where `text` is
 * spread, it comes first so that the sizes and colors after it win.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(35, 31, 32, 0.6)' },
  sheet: {
    marginTop: 'auto',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 430,
    padding: 20,
    paddingBottom: 20 + systemInsets.bottom,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '#fff',
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  month: { ...text, fontFamily: 'Volte-Medium', fontSize: 18 },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  sign: { ...text, fontSize: 28, lineHeight: 30, color: green },
  faint: { opacity: 0.3 },
  week: { flexDirection: 'row' },
  weekday: { ...text, flex: 1, marginBottom: 8, fontSize: 13, textAlign: 'center', opacity: 0.65 },
  cell: { flex: 1, alignItems: 'center', height: 44 },
  day: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: 20 },
  chosenDay: { backgroundColor: green },
  number: text,
  chosenNumber: { color: '#fff' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, marginTop: 8 },
  button: { ...text, padding: 12, fontFamily: 'Volte-Medium', color: green },
});
