/*
 * Holds the state of the gift card pages and runs the purchase from loading the designs to placing
 * the order. The form's request is checked first, then a checkout is fetched and stored, and the
 * order is paid from that stored checkout. Steps that wait on the network look at a visit
 * afterwards, so a late response doesn't change a page that has been left. A sent order is
 * remembered until its outcome is known, which decides whether the next attempt reuses its
 * checkout, shows a sheet or starts afresh.
 */
import {
  APIException,
  call,
  delay,
  dispatch,
  Loading,
  Module,
  Mutex,
  NetworkConnectionException,
  type Operation,
  register,
  requestDuring,
  spawn,
} from '@/framework';
import { isWalletMethod, nativePay, walletTokens } from '@/module/payment';
import type { HelpArticle } from '@/platform/vendor/Zendesk';
import { AccountWebService } from '@/service/api/AccountWebService';
import type { CreditCardRecord } from '@/service/api/records/payment';
import { TolvikGiftCardWebService } from '@/service/api/TolvikGiftCardWebService';
import { carryOn } from '@/service/carryOn';
import { ErrorCode } from '@/service/ErrorCode';
import { withLoadingMask } from '@/service/loadingMask';
import { logNetworkError } from '@/service/logNetworkError';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { offerReload } from '@/service/offerReload';
import { signedInCustomer } from '@/service/unchanged';
import { fetchArticles } from '@/service/Zendesk';
import { GiftCardPaymentMethodView, PaymentListPageSource } from '@/shared/vocabulary';
import { giftCardActions } from '../actions';
import type { GiftCardBalanceRecord } from '../redeem/type';
import {
  GIFT_CARD_PLACE_ORDER,
  type GiftCardCheckoutRecord,
  type GiftCardHomeParams,
  type GiftCardPaymentChoice,
  type GiftCardProductsRecord,
  type GiftCardPurchaseParams,
  type PlaceOrderParams,
} from '../type';
import { GiftCardEvent } from './GiftCardEvent';
import {
  handleOrderError,
  isSameGift,
  type SentPurchase,
  showMayBeBoughtSheet,
  usableMethodOf,
} from './payment';

/**
 * Adds the module's type to the framework's map by declaration merging; the key must match the
 * name given to the constructor below.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    giftCard: GitCardModule;
  }
}

interface GiftCardState extends GiftCardProductsRecord {
  /**
   * Null until a checkout has been fetched; the checkout page shows just its title and placeOrder
   * does nothing in that case.
   */
  checkoutData: GiftCardCheckoutRecord | null;
  /**
   * Set from the backend's check and cleared before each new check, so that a repeated rejection
   * is again a change from false to true.
   */
  sendDateInvalid: boolean;
  faqArticles: HelpArticle[];
  /** The help centre has responded, and none of the articles came. */
  areArticlesMissing: boolean;
  redeemData: GiftCardBalanceRecord | null;
}

/**
 * onDestroy puts this whole object back, so the checkout and the balance go together with the
 * designs.
 */
const initialGiftCardState: GiftCardState = {
  gift_card_products: [],
  faq_article_ids: [],
  section_id: '',
  service_area_article_id: '',
  checkoutData: null,
  sendDateInvalid: false,
  faqArticles: [],
  areArticlesMissing: false,
  redeemData: null,
};

interface CheckoutReload {
  request: { gift_card_amount: number };
  showLoading?: boolean;
  /** Takes the backend's payment method in place of the chosen one. */
  forceUpdate?: boolean;
}

const ARTICLE_DELAY = 300;

/**
 * Because of the finally block, the layer is also hidden when the operation throws or returns
 * early.
 */
function* withCoverLayer(operation: Operation): Operation {
  Navigation.showCoverLayer();
  try {
    yield* operation;
  } finally {
    Navigation.hideCoverLayer();
  }
}

/** Buying a gift card: the designs, the checkout and the order. */
class GitCardModule extends Module<'giftCard', GiftCardState> {
  /** The purchase that was sent last, until the backend's response tells whether it was accepted. */
  private unconfirmed: SentPurchase | undefined;

