import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { ItemSubType, MenuItemType } from '@/shared/vocabulary';
import { MParticleEventUtil } from './MParticleEventUtil';

/**
 * The attributes that commerce events share. An empty text and a missing value are two things to those who read the
 * figures: `undefined` stays out of the event. What a feature works out, such as the cart's attributes, it adds itself.
 */

interface Restaurant {
  id: Maybe<string>;
  nameView: Maybe<{ name?: Maybe<string>; brand_name?: Maybe<string>; brand_id?: Maybe<string> }>;
  /** The formatted text. */
  brandCategory: Maybe<string>;
}

export const restaurantNameAttributes = (id: Restaurant['id'], nameView: Restaurant['nameView']) => ({
  Restaurant_ID: id ?? '',
  Restaurant_Name: nameView?.name ?? '',
  Restaurant_Brand_Name: nameView?.brand_name ?? '',
  Restaurant_Brand_ID: nameView?.brand_id ?? '',
});

/** Stands in for `restaurantNameAttributes` when an order doesn't come from exactly one restaurant. */
export const noSingleRestaurantAttributes = {
  Restaurant_ID: 'null',
  Restaurant_Name: 'null',
  Restaurant_Brand_Name: 'null',
  Restaurant_Brand_ID: 'null',
} as const;

export const restaurantAttributes = ({ id, nameView, brandCategory }: Restaurant) => ({
  ...restaurantNameAttributes(id, nameView),
  Brand_Category: brandCategory,
});

interface Anchor {
  anchorRestaurantBrandName?: Maybe<string>;
  anchorRestaurantId?: Maybe<string>;
  rdpRestaurantRecommendationEventId?: Maybe<string>;
}

/** The restaurant on whose page this one was recommended. */
export const anchorAttributes = (anchor: Anchor) => ({
  Anchor_Restaurant: anchor.anchorRestaurantBrandName ?? '',
  Anchor_Restaurant_ID: anchor.anchorRestaurantId ?? '',
  RDP_Restaurant_Recommendation_ID: anchor.rdpRestaurantRecommendationEventId ?? '',
});

interface Kitchen {
  serviceTimeType: Maybe<string>;
  hdr: Maybe<{ id?: Maybe<string>; name?: Maybe<string> }>;
  takesScheduledOrders: Maybe<boolean>;
}

/** The kitchen that serves the order. */
export const kitchenAttributes = ({ serviceTimeType, hdr, takesScheduledOrders }: Kitchen) => ({
  Service_Time_Type: FormatUtil.capitalizeFirst(serviceTimeType) ?? '',
  HDR_ID: hdr?.id ?? '',
  HDR_Name: hdr?.name ?? '',
  Scheduling_Status: MParticleEventUtil.getScheduleStatus(takesScheduledOrders),
});

/** `memberStatus` is the formatted text. */
export const customerAttributes = (diningOption: Maybe<string>, memberStatus: Maybe<string>) => ({
  Dining_Option: diningOption ? FormatUtil.getDiningOptionTxt(diningOption) : undefined,
  Member_Status: memberStatus,
});

const ITEM_TYPES = new Map<Maybe<string>, string>([
  [MenuItemType.MENU_ITEM, 'Item'],
  [MenuItemType.MEAL_KIT, 'Meal Kit'],
  [MenuItemType.MEAL_KIT_BOX, 'Meal Kit Box'],
]);

interface Customizing {
  has_preset_customizations?: Maybe<boolean>;
  is_byo_menu_item?: Maybe<boolean>;
}

export const getMenuItemType = (type: Maybe<string>): string => ITEM_TYPES.get(type) ?? '';

export function getItemSubType({ has_preset_customizations, is_byo_menu_item }: Customizing): ItemSubType {
  if (has_preset_customizations) return ItemSubType.PRESET;
  return is_byo_menu_item ? ItemSubType.BYO : ItemSubType.STANDARD;
}

export const itemTypeAttributes = (item: Customizing & { menu_item_type?: Maybe<string> }) => ({
  Item_Type: getMenuItemType(item.menu_item_type),
  Item_Sub_Type: getItemSubType(item),
});

/** A bundle's sub-type is sent as the text "null" instead of being left out. */
export const bundleTypeAttributes = { Item_Type: 'Bundle', Item_Sub_Type: 'null' } as const;

interface CatalogueItem {
  global_menu_item_id?: Maybe<string>;
  classification_level_2_name?: Maybe<string>;
}

export const catalogueAttributes = (item: CatalogueItem) => ({
  Is_Global_Item: Boolean(item.global_menu_item_id),
  Item_Taxonomy_Level2: item.classification_level_2_name || undefined,
});

export const ratingAttributes = (tasteRating: Maybe<number>) => ({
  Item_Rating_Visible: Boolean(tasteRating),
  Item_Rating: tasteRating || '',
});

interface AddedItem {
  isCustomizable: Maybe<boolean>;
  isCustomized: Maybe<boolean>;
  isMaxQuantityHit: boolean;
  availableQuantity: Maybe<number>;
}

export const inventoryAttributes = (added: AddedItem) => ({
  Is_Customizable: added.isCustomizable,
  Customized: added.isCustomized,
  Max_Quantity_Hit: added.isMaxQuantityHit,
  Currency: 'USD',
  Inventory_Available_Quantity: added.availableQuantity || '',
  Zone_Level_Max_Quantity: '',
  Truck_Session_Level_Quantity: '',
  Inventory_Mechanism: '',
});
