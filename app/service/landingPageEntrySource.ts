import { Navigation } from './Navigation';
import type { RouteName } from './navigation/RouteParams';

/** The pages that load again after a customer has become a member from there. */
export const LandingPageEntrySource = {
  RDP: 'RDP',
  SHOP_CART: 'SHOP_CART',
  CHECKOUT: 'CHECKOUT',
  ORDER_STATUS: 'ORDER_STATUS',
  ORDER_DETAIL: 'ORDER_DETAIL',
} as const;

export type LandingPageEntrySource = keyof typeof LandingPageEntrySource;

const entryPages: { [Name in RouteName]?: LandingPageEntrySource } = {
  Checkout: 'CHECKOUT',
  RestaurantDetail: 'RDP',
  ShopCart: 'SHOP_CART',
  OrderDetail: 'ORDER_DETAIL',
  OrderStatus: 'ORDER_STATUS',
};

/** The page from which a membership page is about to be opened, also from a sheet over it. */
export function getLandingPageEntrySource(): LandingPageEntrySource | null {
  const page = Navigation.routes.filter(({ name }) => name !== 'Modal').at(-1);
  return (page && entryPages[page.name]) ?? null;
}
