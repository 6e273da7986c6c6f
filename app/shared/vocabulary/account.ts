export const UserLoginTypeView = {
  NORMAL: 'NORMAL',
  CHECKOUT: 'CHECKOUT',
} as const;
export type UserLoginTypeView = (typeof UserLoginTypeView)[keyof typeof UserLoginTypeView];

export const UserRegisterTypeView = {
  NORMAL: 'NORMAL',
  CHECKOUT: 'CHECKOUT',
} as const;
export type UserRegisterTypeView = (typeof UserRegisterTypeView)[keyof typeof UserRegisterTypeView];

export const MobileGetReferralBannerRequest$UserVariant = {
  VARIANT_A: 'VARIANT_A',
  VARIANT_B: 'VARIANT_B',
} as const;
export type MobileGetReferralBannerRequest$UserVariant =
  (typeof MobileGetReferralBannerRequest$UserVariant)[keyof typeof MobileGetReferralBannerRequest$UserVariant];
