import { restaurantModule } from '../RestaurantModule';

/** Renders nothing; the delivery list refreshes itself while it is mounted. */
export const DeliveryEmpty = restaurantModule.attachLifecycle(() => null);
