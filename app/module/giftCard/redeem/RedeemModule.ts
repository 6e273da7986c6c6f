import { ActionSheet } from '@/component';
import {
  actionsOf,
  call,
  dispatch,
  Module,
  Mutex,
  type Operation,
  register,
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
import { EventKeysConfig } from '@/shared/EventKeysConfig';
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
  /** The PIN, exactly as typed. */
  cardNum: string;
}

const initialRedeemState: RedeemState = { redeemData: null, cardNum: '' };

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
    dispatch(actionsOf('checkout').getCheckoutData({ hideLoading: true }));
  } else if (sourceType === RedeemSuccessSourceType.YKCheckout) {
    dispatch(actionsOf('ykCheckout').getCheckoutData({ hideLoading: true }));
  }
  if (Navigation.isInStack('PaymentList') || Navigation.isInStack('AccountPayment'))
    dispatch(actionsOf('payment').getGiftCardData());
}

/** The gift-card balance, and turning a PIN into more of it. */
class RedeemModule extends Module<'redeem', RedeemState> {
  override *onEnter(routeParams: RedeemParams = {}): Operation {
    RedeemEvent.pageViewed(routeParams);
    if (routeParams.cardNum) this.setState({ cardNum: routeParams.cardNum });
    yield* this.getBalanceRequest();
  }

  override *onDestroy(): Operation {
    this.setState(initialRedeemState);
  }

  @WithLoadingMask()
  *getBalanceRequest(): Operation {
    const visit = this.visits.current;
    const redeemData = yield* call(() => AccountWebService.getGiftCardBalance());
    if (!visit.isOver) this.setState({ redeemData });
  }

  @Mutex()
  @WithLoadingMask()
  *redeemGiftCardRequest(source?: PaymentListPageSource): Operation {
    const visit = this.visits.current;
    const { cardNum: pin_code } = this.state;
    try {
      const response = yield* call(() => TolvikGiftCardWebService.redeemGiftCard({ pin_code }));
      void carryOn('REDEEM_GIFT_CARD', () => this.finishRedeem(response, sourceTypeOf(source), visit));
    } catch (error) {
      RedeemEvent.redeemClicked(false);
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

  /** The balance has changed even if the page has closed, so the other pages are told either way. */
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
    if (!visit.isOver) Navigation.switch('RedeemSuccess', { redeemData: response, sourceType });
  }
}

export const redeemModule = register(new RedeemModule('redeem', initialRedeemState));
