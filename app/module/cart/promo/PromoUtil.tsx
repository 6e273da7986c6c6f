import { ActionSheet, ActionSheetV2, Text } from '@/component';
import type { PromotionDescriptionRecord, PromotionRecord } from '@/service/api/records/price';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { PromotionEligibilityView } from '@/shared/vocabulary';

const centred = { textAlign: 'center' } as const;

const paragraph = { ...FontStyle.ParagraphSmall, color: CommonStyles.color.black80 };
const link = {
  ...paragraph,
  color: CommonStyles.color.forestGreen,
  textDecorationLine: 'underline',
} as const;

const GENERAL_TERMS =
  'Limit one promotional code per household within Tolvik’s serviceable area. Code is applied to order subtotal, and any fees are calculated prior to application of the code.  Code cannot be combined with any other promotional code or discount. Code may not be applied to donations, alcohol purchases or related tax.';

/** For a cart's promo code, and for the response to one that was just entered. */
export const isApplicable = (promo: Pick<PromotionRecord, 'promotion_eligibility'>): boolean =>
  promo.promotion_eligibility === PromotionEligibilityView.APPLICABLE;

export const PromoUtil = {
  /** The cart on which the customer last applied or removed a code. */
  handledPromotionCodeCartId: '',

  /** A cart on which the customer has entered or removed a code gets none by itself. */
  mayAutoApply: (cartId: Maybe<string>): boolean =>
    !cartId || cartId !== PromoUtil.handledPromotionCodeCartId,

  setHandledPromoCodeCartId(cartId: string): string {
    PromoUtil.handledPromotionCodeCartId = cartId;
    return cartId;
  },

  /** The code that the promo row shows. */
  appliedCodeOf: (promotion: Maybe<PromotionRecord>): string | null =>
    promotion && isApplicable(promotion) ? promotion.promotion_code : null,

  addPromoTip: (): void =>
    Navigation.modalV2(ActionSheetV2, { title: 'add a promo', description: GENERAL_TERMS }),

  /** Shows a code's own terms. */
  addPromoError: ({ summary_of_promotion, usage_limitations }: PromotionDescriptionRecord): void =>
    Navigation.modalV2(ActionSheetV2, {
      title: 'promotion',
      description: `${summary_of_promotion}. ${usage_limitations}`,
    }),

  placeOrderFailed(description?: Maybe<PromotionDescriptionRecord>): void {
    const terms = description?.summary_of_promotion && description.usage_limitations ? description : null;
    Navigation.modalV2(ActionSheet, {
      title: 'Unfortunately, the promo code you have used is invalid or can’t be applied to this order',
      description: terms ? (
        <Text style={paragraph}>
          Please see{' '}
          <Text role="link" style={link} onPress={guarded(() => PromoUtil.addPromoError(terms))}>
            promo terms
          </Text>{' '}
          or reach out to customer service for any questions or help.
        </Text>
      ) : (
        'Please reach out to customer service for any questions or help.'
      ),
      descriptionStyle: paragraph,
      primaryText: PromptConfig.GOT_IT,
    });
  },

  /** A link's code was accepted. */
  deepLinkApplySuccess(description: Maybe<PromotionDescriptionRecord>): void {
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
