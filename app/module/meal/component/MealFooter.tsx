/*
 * Connects the `meal` store to the add button at the bottom of the item page. The dish and the
 * callbacks come from the page, while price, quantity and stock are read here and turned into
 * button props by `getBannerProps`. `RestaurantStatusBanner` receives the finished button as its
 * other banner.
 */
import { RestaurantStatusBanner } from '@/component';
import { AddToCartBanner } from '@/component/ItemPage';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { IDPActions } from '../index';
import type { MenuItemDetail } from '../type';
import { getBannerProps } from './footer';

interface MealFooterProps {
  data: MenuItemDetail;
  shopCartItemId?: string;
  addToCart: () => void;
  handleCompleted: () => void;
}

/** The item page's add button, or the reason why the restaurant can't take the order now. */
export function MealFooter({ data, ...banner }: MealFooterProps) {
  // `cartItem` is kept out of `order` because only removal uses it; without one, removing does
  // nothing.
  const { cartItem, ...order } = useModuleState('meal', [
    'cartItem',
    'itemSoldOut',
    'needCustomizeBYOItem',
    'ossMinQty',
    'price',
    'quantity',
  ]);
  return (
    <RestaurantStatusBanner
      innerTestID="restaurant_status_on_meal_detail_page"
      tolvikSpotInfo={data.restaurant_level_tolvik_spot_info}
      status={data.restaurant_status}
      openingTime={data.opening_time}
      support_schedule_order={!!data.support_schedule_order}
      isPreparingToOpen={!!data.is_preparing_to_open}
      renderOtherBanner={
        <AddToCartBanner
          {...banner}
          {...getBannerProps(data, order, (quantity) => dispatch(IDPActions.setQuantity(quantity)))}
          removeFromCart={() => cartItem && dispatch(actionsOf('shopCart').deleteItem(cartItem, true))}
        />
      }
    />
  );
}
