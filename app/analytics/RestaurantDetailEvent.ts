import { EventCollectService } from './EventCollectService';

const ITEM_PAGES: readonly string[] = ['IDP', 'BDP'];

export class RestaurantDetailEvent {
  static ratingsTooltipClicked(source: string): void {
    EventCollectService.logCustomAction(
      ITEM_PAGES.includes(source) ? 'Item_Rating_Tooltip_Clicked' : 'Restaurant_Ratings_Tooltip_Clicked',
    );
  }
}
