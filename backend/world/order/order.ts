import type { RatingAnswer } from '@/module/order/rate/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { TimeWindow } from '@/service/api/records/restaurant';
import type { PaymentMethodView } from '@/shared/vocabulary/payment';
import type { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import type { Amounts } from '../cart/amounts';
import type { CartLine } from '../cart/lines';
import type { Kitchen } from '../restaurant/kitchens';

export interface OrderPayment {
  method: PaymentMethodView;
  /** Null unless a saved card paid. */
  cardId: string | null;
  /** As the receipt words it: "Visa 4242", "Apple Pay". */
  info: string;
}

/** What a checkout or a remake knows about an order. */
export interface NewOrder {
  lines: readonly [CartLine, ...CartLine[]];
  amounts: Amounts;
  kitchen: Kitchen;
  diningOption: TolvikDiningOptionView;
  /** Null for a pickup. */
  address: AddressRecord | null;
  payment: OrderPayment;
  /** Only for a scheduled order. */
  timeSlot?: TimeWindow | null;
  hasFastPass?: boolean;
  promotionCode?: string | null;
  isRemake?: boolean;
  /** The partner took the order through the marketplace, which has a receipt of its own. */
  isMarketplace?: boolean;
}

export interface Rating {
  /** The hop-up has asked for the rating. */
  isShown: boolean;
  answers: RatingAnswer[];
  /** By line id; null for an item that wasn't received. */
  items: Map<string, RatingAnswer[] | null>;
}

export interface Order extends NewOrder {
  id: string;
  number: string;
  userId: string;
  placedAt: Date;
  /** The kitchen starts then, instead of when the order was placed. */
  heldUntil?: Date;
  /** Set when the order was stopped; until then the clock gives its status. */
  stoppedAs: 'CANCELED' | 'PAYMENT_FAILED' | null;
  rating: Rating;
  pushToken: string | null;
}
