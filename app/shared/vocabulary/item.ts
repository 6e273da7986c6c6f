export const ItemTypeView = {
  MENU_ITEM: 'MENU_ITEM',
  BUNDLE_ITEM: 'BUNDLE_ITEM',
} as const;
export type ItemTypeView = (typeof ItemTypeView)[keyof typeof ItemTypeView];

export const MenuItemType = {
  MENU_ITEM: 'MENU_ITEM',
  MEAL_KIT: 'MEAL_KIT',
  MEAL_KIT_BOX: 'MEAL_KIT_BOX',
} as const;
export type MenuItemType = (typeof MenuItemType)[keyof typeof MenuItemType];

export const MenuItemSubTypeView = {
  ALCOHOLIC_BEVERAGE: 'ALCOHOLIC_BEVERAGE',
  NON_ALCOHOLIC_BEVERAGE: 'NON_ALCOHOLIC_BEVERAGE',
  FOOD: 'FOOD',
} as const;
export type MenuItemSubTypeView = (typeof MenuItemSubTypeView)[keyof typeof MenuItemSubTypeView];

export const TypeNameView = {
  MANDATORY_CHOICE: 'MANDATORY_CHOICE',
  OPTIONAL_ADDITION: 'OPTIONAL_ADDITION',
  DISH_PREFERENCE: 'DISH_PREFERENCE',
  ON_THE_SIDE: 'ON_THE_SIDE',
  PREPARATION_REQUEST: 'PREPARATION_REQUEST',
  OPTIONAL_SUBTRACTION: 'OPTIONAL_SUBTRACTION',
  EXTRA_REQUESTS: 'EXTRA_REQUESTS',
} as const;
export type TypeNameView = (typeof TypeNameView)[keyof typeof TypeNameView];

export const ItemCustomizationTypeView = {
  SINGLE_SELECT: 'SINGLE_SELECT',
  MULTI_SELECT: 'MULTI_SELECT',
  PARTIAL_SELECT: 'PARTIAL_SELECT',
} as const;
export type ItemCustomizationTypeView =
  (typeof ItemCustomizationTypeView)[keyof typeof ItemCustomizationTypeView];

export const MenuItemCustomizeDrawerSetting = {
  COLLAPSED: 'COLLAPSED',
  EXPANDED: 'EXPANDED',
} as const;
export type MenuItemCustomizeDrawerSetting =
  (typeof MenuItemCustomizeDrawerSetting)[keyof typeof MenuItemCustomizeDrawerSetting];

export const MPItemOptionView$HybridMenuItemOptionSelectionType = {
  SINGLE: 'SINGLE',
  MULTIPLE: 'MULTIPLE',
} as const;
export type MPItemOptionView$HybridMenuItemOptionSelectionType =
  (typeof MPItemOptionView$HybridMenuItemOptionSelectionType)[keyof typeof MPItemOptionView$HybridMenuItemOptionSelectionType];

export const TolvikDisclaimerType = {
  SOUS_VIDE: 'SOUS_VIDE',
  RAW_FOODS: 'RAW_FOODS',
  OTHER: 'OTHER',
} as const;
export type TolvikDisclaimerType = (typeof TolvikDisclaimerType)[keyof typeof TolvikDisclaimerType];

export const InventoryStatusView = {
  SUFFICIENT: 'SUFFICIENT',
  ITEM_SOLD_OUT: 'ITEM_SOLD_OUT',
  ITEM_LIMIT_QUANTITY: 'ITEM_LIMIT_QUANTITY',
  OPTION_NOT_AVAILABLE: 'OPTION_NOT_AVAILABLE',
  OPTION_LIMIT_QUANTITY: 'OPTION_LIMIT_QUANTITY',
  CHOICE_NOT_AVAILABLE: 'CHOICE_NOT_AVAILABLE',
  CHOICE_LIMIT_QUANTITY: 'CHOICE_LIMIT_QUANTITY',
  CHOICE_OPTION_NOT_AVAILABLE: 'CHOICE_OPTION_NOT_AVAILABLE',
  CHOICE_OPTION_LIMIT_QUANTITY: 'CHOICE_OPTION_LIMIT_QUANTITY',
} as const;
export type InventoryStatusView = (typeof InventoryStatusView)[keyof typeof InventoryStatusView];

export const BundleItemInventoryStatusView = {
  SOLD_OUT: 'SOLD_OUT',
  NONE_LEFT: 'NONE_LEFT',
  SUFFICIENT: 'SUFFICIENT',
} as const;
export type BundleItemInventoryStatusView =
  (typeof BundleItemInventoryStatusView)[keyof typeof BundleItemInventoryStatusView];

export const CartItemStatusView = {
  UNAVAILABLE: 'UNAVAILABLE',
  INELIGIBLE: 'INELIGIBLE',
  ELIGIBLE: 'ELIGIBLE',
} as const;
export type CartItemStatusView = (typeof CartItemStatusView)[keyof typeof CartItemStatusView];

/** The direction of one press on a quantity stepper. */
export const CountType = {
  ADD: 'ADD',
  MINUS: 'MINUS',
} as const;
export type CountType = (typeof CountType)[keyof typeof CountType];
