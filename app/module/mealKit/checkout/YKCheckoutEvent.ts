/*
 * Builds the analytics event for a completed purchase. `purchase` turns the cart lines into
 * products and merges fixed, order, price and delivery attributes into one record. Everything
 * comes from its argument and nothing is read from module state, so the caller has to hand over
 * the checkout as it was ordered.
 */
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { ProductAction } from '@/platform/vendor/MParticle';
import { formatPriceToNumber } from '@/shared/format/price';
import { BrandCategoryType } from '@/shared/vocabulary';
import {
  FIXED_PURCHASE_ATTRIBUTES,
  formatDeliveryDateAttributes,
  formatProductAttributes,
  getProductTypeAndLine,
  getSpotLightAttributes,
} from '../common/attributes';
import { countUnits } from '../common/periods';
import type { DateOnly } from '../common/type';
import { YKCheckoutUtil } from '../common/YKCheckoutUtil';
import type { YKCartItemRecord, YKPricedCheckoutRecord } from '../order/type';

interface Purchase {
  /**
   * Has to be the priced variant, since totals and fees are read without a check for missing
   * prices.
   */
  data: YKPricedCheckoutRecord;
  /** The week's place among those on offer, from 1. */
  cyclePotion: number;
  orderId: string;
  /**
   * Null is sent as an empty `Cycle_Date`.
   */
  startDate: DateOnly | null;
}

/**
 * `price` is the subtotal of the line, not of one unit: two portions at 19.98 are sent as 39.96
 * with a quantity of 2. Without a customization the name keeps its trailing space, as in 'Pesto
 * Rigatoni ', and a trim would change the name that is reported. A line without an `item` still
 * gives a product, with an empty id and 0 servings.
 */
const productOf = ({ item, ...line }: YKCartItemRecord, brandId: string) => ({
  name: `${line.product_name} ${item?.customization_display_name ?? ''}`,
  id: item?.item_id ?? '',
  price: formatPriceToNumber(line.formatted_subtotal),
  quantity: line.quantity,
  attributes: {
    Menu_Item_ID: line.menu_item_id,
    Item_Type: 'Item',
    Item_Sub_Type: 'null',
    Menu_Item_Name: line.product_name,
    Restaurant_ID: brandId,
    Restaurant_Name: BrandCategoryType.YARROWBY,
    Restaurant_Brand_Name: BrandCategoryType.YARROWBY,
    Restaurant_Brand_ID: brandId,
    Brand_Item_ID: line.product_id,
    YK_Item_ID: item?.item_id,
    SKU_ID: line.sku,
    Serving_Size: item?.selected_servings ?? 0,
    Restaurant_Status: 'Open',
    Is_Global_Item: false,
    Item_Rating_Visible: false,
    Item_Rating: '',
    ...getProductTypeAndLine(line.product_line, line.product_type),
    ...getSpotLightAttributes(line.spotlight_tag, null),
  },
});

/**
 * A delivery fee of null or 0 is sent as false with an amount of 0. Spreading a promotion amount
 * of 0 or null adds nothing, so the two promo attributes are then absent, whereas
 * `Promo_Code_Applied` is still sent as false. With an amount of 5 they carry 5 and the code.
 */
const priceAttributes = ({ price_summary: prices, promotion }: YKPricedCheckoutRecord) => ({
  Delivery_Fee: !!prices.delivery_fee,
  Fee_Delivery_Amount: prices.delivery_fee ?? 0,
  Fee_Delivery_Discount: formatPriceToNumber(prices.formatted_waived_delivery_fee),
  Subtotal_Amount: prices.subtotal,
  Total_Full_Amount: prices.total_full,
  Credit_Amount_Applied: prices.credit ?? 0,
  Gift_Card_Applied: !!prices.gift_card,
  Gift_Card_Amount: prices.gift_card || '',
  Promo_Code_Applied: !!prices.promotion_amount,
  ...(prices.promotion_amount && {
    Promo_Amount_Applied: prices.promotion_amount,
    Promo_Code: promotion?.promotion_code ?? '',
  }),
});

/**
 * `Unique_Item_Quantity` counts lines, not portions: one dish ordered three times on a single line
 * counts as 1. Without an address its attributes are empty texts. A time slot makes the delivery
 * 'Scheduled', and none makes it 'Standard'.
 */
const orderAttributes = ({ cart_items: lines, address, ...data }: YKPricedCheckoutRecord) => ({
  Transaction_Restaurant_IDs: data.brand_id,
  Total_Order_Quantity: countUnits(lines),
  Unique_Item_Quantity: lines.length,
  Cart_Item_IDs: lines.map(({ id }) => id).join(','),
  Cart_Status: '',
  Delivery_Zip_Code: address?.zip_code ?? '',
  Address_Lat: address?.latitude ?? '',
  Address_Long: address?.longitude ?? '',
  Tolvik_Spot_ID: address?.corporate_client_id ?? '',
  Payment_Method: MParticleEventUtil.returnPaymentMethod(data.final_payment_method),
  Dining_Option: YKCheckoutUtil.isSubscribeOrder(data.cart_program) ? 'Subscription' : 'OTP',
  HDR_ID: data.hdr_info?.hdr_id,
  HDR_Name: data.hdr_info?.hdr_name,
  Delivery_Time_Type: data.delivery_time_slot ? 'Scheduled' : 'Standard',
});

export class YKCheckoutEvent {
  static readonly getProductTypeAndLine = getProductTypeAndLine;
  static readonly formatProductAttributes = formatProductAttributes;

  /**
   * In the merged attributes a later entry replaces an earlier one of the same name, so the order
   * of the spreads matters. The tax is parsed from its formatted text, while the revenue is taken
   * as a number from the same price summary.
   */
  static readonly purchase = harmless('Purchase', ({ data, cyclePotion, orderId, startDate }: Purchase) =>
    logCommerceEvent({
      action: ProductAction.Purchase,
      products: data.cart_items.map((line) => productOf(line, data.brand_id)),
      transaction: {
        id: orderId,
        revenue: data.price_summary.total,
        tax: formatPriceToNumber(data.price_summary.formatted_tax),
      },
      attributes: {
        ...FIXED_PURCHASE_ATTRIBUTES,
        ...orderAttributes(data),
        ...priceAttributes(data),
        Cycle_ID: data.cycle_id,
        Cycle_Date: startDate ?? '',
        ...formatDeliveryDateAttributes(data.delivery_date),
        Cycle_Status: 'Active',
        Cycle_Editable: 'True',
        Cycle_Position: cyclePotion,
        Purchase_Type: 'Place Order',
      },
    }),
  );
}
