import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';

/** The backend no longer has the cart for which an address was wanted. */
export function leaveLostCart(): void {
  dispatch(actionsOf('cart').clearCartSummary());
  Navigation.switchToHomepage();
}
