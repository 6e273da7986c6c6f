/*
 * Offers delivery time slots in a sheet. The choice stays local until it is saved, which
 * dispatches `updateTimeSlot`.
 */
import { useState } from 'react';
import { dispatch } from '@/framework';
import { YKManageOrderActions } from '../../../common/actions';
import { TimeSlotSheet } from '../../../common/component/TimeSlotSheet';
import type { YKDeliveryTimeSlotRecord } from '../../../common/type';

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
  // A default that is no longer on offer must not start out chosen: with `slot-16` as default and
  // just `slot-17` in the list, nothing is preselected. An empty list keeps the default.
  const isDefaultOffered = slots.length === 0 || slots.some(({ id }) => id === defaultTimeSlot?.id);
  const [chosen, setChosen] = useState(isDefaultOffered ? defaultTimeSlot : null);
  const save = (slot: YKDeliveryTimeSlotRecord) => dispatch(YKManageOrderActions.updateTimeSlot(slot));
  return (
    <TimeSlotSheet slots={slots} chosen={chosen} onChoose={setChosen} onSave={save} onDismiss={onDismiss} />
  );
}
