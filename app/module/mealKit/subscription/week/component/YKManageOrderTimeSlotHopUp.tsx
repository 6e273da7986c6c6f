import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { dispatch } from '@/framework';
import { Resources } from '@/resources';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKManageOrderActions } from '../../../common/actions';
import type { YKDeliveryTimeSlotRecord } from '../../../common/type';
import { YKCheckoutUtil } from '../../../common/YKCheckoutUtil';
import { ChoiceBox } from '../../component/ChoiceBox';
import { pageStyles } from '../../component/pageStyles';
import { Sheet } from '../../component/Sheet';

interface TimeSlotHopUpProps {
  defaultTimeSlot: YKDeliveryTimeSlotRecord | null;
  deliveryTimeSlots: readonly YKDeliveryTimeSlotRecord[];
  onDismiss?: () => void;
}

export function YKManageOrderTimeSlotHopUp({
  defaultTimeSlot,
  deliveryTimeSlots: slots,
  onDismiss,
}: TimeSlotHopUpProps) {
  const isDefaultOffered = slots.length === 0 || slots.some(({ id }) => id === defaultTimeSlot?.id);
  const [chosen, setChosen] = useState(isDefaultOffered ? defaultTimeSlot : null);
  const select = () => chosen && dispatch(YKManageOrderActions.updateTimeSlot(chosen));
  return (
    <Sheet onDismiss={onDismiss}>
      <Image source={Resources.imgs.schedule.rdpHopUp} style={styles.image} />
      <Text role="heading" style={[pageStyles.title, styles.centered]}>
        Select a 2-hour time slot for delivery
      </Text>
      <Text style={[pageStyles.intro, styles.centered]}>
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
            onPress={() => setChosen(slot)}
          />
        ))}
      </View>
      <Button type="primary" disabled={!chosen} onPress={() => PreventDoublePress.onPress(select)}>
        Select time
      </Button>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  image: { alignSelf: 'center', marginBottom: scale(16) },
  centered: { textAlign: 'center' },
  slots: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: scale(12),
    marginBottom: scale(24),
  },
  slot: { width: scale(98), height: scale(38) },
});
