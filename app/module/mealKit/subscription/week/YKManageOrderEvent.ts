/*
 * Reports a saved week to analytics in two ways: as a change of the subscription's day or address,
 * and as a purchase with products and amounts. Both work from one snapshot, in which the loaded
 * week gives the old values, the edited copy the customer's answers and the preview the items and
 * prices. The snapshot must therefore hold the weeks from before any reload, or old and new would
 * be the same. Small functions build the attributes, and both reports are wrapped in `harmless`
 * under their event's name.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { ProductAction } from '@/platform/vendor/MParticle';
import { formatPriceToNumber } from '@/shared/format/price';
import { BrandCategoryType, CartStatus, ItemSubType } from '@/shared/vocabulary';
import {
  FIXED_PURCHASE_ATTRIBUTES,
  getProductTypeAndLine,
  getSpotLightAttributes,
} from '../../common/attributes';
import { countUnits, getTargetPeriodDetail } from '../../common/periods';
import type { YKPeriodListRecord, YKPeriodRecord } from '../../common/type';
import { YKOrderConfirmUtil } from '../../common/YKOrderConfirmUtil';
import { ChangeType, DetailType, getWeekAttributes } from '../attributes';
import type { YKPeriodPreviewItemRecord, YKPeriodPreviewRecord } from '../type';

/** A week at the moment of saving: its preview, its edited copy, and the weeks as they were loaded. */
export interface SavedWeek {
  orderData: YKPeriodPreviewRecord;
  /**
   * Its `update_all` flags are undefined until the customer has said whether a change is for one
   * delivery or for all.
   */
  periodDetail: YKPeriodRecord;
  /**
   * The baseline for the old day, the previous kitchen and whether the week was skipped.
   */
  targetOriginalPeriodDetail: YKPeriodRecord;
  listPeriod: YKPeriodListRecord;
}

const { YARROWBY } = BrandCategoryType;

/** Empty when the question was never asked. */
function getChangeType(updateAll: boolean | undefined): string {
  // Undefined and false mean different things: false is the answer "this delivery only". A plain
  // truth test would report a question never asked as a change of a single week.
  if (updateAll === undefined) return '';
  return updateAll ? ChangeType.SUBSCRIPTION : ChangeType.SINGLE_WEEK;
}

/**
 * The brand's id and name fill the restaurant's fields as well as the brand's. Attributes spread
 * at the end win over equal names above them.
 */
const toProduct = ({ item, formatted_subtotal }: YKPeriodPreviewItemRecord, brandId: string) => ({
  name: `${item.product_name} ${item.customization_display_name ?? ''}`,
  id: item.item_id,
  price: formatPriceToNumber(formatted_subtotal),
  quantity: item.quantity,
  attributes: {
    Menu_Item_ID: item.menu_item_id,
    YK_Item_ID: item.item_id,
    SKU_ID: item.sku,
    Item_Type: 'Item',
    Item_Sub_Type: ItemSubType.STANDARD,
    Menu_Item_Name: item.product_name,
    Restaurant_ID: brandId,
    Restaurant_Brand_ID: brandId,
    Restaurant_Name: YARROWBY,
    Restaurant_Brand_Name: YARROWBY,
    Brand_Item_ID: item.product_id,
    Restaurant_Status: 'Open',
    Is_Global_Item: false,
    Item_Rating_Visible: false,
    Item_Rating: '',
    Serving_Size: item.serving_size,
    ...getProductTypeAndLine(item.product_line, item.product_type),
    ...getSpotLightAttributes(item.spotlight_tag, item.badge),
  },
});

/**
 * The preview may have no prices, so the reads are optional and the flags then become false. The
 * promotion's amount and code are added together or not at all: spreading a missing amount or a 0
 * adds no keys, so an order without a promotion has no `Promo_Code`.
 */
const getPriceAttributes = ({ price_summary: prices, promotion_code }: YKPeriodPreviewRecord) => ({
  Delivery_Fee: !!prices?.delivery_fee,
  Fee_Delivery_Amount: formatPriceToNumber(prices?.formatted_delivery_fee),
  Fee_Delivery_Discount: formatPriceToNumber(prices?.formatted_waived_delivery_fee),
  Subtotal_Amount: prices?.subtotal,
  Total_Full_Amount: prices?.total_full,
  Credit_Amount_Applied: prices?.credit ?? 0,
  Gift_Card_Applied: !!prices?.gift_card,
  Gift_Card_Amount: prices?.gift_card ?? '',
  Promo_Code_Applied: !!prices?.promotion_amount,
  ...(prices?.promotion_amount && {
    Promo_Amount_Applied: prices.promotion_amount,
    Promo_Code: promotion_code ?? '',
  }),
});

