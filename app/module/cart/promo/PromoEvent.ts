import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { TooltipEvent } from '@/analytics/TooltipEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';

interface RemovedPromo {
  promotion_code: string;
  promo_amount: number;
  formatBrandCategory?: Maybe<string>;
  autoApply?: Maybe<boolean>;
  diningOption?: Maybe<TolvikDiningOptionView>;
}

const promoAttributes = (code: string, amount: number, brandCategory: Maybe<string>) => ({
  Brand_Category: brandCategory ?? '',
  Promo_Code: code,
  Promo_Amount: amount,
});

export class PromoEvent {
  static readonly tooltipClick = TooltipEvent.promoCodeTooltipClicked;

  static readonly removePromo = harmless(
    'Remove_Promo',
    ({ promotion_code, promo_amount, formatBrandCategory, autoApply, diningOption }: RemovedPromo) =>
      EventCollectService.logCustomAction('Remove_Promo', {
        ...promoAttributes(promotion_code, promo_amount, formatBrandCategory),
        Is_Auto_Apply: autoApply ?? false,
        Dining_Option: diningOption && FormatUtil.getDiningOptionTxt(diningOption),
      }),
  );

  static readonly addPromo = harmless(
    'Add_Promo',
    (
      code: string,
      amount: number,
      brandCategory?: Maybe<string>,
      diningOption?: Maybe<TolvikDiningOptionView>,
    ) =>
      EventCollectService.logCustomAction('Add_Promo', {
        ...promoAttributes(code, amount, brandCategory),
        Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
      }),
  );

  static readonly autoApplied = harmless(
    'Promo_Autoapplied',
    (code: string, amount: number, brandCategory?: Maybe<string>) =>
      EventCollectService.logCustomAction('Promo_Autoapplied', promoAttributes(code, amount, brandCategory)),
  );
}
