import type { Maybe } from '@/shared/format/Maybe';
import type {
  RestaurantStatusView,
  SpotlightTagTypeView,
  TolvikRestaurantStatusView,
} from '@/shared/vocabulary';
import type { ImageRecord } from './dish';

export interface RestaurantNameView {
  name: string;
  nickname: string | null;
  brand_name: string;
  /** May be empty; see `nicknameOf`. */
  brand_nickname: string;
  brand_id: string;
}

/** What texts call the restaurant; empty when its names are missing. */
export const nicknameOf = (names: Maybe<RestaurantNameView>): string =>
  names?.brand_nickname || names?.brand_name || '';

/** Dishes, bundles and carts may still name their restaurant's status by the older words. */
export type SentRestaurantStatus = TolvikRestaurantStatusView | RestaurantStatusView;

export function currentStatusOf(sent: SentRestaurantStatus): TolvikRestaurantStatusView {
  switch (sent) {
    case 'AVAILABLE':
      return 'OPEN';
    case 'DINNER_RUSH':
      return 'PAUSED_FOR_ORDER';
    case 'CLOSED_FOR_TONIGHT':
      return 'CLOSED';
    default:
      return sent;
  }
}

export interface SpotlightTag {
  name: string;
  text: string;
  text_color: string;
  background_color: string;
  icon: ImageRecord | null;
  type: SpotlightTagTypeView;
}

export interface TimeWindow {
  start_time: Date;
  end_time: Date;
}

/** The order window of a restaurant that serves an organisation's delivery point. */
export interface RestaurantLevelTolvikSpotInfo {
  tolvik_spot_info?: TolvikSpotInfoRecord | null;
  show_opening_soon: boolean;
  next_open_time: Date | null;
}

/** The order window of an organisation's delivery point. */
export interface TolvikSpotInfoRecord {
  /** The deadline for orders. */
  cutoff_time: Date;
  closed_for_orders: boolean;
  corporate_order_time_slot?: TimeWindow | null;
  formatted_delivery_day_of_week: string;
}
