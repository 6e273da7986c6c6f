import { CountType } from '@/shared/vocabulary';
import { MealUtil } from '../rules/MealUtil';
import type { ItemState, MenuItemDetail } from '../type';

type Order = Pick<ItemState, 'itemSoldOut' | 'needCustomizeBYOItem' | 'ossMinQty' | 'price' | 'quantity'>;

/** What the footers of the item page and the item sheet both give to `AddToCartBanner`. */
export function getBannerProps(item: MenuItemDetail, order: Order, setQuantity: (quantity: number) => void) {
  const { quantity, price, itemSoldOut, ossMinQty, needCustomizeBYOItem } = order;
  const addedInCartQty = item.usage_quantity_in_cart ?? 0;
  return {
    price,
    itemSoldOut,
    needCustomizeBYOItem,
    addedInCartQty,
    num: quantity,
    maxQty: item.max_available_qty,
    menuItemMaxQty: item.max_available_qty,
    changeNum: (direction: CountType) => setQuantity(quantity + (direction === CountType.ADD ? 1 : -1)),
    disabled:
      quantity === 0 ||
      itemSoldOut ||
      quantity > (ossMinQty ?? Infinity) ||
      MealUtil.isOutOfStock(item.max_available_qty, addedInCartQty, quantity),
  };
}
