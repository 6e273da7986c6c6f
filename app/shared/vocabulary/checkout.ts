export const TolvikFeeTypeView = {
  SMALL_ORDER_DELIVERY_FEE: 'SMALL_ORDER_DELIVERY_FEE',
  SERVICE_FEE: 'SERVICE_FEE',
  DELIVERY_FEE: 'DELIVERY_FEE',
} as const;
export type TolvikFeeTypeView = (typeof TolvikFeeTypeView)[keyof typeof TolvikFeeTypeView];

export const MarketplaceFeeTypeView = {
  SERVICE_FEE: 'SERVICE_FEE',
  DELIVERY_FEE: 'DELIVERY_FEE',
  SMALL_ORDER_FEE: 'SMALL_ORDER_FEE',
} as const;
export type MarketplaceFeeTypeView = (typeof MarketplaceFeeTypeView)[keyof typeof MarketplaceFeeTypeView];

export const MPMemberStatusView = {
  NON_MEMBER: 'NON_MEMBER',
  TRIALING: 'TRIALING',
  ACTIVE: 'ACTIVE',
  PAST_DUE: 'PAST_DUE',
  CANCELED: 'CANCELED',
} as const;
export type MPMemberStatusView = (typeof MPMemberStatusView)[keyof typeof MPMemberStatusView];

export const TolvikSpotCreditConfigurationView$DiscountPeriodView = {
  DAILY: 'DAILY',
  WEEKLY: 'WEEKLY',
} as const;
export type TolvikSpotCreditConfigurationView$DiscountPeriodView =
  (typeof TolvikSpotCreditConfigurationView$DiscountPeriodView)[keyof typeof TolvikSpotCreditConfigurationView$DiscountPeriodView];

export const MobileGetCartRequest$UserVariant = {
  VARIANT_A: 'VARIANT_A',
  VARIANT_B: 'VARIANT_B',
} as const;
export type MobileGetCartRequest$UserVariant =
  (typeof MobileGetCartRequest$UserVariant)[keyof typeof MobileGetCartRequest$UserVariant];

export const ScheduleTypeView = {
  ON_DEMAND: 'ON_DEMAND',
  SCHEDULED: 'SCHEDULED',
  ONE_TIME_PURCHASE: 'ONE_TIME_PURCHASE',
  SUBSCRIPTION: 'SUBSCRIPTION',
} as const;
export type ScheduleTypeView = (typeof ScheduleTypeView)[keyof typeof ScheduleTypeView];

export const ScheduleErrorMessageCode = {
  TIME_SLOT_NO_LONGER_AVAILABLE: 'TIME_SLOT_NO_LONGER_AVAILABLE',
  SCHEDULING_NO_LONGER_AVAILABLE: 'SCHEDULING_NO_LONGER_AVAILABLE',
} as const;
export type ScheduleErrorMessageCode =
  (typeof ScheduleErrorMessageCode)[keyof typeof ScheduleErrorMessageCode];

export const TipTypeV2View = {
  AMOUNT: 'AMOUNT',
  PERCENTAGE: 'PERCENTAGE',
  CUSTOM: 'CUSTOM',
  NONE: 'NONE',
} as const;
export type TipTypeV2View = (typeof TipTypeV2View)[keyof typeof TipTypeV2View];

export const MobileAppStoreRatingRequest$PageSource = {
  POST_PURCHASE_PAGE: 'POST_PURCHASE_PAGE',
  HOME_PAGE: 'HOME_PAGE',
} as const;
export type MobileAppStoreRatingRequest$PageSource =
  (typeof MobileAppStoreRatingRequest$PageSource)[keyof typeof MobileAppStoreRatingRequest$PageSource];
