/*
 * Reports a tap on a rating's help mark, under one event name for item pages and another for every
 * other source.
 */
import { EventCollectService } from './EventCollectService';
import { harmless } from './harmless';

const ITEM_PAGES: readonly string[] = ['IDP', 'BDP'];

export class RestaurantDetailEvent {
  static readonly ratingsTooltipClicked = harmless('Restaurant_Ratings_Tooltip_Clicked', (source: string) =>
    EventCollectService.logCustomAction(
      ITEM_PAGES.includes(source) ? 'Item_Rating_Tooltip_Clicked' : 'Restaurant_Ratings_Tooltip_Clicked',
    ),
  );
}
