/*
 * Opens a sheet telling the customer that a promo code from a link was applied, with the
 * promotion's own texts when there are any.
 */
import { ActionSheet } from '@/component';
import type { PromotionDescriptionRecord } from '@/module/cart/type';
import { Navigation } from '@/service/Navigation';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';

/**
 * `as const` keeps the type at the literal 'center'; a plain string wouldn't fit a text style's
 * textAlign.
 */
const centred = { textAlign: 'center' } as const;

/** The notices about promo codes. */
export const PromoUtil = {
  /** A link's code was accepted. */
  deepLinkApplySuccess(description: PromotionDescriptionRecord | null | undefined): void {
    // Null and undefined both lead to the fixed texts, which use the sheet's default styles.
    Navigation.modalV2(
      ActionSheet,
      description
        ? {
            littleTitle: 'PROMO APPLIED',
            title: description.summary_of_promotion,
            titleStyle: { ...FontStyle.HeadingXLarge, ...centred },
            secondaryDesc: description.usage_limitations,
            secondaryDescStyle: centred,
            primaryText: 'GOT IT',
          }
        : {
            title: PromptConfig.AUTO_APPLIED_DEEP_LINK_TITLE,
            description: PromptConfig.AUTO_APPLIED_DEEP_LINK_DESC,
            primaryText: PromptConfig.AUTO_APPLIED_DEEP_LINK_GOT_IT,
          },
    );
  },
};
