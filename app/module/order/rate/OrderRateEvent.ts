/*
 * Defines the analytics events of the rating prompts. The two for the hop-up share one builder and
 * so carry the same fields, while the store prompt is a plain event.
 */
import { customEvent, plainEvent } from '@/analytics/customEvent';
import { GlobalUtil } from '@/shared/GlobalUtil';
import type { OrderRateParams, ReviewDataRecord } from './type';

/**
 * Page_Source is left out, not sent empty, when the params have none.
 */
const promptEvent = (name: string) =>
  customEvent(name, (params: OrderRateParams, { brand_category }: ReviewDataRecord) => ({
    Transaction_ID: params.orderId,
    Brand_Category: GlobalUtil.formatBandCategory(brand_category),
    Source: params.source,
    ...(params.pageSource && { Page_Source: params.pageSource }),
  }));

export class OrderRateEvent {
  static readonly logPromptShown = promptEvent('Order_Rating_Prompt_Shown');

  static readonly logPromptDismissed = promptEvent('Order_Rating_Prompt_Dismissed');

  static readonly logAppStoreRatingPromptShown = plainEvent('App_Store_Rating_Prompt_Shown');
}
