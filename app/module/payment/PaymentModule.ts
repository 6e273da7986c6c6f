/*
 * Keeps the saved cards, the wallet's status and the card being chosen or edited, and carries out
 * their changes on the backend. Entering clears the flow's earlier choice, checks the wallet and
 * loads the list, after which the flow's own card is preselected. A change notes the page on top
 * before its request, and once it is made the lists are refreshed without letting a failed refresh
 * undo the success. Loads that may overlap draw turns from `this.visits`, so a late answer can't
 * replace newer state.
 */
import {
  actionsOf,
  call,
  dispatchSilently,
  Module,
  type Operation,
  put,
  register,
  SecretPayload,
  requestDuring,
  spawn,
} from '@/framework';
import type { GiftCardBalanceRecord } from '@/module/giftCard/redeem/type';
import { AccountWebService } from '@/service/api/AccountWebService';
import { CreditCardWebService } from '@/service/api/CreditCardWebService';
import { PaymentWebService } from '@/service/api/PaymentWebService';
import type { ChosenPaymentRequest, CreditCardRecord, PaymentPair } from '@/service/api/records/payment';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { carryOn } from '@/service/carryOn';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { type RouteVisit, topRouteVisit } from '@/service/navigation/topRouteVisit';
import { hasErrorCode } from '@/service/responseErrorCode';
import { askAhead, change, sendDeletion, sendOnce } from '@/service/unknownOutcome';
import { FormatUtil } from '@/shared/FormatUtil';
import { AddPaymentSource, PaymentListPageSource, PaymentMethodView } from '@/shared/vocabulary';
import { isFilledIn, joinExpiry, splitExpiry, zipCodeValidator } from './cardForm';
import {
  DUPLICATED_CREDIT_CARD,
  handleCartCardError,
  handleNewCardError,
  handleSaveCardError,
} from './errors';
import { returnWithCard } from './navigation';
import { PaymentEvent } from './PaymentEvent';
import { paymentInvalidHandle, showCardInUseSheet } from './sheets';
import {
  type CardFormRecord,
  type CardSource,
  type CreateCardRequest,
  type EditCardForm,
  type PaymentListParams,
  type SavedCardRecord,
  ShopCartPageSource,
} from './type';
import { NativePaymentUtil, walletMethod } from './wallet/NativePaymentUtil';

declare module '@/framework/modules' {
  interface ModuleTypes {
    payment: PaymentModule;
  }
}

/** `payment_method` and `credit_card` are what the calling flow pays with so far. */
interface PaymentState extends PaymentPair {
  /**
   * Empty both before the list arrives and when nothing is saved; `hasCardList` tells the two
   * apart.
   */
  payments: SavedCardRecord[];
  /** The list has arrived in this visit. */
  hasCardList: boolean;
  /**
   * Set by `getPaymentList` alone; a failed `reloadCards` after a change leaves it as it was.
   */
  hasLoadFailed: boolean;
  /**
   * The values of the edit form: `getCreditCard` fills them, `changeUpdatePaymentRequest` changes
   * one at a time and `updateCredit` sends them.
   */
  updatePaymentRequest: EditCardForm;
  last_four_digits: string;
  /** The card that is selected or being edited; empty for none. */
  creditId: string;
  paymentInfo: string;
  /**
   * Written by `loadWalletDefault` from the backend's answer and by `noteDefaultCard` without
   * asking, so both draw turns under 'wallet default'.
   */
  nativePayIsDefault: boolean;
  isSupportNativePay: boolean;
  /** The card form was opened to pay a tip on a placed order. */
  isAddTip: boolean;
  /**
   * Null until a balance has arrived.
   */
  giftCardData: GiftCardBalanceRecord | null;
}

const initialState: PaymentState = {
  payments: [],
  hasCardList: false,
  hasLoadFailed: false,
  updatePaymentRequest: { expirationDate: null, billingZipCode: null, isDefault: false },
  last_four_digits: '',
  creditId: '',
  paymentInfo: '',
  credit_card: null,
  payment_method: null,
  nativePayIsDefault: false,
  isSupportNativePay: false,
  isAddTip: false,
  giftCardData: null,
};

