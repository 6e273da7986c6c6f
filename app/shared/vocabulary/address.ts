export const CheckOrChangeAddressRequest$RequestSource = {
  NORMAL: 'NORMAL',
  CART_PAGE: 'CART_PAGE',
  CHECKOUT: 'CHECKOUT',
  YARROWBY_CHECKOUT: 'YARROWBY_CHECKOUT',
} as const;
export type CheckOrChangeAddressRequest$RequestSource =
  (typeof CheckOrChangeAddressRequest$RequestSource)[keyof typeof CheckOrChangeAddressRequest$RequestSource];

export const CheckOrChangeAddressRequest$ChangeType = {
  DINING_OPTION: 'DINING_OPTION',
  ADDRESS: 'ADDRESS',
  HDR: 'HDR',
} as const;
export type CheckOrChangeAddressRequest$ChangeType =
  (typeof CheckOrChangeAddressRequest$ChangeType)[keyof typeof CheckOrChangeAddressRequest$ChangeType];

export const Nickname = {
  HOME: 'HOME',
  WORK: 'WORK',
} as const;
export type Nickname = (typeof Nickname)[keyof typeof Nickname];

export const MobileDropOffTypeView = {
  LEAVE_AT_DOOR: 'LEAVE_AT_DOOR',
  MEET_AT_DOOR: 'MEET_AT_DOOR',
} as const;
export type MobileDropOffTypeView = (typeof MobileDropOffTypeView)[keyof typeof MobileDropOffTypeView];

export const LocationTypeAJAXView = {
  WALMART: 'WALMART',
  TOLVIK: 'TOLVIK',
} as const;
export type LocationTypeAJAXView = (typeof LocationTypeAJAXView)[keyof typeof LocationTypeAJAXView];

/** Where the customer set out to choose an address or a pickup location: decides what follows the choice. */
export const AddressSource = {
  Default: 'Default',
  HomePage: 'HomePage',
  Continue_To_Checkout: 'Continue_To_Checkout',
  Continue_To_YK_Checkout: 'Continue_To_YK_Checkout',
  Checkout: 'Checkout',
  YK_Checkout: 'YK_Checkout',
  YK_SS: 'YK_SS',
  YK_MANAGE_ORDER: 'YK_MANAGE_ORDER',
  WaitList: 'WaitList',
  HDR: 'HDR',
  PICKUP: 'PICKUP',
  AddToCart: 'AddToCart',
  Onboarding: 'Onboarding',
  ReOrder: 'ReOrder',
  DeepLink: 'DeepLink',
  TolvikSpotDeepLink: 'TolvikSpotDeepLink',
  Self_Service_Change_DiningOption: 'Self_Service_Change_DiningOption',
  Self_Service_Change_Delivery_Info: 'Self_Service_Change_Delivery_Info',
  SearchResultPage: 'SearchResultPage',
} as const;
export type AddressSource = (typeof AddressSource)[keyof typeof AddressSource];

/** Why the address form is open. */
export const AddressEditType = {
  /** The cart asks whether the session's address is right before it goes on. */
  Confirm: 'Confirm',
  Edit: 'Edit',
  Add: 'Add',
} as const;
export type AddressEditType = (typeof AddressEditType)[keyof typeof AddressEditType];
