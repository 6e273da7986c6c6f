import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import type { PaymentListPageSource } from '@/shared/vocabulary';
import { RedeemSuccessSourceType } from './type';

const { Default, Checkout, YKCheckout, YKSubscribe, YKManageOrder, Membership } = RedeemSuccessSourceType;

const SOURCE_TYPES = new Map<PaymentListPageSource | undefined, RedeemSuccessSourceType>([
  ['TOLVIK_CHECKOUT', Checkout],
  ['YK_CHECKOUT', YKCheckout],
  ['YK_SUBSCRIBE', YKSubscribe],
  ['YK_MANAGE_ORDER', YKManageOrder],
  ['MEMBERSHIP', Membership],
]);

export function sourceTypeOf(source: PaymentListPageSource | undefined): RedeemSuccessSourceType {
  const type = SOURCE_TYPES.get(source) ?? Default;
  // The banner of a failed meal-kit payment opens the payment list with this source, but without a checkout.
  return type === YKCheckout && !Navigation.isInStack('YKCheckout') ? YKManageOrder : type;
}

/** Leaves the success page for the flow in which the card was redeemed. */
export function returnToSource(sourceType: RedeemSuccessSourceType): void {
  switch (sourceType) {
    case Default:
      return Navigation.switchToHomepage();
    case Checkout:
    case YKCheckout:
      return Navigation.switch(sourceType);
    case YKSubscribe:
      return Navigation.switchToHomepage({ routeName: TabsType.Yarrowby });
    case Membership: {
      // Above it lie the payment list, the redeem page and the success page.
      const origin = Navigation.routes.at(-4);
      return origin && Navigation.switch(origin.name);
    }
    default:
      if (Navigation.isInStack('PaymentList')) Navigation.switch('PaymentList');
  }
}
