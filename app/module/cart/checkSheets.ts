// What the check before the checkout says in both carts, the restaurants' and the meal kits'.
import { ActionSheet } from '@/component';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';

export const showMinimumSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.SHOP_CART_SUBTOTAL_NO_VALID_TITLE,
    primaryText: PromptConfig.GOT_IT,
  });

export const showPriceChangedSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.PRICE_CHANGE_TITLE,
    description: PromptConfig.PRICE_CHANGE_DESC,
    primaryText: PromptConfig.PRICE_CHANGE_BUTTON_TITLE,
  });
