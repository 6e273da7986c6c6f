import type {
  YKCartItemDetailRecord,
  YKCycleDataRecord,
  YKProductDetailRecord,
} from '@/module/mealKit/common/type';
import type { YKPeriodPaymentRequest } from '@/module/mealKit/subscription/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import {
  addItem,
  bannerOf,
  cartOf,
  deleteCart,
  requireLine,
  setDeliveryDate,
  updateItem,
} from '../world/mealKit/carts';
import { cycleRecordOf, deliveryDatesOf, findCycle, offeredCycles } from '../world/mealKit/cycles';
import { findOrder, mealKitOrdersOf } from '../world/mealKit/orders';
import { attachPayment } from '../world/mealKit/plan';
import { activeSubscriptionOf } from '../world/mealKit/planRecord';
import { brandAssetOf, menuRecordOf, productRecordOf } from '../world/mealKit/productRecords';
import { DISCOUNT, isOnMenu, products, soldOutOf } from '../world/mealKit/products';
import { requireSubscription, subscriptionsOf, type Week, weekOf } from '../world/mealKit/subscriptions';
import { bookedSlotsOf } from '../world/mealKit/timeSlots';
import { periodListOf } from '../world/mealKit/weekRecords';
import { browsingOf } from '../world/restaurant/ordering';

const isSubscriber = (request: BackendRequest): boolean =>
  sessionOf(request).account?.info.has_active_yk_subscription ?? false;

function listCycles(request: BackendRequest): YKCycleDataRecord {
  const { kitchen, isServed, now } = browsingOf(request, {});
  return {
    cycles: offeredCycles(now).map(cycleRecordOf),
    has_active_yk_subscription: isSubscriber(request),
    enable_yk_subscription: true,
    subscribe_and_save_discount: DISCOUNT,
    has_yarrowby_order: mealKitOrdersOf(request).length > 0,
    hdr_info: isServed ? { hdr_id: kitchen.id, hdr_name: kitchen.name } : null,
    brand_asset: brandAssetOf(request.address, isSubscriber(request)),
  };
}

function showProduct({ params, address }: BackendRequest): YKProductDetailRecord {
  const product = products.find(({ id }) => id === params.productId);
  if (!product) throw new BackendError(ErrorCode.NOT_FOUND);
  if (!isOnMenu(findCycle(params.cycleId), product)) throw new BackendError(ErrorCode.OFFLINE_ITEM);
  return productRecordOf(address, product);
}

function showCartItem(request: BackendRequest): YKCartItemDetailRecord {
  const { product, variant, servings } = requireLine(request);
  const record = productRecordOf(request.address, product);
  return {
    ...record,
    items: record.items?.map((item) => ({ ...item, selected: item.id === variant.id })),
    selected_servings: servings,
  };
}

/** Pays for a week whose payment couldn't be captured. */
function updateWeekPayment(
  request: BackendRequest<{ period_id: string; payment: YKPeriodPaymentRequest }>,
): void {
  const { period_id, payment } = request.body;
  const week = [...requireSubscription(request).weeks.values()].find(({ id }) => id === period_id);
  if (!week) throw new BackendError(ErrorCode.NOT_FOUND);
  week.payment = attachPayment(request, {
    method: payment.payment_method,
    cardId: payment.credit_card_id,
    token: payment.apple_pay_token ?? payment.google_pay_token,
  });
  if (week.trouble === 'captureFailed') delete week.trouble;
}

export const mealKitRoutes = {
  'GET /yarrowby/cycle/active': listCycles,
  'GET /yarrowby/cycle/:cycleId/menu': (request) =>
    menuRecordOf(request.address, findCycle(request.params.cycleId), isSubscriber(request)),
  'GET /yarrowby/cycle/:cycleId/product/:productId': showProduct,
  'GET /yarrowby/cycle/:cycleId/delivery-date/list': ({ backend, params }) => ({
    delivery_dates: deliveryDatesOf(findCycle(params.cycleId), backend.clock.now()),
  }),

  'GET /yarrowby/cart/banner': (request) => {
    const cart = cartOf(request);
    return cart?.lines.length ? bannerOf(cart) : null;
  },
  'DELETE /yarrowby/cart': deleteCart,
  'POST /yarrowby/cart/item': addItem,
  'GET /yarrowby/cart/item/:cartItemId': showCartItem,
  'PUT /yarrowby/cart/item/:cartItemId': updateItem,
  'PUT /yarrowby/cart/delivery-date': setDeliveryDate,

  'GET /account/active-subscription': activeSubscriptionOf,
  'GET /v2/yarrowby/subscription/period': periodListOf,
  'PUT /yarrowby/subscription/period/update-payment-method': updateWeekPayment,
} satisfies Routes;

type WeekSetting = Partial<Pick<Week, 'choice' | 'trouble' | 'wasMoved'>> & {
  user_id: string;
  cycle_id: string;
};

export const mealKitControlRoutes = {
  'PUT /_control/meal-kit-stock': ({
    backend,
    body,
  }: BackendRequest<{ id: string; sold_out: boolean }>): void => {
    soldOutOf(backend)[body.sold_out ? 'add' : 'delete'](body.id);
  },
  'PUT /_control/meal-kit-slots': ({ backend, body }: BackendRequest<{ booked: string[] }>): void => {
    bookedSlotsOf(backend).clear();
    body.booked.forEach((id) => bookedSlotsOf(backend).add(id));
  },
  'PUT /_control/meal-kit-order': ({
    backend,
    body,
  }: BackendRequest<{ id: string; trouble?: Week['trouble'] }>): void => {
    findOrder(backend, body.id).box.trouble = body.trouble;
  },
  'PUT /_control/meal-kit-week': ({
    backend,
    body: { user_id, cycle_id, ...change },
  }: BackendRequest<WeekSetting>): void => {
    const subscription = subscriptionsOf(backend).get(user_id);
    if (!subscription) throw new BackendError('NOT_FOUND', `${user_id} has no subscription`, 404);
    Object.assign(weekOf(subscription, findCycle(cycle_id)), change);
  },
} satisfies Routes;
