import type { ModuleName } from '@/framework/modules';
import type { AddressChoice } from '@/module/address/common/type';
import type { YKCartItemRecord } from '@/module/mealKit/order/type';
import type { AttributionAnswerRequest } from '@/module/order/status/type';
import type { CreditCardRecord, PaymentChoice } from '@/module/payment/type';

/**
 * Modules that others already send actions to and that aren't built yet; those actions are dropped silently.
 * The feature that brings the class removes its name here and its entry below.
 */
export const comingModules: readonly ModuleName[] = [
  'challenges',
  'giftCard',
  'redeem',
  'ykOrderConfirm',
  'ykOrderSurvey',
  'ykShopCart',
  'ykCheckout',
];

declare module '@/framework/modules' {
  interface ModuleTypes {
    challenges: { clearChallengeData(): void };
    giftCard: { updatePayment(card: CreditCardRecord): void; linkToGiftCardPurchase(): void };
    redeem: { onInputCardNum(cardNum: string): void };
    ykOrderConfirm: {
      markQuestionAfterFirstPlacePopup(): void;
      commitQuestionAfterFirstPlace(answer: AttributionAnswerRequest): void;
      dismissOrderAttributionQuestion(): void;
    };
    ykOrderSurvey: {
      getDeliverySurveyData(orderId: string, pageSource: string): void;
      getYKOrderSurveyItems(survey: {
        orderId: string;
        orderItemId?: string;
        pageSource: string;
        defaultRating?: string;
      }): void;
    };
    ykShopCart: {
      checkout(): void;
      updateZipCode(addressId: string, zipCode: string): void;
      deleteItem(cartItem: YKCartItemRecord, goesBack: boolean): void;
    };
    ykCheckout: {
      updatePayment(choice: PaymentChoice): void;
      getCheckoutData(options?: { firstEnter?: boolean }): void;
      updateAddressErrorHandle(failure: unknown, choice: AddressChoice): void;
    };
  }
}
