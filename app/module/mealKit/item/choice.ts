/*
 * Turns the page's state into the prices the footer shows and the record a subscriber's week
 * holds. getChoice comes first: it yields a choice once the response, route params and chosen
 * variant are all present. getPrices and toPeriodItem take that narrowed type, so neither checks
 * for those three again.
 */
import { uuid } from '@/platform/uuid';
import type { YKPeriodItemRecord } from '../common/type';
import type { ItemChoice, YKIDPState } from './type';

const DEFAULT_SERVING_SIZE = 2;

export function getChoice(state: YKIDPState): ItemChoice | null {
  const { response, routeParams, activeItem } = state;
  // The three fields are repeated after the spread because the checked locals carry the non-null
  // types that ItemChoice needs.
  return response && routeParams && activeItem ? { ...state, response, routeParams, activeItem } : null;
}

/** In dollars. A product with a choice of servings is priced by its servings alone, any other by its quantity. */
export function getPrices(
  { response, activeItem, servingsSize, quantity }: ItemChoice,
  isSubscriber: boolean,
): { basePrice: number; totalPrice: number } {
  const basePrice = (isSubscriber ? activeItem.discounted_otp_price : activeItem.otp_price) ?? 0;
  // The price covers the variant's own serving size, so 4 servings of a variant sized 2 are 2
  // units and $20 becomes $40. Unchosen servings give 0 units. The || also replaces a size of 0,
  // which would otherwise divide by zero.
  const units = response.product_basic.can_choose_servings
    ? (servingsSize ?? 0) / (activeItem.serving_size || DEFAULT_SERVING_SIZE)
    : quantity;
  return { basePrice, totalPrice: Number((basePrice * units).toFixed(2)) };
}

/** The choice as a line of a subscriber's week. */
export function toPeriodItem(choice: ItemChoice): YKPeriodItemRecord {
  const { response, routeParams, activeItem: variant, quantity, servingsSize } = choice;
  const product = response.product_basic;
  // With no servings chosen the factor is 1. An extra of 0 ends up as null below, so no "$0.00" is
  // stored.
  const extra = (variant.subscribe_and_save_additional_price ?? 0) * quantity * (servingsSize ?? 1);
  // An edited line keeps its id, while a new one gets a fresh uuid.
  return {
    id: routeParams.periodItem?.id ?? uuid(),
    item_id: variant.id,
    product_id: product.id,
    product_name: product.name,
    product_subtitle: product.subtitle ?? '',
    customization_display_name: variant.customization_display_name ?? null,
    quantity,
    selected_serving_size: servingsSize,
    serving_size: variant.serving_size,
    status: 'AVAILABLE',
    thumbnail_image_url: product.thumbnail_image?.image_url ?? '',
    rating: null,
    rating_completed: false,
    diet_codes: product.diet_codes ?? [],
    tax_category_id: product.tax_category_id ?? '',
    otp_price: variant.otp_price,
    subscribe_and_save_price: variant.discounted_otp_price,
    formatted_additional_price: extra ? `$${extra.toFixed(2)}` : null,
    spotlight_tag: null,
    badge: null,
    product_line: product.product_line,
    product_type: variant.product_type,
    sku: variant.sku,
    menu_item_id: variant.menu_item_id,
  };
}