const { CREDIT_CARD } = PaymentMethodView;

/**
 * A response without `payments` counts as an empty list, so callers can search it without a check.
 */
const listCards = async (): Promise<SavedCardRecord[]> => (await CreditCardWebService.list()).payments ?? [];

/**
 * The card itself goes to the SDK only; the backend gets the token. A card whose response is lost is looked for among the
 * saved ones, since the backend would take a second try for a duplicate.
 */
async function saveNewCard<Response>(
  form: CardFormRecord,
  source: CardSource | undefined,
  save: (request: CreateCardRequest) => Promise<Response>,
): Promise<Response | CreditCardRecord> {
  const { cardNumber, cvc, expirationDate, billingZipCode, isDefault } = form;
  // The form holds the number in groups, so '4242 4242 4242 4242' becomes '4242424242424242'
  // before it goes to the SDK.
  const typedCard = { cardNumber: cardNumber.replace(/\s/g, ''), cvc, billingZipCode };
  // Asked for before the card is saved, because `find` recognises the new card by its id being
  // absent from this earlier list. Asked for afterwards, the list could already hold the card and
  // nothing would look new.
  const earlierCards = askAhead(listCards);
  const { paymentMethodId, brand } = await NativePaymentUtil.createCard({
    ...typedCard,
    ...splitExpiry(expirationDate),
  });
  const send = () => save({ stripe_payment_method_id: paymentMethodId, is_default: isDefault });
  const find = async () => {
    // With earlier ids a and b and a present list of a, b and c, the card found is c. If no id is
    // new, the result is undefined. The list names the card's text `payment_info`, so it is
    // renamed to match what a normal save returns.
    const earlierIds = (await earlierCards).map(({ id }) => id);
    const card = (await listCards()).find(({ id }) => !earlierIds.includes(id));
    return card && { id: card.id, credit_card_info: card.payment_info, is_expired: card.is_expired };
  };
  const lookup = { alreadyDone: [DUPLICATED_CREDIT_CARD], find, pauses: [0] };
  const response = await sendOnce<Response | CreditCardRecord>(send, lookup);
  // Reached only when the save has a result, so a card that fails with an error isn't reported as
  // added.
  PaymentEvent.paymentAddEvent(brand, billingZipCode, source);
  return response;
}