/**
 * `Unique_Item_Quantity` counts lines, so a line with quantity 3 counts once there, while the
 * total goes by units. A preview without a time slot means the standard delivery time.
 */
const getOrderAttributes = ({ items, delivery_address: address, ...preview }: YKPeriodPreviewRecord) => ({
  Transaction_Restaurant_IDs: preview.brand_id,
  Total_Order_Quantity: countUnits(items.map(({ item }) => item)),
  Unique_Item_Quantity: items.length,
  Cart_Item_IDs: items.map(({ item }) => item.id).join(','),
  Delivery_Zip_Code: address.zip_code,
  Order_Address: YKOrderConfirmUtil.formatSubscriptionDeliveryAddress(address),
  Address_Lat: address.latitude,
  Address_Long: address.longitude,
  HDR_ID: address.hdr_info?.hdr_id,
  HDR_Name: address.hdr_info?.hdr_name,
  Payment_Method: MParticleEventUtil.returnPaymentMethod(preview.payment?.payment_method),
  Delivery_Time_Type: preview.delivery_time_slot ? 'Scheduled' : 'Standard',
});

export class YKManageOrderEvent {
  /** Empty when neither the day nor the address was changed. */
  static getDetailType(week: YKPeriodRecord): string {
    // Gives the text or false, and the filter below drops the false. The flag only has to be
    // defined: an answer of "this delivery only" is a change too. With both changed, the day comes
    // first.
    const day = week.delivery_date_update_all !== undefined && DetailType.DAY;
    const address = week.delivery_address_update_all !== undefined && DetailType.ADDRESS;
    return [day, address].filter(Boolean).join(', ');
  }

  /**
   * Doesn't check whether anything has changed. With neither question answered it would send an
   * empty `Detail_Type`, so the caller decides when to log.
   */
  static readonly logSubscriptionDetailChanged = harmless(
    'Subscription_Detail_Changed',
    ({ orderData, periodDetail: week, targetOriginalPeriodDetail: loaded, listPeriod }: SavedWeek) => {
      const kitchen = orderData.delivery_address.hdr_info;
      const previousKitchenId = loaded.address.hdr_info?.hdr_id;
      // Also switches the fields for the old and new day: when it is empty, `&&` yields that empty
      // text for both, and when it is "Single Week" they carry the dates. The address works the
      // same way with the previous kitchen.
      const dayChange = getChangeType(week.delivery_date_update_all);
      const addressChange = getChangeType(week.delivery_address_update_all);
      return EventCollectService.logCustomAction('Subscription_Detail_Changed', {
        Subscription_ID: listPeriod.subscription_id,
        Detail_Type: YKManageOrderEvent.getDetailType(week),
        Brand_Category: YARROWBY,
        HDR_ID: kitchen?.hdr_id,
        HDR_Name: kitchen?.hdr_name,
        Cycle_ID: loaded.cycle_id,
        Cycle_Date: loaded.cycle_start_date,
        Changed_HDR: kitchen?.hdr_id !== previousKitchenId,
        Day_Change_Type: dayChange,
        Old_Day: dayChange && loaded.delivery_date,
        New_Day: dayChange && week.delivery_date,
        Address_Change_Type: addressChange,
        Previous_HDR_ID: addressChange && previousKitchenId,
      });
    },
  );

  static readonly logPurchase = harmless(
    'Purchase',
    ({ orderData, targetOriginalPeriodDetail: loaded, listPeriod }: SavedWeek) => {
      // Looks the week up among the loaded ones, because the transaction takes its id from there.
      const week = getTargetPeriodDetail({ activeCycleId: loaded.cycle_id, listPeriod });
      // Without a matching week there is no id to report, so no purchase is logged.
      if (!week) return;
      // Null when the preview has no prices; the revenue is then reported as 0.
      const prices = orderData.price_summary;
      logCommerceEvent({
        action: ProductAction.Purchase,
        products: orderData.items.map((line) => toProduct(line, orderData.brand_id)),
        transaction: {
          id: week.period_id,
          revenue: prices?.total ?? 0,
          tax: formatPriceToNumber(prices?.formatted_tax),
        },
        attributes: {
          ...FIXED_PURCHASE_ATTRIBUTES,
          Dining_Option: 'Subscription',
          Cart_Status: CartStatus.SINGLE,
          Tolvik_Spot_ID: 'null',
          ...getOrderAttributes(orderData),
          ...getPriceAttributes(orderData),
          ...getWeekAttributes(listPeriod, week.cycle_id),
          Purchase_Type: loaded.status === 'SKIPPED' ? 'Unskip' : 'Save Order',
        },
      });
    },
  );
}
