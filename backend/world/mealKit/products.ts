import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import { catalogue, type Category, type Product, type Variant } from './catalogue';
import type { Cycle } from './cycles';

export const BRAND_ID = 'yarrowby';

/** What subscribers save, in per cent. */
export const DISCOUNT = 15;

/** In cents, after the discount. */
export const ORDER_MINIMUM = 3500;

const WEEK = 7 * 24 * 60 * 60 * 1000;

export const products = catalogue.flatMap((category) => category.products);

export function menuOf({ monday }: Cycle): Category[] {
  const turn = Math.floor(Date.parse(monday) / WEEK) % 2 === 0 ? 'even' : 'odd';
  return catalogue.map((category) => ({
    ...category,
    products: category.products.filter(({ weeks = turn }) => weeks === turn),
  }));
}

/** One sells out after the menu was printed: it is listed, and can't be ordered. */
const createSoldOut = () => new Set(['extra-salmon-fillets']);

/** The ids of the products that are sold out; add to it to sell one out. */
export const soldOutOf = (backend: Backend): Set<string> => backend.data(createSoldOut);

export const isOnMenu = (cycle: Cycle, product: Product): boolean =>
  menuOf(cycle).some((category) => category.products.includes(product));

export const isAvailable = (backend: Backend, cycle: Cycle, product: Product): boolean =>
  isOnMenu(cycle, product) && !soldOutOf(backend).has(product.id);

export function findItem(itemId: string): { product: Product; variant: Variant } {
  for (const product of products) {
    const variant = product.variants.find(({ id }) => id === itemId);
    if (variant) return { product, variant };
  }
  throw new BackendError(ErrorCode.UNAVAILABLE_ITEM);
}

export const discounted = (cents: number): number => Math.round((cents * (100 - DISCOUNT)) / 100);
