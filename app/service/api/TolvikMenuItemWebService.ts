import type {
  MenuItemDetail,
  MenuItemInventoryRequest,
  MenuItemOption,
  SelectionNutritionRecord,
  SpecialRequestCategory,
} from '@/module/meal/type';
import type { Maybe, WithMaybe } from '@/shared/format/Maybe';
import { NetworkService } from '../NetworkService';
import type { ItemOptionSelection } from './records/dish';
import { currentStatusOf, type SentRestaurantStatus } from './records/restaurant';

type OptionRecord = WithMaybe<MenuItemOption, 'values'>;

type TranslatedFields = Pick<MenuItemDetail, 'featured_options' | 'restaurant_status' | 'special_requests'>;

/** A dish as the backend sends it. */
export type DishRecord<Dish extends TranslatedFields = MenuItemDetail> = Omit<
  Dish,
  keyof TranslatedFields
> & {
  restaurant_status: SentRestaurantStatus;
  featured_options?: Maybe<OptionRecord[]>;
  special_requests?: Maybe<(Omit<SpecialRequestCategory, 'options'> & { options?: Maybe<OptionRecord[]> })[]>;
};

const withValues = (option: OptionRecord): MenuItemOption => ({ ...option, values: option.values ?? [] });

/** An option that comes without its values mustn't cost the whole dish. */
export const readDish = <Dish extends TranslatedFields>(dish: DishRecord<Dish>) => ({
  ...dish,
  restaurant_status: currentStatusOf(dish.restaurant_status),
  featured_options: dish.featured_options?.map(withValues),
  special_requests: dish.special_requests?.map((category) => ({
    ...category,
    options: (category.options ?? []).map(withValues),
  })),
});

export class TolvikMenuItemWebService {
  static getMenuItemNutrition(
    id: string,
    request: { options: ItemOptionSelection[] },
  ): Promise<SelectionNutritionRecord> {
    return NetworkService.ajax('PUT', '/menu-item/:id/nutrition', { id }, request);
  }

  static async getMenuItemWithInventoryV2(
    id: string,
    request: MenuItemInventoryRequest,
  ): Promise<MenuItemDetail> {
    return readDish<MenuItemDetail>(
      await NetworkService.ajax('PUT', '/menu-item/:id/with-inventory/v2', { id }, request),
    );
  }
}
