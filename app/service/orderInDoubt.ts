import type { Visit } from '@/framework';
import { signedInCustomer } from './signedInCustomer';
import { findOutcome, isAlreadyDone, isOutcomeUnknown, type OutcomeLookup, sendOnce } from './unknownOutcome';

interface OrderToSend<Response> {
  send: () => Promise<Response>;
  lookup: OutcomeLookup<Response>;
  /** For an order that was accepted after all: shows it in the place of its cart. */
  finish: (response: Response) => void;
}

interface SentOrder {
  customer: Visit;
  isSending: boolean;
  /** Finds what finishes the order. */
  lookup: OutcomeLookup<() => void>;
}

/**
 * The last order made from a cart, until it is known whether the backend has accepted it. It outlives the checkout: an
 * accepted order takes its cart with it, so whoever finds the cart gone asks here before saying that it is empty.
 */
export class OrderInDoubt {
  private last: SentOrder | undefined = undefined;

  /** Undefined also for the next customer on this phone. */
  private get order(): SentOrder | undefined {
    return this.last?.customer.isOver ? undefined : this.last;
  }

  get isInDoubt(): boolean {
    return !!this.order;
  }

  /** The cart may be gone by now, so a load would bring nothing that can be ordered. */
  get isSending(): boolean {
    return !!this.order?.isSending;
  }

  /** Like `sendOnce`. When nobody can tell what became of the order, it stays in doubt until the next one is sent. */
  async send<Response>({ send, lookup, finish }: OrderToSend<Response>): Promise<Response> {
    const find = async () => {
      const response = await lookup.find();
      return response && (() => finish(response));
    };
    const order = { customer: signedInCustomer(), lookup: { ...lookup, find } };
    this.last = { ...order, isSending: true };
    try {
      const response = await sendOnce(send, lookup);
      this.last = undefined;
      return response;
    } catch (error) {
      this.last = isOutcomeUnknown(error) ? { ...order, isSending: false } : undefined;
      throw error;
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
      const { order } = this;
      if (!order || !isAlreadyDone(error, order.lookup)) throw error;
      // Its own response is still to come.
      if (order.isSending) return undefined;
      const finish = await findOutcome(order.lookup);
      if (this.order === order) {
        this.last = undefined;
        finish?.();
      }
      if (!finish) throw error;
      return undefined;
    }
  }
}

export const restaurantOrder = new OrderInDoubt();
export const mealKitOrder = new OrderInDoubt();