  /**
   * The visit is taken before the first wait, so it still stands for this opening of the page
   * afterwards. The balance is requested before the event is logged because the event reads it
   * from the state.
   */
  override *onEnter(routeParams?: GiftCardHomeParams): Operation {
    const visit = this.visits.current;
    yield* this.getBalanceRequest();
    if (visit.isOver) return;
    yield* this.listGiftCardProduct();
    if (!visit.isOver) GiftCardEvent.GCHomePageViewed(routeParams?.source);
  }

  /** A link may have opened the home page over the buy page, which goes on showing the designs. */
  override *onDestroy(): Operation {
    if (!Navigation.isInStack('BuyGiftCard')) this.setState(initialGiftCardState);
  }

  /**
   * A failure ends here, so onEnter still goes on to load the designs.
   */
  *getBalanceRequest(): Operation {
    try {
      const redeemData = yield* requestDuring(this.visits.current, AccountWebService.getGiftCardBalance);
      if (redeemData) this.setState({ redeemData });
    } catch {
      // Only the page's event reads the balance.
    }
  }

  /**
   * A network failure offers a reload that dispatches this same action again. Other errors are
   * passed on, but once the page has been left, errors of either kind are dropped.
   */
  *listGiftCardProduct(): Operation {
    const visit = this.visits.current;
    try {
      yield* this.loadProducts();
    } catch (error) {
      if (visit.isOver) return;
      if (!(error instanceof NetworkConnectionException)) throw error;
      const reload = () => dispatch(giftCardActions.listGiftCardProduct());
      const failed = { page: 'GiftCardHomePage', visit, reload } as const;
      offerReload(error, { ...failed, source: 'GiftCardHomePage', startTime: Date.now() });
    }
  }

  /**
   * The caller waits for the delay but not for the articles, which are fetched in a spawned task.
   * That task may finish after the page has closed, so `store` checks the visit before it writes;
   * otherwise it would refill a state that onDestroy has reset.
   */
  *getArticleNames(ids: readonly string[]): Operation {
    const visit = this.visits.current;
    yield delay(ARTICLE_DELAY);
    const store = (faqArticles: HelpArticle[]) => {
      if (!visit.isOver) this.setState({ faqArticles, areArticlesMissing: faqArticles.length === 0 });
    };
    yield spawn(() => call(() => fetchArticles(ids).then(store)));
  }

  *onRedeem(): Operation {
    Navigation.switch('RedeemPage', { source: PaymentListPageSource.GIFT_CARD });
  }

  /**
   * Opens the buy page from whichever page is on top, loading the designs only if the state has
   * none. After a network error the code runs on to the last check, which fails for lack of
   * designs, so the customer stays where they are. An empty product list ends the same way,
   * without an error.
   */
  *linkToGiftCardPurchase(): Operation {
    const page = topRouteVisit();
    const hasDesigns = () => this.state.gift_card_products.length > 0;
    try {
      if (!hasDesigns()) yield* withLoadingMask(this.loadProducts());
    } catch (error) {
      if (page.isOver) return;
      if (!(error instanceof NetworkConnectionException)) throw error;
      const reload = () => dispatch(giftCardActions.linkToGiftCardPurchase());
      Navigation.showNetworkError(Date.now(), 'GiftCardHomePage', reload);
      logNetworkError(error);
    }
    if (hasDesigns() && !page.isOver) Navigation.switch('BuyGiftCard', { isPreSelectCard: true });
  }

  /**
   * The flag is cleared before the request, since the form marks its date field on a change from
   * false to true. If it stayed true, a second rejected date would leave the field unmarked.
   */
  *checkGiftCard(params: GiftCardPurchaseParams): Operation {
    this.setState({ sendDateInvalid: false });
    yield* withCoverLayer(this.checkAndOpenCheckout(params));
  }

