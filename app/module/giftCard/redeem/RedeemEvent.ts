import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { Navigation } from '@/service/Navigation';
import { UserService } from '@/service/UserService';
import type { RedeemParams } from './type';

const visitor = () => ({ Logged_In: UserService.isLogin, Platform: 'App' });
const sources = (Page_Source: string, Click_Source: string) => ({ Page_Source, Click_Source });

function formatRedeemPageSource({ source, isFromDeepLink }: RedeemParams) {
  if (isFromDeepLink) return sources('Deeplink', 'Redeem Now CTA');
  if (source === 'ACCOUNT') return sources('Account Payment', 'Redeem gift card Link');
  if (source === 'TOLVIK_CHECKOUT') return sources('Order Checkout', 'Redeem gift card link');
  if (source !== 'GIFT_CARD') return sources('', '');
  return Navigation.isInStack('GiftCardCheckout')
    ? sources('GC Checkout', 'Redeem gift card link')
    : sources('GC landing page', 'Redeem gift card CTA');
}

export class RedeemEvent {
  static readonly pageViewed = harmless('pageViewed', (params: RedeemParams) =>
    EventCollectService.logCustomAction('Redeem_Gift_Card_Viewed', {
      ...visitor(),
      ...formatRedeemPageSource(params),
    }),
  );

  static readonly redeemClicked = harmless('redeemClicked', (isRedeemed: boolean, amount?: string) =>
    EventCollectService.logCustomAction('Redeem_Gift_Card_Clicked', {
      Gift_Card_Redeem_Successfully: isRedeemed,
      Gift_Card_Redemption_Amount: amount || undefined,
    }),
  );

  static readonly historyClicked = harmless('historyClicked', () =>
    EventCollectService.logCustomAction('Gift_Card_History_Clicked', visitor()),
  );
}
