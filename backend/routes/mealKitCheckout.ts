import type { TolvikYarrowbyCartProgramView } from '@/shared/vocabulary/mealKit';
import type { BackendRequest, Routes } from '../routing';
import { requireCart, requireLine } from '../world/mealKit/carts';
import {
  applyPromotion,
  checkCart,
  loadCart,
  loadCheckout,
  setDeliveryTime,
} from '../world/mealKit/checkout';
import { deliveryDatesOf } from '../world/mealKit/cycles';
import { checkOrder, placeOrder } from '../world/mealKit/placing';
import { timeSlotsOf } from '../world/mealKit/timeSlots';
import { setPayment } from './checkout';

function deleteLine(request: BackendRequest): void {
  const { lines } = requireCart(request);
  lines.splice(lines.indexOf(requireLine(request)), 1);
}

export const mealKitCheckoutRoutes = {
  'GET /yarrowby/cart': loadCart,
  'DELETE /yarrowby/cart/item/:cartItemId': deleteLine,
  'PUT /yarrowby/cart/program': (
    request: BackendRequest<{ cart_program: TolvikYarrowbyCartProgramView }>,
  ): void => {
    requireCart(request).program = request.body.cart_program;
  },
  'PUT /yarrowby/cart/promotion': applyPromotion,
  'DELETE /yarrowby/cart/promotion': (request): void => {
    requireCart(request).promotion = null;
  },
  'GET /yarrowby/cart/delivery-date/list': (request) => ({
    delivery_dates: deliveryDatesOf(requireCart(request).cycle, request.backend.clock.now()),
  }),

  'PUT /yarrowby/checkout/check': checkCart,
  'GET /yarrowby/checkout': loadCheckout,
  'GET /yarrowby/checkout/delivery-time-slot/list': ({ backend }) => ({
    delivery_time_slots: timeSlotsOf(backend),
  }),
  'PUT /yarrowby/checkout/delivery-time': setDeliveryTime,
  'PUT /yarrowby/checkout/payment': setPayment,
  'PUT /yarrowby/checkout/order/check': checkOrder,
  'POST /yarrowby/checkout/order': placeOrder,
} satisfies Routes;
