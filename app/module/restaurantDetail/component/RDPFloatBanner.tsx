/*
 * Passes the status fields of the restaurant in the detail state to the status banner, along with
 * the cart bar as the other banner to render. Because the restaurant comes from state and there
 * are no props, memo keeps a render of the parent from repeating this one. Nothing is drawn until
 * the state holds a restaurant.
 */
import { memo } from 'react';
import { RestaurantStatusBanner } from '@/component';
import { useModuleState } from '@/framework';
import { CartBar } from '@/module/cart';

/** The cart bar, or the reason why the restaurant takes no orders. */
export const RDPFloatBanner = memo(function RDPFloatBanner() {
  const { restaurantInfo: restaurant } = useModuleState('detail', ['restaurantInfo']);
  return (
    restaurant && (
      <RestaurantStatusBanner
        tolvikSpotInfo={restaurant.restaurant_level_tolvik_spot_info}
        status={restaurant.status}
        isPreparingToOpen={restaurant.is_preparing_to_open}
        openingTime={restaurant.opening_time}
        support_schedule_order={restaurant.support_schedule_order}
        innerTestID="restaurant_status_on_restaurant_detail_page"
        renderOtherBanner={
          <CartBar
            pageTestID="restaurant_detail_page"
            formatted_brand_category={restaurant.formatted_brand_category ?? ''}
          />
        }
      />
    )
  );
});