/** The saved cards and the wallet, for the chooser of the paying flows and for the account's list. */
class PaymentModule extends Module<'payment', PaymentState> {
  override *onEnter({ source, credit_card, payment_method }: PaymentListParams = {}): Operation {
    // Held on to because `this.visits.current` may be a different visit by the time the loads
    // below are done.
    const visit = this.visits.current;
    this.setState({
      credit_card: credit_card ?? null,
      payment_method: payment_method ?? null,
      creditId: '',
      payments: [],
      hasCardList: false,
    });
    // Has to finish before the event at the end, which counts the wallet as one of the methods.
    // The two spawned loads don't affect that count and so needn't be waited for.
    yield* this.checkNativePay();
    yield spawn(() => this.getGiftCardData());
    if (!source || source === PaymentListPageSource.ACCOUNT)
      yield spawn(() => this.getNativePayDefault({ payment_method: walletMethod }));
    // Throws when the list can't be loaded, and then no view is reported.
    yield* this.getPaymentList();
    if (visit.isOver) return;
    const { payments, isSupportNativePay } = this.state;
    // Two saved cards on a phone with a wallet are reported as 3.
    PaymentEvent.viewed(source, payments.length + (isSupportNativePay ? 1 : 0));
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  /**
   * Runs after the list is loaded. A card that is already selected stays, and a flow's card that
   * is no longer among the saved ones isn't preselected.
   */
  *initPaymentMethod(): Operation {
    const card = this.savedCardOfFlow;
    if (card && !this.state.creditId) yield* this.setCredit(card.id, card.payment_info);
  }

  *setIsAddTip(isAddTip: boolean): Operation {
    this.setState({ isAddTip });
  }

  /**
   * Saves a typed card and then goes one of two ways. A source listed in `returnWithCard` gets the
   * card handed back directly, without a list reload here; otherwise the list is refreshed and
   * `leaveCardForm` decides where to go.
   */
  @SecretPayload()
  @WithLoadingMask()
  *createCard(form: CardFormRecord, source?: CardSource): Operation {
    if (!isFilledIn(form)) return;
    // Taken before the request, since another page may be on top when the answer comes.
    const formVisit = topRouteVisit();
    const startTime = Date.now();
    const returnToFlow = source && returnWithCard[source];
    const save = async () => {
      const card = await saveNewCard(form, source, (request) => CreditCardWebService.createV2(request));
      // Part of `save`, so the wallet has lost its default mark before `requestDuring` hands back
      // the card.
      if (!returnToFlow) this.noteDefaultCard(form);
      return card;
    };
    let card: CreditCardRecord | undefined;
    try {
      card = yield* requestDuring(formVisit, save);
    } catch (error) {
      // The list beneath the form may lack the card that the backend already has.
      if (hasErrorCode(error, [DUPLICATED_CREDIT_CARD])) yield* this.reloadCards();
      return handleNewCardError(error, Date.now() - startTime);
    }
    // Comes before the check on the form, so the list gets the new card even if the user has left
    // meanwhile.
    if (!returnToFlow) yield* this.reloadCards();
    if (!card || formVisit.isOver) return;
    const saved = {
      id: card.id,
      credit_card_info: card.credit_card_info ?? '',
      is_expired: !!card.is_expired,
    };
    // The callers' shape needs a text and a boolean, which is why missing values became '' and
    // false above.
    if (returnToFlow) {
      returnToFlow(saved);
    } else {
      yield* this.leaveCardForm(saved, source, formVisit);
    }
  }

  /** Adds a card for a cart that has no usable method, and lets that cart try its checkout again. */
  @SecretPayload()
  @WithLoadingMask()
  *addShopCartPayment(form: CardFormRecord, cartSource: ShopCartPageSource): Operation {
    if (!isFilledIn(form)) return paymentInvalidHandle();
    const formVisit = topRouteVisit();
    const startTime = Date.now();
    const save = () =>
      saveNewCard(form, AddPaymentSource.TOLVIK_CHECKOUT, (request) =>
        TolvikCheckoutWebService.addCreditCardPaymentV2(request),
      );
    try {
      yield* requestDuring(formVisit, save);
    } catch (error) {
      return handleCartCardError(error, Date.now() - startTime, cartSource);
    }
    // Without this, a user who has left the form would still set off a checkout.
    if (formVisit.isOver) return;
    yield put(actionsOf(cartSource === ShopCartPageSource.OTHER ? 'shopCart' : 'ykShopCart').checkout());
  }

  /**
   * Loads the list for the page itself, so a failure is both kept in the state and thrown on. The
   * preselection below then runs only after a successful load.
   */
  @WithLoadingMask()
  *getPaymentList(): Operation {
    this.setState({ hasLoadFailed: false });
    try {
      yield* requestDuring(this.visits.current, () => this.loadCards());
    } catch (error) {
      this.setState({ hasLoadFailed: true });
      throw error;
    }
    yield* this.initPaymentMethod();
  }

  /**
   * The type parameter ties the value to its field: `isDefault` takes a boolean and nothing else.
   * The form is copied rather than changed in place, which also keeps `initialState` intact for
   * `onDestroy`.
   */
  *changeUpdatePaymentRequest<Key extends keyof EditCardForm>(key: Key, value: EditCardForm[Key]): Operation {
    this.setState({ updatePaymentRequest: { ...this.state.updatePaymentRequest, [key]: value } });
  }

  *setCredit(creditId: string, paymentInfo: string): Operation {
    this.setState({ creditId, paymentInfo });
  }

  /**
   * Fills the edit form from the backend's copy of the card. If no card comes back, the state
   * still describes the earlier one, so a caller must compare `creditId` with its id before
   * relying on the form.
   */
  @WithLoadingMask()
  *getCreditCard(id: string): Operation {
    const load = this.visits.newest('card');
    const card = yield* requestDuring(load, () => CreditCardWebService.get(id));
    if (!card) return;
    this.setState({
      creditId: id,
      last_four_digits: card.last_four_digits,
      updatePaymentRequest: {
        expirationDate: joinExpiry(card),
        billingZipCode: card.billing_zip_code,
        isDefault: card.is_default,
      },
    });
  }

  /**
   * Deletes on the backend, drops the card from the state at once, then reloads the list. A
   * failure ends the method before the selection is touched or the page closed.
   */
  @WithLoadingMask()
  *deleteCreditCard(id: string, goBack = false): Operation {
    const page = topRouteVisit();
    const reload = () => dispatchSilently(actionsOf('payment').reloadCards(id));
    const remove = async () => {
      await sendDeletion(() => CreditCardWebService.delete(id), ErrorCode.CREDIT_CARD_NOT_EXISTS);
      // A list under way still has it.
      this.visits.inOrder('cards')();
      // Done without waiting for the reload, so the card disappears even if that reload fails.
      this.setState({ payments: this.state.payments.filter((card) => card.id !== id) });
    };
    try {
      yield* change(page, remove, reload);
    } catch (error) {
      return handleErrorByCode(error, { [ErrorCode.CREDIT_CARD_IN_USE]: showCardInUseSheet });
    }
    yield* this.reloadCards(id);
    // A deleted card can't stay selected. If b is deleted while the flow pays with a, and a is
    // still saved, a is selected; if the flow's card was b itself, `savedCardOfFlow` is undefined
    // and the selection becomes empty.
    if (this.state.creditId === id) {
      const card = this.savedCardOfFlow && this.state.credit_card;
      yield* this.setCredit(card?.id ?? '', card?.credit_card_info ?? '');
    }
    if (goBack) page.close();
  }

  @WithLoadingMask()
  *updateCredit(): Operation {
    const { creditId, updatePaymentRequest: form } = this.state;
    const { expirationDate, billingZipCode, isDefault } = form;
    // `zipCodeValidator` returns something truthy for a bad code, so a truthy result means stop
    // here.
    if (!expirationDate || zipCodeValidator(billingZipCode)) return paymentInvalidHandle();
    const page = topRouteVisit();
    const save = async () => {
      await CreditCardWebService.update(creditId, {
        ...splitExpiry(expirationDate),
        billing_zip_code: billingZipCode,
        is_default: isDefault,
      });
      this.noteDefaultCard(form);
    };
    try {
      yield* requestDuring(page, save);
    } catch (error) {
      return handleSaveCardError(error);
    }
    // Passing the id also lets an open checkout replace its copy of the card.
    yield* this.reloadCards(creditId);
    page.close();
  }

  @WithLoadingMask()
  *getNativePayDefault(wallet: { payment_method: PaymentMethodView }): Operation {
    yield* requestDuring(this.visits.current, () => this.loadWalletDefault(wallet.payment_method));
  }

  /**
   * The default is loaded before the page opens, so that page starts from the backend's answer; if
   * the user has moved on by then, nothing opens.
   */
  *editNativePay(wallet: { payment_method: PaymentMethodView }): Operation {
    const page = topRouteVisit();
    yield* this.getNativePayDefault(wallet);
    if (!page.isOver) Navigation.switch('EditApplePay');
  }

  *editCreditCard(id: string): Operation {
    const page = topRouteVisit();
    yield* this.getCreditCard(id);
    // Another load hides the mask, so a second card may have been pressed.
    if (!page.isOver && this.state.creditId === id)
      Navigation.switch('EditPayment', { edit: true, params: this.state.updatePaymentRequest });
  }

  @WithLoadingMask()
  *updateNativePayDefault(request: { default_payment_method: PaymentMethodView | null }): Operation {
    const page = topRouteVisit();
    yield* requestDuring(page, () => PaymentWebService.updateDefaultPaymentMethod(request));
    yield* this.reloadCards();
    // Wrapped like the card reload, since the default is already changed and the page should close
    // regardless.
    yield* call(carryOn, 'RELOAD_PAYMENTS', () => this.loadWalletDefault(walletMethod));
    page.close();
  }

  *checkNativePay(): Operation {
    const isSupportNativePay = yield* requestDuring(this.visits.current, NativePaymentUtil.isSupported);
    // Undefined means no answer was delivered, so the old value stays. False is a real answer and
    // must be stored, hence no plain truthiness test.
    if (isSupportNativePay !== undefined) this.setState({ isSupportNativePay });
  }

  /** Stores the restaurant checkout's choice on the backend. */
  @WithLoadingMask()
  *savePayment(request: ChosenPaymentRequest): Operation {
    yield* call(() => TolvikCheckoutWebService.updatePayment(request));
  }

  *getGiftCardData(): Operation {
    const balance = yield* this.visits.load('gift card', () => AccountWebService.getGiftCardBalance());
    if (balance) this.setState({ giftCardData: balance });
  }

  /**
   * The flow's card as the list has it, or undefined if it was deleted, the list is still empty or
   * the flow has no card.
   */
  private get savedCardOfFlow(): SavedCardRecord | undefined {
    const { payments, credit_card } = this.state;
    return payments.find(({ id }) => id === credit_card?.id);
  }

  private async loadCards(): Promise<void> {
    const visit = this.visits.current;
    // The turn is drawn before the request. If list 1 is asked for first but answers after list 2,
    // its turn has passed and it is dropped; a deletion takes a turn under the same name to make
    // running loads outdated.
    const takeTurn = this.visits.inOrder('cards');
    const payments = await listCards();
    if (!visit.isOver && takeTurn()) this.setState({ payments, hasCardList: true });
  }

  private async loadWalletDefault(payment_method: PaymentMethodView): Promise<void> {
    const visit = this.visits.current;
    const takeTurn = this.visits.inOrder('wallet default');
    const { is_default } = await PaymentWebService.checkDefaultPaymentMethod({ payment_method });
    if (!visit.isOver && takeTurn()) this.setState({ nativePayIsDefault: is_default });
  }

  /** A new default card takes the place of the wallet. */
  private noteDefaultCard({ isDefault }: { isDefault: boolean }): void {
    if (!isDefault) return;
    // Takes a turn so that an answer already on its way can't mark the wallet as default again.
    this.visits.inOrder('wallet default')();
    this.setState({ nativePayIsDefault: false });
  }

  /** Follows a change that is made by now, so a list that can't be loaded must not look like its failure. */
  *reloadCards(changedId?: string): Operation {
    yield* call(carryOn, 'RELOAD_PAYMENTS', () => this.loadCards());
    // Only a change to an existing card passes an id; a newly added card has no copy in the
    // checkout to replace.
    if (changedId && Navigation.isInStack('Checkout'))
      yield put(actionsOf('checkout').replaceCard(changedId));
  }

  /**
   * Picks the way out of the form after a save. A tip comes first, whatever the source is; then
   * the two checkouts receive the card as their choice, and any other case just closes the form.
   */
  private *leaveCardForm(
    card: CreditCardRecord,
    source: CardSource | undefined,
    form: RouteVisit,
  ): Operation {
    const paymentInfo = FormatUtil.capitalize(card.credit_card_info);
    const choice = { creditCardId: card.id, paymentMethod: CREDIT_CARD, paymentInfo };
    if (this.state.isAddTip) {
      yield put(actionsOf('orderDetail').getCreditCardId());
      form.close();
    } else if (source === AddPaymentSource.YK_CHECKOUT && Navigation.isInStack('YKCheckout')) {
      yield put(actionsOf('ykCheckout').updatePayment(choice));
    } else if (source === AddPaymentSource.TOLVIK_CHECKOUT) {
      try {
        const request = { credit_card_id: card.id, payment_method: CREDIT_CARD };
        yield* requestDuring(form, () => TolvikCheckoutWebService.updatePayment(request));
      } finally {
        // The card is saved and the order names it, so the checkout can use it even when the choice wasn't stored.
        yield put(actionsOf('checkout').updatePayment(choice));
        // The checkout is updated even when the form has been left, but only a form still open may
        // navigate. An error from the request is still thrown after this block.
        if (!form.isOver) Navigation.switchWithoutWaiting('Checkout');
      }
    } else {
      form.close();
    }
  }
}

export const paymentModule = register(new PaymentModule('payment', initialState));
