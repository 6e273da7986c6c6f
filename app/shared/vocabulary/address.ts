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
