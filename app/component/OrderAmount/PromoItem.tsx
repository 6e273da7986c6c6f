/*
 * Renders the price row of a promotion and, where no code is given, lets a press open a sheet with
 * the terms. The props other than code and value are gathered into one object, which is read only
 * when the sheet opens.
 */
import { use } from 'react';
import { TooltipEvent } from '@/analytics/TooltipEvent';
import type { PromotionDescriptionRecord } from '@/service/api/records/price';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { ActionSheetV2 } from '../HopUp/ActionSheetV2';
import { styles } from './amountStyles';
import { AmountType } from './AmountType';
import { OrderAmountContext } from './OrderAmountContext';
import { OrderAmountItem } from './OrderAmountItem';

export interface PromotionTerms {
  expiresDate?: Maybe<Date>;
  promotion_description?: Maybe<PromotionDescriptionRecord>;
}

export interface PromoItemProps extends PromotionTerms {
  code?: Maybe<string>;
  value?: Maybe<string>;
}

/**
 * The fallback text for a promotion without a description of its own; the date is put into its
 * last sentence but one.
 */
const usualTerms = (expiresDate: Maybe<Date>): string =>
  'Limit one promotional code per household within Tolvik’s serviceable area. Code is applied to order subtotal, ' +
  'and any fees are calculated prior to application of the code. Code cannot be combined with any other ' +
  `promotional code or discount. Code expires on ${expiresDate ? FormatUtil.formatDateTime(expiresDate, 'm/d/yy') : ''}. ` +
  'Code may not be applied to donations, alcohol purchases or related tax.';

/**
 * A promotion's own description replaces the usual terms entirely, and the expiry date is then not
 * used.
 */
const termsOf = ({ promotion_description: terms, expiresDate }: PromotionTerms): string =>
  terms ? `${terms.summary_of_promotion}. ${terms.usage_limitations}` : usualTerms(expiresDate);

export function PromoItem({ code, value, ...terms }: PromoItemProps) {
  const { formatBrandCategory } = use(OrderAmountContext);

  const showTerms = () => {
    TooltipEvent.promoCodeTooltipClicked(formatBrandCategory);
    Navigation.modalV2(ActionSheetV2, { title: 'promotion', description: termsOf(terms) });
  };

  // A code changes both label and behaviour: "SAVE5" gives "Promo SAVE5" and a row without a press
  // handler. The value "--" is shown in the disabled colour.
  return (
    <OrderAmountItem
      label={code ? `Promo ${code}` : AmountType.PROMO}
      value={value}
      rightStyle={value === '--' && styles.disabled}
      onPress={code ? undefined : showTerms}
    />
  );
}
