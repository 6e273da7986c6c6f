import { getRootState, type Visit } from '@/framework';
import type { Maybe } from '@/shared/format/Maybe';
import { AccountWebService } from './api/AccountWebService';
import { TolvikCartWebService } from './api/TolvikCartWebService';
import { TolvikYarrowbyCartWebService } from './api/TolvikYarrowbyCartWebService';
import { ErrorCode } from './ErrorCode';
import { Navigation } from './Navigation';
import { signedInCustomer } from './unchanged';
import { findOutcome, isOutcomeUnknown, sendOnce } from './unknownOutcome';

type Cart = Maybe<{ cart_id: string; cart_updated_time: Date }>;

interface OrderToSend<Response> {
  cartId: string;
  /** The visit of the checkout page. */
  visit: Visit;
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
 * needs a cart asks here first: an accepted order is shown before the next one can be placed.
 */
export class OrderInDoubt {
  private isSending = false;
  private last: { customer: Visit; isAccepted: () => Promise<boolean> } | null = null;

  constructor(
    private readonly cartPage: 'ShopCart' | 'YKShopCart',
    private readonly getHeldCart: () => Cart,
    private readonly loadCart: () => Promise<Cart>,
  ) {}

  get isInDoubt(): boolean {
    return !!this.last && !this.last.customer.isOver;
  }

  /** Whoever has gone back to the cart sees an accepted order in its place. Nobody is called back from other pages. */
  mayShow(checkout: Visit): boolean {
    return !checkout.isOver || Navigation.isInStack(this.cartPage);
  }

  /** Like `sendOnce`. When nobody can tell what became of the order, it stays in doubt. */
  async send<Response>({ cartId, visit, send, list, finish }: OrderToSend<Response>): Promise<Response> {
    const held = this.getHeldCart();
    const filledAt = held?.cart_id === cartId ? held.cart_updated_time.getTime() : 0;
    const isCartLeft = async () => (await this.loadCart())?.cart_id === cartId;
    const find = async () => {
      if (await isCartLeft()) return undefined;
      const orders = (await list()).filter(({ order_date }) => !(Number(order_date) < filledAt));
      return orders.sort((one, other) => Number(other.order_date) - Number(one.order_date))[0];
    };
    const order = {
      customer: signedInCustomer(),
      isAccepted: async () => {
        if (await isCartLeft()) return false;
        const response = await findOutcome({ find });
        // Without a login the backend lists no orders, but rejects this request, and the login page opens.
        if (!response) await AccountWebService.getProfile();
        // Who has left meanwhile is told at the next cart.
        if (this.last === order && this.mayShow(visit)) {
          this.last = null;
          if (response) finish(response);
        }
        return !!response;
      },
    };
    this.last = null;
    this.isSending = true;
    try {
      return await sendOnce(send, { alreadyDone: orderedCodes, find });
    } catch (error) {
      if (isOutcomeUnknown(error)) this.last = order;
      throw error;
    } finally {
      this.isSending = false;
    }
  }

  /**
   * Sends a request that needs the cart. Resolves to undefined when an order in doubt turns out to be accepted, which then
   * takes the cart's place on the screen. Fails when nobody could be asked for the order.
   */
  async unlessOrdered<Response>(request: () => Promise<Response>): Promise<Response | undefined> {
    // While the order is being sent, its own response will show it.
    if (this.isSending || (this.isInDoubt && (await this.last?.isAccepted()))) return undefined;
    return request();
  }
}

export const restaurantOrder = new OrderInDoubt(
  'ShopCart',
  () => getRootState().app.cart.cartInfo,
  TolvikCartWebService.getBanner,
);

export const mealKitOrder = new OrderInDoubt(
  'YKShopCart',
  () => getRootState().app.ykCartBanner.cartBanner,
  TolvikYarrowbyCartWebService.getBanner,
);
