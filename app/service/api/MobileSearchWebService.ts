import type {
  MenuSearchClickRequest,
  MenuSearchRequest,
  MenuSearchRecord,
} from '@/module/restaurantDetail/type';
import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import type {
  CuisineFilterResultRecord,
  CuisineShortcutClickRequest,
  CuisineShortcutResponse,
  SearchRequest,
  SearchResultsRecord,
  TypeAheadClickRequest,
  TypeAheadResultsRecord,
} from '@/module/restaurantSearch/type';
import type { WithMaybe } from '@/shared/format/Maybe';
import { NetworkService } from '../NetworkService';

export interface FromYourSearchClickRequest {
  restaurant_id: string;
  query_id: string;
  restaurant_name: string;
  clicked_dish_id: string;
  clicked_position: number;
  created_by: string;
}

export interface CuisineFilterRequest extends KitchenAndDiningOption {
  cuisine: string;
}

export interface TypeAheadRequest extends KitchenAndDiningOption {
  query: string;
}

export class MobileSearchWebService {
  static fromYourSearchStoreClickedQuery(request: FromYourSearchClickRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/from-your-search/store', {}, request);
  }

  static cuisineFilterQuery(request: CuisineFilterRequest): Promise<CuisineFilterResultRecord> {
    return NetworkService.ajax('PUT', '/search/cuisine-filter/query', {}, request);
  }

  static cuisineShortcutStoreClickedCuisine(
    request: CuisineShortcutClickRequest & KitchenAndDiningOption,
  ): Promise<void> {
    return NetworkService.ajax('PUT', '/search/cuisine-shortcut-store-click', {}, request);
  }

  static listCuisineShortcutV2(request: KitchenAndDiningOption): Promise<CuisineShortcutResponse> {
    return NetworkService.ajax('PUT', '/search/cuisine-shortcut/v2', {}, request);
  }

  static menuSearchStoreClickedQuery(request: MenuSearchClickRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/search/restaurant-menu-store-click', {}, request);
  }

  static restaurantMenuSearchV2(request: MenuSearchRequest): Promise<MenuSearchRecord> {
    return NetworkService.ajax('PUT', '/search/restaurant-menu/v2', {}, request);
  }

  static typeAheadV2(request: TypeAheadRequest): Promise<WithMaybe<TypeAheadResultsRecord, 'restaurants'>> {
    return NetworkService.ajax('PUT', '/search/type-ahead/v2', {}, request);
  }

  static searchV3(
    request: SearchRequest & KitchenAndDiningOption,
  ): Promise<WithMaybe<SearchResultsRecord, 'restaurants'>> {
    return NetworkService.ajax('PUT', '/search/v3', {}, request);
  }

  static typeAheadStoreClickedQuery(request: TypeAheadClickRequest & KitchenAndDiningOption): Promise<void> {
    return NetworkService.ajax('PUT', '/type-ahead/store', {}, request);
  }
}
