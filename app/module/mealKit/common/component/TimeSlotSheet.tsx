/*
 * Lets the customer pick a delivery time slot inside a Sheet. A press on a slot calls onChoose,
 * the parent passes the slot back as chosen, and "Select time" then hands it to onSave. Closing
 * the sheet goes through onDismiss and saves nothing.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { sectionStyles } from '../styles';
import type { YKDeliveryTimeSlotRecord } from '../type';
import { YKCheckoutUtil } from '../YKCheckoutUtil';
import { ChoiceBox } from './ChoiceBox';
import { Sheet } from './Sheet';

interface TimeSlotSheetProps {
  slots: readonly YKDeliveryTimeSlotRecord[];
  /**
   * Null until a slot is picked. It is matched to the list by id, so a slot object loaded anew
   * still shows as chosen.
   */
  chosen: YKDeliveryTimeSlotRecord | null;
  /**
   * Called for slots with capacity; one whose capacity is 0 or missing is shown disabled and can't
   * be pressed.
   */
  onChoose: (slot: YKDeliveryTimeSlotRecord) => void;
  onSave: (slot: YKDeliveryTimeSlotRecord) => void;
  onDismiss?: () => void;
}

export function TimeSlotSheet({ slots, chosen, onChoose, onSave, onDismiss }: TimeSlotSheetProps) {
  // The button is disabled without a choice; this check also narrows chosen to a real slot, so
  // that onSave never receives null.
  const select = () => chosen && onSave(chosen);
  return (
    <Sheet onDismiss={onDismiss}>
      <Image source={Resources.imgs.schedule.rdpHopUp} style={styles.image} />
      <Text role="heading" style={sectionStyles.heading}>
        Select a 2-hour time slot for delivery
      </Text>
      <Text style={styles.intro}>
        This order comes with reduced packaging and should be refrigerated immediately upon arrival.
      </Text>
      <View style={styles.slots}>
        {slots.map((slot) => (
          <ChoiceBox
            key={slot.id}
            label={YKCheckoutUtil.formatDeliveryTimeSlot(slot)}
            isChosen={slot.id === chosen?.id}
            isAvailable={!!slot.capacity}
            style={styles.slot}
            textStyle={FontStyle.ParagraphXSmallMed}
            onPress={() => onChoose(slot)}
          />
        ))}
      </View>
      <Button type="primary" disabled={!chosen} style={sectionStyles.button} onPress={guarded(select)}>
        Select time
      </Button>
    </Sheet>
  );
}

/**
 * The boxes have a fixed width and wrap onto further rows. space-between spreads each row to both
 * edges, so a last row of two boxes leaves its gap in the middle; rowGap sets the distance between
 * rows.
 */
const styles = StyleSheet.create({
  image: { alignSelf: 'center', marginBottom: scale(16) },
  intro: {
    ...FontStyle.ParagraphSmall,
    color: Color.Text.Subdued,
    textAlign: 'center',
    marginTop: scale(8),
    marginBottom: scale(16),
  },
  slots: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: scale(12),
    marginBottom: scale(24),
  },
  slot: { width: scale(98), height: scale(38) },
});
