/*
 * Connects the time slot sheet to the checkout module, which fills the list, preselects a slot and
 * saves the choice.
 */
import { useEffect, useState } from 'react';
import { dispatch, useModuleState } from '@/framework';
import { YKCheckoutActions } from '../../common/actions';
import { TimeSlotSheet } from '../../common/component/TimeSlotSheet';
import type { YKDeliveryTimeSlotRecord } from '../../common/type';

/**
 * Missing values are sent as null. With a null id, updateTimeSlot leaves the sheet open.
 */
const save = ({ id, start_time, end_time }: YKDeliveryTimeSlotRecord) =>
  dispatch(
    YKCheckoutActions.updateTimeSlot({
      time_slot_id: id || null,
      start_time: start_time || null,
      end_time: end_time || null,
    }),
  );

export function DeliveryTimeHopUp({
  defaultTimeSlotId,
  onDismiss,
}: {
  defaultTimeSlotId: string | null;
  onDismiss?: () => void;
}) {
  const { timeSlotList: slots } = useModuleState('ykCheckout', ['timeSlotList']);
  const [chosen, setChosen] = useState<YKDeliveryTimeSlotRecord | null>(null);
  useEffect(() => {
    dispatch(YKCheckoutActions.getTimeSlotList({ defaultTimeSlotId, setDefaultItem: setChosen }));
  }, [defaultTimeSlotId]);
  // A choice that is not in the loaded list is hidden. An empty list rules nothing out, since the
  // list is also empty while loading.
  const isOffered = slots.length === 0 || slots.some(({ id }) => id === chosen?.id);

  return (
    <TimeSlotSheet
      slots={slots}
      chosen={isOffered ? chosen : null}
      onChoose={setChosen}
      onSave={save}
      onDismiss={onDismiss}
    />
  );
}
