/*
 * Sends the analytics events for gift cards, from the home page to the page after a purchase.
 * Callers hand over what they have at hand, such as the request and the chosen design, while the
 * login state, the balance and the sender's email are read from shared state at the moment of
 * logging. The checkout and order events describe the gift through one common helper, so their
 * shared attributes stay comparable.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { getRootState } from '@/framework';
import { UserService } from '@/service/UserService';
import { formatDateTime } from '@/shared/format/dateTime';
import {
  type DesignChoice,
  GCHomePageSource,
  type GiftCardOrderRequest,
  type GiftCardPurchaseParams,
  type GiftCardRequest,
} from '../type';

/**
 * The event's own attributes are spread last, so one named Logged_In or Platform would replace the
 * common value.
 */
const log = (name: string, attributes: object = {}) =>
  EventCollectService.logCustomAction(name, {
    Logged_In: UserService.isLogin,
    Platform: 'App',
    ...attributes,
  });

/**
 * Pre_Select needs both conditions: index 0 with isPreSelectCard true gives Pre_Select, while
 * index 2, or index 0 without the flag, gives Custom.
 */
const purchaseAttributes = (card: GiftCardRequest, { activeIndex, isPreSelectCard }: DesignChoice) => ({
  Gift_Card_Selection: isPreSelectCard && activeIndex === 0 ? 'Pre_Select' : 'Custom',
  Gift_Amount: card.amount,
  Recipient_Name: card.recipient_name,
  Recipient_Email: card.recipient_email,
  // Reports count cards without a message by the text "null".
  Gift_Message: String(card.gift_card_message),
  Sender_Name: card.sender_name,
  Sender_Email: getRootState().app.user.userInfo?.email,
  Send_Date: formatDateTime(card.send_date, 'm/d/yy'),
});

export class GiftCardEvent {
  static readonly GCHomePageViewed = harmless('GCHomePageViewed', (source?: GCHomePageSource) =>
    log('Gift_Card_Viewed', {
      Page_Source: source === GCHomePageSource.ACCOUNT ? 'Account' : source,
      Click_Source: 'Gift Cards',
      Gift_Card_Balance: getRootState().app.giftCard.redeemData?.formatted_gift_card_balance,
    }),
  );

  static readonly clickHereFromFAQ = harmless('clickHereFromFAQ', () => log('Gift_Card_FAQs_Clicked'));

  /**
   * A non-empty source counts as coming from an earlier purchase, whatever its text. The buy page
   * passes an empty string when its route has no source.
   */
  static readonly giftCardPurchasePageViewed = harmless('giftCardPurchasePageViewed', (source: string) =>
    log('Buy_Gift_Card_Viewed', {
      Page_Source: source ? 'Gift Card Post Purchase' : 'Gift Cards landing page',
      Click_Source: source ? 'Buy another gift card CTA' : 'Buy Gift Card CTA',
    }),
  );

  /**
   * The rank counts from one, so activeIndex 0 is reported as 1.
   */
  static readonly giftCardCheckoutClicked = harmless(
    'giftCardCheckoutClicked',
    (params: GiftCardPurchaseParams) =>
      log('Gift_Card_Checkout', {
        ...purchaseAttributes(params.request, params),
        Design_Rank_Selected: params.activeIndex + 1,
      }),
  );

  static readonly placeOrder = harmless(
    'placeOrder',
    (
      { gift_card }: Pick<GiftCardOrderRequest, 'gift_card'>,
      paymentMethod: string | null,
      design: DesignChoice,
    ) =>
      log('Gift_Card_Order', {
        ...purchaseAttributes(gift_card, design),
        Design_Selected: design.activeIndex + 1,
        Gift_Card_ID: gift_card.gift_card_product_id,
        Payment_Method: paymentMethod ?? '',
      }),
  );

  /**
   * Goes to the collector directly, so this event carries neither Logged_In nor Platform.
   */
  static readonly successPageViewed = harmless('successPageViewed', () =>
    EventCollectService.logCustomAction('Gift_Card_Post_Purchase_Page_Viewed', {}),
  );
}
