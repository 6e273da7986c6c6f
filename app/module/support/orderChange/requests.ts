import { call, type Operation, requestDuring } from '@/framework';
import { NativePaymentUtil } from '@/module/payment';
import { TolvikSelfServiceWebService } from '@/service/api/TolvikSelfServiceWebService';
import { TolvikTipWebService } from '@/service/api/TolvikTipWebService';
import type { Coordinate } from '@/shared/Coordinate';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { OrderChangeState } from '../state';
import type { ActiveOrderDataRecord, ChangeDiningOptionPreviewRequest } from '../type';
import { changeStepVisit, orderUnderChange } from './change';
import { proposePayment } from './payment';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

// Each of these returns undefined, or false, when the customer has left the change meanwhile.

/** Fails when the order's kitchen doesn't deliver there. */
export function* checkLocation(order_id: string, { longitude, latitude }: Coordinate): Operation<boolean> {
  const step = changeStepVisit(order_id);
  const request = { order_id, location: { longitude, latitude } };
  yield* requestDuring(step, () => TolvikSelfServiceWebService.checkAddressInHdr(request));
  return !step.isOver;
}

export const loadAddresses = (order_id: string) =>
  requestDuring(orderUnderChange(order_id), () => TolvikSelfServiceWebService.listAddress({ order_id }));

export const loadTips = ({ order_id, hdr_info }: ActiveOrderDataRecord) =>
  requestDuring(changeStepVisit(order_id), () =>
    TolvikTipWebService.getTipOption({ hdr_id: hdr_info?.id ?? '', order_id }),
  );

/** A switch to pickup leaves out the address and the tip that an abandoned change may have left behind. */
export function switchRequestOf(
  order: ActiveOrderDataRecord,
  change: OrderChangeState,
): ChangeDiningOptionPreviewRequest {
  const isToDelivery = order.dining_option !== DELIVERY;
  const tip = isToDelivery ? change.tipSummary : null;
  return {
    order_id: order.order_id,
    dining_option: isToDelivery ? DELIVERY : PICKUP,
    tip_type_v2: tip?.tip_type_v2 ?? null,
    tip_type_value: tip?.tip_type_value || null,
    tip_amount: tip?.tip_amount ?? null,
    address: isToDelivery ? change.updateAddress : null,
  };
}

/** What the switch costs, and who could pay it. */
export function* loadSwitchPreview(order: ActiveOrderDataRecord, change: OrderChangeState) {
  const request = switchRequestOf(order, change);
  const step = changeStepVisit(order.order_id);
  const hasWallet = yield* call(NativePaymentUtil.isSupported);
  const preview = yield* requestDuring(step, () =>
    TolvikSelfServiceWebService.changeDiningOptionPreview(request),
  );
  return preview && { changeDiningOptionPreview: preview, ...proposePayment(preview, hasWallet) };
}

/** The backend may respond with nothing. */
export function* loadAddressPreview(order_id: string) {
  const step = changeStepVisit(order_id);
  const preview = yield* requestDuring(step, () =>
    TolvikSelfServiceWebService.changeDeliveryAddressPreview({ order_id }),
  );
  return step.isOver ? undefined : (preview ?? {});
}
