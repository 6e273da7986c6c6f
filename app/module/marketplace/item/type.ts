import type { CartMenuItemRecord } from '@/module/cart/shopCart/type';
import type { IDPViewed$PageSource } from '@/module/meal/sources';
import type { ItemSearchInfo, MenuItemDetail } from '@/module/meal/type';
import type { CartOptionSelection } from '@/service/api/records/cart';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { MPDCategory } from '../restaurant/type';
import type { MPItemOptionValueView, MPItemOptionView, MPItemVariationView } from '../type';

/** The picks of one group. It exists only while it holds a unit. */
export interface MPOptionSelection {
  optionId: string;
  /** One element for each unit, in the order of picking. */
  values: MPSelectedOptionValue[];
  freeNumber: number;
}

export interface MPSelectedOptionValue extends MPItemOptionValueView {
  /** The same on all units of a value. */
  subOptionSelection?: MPOptionSelection[];
}

export interface OptionChange {
  option: MPItemOptionView;
  optionValue: MPItemOptionValueView;
  /** Adds a unit, or removes one. */
  selected: boolean;
  subOptionSelection?: MPOptionSelection[];
  /** Leaves the units alone and only replaces what was picked under the value. */
  modifySubSelection?: boolean;
}

/** What a past order's line held. One flat list covers all levels. */
export type PresetOption = Pick<CartOptionSelection, 'option_id' | 'option_values'>;

export interface MPIDPRouteParams {
  id: string;
  hdrId?: string | null;
  diningOption?: TolvikDiningOptionView | null;
  /** The restaurant page's switch. */
  activeDiningOption?: TolvikDiningOptionView | null;
  menuId?: string;
  pageSource?: IDPViewed$PageSource;
  clickSource?: string;
  categoryInfo?: {
    category: MPDCategory;
    itemIndexInCategory: number;
    itemRank: number;
    categoryRank: number;
    categoryNumberMenuItems: number;
    totalCategoriesNumber: number;
    totalItemsNumber: number;
  };
  itemSearchInfo?: ItemSearchInfo;
  /** The cart line that is being changed. */
  cartItem?: CartMenuItemRecord;
  presetOptions?: readonly PresetOption[];
  presetVariationId?: string | null;
}

export interface MPIDPState {
  response: MenuItemDetail | null;
  routeParams: MPIDPRouteParams | null;
  quantity: number;
  /** Of the cart line that is being changed. */
  previousQuantity: number | null;
  /** Of one item with its variation and options, in dollars. */
  price: number;
  options: MPItemOptionView[];
  variationSelection: MPItemVariationView | null;
  optionSelection: MPOptionSelection[];
  specialInstructions: string | null;
}

export const MP_ADD_TO_CART = 'MP_ADD_TO_CART';
