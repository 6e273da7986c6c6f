/*
 * Opens the sheets that ask where a reorder should go. No answer is returned to the caller: the
 * check's response goes to the sheet as a prop, and its buttons carry on from there.
 */
import { Navigation } from '@/service/Navigation';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { CartEvent } from '../CartEvent';
import type { LocalReorderCheckRecord, ReorderCheckRecord, ReorderParams } from '../type';
import { ConfirmDeliveryLocation, MPConfirmDeliveryLocation } from './component/ConfirmDeliveryLocation';
import { ConfirmPickUpLocation } from './component/ConfirmPickUpLocation';

const logDismissal = ({ pageSource }: ReorderParams) => ({
  onDismiss: () => CartEvent.reorderLocationModalDismiss(pageSource),
});

/** Asks whether the new order goes where the past one went. */
export function showLocationSheet(props: ReorderParams & { checkResponse: ReorderCheckRecord }): void {
  const isPickup = props.checkResponse.dining_option === TolvikDiningOptionView.PICKUP;
  Navigation.modal(isPickup ? ConfirmPickUpLocation : ConfirmDeliveryLocation, props, logDismissal(props));
}

/**
 * Has no pickup form, because `checkLocalReorderDiningOption` asks only about a delivery whose
 * address differs.
 */
export function showLocalLocationSheet(
  props: ReorderParams & { checkResponse: LocalReorderCheckRecord },
): void {
  Navigation.modal(MPConfirmDeliveryLocation, props, logDismissal(props));
}