  /**
   * Opens the checkout page, taking any order of unknown outcome into account. For the same gift,
   * the checkout that order was sent with is used again without a request. For a different gift,
   * the record is dropped and, while its customer is not over, the sheet is shown instead; the
   * next press finds no record and fetches a new checkout.
   */
  *getCheckoutData(params: GiftCardPurchaseParams): Operation {
    const gift_card_amount = params.request.amount;
    // A reload for an earlier purchase would bring back that purchase's amount.
    this.visits.newest('checkout');
    const { unconfirmed } = this;
    if (unconfirmed && !isSameGift(unconfirmed, params.request)) {
      this.unconfirmed = undefined;
      // The other gift card may have been bought. Who presses again wants this one as well.
      if (!unconfirmed.customer.isOver) return showMayBeBoughtSheet();
    }
    const page = topRouteVisit();
    // Reusing the stored checkout keeps its checkout_id, so a second attempt at the same gift goes
    // out under the same id as the first.
    const response =
      this.unconfirmed?.checkout ??
      (yield* requestDuring(page, () => TolvikGiftCardWebService.getGiftCardCheckout({ gift_card_amount })));
    if (!response) return;
    GiftCardEvent.giftCardCheckoutClicked(params);
    // This can take time as well, so the page is checked once more before the state is written and
    // the next page opened.
    const payment_method = yield* call(usableMethodOf, response);
    if (page.isOver) return;
    this.setState({ checkoutData: { ...response, payment_method } });
    Navigation.switch('GiftCardCheckout', params);
  }

  /** Until the new checkout has come, its page can't send the old one again. */
  @Loading(GIFT_CARD_PLACE_ORDER)
  *refreshCheckoutData({ showLoading = false, ...reload }: CheckoutReload): Operation {
    yield* withLoadingMask(this.reloadCheckout(reload), { when: showLoading });
  }

  /**
   * Both fields are replaced together, so a choice that brings no card also removes the card of
   * the previous choice.
   */
  *updatePaymentMethod({ payment_method, credit_card }: GiftCardPaymentChoice): Operation {
    const { checkoutData } = this.state;
    if (!checkoutData) return;
    this.setState({ checkoutData: { ...checkoutData, payment_method, credit_card } });
  }

  /**
   * Brings a stored card into the checkout's shape: missing card info becomes an empty string, and
   * a missing expiry flag becomes false.
   */
  *updatePayment({ id, credit_card_info, is_expired }: CreditCardRecord): Operation {
    yield* this.updatePaymentMethod({
      payment_method: GiftCardPaymentMethodView.CREDIT_CARD,
      credit_card: { id, credit_card_info: credit_card_info ?? '', is_expired: !!is_expired },
    });
  }

  /**
   * Passes on one snapshot of the checkout, so the amount, the card and the remembered purchase
   * agree with each other even if the state changes while the wallet is open.
   */
  @Mutex()
  @Loading(GIFT_CARD_PLACE_ORDER)
  *placeOrder(params: PlaceOrderParams): Operation {
    const { checkoutData } = this.state;
    if (!checkoutData?.payment_method) return;
    yield* withCoverLayer(this.pay(params, checkoutData, checkoutData.payment_method));
  }

  /**
   * Errors are left to the callers, which respond to them differently. Lists that the backend
   * leaves out become empty arrays, so readers of the state can use length and index without a
   * check.
   */
  private *loadProducts(): Operation {
    const visit = this.visits.current;
    const products = yield* call(() => TolvikGiftCardWebService.listGiftCardProduct());
    if (visit.isOver) return;
    const { faq_article_ids, gift_card_products, ...rest } = products;
    const articleIds = faq_article_ids ?? [];
    // This comes before the designs are stored, so they reach the state only after the delay in
    // getArticleNames, though without waiting for the articles.
    yield* this.getArticleNames(articleIds);
    if (visit.isOver) return;
    this.setState({ ...rest, faq_article_ids: articleIds, gift_card_products: gift_card_products ?? [] });
  }

  private *checkAndOpenCheckout(params: GiftCardPurchaseParams): Operation {
    const check = yield* requestDuring(topRouteVisit(), () => TolvikGiftCardWebService.check(params.request));
    if (!check) return;
    this.setState({ sendDateInvalid: check.send_date_invalid });
    if (!check.send_date_invalid) yield* this.getCheckoutData(params);
  }

