/*
 * Describes the events for taps on help marks: prices, ratings, promo codes and donations. Most
 * pair a fixed event name with a function that builds the attributes from the caller's values; the
 * ratings event picks its name by page and sends no attributes of its own.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { TolvikDiningOptionView, TooltipName$Event } from '@/shared/vocabulary';
import { customEvent } from './customEvent';
import { EventCollectService } from './EventCollectService';
import { harmless } from './harmless';

/** Where a donation event comes from. */
export const DonationTooltipSource = {
  CHECKOUT: 'Checkout',
  CART: 'Cart',
  ORDER: 'Order Receipt',
} as const;
/**
 * A donation event without a source is sent as 'Checkout'.
 */
export type DonationTooltipSource = (typeof DonationTooltipSource)[keyof typeof DonationTooltipSource];

interface PriceTooltip {
  tooltipName: TooltipName$Event;
  brandCategory: string;
  /**
   * May be missing: the price event passes it to the formatter even then, while the donation event
   * leaves its attribute out.
   */
  diningOption?: Maybe<TolvikDiningOptionView>;
}

/**
 * The match is exact, so 'IDP' gives the item event, and any source not listed here counts as a
 * restaurant page.
 */
const ITEM_PAGES: readonly string[] = ['IDP', 'BDP'];

/** The help marks of prices and ratings, which stand on the pages of several features. */
export const TooltipEvent = {
  priceTooltipClicked: customEvent(
    'Checkout_Tooltip_Clicked',
    ({ tooltipName, brandCategory, diningOption }: PriceTooltip) => ({
      Tooltip_Name: tooltipName,
      Brand_Category: brandCategory,
      DiningOption: FormatUtil.getDiningOptionTxt(diningOption),
    }),
  ),

  ratingsTooltipClicked: harmless('Restaurant_Ratings_Tooltip_Clicked', (source: string) =>
    EventCollectService.logCustomAction(
      ITEM_PAGES.includes(source) ? 'Item_Rating_Tooltip_Clicked' : 'Restaurant_Ratings_Tooltip_Clicked',
    ),
  ),

  promoCodeTooltipClicked: customEvent('Promo_Code_Tooltip_Clicked', (brandCategory: Maybe<string>) => ({
    Brand_Category: brandCategory ?? '',
  })),

  donationTooltipClicked: customEvent(
    'Donation_Tooltip_Clicked',
    (
      source: Maybe<DonationTooltipSource>,
      brandCategory: Maybe<string>,
      diningOption: Maybe<TolvikDiningOptionView>,
    ) => ({
      Brand_Category: brandCategory ?? '',
      Source: source ?? DonationTooltipSource.CHECKOUT,
      ...(diningOption && { Dining_Option: FormatUtil.getDiningOptionTxt(diningOption) }),
    }),
  ),
};
