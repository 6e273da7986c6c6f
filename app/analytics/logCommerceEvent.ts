import { MParticle, ProductAction, type ProductLine, type Transaction } from '@/platform/vendor/MParticle';
import { FormatUtil } from '@/shared/FormatUtil';

interface CommerceEvent {
  action: ProductAction;
  products: readonly (Omit<ProductLine, 'attributes'> & { attributes: object })[];
  transaction: Transaction;
  attributes: object;
}

/** An add with a total of 0 carries no revenue; a purchase always carries its total. */
function transactionOf({ action, transaction }: CommerceEvent): Transaction {
  const { revenue, ...others } = transaction;
  return action === ProductAction.AddToCart && !revenue ? others : transaction;
}

/**
 * Sends what a customer viewed, tapped, put in a cart or bought. Attributes may hold any values: they go out as texts,
 * and those without a value stay out. It fails when the SDK does, so it belongs into a `harmless` operation.
 */
export function logCommerceEvent(event: CommerceEvent): void {
  MParticle.logCommerceEvent({
    action: event.action,
    products: event.products.map((product) => ({
      ...product,
      attributes: FormatUtil.toStringAttributes(product.attributes),
    })),
    transaction: transactionOf(event),
    attributes: FormatUtil.toStringAttributes(event.attributes),
  });
}
