import { customEvent } from '@/analytics/customEvent';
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

  static readonly removePromo = customEvent(
    'Remove_Promo',
    ({ promotion_code, promo_amount, formatBrandCategory, autoApply, diningOption }: RemovedPromo) => ({
      ...promoAttributes(promotion_code, promo_amount, formatBrandCategory),
      Is_Auto_Apply: autoApply ?? false,
      Dining_Option: diningOption && FormatUtil.getDiningOptionTxt(diningOption),
    }),
  );

  static readonly addPromo = customEvent(
    'Add_Promo',
    (
      code: string,
      amount: number,
      brandCategory?: Maybe<string>,
      diningOption?: Maybe<TolvikDiningOptionView>,
    ) => ({
      ...promoAttributes(code, amount, brandCategory),
      Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
    }),
  );

  static readonly autoApplied = customEvent(
    'Promo_Autoapplied',
    (code: string, amount: number, brandCategory?: Maybe<string>) =>
      promoAttributes(code, amount, brandCategory),
  );
}
