import { ActionSheet } from '@/component';
import {
  actionsOf,
  call,
  dispatchSilently,
  Module,
  Mutex,
  type Operation,
  register,
  requestDuring,
  SecretPayload,
  type Visit,
} from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikGiftCardWebService } from '@/service/api/TolvikGiftCardWebService';
import { carryOn } from '@/service/carryOn';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { isOutcomeUnknown, sendOnce } from '@/service/unknownOutcome';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { formatPrice, formatPriceToNumber } from '@/shared/format/price';
import { PromptConfig } from '@/shared/PromptConfig';
import type { PaymentListPageSource } from '@/shared/vocabulary';
import { sourceTypeOf } from './navigation';
import { RedeemEvent } from './RedeemEvent';
import {
  type GiftCardBalanceRecord,
  type GiftCardRedeemRecord,
  type RedeemParams,
  RedeemSuccessSourceType,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    redeem: RedeemModule;
  }
}

interface RedeemState {
  redeemData: GiftCardBalanceRecord | null;
  hasLoadFailed: boolean;
  /** The PIN, exactly as typed. */
  cardNum: string;
}

const initialRedeemState: RedeemState = { redeemData: null, hasLoadFailed: false, cardNum: '' };

export const redeemedText = ({ formatted_redeem_amount }: GiftCardRedeemRecord): string =>
  `Your ${formatted_redeem_amount} gift card has been redeemed`;

const errorSheets = {
  [ErrorCode.REDEEM_GIFT_CARD_FAILED]: () =>
    Navigation.modal(ActionSheet, {
      title: PromptConfig.REDEEM_FAILED_TITLE,
      description: PromptConfig.REDEEM_FAILED_DESC,
      primaryText: PromptConfig.REDEEM_FAILED_PRIMARY_TITLE,
    }),
  [ErrorCode.GIFT_CARD_ALREADY_REDEEMED]: () =>
    Navigation.modal(ActionSheet, {
      title: PromptConfig.REDEEM_REPEAT_ERROR_TITLE,
      description: PromptConfig.REDEEM_REPEAT_ERROR_DESC,
      primaryText: PromptConfig.REDEEM_REPEAT_ERROR_PRIMARY_TITLE,
    }),
};

function reloadPagesBelow(sourceType: RedeemSuccessSourceType): void {
  if (sourceType === RedeemSuccessSourceType.Checkout) {
    dispatchSilently(actionsOf('checkout').getCheckoutData({ hideLoading: true }));
  } else if (sourceType === RedeemSuccessSourceType.YKCheckout) {
    dispatchSilently(actionsOf('ykCheckout').getCheckoutData({ hideLoading: true }));
  }
  if (Navigation.isInStack('PaymentList') || Navigation.isInStack('AccountPayment'))
    dispatchSilently(actionsOf('payment').getGiftCardData());
}

/** A card whose response was lost has been redeemed if the balance has grown. What it said then stays unknown. */
async function findRedeemedCard(balanceBefore: string): Promise<GiftCardRedeemRecord | undefined> {
  const { formatted_gift_card_balance } = await AccountWebService.getGiftCardBalance();
  const amount = formatPriceToNumber(formatted_gift_card_balance) - formatPriceToNumber(balanceBefore);
  if (!(amount > 0)) return undefined;
  return {
    formatted_gift_card_balance,
    formatted_redeem_amount: formatPrice(amount, false),
    product_image_url: '',
    recipient_name: '',
    sender_name: '',
    gift_message: '',
    faq_article_ids: [],
    section_id: '',
  };
}

/** The gift-card balance, and turning a PIN into more of it. */
class RedeemModule extends Module<'redeem', RedeemState> {
  /** The last PIN whose response was lost: its card may have raised the balance since that was loaded. */
  private pinInDoubt = '';

  override *onEnter(routeParams: RedeemParams = {}): Operation {
    RedeemEvent.pageViewed(routeParams);
    if (routeParams.cardNum) this.setState({ cardNum: routeParams.cardNum });
    yield* this.getBalanceRequest();
  }

  override *onDestroy(): Operation {
    this.pinInDoubt = '';
    this.setState(initialRedeemState);
  }

  @WithLoadingMask()
  *getBalanceRequest(): Operation {
    this.setState({ hasLoadFailed: false });
    try {
      const redeemData = yield* requestDuring(this.visits.current, AccountWebService.getGiftCardBalance);
      if (redeemData) this.setState({ redeemData });
    } catch (error) {
      this.setState({ hasLoadFailed: true });
      throw error;
    }
  }

  @Mutex()
  @WithLoadingMask()
  *redeemGiftCardRequest(source?: PaymentListPageSource): Operation {
    const visit = this.visits.current;
    const { cardNum: pin_code } = this.state;
    // What another card has added must not pass for this one's amount.
    if (this.pinInDoubt && this.pinInDoubt !== pin_code) yield* this.getBalanceRequest();
    const balanceBefore = this.state.redeemData?.formatted_gift_card_balance;
    try {
      const response = yield* call(() =>
        sendOnce(() => TolvikGiftCardWebService.redeemGiftCard({ pin_code }), {
          alreadyDone: [ErrorCode.GIFT_CARD_ALREADY_REDEEMED],
          find: async () => (balanceBefore ? findRedeemedCard(balanceBefore) : undefined),
          pauses: [0],
        }),
      );
      void carryOn('REDEEM_GIFT_CARD', () => this.finishRedeem(response, sourceTypeOf(source), visit));
    } catch (error) {
      RedeemEvent.redeemClicked(false);
      if (visit.isOver) return;
      if (isOutcomeUnknown(error)) this.pinInDoubt = pin_code;
      handleErrorByCode(error, errorSheets);
    }
  }

  *onGiftCardTermsAndConditions(): Operation {
    Navigation.switch('CommonWebView', { url: this.state.redeemData?.terms_and_conditions_url ?? '' });
  }

  @SecretPayload()
  *onInputCardNum(cardNum: string): Operation {
    this.setState({ cardNum });
  }

  *onGiftCardHistory(): Operation {
    RedeemEvent.historyClicked();
    Navigation.switch('RedeemHistoryPage');
  }

  /** The balance has changed even if the page has closed, so the customer and the other pages are told either way. */
  private finishRedeem(
    response: GiftCardRedeemRecord,
    sourceType: RedeemSuccessSourceType,
    visit: Visit,
  ): void {
    const { formatted_gift_card_balance } = response;
    DeviceEvents.emit(EventKeysConfig.GIFT_CARD_BALANCE_UPDATED, formatted_gift_card_balance);
    if (!visit.isOver) {
      const terms_and_conditions_url = this.state.redeemData?.terms_and_conditions_url ?? '';
      this.setState({
        redeemData: { has_redeemed_gift_card: true, terms_and_conditions_url, formatted_gift_card_balance },
        cardNum: '',
      });
    }
    RedeemEvent.redeemClicked(true, response.formatted_redeem_amount);
    reloadPagesBelow(sourceType);
    if (visit.isOver) Navigation.quibMessage({ type: 'SUCCESS', text: redeemedText(response) });
    else Navigation.switch('RedeemSuccess', { redeemData: response, sourceType });
  }
}

export const redeemModule = register(new RedeemModule('redeem', initialRedeemState));
