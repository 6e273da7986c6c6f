/*
 * Reports to analytics when a delivery or item survey is shown and when it is submitted. Both
 * events share one set of order attributes and differ in their event names, their click-source
 * table and the item fields. Each logger is wrapped in harmless under a fixed name.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { BrandCategoryType } from '@/shared/vocabulary';
import type { YKItemSurveyRecord, YKOrderItemRatingRecord, YKSurveyPageSource } from '../type';

interface Survey {
  data: Pick<YKItemSurveyRecord, 'cycle_id' | 'order_id' | 'brand_id' | 'schedule_type'>;
  pageSource: YKSurveyPageSource;
}

/**
 * Partial because a table lists only the pages that lead to its kind of survey; a page without an
 * entry yields an undefined Click_Source.
 */
type ClickSources = Partial<Record<YKSurveyPageSource, string>>;

const DELIVERY_CLICK_SOURCES: ClickSources = {
  'Order History': 'Rate Order CTA',
  'Order Tracking': 'Rate Delivery CTA',
  'Delivery Rate Hopup': 'Delivery Rate Hopup',
};

/**
 * The keys are exact: 'Order Tracking Page' gives 'Clickable Star' here, while 'Order Tracking'
 * exists only in the delivery table.
 */
const ITEM_CLICK_SOURCES: ClickSources = {
  'Order Tracking Page': 'Clickable Star',
  'YK Subscription': 'Clickable Star',
  Home: 'Rating Banner',
  IDP: 'Rate CTA',
};

/**
 * The table is a parameter because the same page source has to be looked up differently for
 * deliveries and for items.
 */
const commonAttributes = ({ data, pageSource }: Survey, clickSources: ClickSources) => ({
  Cycle_ID: data.cycle_id,
  Transaction_ID: data.order_id,
  Brand_Category: BrandCategoryType.YARROWBY,
  Restaurant_Name: BrandCategoryType.YARROWBY,
  Restaurant_ID: data.brand_id,
  Restaurant_Brand_Name: BrandCategoryType.YARROWBY,
  Restaurant_Brand_ID: data.brand_id,
  Transaction_Restaurant_IDs: data.brand_id,
  Transaction_Restaurant_Count: 1,
  Page_Source: pageSource,
  Click_Source: clickSources[pageSource],
  Dining_Option: GlobalUtil.getYKDiningOption(data.schedule_type),
});

export class YKOrderSurveyEvent {
  /**
   * Leaving out isSubmit logs the survey as shown, so a submitting caller must set it to true.
   */
  static readonly deliveryReview = harmless(
    'User_Review_Delivery_Experience_Feedback',
    (review: Survey & { isSubmit?: boolean }) =>
      EventCollectService.logCustomAction(
        review.isSubmit
          ? 'User_Review_Delivery_Experience_Feedback_Submitted'
          : 'User_Review_Delivery_Experience_Feedback_Shown',
        commonAttributes(review, DELIVERY_CLICK_SOURCES),
      ),
  );

  /**
   * The rating is optional and goes out as undefined when the caller passes none.
   */
  static readonly itemReview = harmless(
    'User_Review_Item_Feedback',
    (review: Survey & { itemData: YKOrderItemRatingRecord; isSubmit?: boolean; rating?: string }) =>
      EventCollectService.logCustomAction(
        review.isSubmit ? 'User_Review_Item_Feedback_Submitted' : 'User_Review_Item_Feedback_Shown',
        {
          ...commonAttributes(review, ITEM_CLICK_SOURCES),
          Menu_Item_Id: review.itemData.menu_item_id,
          Menu_Item_Name: review.itemData.product_name,
          Brand_Item_ID: review.itemData.product_id,
          Order_Item_ID: review.itemData.item_id,
          Rating: review.rating,
        },
      ),
  );
}
