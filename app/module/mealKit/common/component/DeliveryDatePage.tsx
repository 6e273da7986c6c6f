/*
 * Lists the delivery dates as choice boxes above a Save button. The parent owns the choice: a
 * press on a date goes out through onChoose and comes back as chosen, and Save then hands that
 * date to onSave.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Screen } from '@/component';
import type { Maybe } from '@/shared/format/Maybe';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { formatDeliveryDate } from '../dates';
import { sectionStyles } from '../styles';
import type { DateOnly, YKDeliveryDateRecord } from '../type';
import { ChoiceBox } from './ChoiceBox';

interface DeliveryDatePageProps {
  /**
   * Each date serves as the key of its box, so a date must not occur twice.
   */
  dates: readonly YKDeliveryDateRecord[];
  /**
   * Null or undefined means that nothing is chosen yet, which keeps Save disabled.
   */
  chosen: Maybe<DateOnly>;
  onChoose: (date: DateOnly) => void;
  /**
   * Runs through the double-press guard, unlike onChoose, which is called on each press of an
   * available date.
   */
  onSave: (date: DateOnly) => void;
}

export const DeliveryDatePage = ({ dates, chosen, onChoose, onSave }: DeliveryDatePageProps) => (
  <Screen titleConfig={{ title: 'Choose a  Delivery date' }} showLine>
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
      {dates.map(({ date, available }) => (
        <ChoiceBox
          key={date}
          label={formatDeliveryDate(date)}
          isChosen={date === chosen}
          isAvailable={available}
          style={styles.date}
          onPress={() => onChoose(date)}
        />
      ))}
    </ScrollView>
    <View style={sectionStyles.buttons}>
      <Button
        type="primary"
        disabled={!chosen}
        style={sectionStyles.button}
        onPress={() => chosen && PreventDoublePress.onPress(() => onSave(chosen))}
      >
        Save
      </Button>
    </View>
  </Screen>
);

const styles = StyleSheet.create({
  list: { padding: scale(24), gap: scale(16) },
  date: { height: scale(60) },
});