  /**
   * Replaces the stored checkout while keeping the customer's payment choice. Taking the newest
   * 'checkout' visit ends the one before, so of two overlapping reloads only the later one writes
   * its response; getCheckoutData ends a running reload the same way.
   */
  private *reloadCheckout({ request, forceUpdate }: CheckoutReload): Operation {
    const visit = this.visits.newest('checkout');
    // The new checkout takes the place of the one that was sent, so the next attempt must not go
    // back to the remembered one.
    this.unconfirmed = undefined;
    const before = this.state.checkoutData;
    const response = yield* call(() => TolvikGiftCardWebService.getGiftCardCheckout(request));
    // The former method is kept unless there was no checkout or forceUpdate is set; then the
    // response decides.
    const method = before && !forceUpdate ? before.payment_method : yield* call(usableMethodOf, response);
    if (visit.isOver) return;
    // The state is read again because updatePaymentMethod stores a new object, which makes a
    // choice during the request visible by identity. If the wallet was set before and a credit
    // card is picked meanwhile, that card and its method are kept and the other fields come from
    // the response.
    const { checkoutData } = this.state;
    // Only a payment that the customer has chosen meanwhile changes it during a reload.
    const chosen = checkoutData === before ? null : checkoutData;
    const { payment_method, credit_card } = chosen ?? { ...response, payment_method: method };
    this.setState({ checkoutData: { ...response, payment_method, credit_card } });
  }

  /**
   * Collects the payment, sends the order and settles the wallet session by the outcome. The
   * wallet opens before anything is remembered or sent, so closing it without paying leaves no
   * trace of an order.
   */
  private *pay(
    params: PlaceOrderParams,
    checkout: GiftCardCheckoutRecord,
    payment_method: GiftCardPaymentMethodView,
  ): Operation {
    const { request } = params;
    const { payable, credit_card } = checkout;
    // With nothing left to pay the wallet is skipped: a payable of 0 goes straight to the order,
    // even if a wallet method is selected.
    const paysByWallet = payable > 0 && isWalletMethod(payment_method);
    const wallet = paysByWallet ? yield* call(nativePay, payable) : undefined;
    if (paysByWallet && !wallet) return;
    // A wallet payment sends no card id. Otherwise a missing or empty id is sent as null.
    const credit_card_id = wallet ? null : credit_card?.id || null;
    const payment = { payment_method, ...walletTokens(wallet), credit_card_id, payable };

    // Kept so that it can be put back if this attempt turns out not to have reached a purchase.
    const earlier = this.unconfirmed;
    // Recorded before the request, because a lost connection can hide an order that was accepted.
    // The catch block leaves the record in place for errors other than an ended login, and
    // getCheckoutData then acts on it.
    this.unconfirmed = { gift: request.gift_card, checkout, customer: signedInCustomer() };
    try {
      const response = yield* call(() =>
        TolvikGiftCardWebService.placeGiftCardOrder({ ...request, payment }),
      );
      this.finishOrder(params, payment_method, () =>
        wallet?.session.completeWithSecret(response?.client_secret),
      );
    } catch (error) {
      // The wallet session has to end on both error paths, so this comes before the rethrow.
      wallet?.session.completeAsFailed(false);
      if (error instanceof APIException && error.statusCode === ErrorCode.UNAUTHORIZED) {
        // Nothing was bought, since the login has ended. The checkout's reload would forget an earlier purchase in doubt.
        this.unconfirmed = earlier;
        throw error;
      }
      handleOrderError(error, request.gift_card.amount, checkout);
    }
  }

  /** The gift card is bought: nothing from here on may make the order look failed. */
  private finishOrder(
    { request, ...design }: PlaceOrderParams,
    paymentMethod: GiftCardPaymentMethodView,
    completeWallet: () => void,
  ): void {
    // Cleared first, so buying the same gift once more fetches a new checkout instead of reusing
    // the paid one.
    this.unconfirmed = undefined;
    GiftCardEvent.placeOrder(request, paymentMethod, design);
    // Neither step is awaited, so opening the success page doesn't wait for the wallet to finish.
    void carryOn('PLACE_ORDER', completeWallet);
    void carryOn('PLACE_ORDER', () => Navigation.replace('BuyGiftCardSuccess', undefined, 'BuyGiftCard'));
  }
}

export const giftCardModule = register(new GitCardModule('giftCard', initialGiftCardState));
