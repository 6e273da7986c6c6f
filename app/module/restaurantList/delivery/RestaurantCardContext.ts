import { createContext } from 'react';
import { RestaurantListSource } from './type';

interface RestaurantCard {
  source: RestaurantListSource;
  /** One minute count in place of a range. */
  exactETA?: boolean;
  rlpShowBrandCategoryToggle?: boolean;
  isLocalRestaurant?: boolean;
  /** The order would go to an organisation's delivery point. */
  isTolvikSpot?: boolean;
}

/** What all parts of a restaurant card know of the card and its list. */
export const RestaurantCardContext = createContext<RestaurantCard>({ source: RestaurantListSource.DELIVERY });
