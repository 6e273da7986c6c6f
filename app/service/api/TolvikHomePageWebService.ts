import type { FeaturedChefRecord, HomePageDataRecord, HomePageRequest } from '@/module/home/type';
import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import { NetworkService } from '../NetworkService';

export class TolvikHomePageWebService {
  static getHomePageV3(request: HomePageRequest): Promise<HomePageDataRecord> {
    return NetworkService.ajax('PUT', '/V3/home-page', {}, request);
  }

  static listChef(request: KitchenAndDiningOption): Promise<{ chefs?: FeaturedChefRecord[] | null }> {
    return NetworkService.ajax('GET', '/home-page/chef/list', {}, request);
  }

  static checkOpenRestaurantV2(request: KitchenAndDiningOption): Promise<{ any_restaurants_open: boolean }> {
    return NetworkService.ajax('GET', '/home-page/v2/open-restaurant-check', {}, request);
  }
}
