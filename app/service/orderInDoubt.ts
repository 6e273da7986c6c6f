import { getRootState, type Visit } from '@/framework';
import type { Maybe } from '@/shared/format/Maybe';
import { TolvikCartWebService } from './api/TolvikCartWebService';
import { TolvikYarrowbyCartWebService } from './api/TolvikYarrowbyCartWebService';
import { ErrorCode } from './ErrorCode';
import { hasErrorCode } from './responseErrorCode';
import { signedInCustomer } from './signedInCustomer';
import { findOutcome, isOutcomeUnknown, sendOnce } from './unknownOutcome';

type Cart = Maybe<{ cart_id: string; cart_updated_time: Date }>;

interface OrderToSend<Response> {
  cartId: string;
  send: () => Promise<Response>;
  /** Lists the orders that it may have become. A plan, which has no such date, is always the newest. */
  list: () => Promise<(Response & { order_date?: Date })[]>;
  /** For an order that was accepted after all: shows it in the place of its cart. */
  finish: (response: Response) => void;
}

/** An accepted order takes its cart with it. */
const orderedCodes = [
  ErrorCode.CART_NOT_FOUND,
  ErrorCode.YARROWBY_CART_NOT_FOUND,
  ErrorCode.ORDER_ALREADY_EXISTED,
];

/**
 * The last order of a cart, until it is known whether the backend has accepted it. It outlives the checkout, so whoever
 * finds the cart gone asks here before saying that it is empty.
 */
export class OrderInDoubt {
  /** The cart may be gone by now, so a load would bring nothing that can be ordered. */
  isSending = false;
  private last: { customer: Visit; isAccepted: () => Promise<boolean> } | null = null;

  constructor(
    private readonly getHeldCart: () => Cart,
    private readonly loadCart: () => Promise<Cart>,
  ) {}

  get isInDoubt(): boolean {
    return !!this.last && !this.last.customer.isOver;
  }

  /** Like `sendOnce`. When nobody can tell what became of the order, it stays in doubt until the next one is sent. */
  async send<Response>({ cartId, send, list, finish }: OrderToSend<Response>): Promise<Response> {
    const held = this.getHeldCart();
    const filledAt = held?.cart_id === cartId ? held.cart_updated_time.getTime() : 0;
    const find = async () => {
      if ((await this.loadCart())?.cart_id === cartId) return undefined;
      const orders = (await list()).filter(({ order_date }) => !(Number(order_date) < filledAt));
      return orders.sort((one, other) => Number(other.order_date) - Number(one.order_date))[0];
    };
    const lookup = { alreadyDone: orderedCodes, find };
    const order = {
      customer: signedInCustomer(),
      isAccepted: async () => {
        const response = await findOutcome(lookup);
        if (this.last === order) {
          this.last = null;
          if (response) finish(response);
        }
        return !!response;
      },
    };
    this.last = null;
    this.isSending = true;
    try {
      return await sendOnce(send, lookup);
    } catch (error) {
      if (isOutcomeUnknown(error)) this.last = order;
      throw error;
    } finally {
      this.isSending = false;
    }
  }

  /**
   * Sends a request that needs the cart. When the cart is gone with the order, that takes its place on the screen, and this
   * resolves to undefined. Fails with a network error when nobody could be asked for the order.
   */
  async unlessOrdered<Response>(request: () => Promise<Response>): Promise<Response | undefined> {
    try {
      return await request();
    } catch (error) {
      if (!hasErrorCode(error, orderedCodes)) throw error;
      // While the order is being sent, its own response will show it.
      if (this.isSending || (this.isInDoubt && (await this.last?.isAccepted()))) return undefined;
      throw error;
    }
  }
}

export const restaurantOrder = new OrderInDoubt(
  () => getRootState().app.cart.cartInfo,
  TolvikCartWebService.getBanner,
);

export const mealKitOrder = new OrderInDoubt(
  () => getRootState().app.ykCartBanner.cartBanner,
  TolvikYarrowbyCartWebService.getBanner,
);
