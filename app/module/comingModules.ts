import type { ModuleName } from '@/framework/modules';
import type { CreditCardRecord } from '@/module/payment/type';

/**
 * Modules that others already send actions to and that aren't built yet; those actions are dropped silently.
 * The feature that brings the class removes its name here and its entry below.
 */
export const comingModules: readonly ModuleName[] = ['challenges', 'giftCard', 'redeem'];

declare module '@/framework/modules' {
  interface ModuleTypes {
    challenges: { clearChallengeData(): void };
    giftCard: { updatePayment(card: CreditCardRecord): void; linkToGiftCardPurchase(): void };
    redeem: { onInputCardNum(cardNum: string): void };
  }
}
