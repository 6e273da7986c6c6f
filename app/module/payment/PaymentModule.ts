import {
  actionsOf,
  call,
  Module,
  type Operation,
  put,
  register,
  SecretPayload,
  spawn,
  type Visit,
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
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { FormatUtil } from '@/shared/FormatUtil';
import { AddPaymentSource, PaymentMethodView } from '@/shared/vocabulary';
import { isFilledIn, splitExpiry, zipCodeValidator } from './cardForm';
import { handleCartCardError, handleNewCardError, handleSaveCardError } from './errors';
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
  payments: SavedCardRecord[];
  /** The list has arrived in this visit. */
  hasCardList: boolean;
  updatePaymentRequest: EditCardForm;
  last_four_digits: string;
  /** The card that is selected or being edited; empty for none. */
  creditId: string;
  paymentInfo: string;
  nativePayIsDefault: boolean;
  isSupportNativePay: boolean;
  /** The card form was opened to pay a tip on a placed order. */
  isAddTip: boolean;
  giftCardData: GiftCardBalanceRecord | null;
}

const initialState: PaymentState = {
  payments: [],
  hasCardList: false,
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

/** The card itself goes to the SDK only; the backend gets the token. */
async function tokenizeAndSave<Response>(
  form: CardFormRecord,
  source: CardSource | undefined,
  save: (request: CreateCardRequest) => Promise<Response>,
): Promise<Response> {
  const { cardNumber, cvc, expirationDate, billingZipCode, isDefault } = form;
  const { paymentMethodId, brand } = await NativePaymentUtil.createCard({
    cardNumber: cardNumber.replace(/\s/g, ''),
    cvc,
    ...splitExpiry(expirationDate),
    billingZipCode,
  });
  const response = await save({ stripe_payment_method_id: paymentMethodId, is_default: isDefault });
  PaymentEvent.paymentAddEvent(brand, billingZipCode, source);
  return response;
}

/** The saved cards and the wallet, for the chooser of the paying flows and for the account's list. */
class PaymentModule extends Module<'payment', PaymentState> {
  override *onEnter({ source, credit_card, payment_method }: PaymentListParams = {}): Operation {
    const visit = this.visits.current;
    this.setState({
      credit_card: credit_card ?? null,
      payment_method: payment_method ?? null,
      creditId: '',
      payments: [],
      hasCardList: false,
    });
    yield* this.checkNativePay();
    yield spawn(() => this.getGiftCardData());
    yield* this.getPaymentList();
    if (visit.isOver) return;
    const { payments, isSupportNativePay } = this.state;
    PaymentEvent.viewed(source, payments.length + (isSupportNativePay ? 1 : 0));
    yield* this.initPaymentMethod();
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  *initPaymentMethod(): Operation {
    const card = this.savedCardOfFlow;
    if (card && !this.state.creditId) yield* this.setCredit(card.id, card.payment_info);
  }

  *setIsAddTip(isAddTip: boolean): Operation {
    this.setState({ isAddTip });
  }

  @SecretPayload()
  @WithLoadingMask()
  *createCard(form: CardFormRecord, source?: CardSource): Operation {
    if (!isFilledIn(form)) return;
    const formVisit = topRouteVisit();
    const startTime = Date.now();
    let card: CreditCardRecord;
    try {
      card = yield* call(() =>
        tokenizeAndSave(form, source, (token) => CreditCardWebService.createV2(token)),
      );
    } catch (error) {
      return handleNewCardError(error, Date.now() - startTime);
    }
    const returnToFlow = source && returnWithCard[source];
    if (!returnToFlow) yield* this.reloadAfterSave(form.isDefault);
    if (formVisit.isOver) return;
    const saved = {
      id: card.id,
      credit_card_info: card.credit_card_info ?? '',
      is_expired: !!card.is_expired,
    };
    if (returnToFlow) {
      returnToFlow(saved);
    } else {
      yield* this.leaveCardForm(saved, source);
    }
  }

  /** Adds a card for a cart that has no usable method, and lets that cart try its checkout again. */
  @SecretPayload()
  @WithLoadingMask()
  *addShopCartPayment(form: CardFormRecord, cartSource: ShopCartPageSource): Operation {
    if (!isFilledIn(form)) return paymentInvalidHandle();
    const formVisit = topRouteVisit();
    const startTime = Date.now();
    try {
      yield* call(() =>
        tokenizeAndSave(form, AddPaymentSource.TOLVIK_CHECKOUT, (token) =>
          TolvikCheckoutWebService.addCreditCardPaymentV2(token),
        ),
      );
    } catch (error) {
      return handleCartCardError(error, Date.now() - startTime, cartSource);
    }
    if (formVisit.isOver) return;
    yield put(actionsOf(cartSource === ShopCartPageSource.OTHER ? 'shopCart' : 'ykShopCart').checkout());
  }

  @WithLoadingMask()
  *getPaymentList(): Operation {
    yield* call(() => this.loadCards());
  }

  *changeUpdatePaymentRequest<Key extends keyof EditCardForm>(key: Key, value: EditCardForm[Key]): Operation {
    this.setState({ updatePaymentRequest: { ...this.state.updatePaymentRequest, [key]: value } });
  }

  *setCredit(creditId: string, paymentInfo: string): Operation {
    this.setState({ creditId, paymentInfo });
  }

  @WithLoadingMask()
  *getCreditCard(id: string): Operation {
    const visit = this.visits.current;
    const card = yield* call(() => CreditCardWebService.get(id));
    this.store(visit, {
      creditId: id,
      last_four_digits: card.last_four_digits,
      updatePaymentRequest: {
        expirationDate: `${card.expiration_month}/${card.expiration_year.slice(-2)}`,
        billingZipCode: card.billing_zip_code,
        isDefault: card.is_default,
      },
    });
  }

  @WithLoadingMask()
  *deleteCreditCard(id: string, goBack = false): Operation {
    const page = topRouteVisit();
    try {
      yield* call(() => CreditCardWebService.delete(id));
    } catch (error) {
      return handleErrorByCode(error, { [ErrorCode.CREDIT_CARD_IN_USE]: showCardInUseSheet });
    }
    this.setState({ payments: this.state.payments.filter((card) => card.id !== id) });
    yield* this.reloadAfterSave();
    if (this.state.creditId === id) {
      const card = this.savedCardOfFlow && this.state.credit_card;
      yield* this.setCredit(card?.id ?? '', card?.credit_card_info ?? '');
    }
    if (goBack && !page.isOver) Navigation.goBack();
  }

  @WithLoadingMask()
  *updateCredit(): Operation {
    const { creditId, updatePaymentRequest } = this.state;
    const { expirationDate, billingZipCode, isDefault } = updatePaymentRequest;
    if (!expirationDate || zipCodeValidator(billingZipCode)) return paymentInvalidHandle();
    const page = topRouteVisit();
    const request = {
      ...splitExpiry(expirationDate),
      billing_zip_code: billingZipCode,
      is_default: isDefault,
    };
    try {
      yield* call(() => CreditCardWebService.update(creditId, request));
    } catch (error) {
      return handleSaveCardError(error);
    }
    yield* this.reloadAfterSave(isDefault);
    if (!page.isOver) Navigation.goBack();
  }

  @WithLoadingMask()
  *getNativePayDefault(wallet: { payment_method: PaymentMethodView }): Operation {
    yield* call(() => this.loadWalletDefault(wallet.payment_method));
  }

  *editNativePay(wallet: { payment_method: PaymentMethodView }): Operation {
    const visit = this.visits.current;
    yield* this.getNativePayDefault(wallet);
    if (!visit.isOver) Navigation.switch('EditApplePay');
  }

  *editCreditCard(id: string): Operation {
    const visit = this.visits.current;
    yield* this.getCreditCard(id);
    if (!visit.isOver)
      Navigation.switch('EditPayment', { edit: true, params: this.state.updatePaymentRequest });
  }

  @WithLoadingMask()
  *updateNativePayDefault(request: { default_payment_method: PaymentMethodView | null }): Operation {
    const page = topRouteVisit();
    yield* call(() => PaymentWebService.updateDefaultPaymentMethod(request));
    yield* this.reloadAfterSave();
    yield* call(carryOn, 'RELOAD_PAYMENTS', () => this.loadWalletDefault(walletMethod));
    if (!page.isOver) Navigation.goBack();
  }

  *checkNativePay(): Operation {
    const visit = this.visits.current;
    this.store(visit, { isSupportNativePay: yield* call(NativePaymentUtil.isSupported) });
  }

  /** Stores the restaurant checkout's choice on the backend. */
  @WithLoadingMask()
  *savePayment(request: ChosenPaymentRequest): Operation {
    yield* call(() => TolvikCheckoutWebService.updatePayment(request));
  }

  *getGiftCardData(): Operation {
    const visit = this.visits.current;
    this.store(visit, { giftCardData: yield* call(() => AccountWebService.getGiftCardBalance()) });
  }

  private get savedCardOfFlow(): SavedCardRecord | undefined {
    const { payments, credit_card } = this.state;
    return payments.find(({ id }) => id === credit_card?.id);
  }

  private store(visit: Visit, fields: Partial<PaymentState>): void {
    if (!visit.isOver) this.setState({ ...this.state, ...fields });
  }

  private async loadCards(): Promise<void> {
    const visit = this.visits.newest('cards');
    const { payments } = await CreditCardWebService.list();
    this.store(visit, { payments: payments ?? [], hasCardList: true });
  }

  private async loadWalletDefault(payment_method: PaymentMethodView): Promise<void> {
    const visit = this.visits.current;
    const { is_default } = await PaymentWebService.checkDefaultPaymentMethod({ payment_method });
    this.store(visit, { nativePayIsDefault: is_default });
  }

  /** The change is made by now, so a list that can't be reloaded must not look like its failure. */
  private *reloadAfterSave(hasNewDefaultCard = false): Operation {
    if (hasNewDefaultCard) this.setState({ nativePayIsDefault: false });
    yield* call(carryOn, 'RELOAD_PAYMENTS', () => this.loadCards());
  }

  private *leaveCardForm(card: CreditCardRecord, source: CardSource | undefined): Operation {
    const paymentInfo = FormatUtil.capitalize(card.credit_card_info);
    const choice = { creditCardId: card.id, paymentMethod: CREDIT_CARD, paymentInfo };
    if (this.state.isAddTip) {
      yield put(actionsOf('orderDetail').getCreditCardId());
      Navigation.goBack();
    } else if (source === AddPaymentSource.YK_CHECKOUT && Navigation.isInStack('YKCheckout')) {
      yield put(actionsOf('ykCheckout').updatePayment(choice));
    } else if (source === AddPaymentSource.TOLVIK_CHECKOUT) {
      try {
        yield* this.savePayment({ credit_card_id: card.id, payment_method: CREDIT_CARD });
      } finally {
        // The card is saved and the order names it, so the checkout can use it even when the choice wasn't stored.
        yield put(actionsOf('checkout').updatePayment(choice));
        Navigation.switchWithoutWaiting('Checkout');
      }
    } else {
      Navigation.goBack();
    }
  }
}

export const paymentModule = register(new PaymentModule('payment', initialState));
