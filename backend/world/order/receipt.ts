/*
 * Builds the detailed receipt of an order, and the record of its kitchen that the receipt
 * contains. Most values are derived when the receipt is requested: the status and the permissions
 * follow from the clock, and the prices are formatted from the stored amounts. Shared parts come
 * from the record helpers and are spread into the result, so their field names must stay distinct
 * from those written out here.
 */
import type {
  OrderReceiptItemRecord,
  OrderReceiptRecord,
  ReceiptPriceSummaryRecord,
} from '@/module/order/detail/type';
import type { SelfServiceHdrRecord } from '@/module/support/type';
import { recipeUrl } from '../../images/imageUrl';
import type { BackendRequest } from '../../routing';
import { cities } from '../address/streets';
import { priceSummaryOf } from '../cart/amounts';
import { foodBank } from '../cart/cartPage';
import { type CartLine, hasAlcohol, isBundle, linePriceOf } from '../cart/lines';
import { spotCreditRuleOf } from '../checkout/checkout';
import { priceText } from '../formatting';
import { brandCategoryOf, deliveryZoneOf } from '../restaurant/cards';
import type { Order } from './order';
import { isActive, isChangeable, statusOf } from './progress';
import { needsRating, overallRatingOf } from './ratings';
import { basicsOf, canReorder, placesOf, scheduleTypeOf } from './records';
import { tipOperationOf, tipOptionsOf } from './tips';

/**
 * The line's id becomes order_item_id, the same id under which the ratings keep a dish.
 * Descriptions are joined with line breaks, and a line without any gives null instead of an empty
 * string. Inside choices, option_value is renamed to option_value_ids, whereas the line's own
 * options are passed on unchanged. A line that has no choices leaves that field undefined.
 */
const itemOf = (line: CartLine, address: string): OrderReceiptItemRecord => ({
  order_item_id: line.id,
  restaurant_id: line.restaurant.id,
  item_type: isBundle(line) ? 'BUNDLE_ITEM' : 'MENU_ITEM',
  menu_item_id: line.itemId,
  menu_item_name: line.name,
  thumbnail_image_url: recipeUrl(address, line.recipe),
  quantity: line.quantity,
  subtotal: priceText(linePriceOf(line)),
  option_value_description: line.descriptions.join('\n') || null,
  special_instructions: line.instructions,
  options: line.options,
  variation_id: line.variationId,
  choices: line.choices?.map(({ choice_id, values }) => ({
    choice_id,
    choice_values: values.map(({ choice_value_id, quantity, menu_item_id, options }) => ({
      choice_value_id,
      menu_item_id,
      selected_quantity: quantity,
      selected_choice_menu_item: {
        menu_item_id,
        options: options.map(({ option_value, ...option }) => ({
          ...option,
          option_value_ids: option_value,
        })),
      },
    })),
  })),
});

/**
 * Copies the formatted texts of the cart's price summary to the receipt's field names. The
 * promotion code comes from the order itself, as it isn't an amount. A new price has to be added
 * here by hand, since nothing is spread.
 */
function pricesOf({ amounts, promotionCode }: Order): ReceiptPriceSummaryRecord {
  const summary = priceSummaryOf(amounts);
  return {
    subtotal: summary.formatted_subtotal,
    membership_item_discount: summary.formatted_membership_item_discount,
    promotion_amount: summary.formatted_promotion_amount,
    promotion_code: promotionCode,
    delivery_fee: summary.formatted_delivery_fee,
    membership_waived_delivery_fee: summary.formatted_membership_waived_delivery_fee,
    fast_pass_fee: summary.formatted_fast_pass_fee,
    membership_waived_fast_pass_fee: summary.formatted_membership_waived_fast_pass_fee,
    tax: summary.formatted_tax,
    service_fee: summary.formatted_service_fee,
    waived_service_fee: summary.formatted_waived_service_fee,
    tax_and_service_fee: summary.formatted_tax_and_service_fee,
    original_tax_and_service_fee: summary.formatted_original_tax_and_service_fee,
    tolvik_spot_credit: summary.formatted_tolvik_spot_credit,
    tip: summary.formatted_tip,
    credit: summary.formatted_credit,
    donation: summary.formatted_donation,
    gift_card: summary.formatted_gift_card,
    total: summary.formatted_total,
  };
}

/**
 * The kitchen holds a key into the table of cities, which supplies the city, state and zip code of
 * the second address line. The kitchen's coordinates are spread into the top level of the record.
 */
export function kitchenRecordOf({ kitchen }: Order): SelfServiceHdrRecord {
  const { city, state, zip_code } = cities[kitchen.city];
  return {
    id: kitchen.id,
    name: kitchen.name,
    ...kitchen.location,
    ...deliveryZoneOf({ kitchen }),
    logo_image_url: null,
    formatted_address_line1: kitchen.street,
    formatted_address_line2: `${city}, ${state} ${zip_code}`,
  };
}

export function receiptOf(order: Order, request: BackendRequest): OrderReceiptRecord {
  // One reading of the clock serves the status and all the flags below, so they can't contradict
  // each other. For an order without a slot or a hold, 10 seconds after it was placed the status
  // is PAID and it can be cancelled; from 30 seconds on it is cooking and the three change flags
  // are false. Reordering has to wait until the order is complete or stopped, and a remake can't
  // be reordered at all.
  const now = request.backend.clock.now();
  return {
    order_id: order.id,
    ...basicsOf(order, request),
    ...placesOf(order),
    ...brandCategoryOf(order.lines[0].restaurant),
    status: statusOf(order, now),
    schedule_type: scheduleTypeOf(order),
    hdr_info: kitchenRecordOf(order),
    order_items: order.lines.map((line) => itemOf(line, request.address)),
    price_summary: pricesOf(order),
    donation_organization: foodBank,
    tolvik_spot_credit_configuration: spotCreditRuleOf(order.address?.corporate_client_id, request.address),
    payment_info: order.payment.info,
    tip_operate_type: tipOperationOf(order, now),
    tip_options: tipOptionsOf(order),
    can_reorder: canReorder(order) && !isActive(order, now),
    is_remake: order.isRemake ?? false,
    rating_required: needsRating(order, now),
    overall_rating: overallRatingOf(order),
    has_alcohol_item: hasAlcohol(order.lines),
    order_cancelable: isChangeable(order, now),
    dining_option_changeable: isChangeable(order, now),
    delivery_information_changeable: order.address !== null && isChangeable(order, now),
  };
}
