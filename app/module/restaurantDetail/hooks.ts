import { shallowEqual } from 'react-redux';
import { type RootState, useSelector } from '@/framework';
import { type CartLines, getCartItemSodium, linesOf, restaurantLines } from './cartLines';
import { entryId } from './menuEntry';
import type { MenuCategoryItem } from './type';

/** The cart's lines of the restaurant that the page shows. */
export const selectPageLines = ({ app }: RootState): CartLines =>
  restaurantLines(app.cart.cartInfo, app.detail.restaurantInfo?.id);

/** What the cart says about a card. Of a long menu's cards, only those whose figures change render again. */
export const useCartFigures = (entry: MenuCategoryItem) =>
  useSelector((state: RootState) => {
    const lines = selectPageLines(state);
    const showsSodium = state.app.detail.restaurantInfo?.display_sodium;
    return {
      /** The quantity of the item's last line. */
      count: linesOf(lines, entryId(entry)).at(-1)?.quantity ?? 0,
      sodium: showsSodium ? getCartItemSodium(lines, entry.menu_item ?? entry.bundle_item) : 0,
    };
  }, shallowEqual);
