export const TolvikYarrowbyCartProgramView = {
  ONE_TIME_PURCHASE: 'ONE_TIME_PURCHASE',
  SUBSCRIBE_AND_SAVE: 'SUBSCRIBE_AND_SAVE',
} as const;
export type TolvikYarrowbyCartProgramView =
  (typeof TolvikYarrowbyCartProgramView)[keyof typeof TolvikYarrowbyCartProgramView];

export const TolvikYarrowbyItemStatusView = {
  UNAVAILABLE: 'UNAVAILABLE',
  AVAILABLE: 'AVAILABLE',
} as const;
export type TolvikYarrowbyItemStatusView =
  (typeof TolvikYarrowbyItemStatusView)[keyof typeof TolvikYarrowbyItemStatusView];

export const TolvikYarrowbySubscriptionPeriodStatusView = {
  ACTIVE: 'ACTIVE',
  SKIPPED: 'SKIPPED',
  CONFIRMED: 'CONFIRMED',
  CANCELED: 'CANCELED',
  CONVERTED: 'CONVERTED',
} as const;
export type TolvikYarrowbySubscriptionPeriodStatusView =
  (typeof TolvikYarrowbySubscriptionPeriodStatusView)[keyof typeof TolvikYarrowbySubscriptionPeriodStatusView];

export const YarrowbyDeliverySectionIssueCodeView = {
  SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE: 'SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE',
  SELECTED_DELIVERY_TIME_NO_LONGER_AVAILABLE: 'SELECTED_DELIVERY_TIME_NO_LONGER_AVAILABLE',
  NO_MORE_DELIVERY_DATE_AVAILABLE: 'NO_MORE_DELIVERY_DATE_AVAILABLE',
  NO_MORE_DELIVERY_TIME_AVAILABLE: 'NO_MORE_DELIVERY_TIME_AVAILABLE',
} as const;
export type YarrowbyDeliverySectionIssueCodeView =
  (typeof YarrowbyDeliverySectionIssueCodeView)[keyof typeof YarrowbyDeliverySectionIssueCodeView];

export const ListTolvikYarrowbySubscriptionPeriodSkipOrCancelReasonRequest$Type = {
  SKIP: 'SKIP',
  CANCEL: 'CANCEL',
} as const;
export type ListTolvikYarrowbySubscriptionPeriodSkipOrCancelReasonRequest$Type =
  (typeof ListTolvikYarrowbySubscriptionPeriodSkipOrCancelReasonRequest$Type)[keyof typeof ListTolvikYarrowbySubscriptionPeriodSkipOrCancelReasonRequest$Type];

export const YKSubscriptionPaymentMethodView = {
  CREDIT_CARD: 'CREDIT_CARD',
  APPLE_PAY: 'APPLE_PAY',
  GOOGLE_PAY: 'GOOGLE_PAY',
} as const;
export type YKSubscriptionPaymentMethodView =
  (typeof YKSubscriptionPaymentMethodView)[keyof typeof YKSubscriptionPaymentMethodView];

export const ServingsPerRecipeView = {
  TWO_PEOPLE: 'TWO_PEOPLE',
  FOUR_PEOPLE: 'FOUR_PEOPLE',
} as const;
export type ServingsPerRecipeView = (typeof ServingsPerRecipeView)[keyof typeof ServingsPerRecipeView];

export const ProteinCustomizationTypeView = {
  EAT_EVERYTHING: 'EAT_EVERYTHING',
  VEGETARIAN: 'VEGETARIAN',
  AVOID_CERTAIN_PROTEIN: 'AVOID_CERTAIN_PROTEIN',
} as const;
export type ProteinCustomizationTypeView =
  (typeof ProteinCustomizationTypeView)[keyof typeof ProteinCustomizationTypeView];

export const ProteinTypeView = {
  BEEF: 'BEEF',
  POULTRY: 'POULTRY',
  PORK: 'PORK',
  LAMB: 'LAMB',
  FISH: 'FISH',
  SHELLFISH: 'SHELLFISH',
} as const;
export type ProteinTypeView = (typeof ProteinTypeView)[keyof typeof ProteinTypeView];

export const DayOfWeekView = {
  MONDAY: 'MONDAY',
  TUESDAY: 'TUESDAY',
  WEDNESDAY: 'WEDNESDAY',
  THURSDAY: 'THURSDAY',
  FRIDAY: 'FRIDAY',
  SATURDAY: 'SATURDAY',
  SUNDAY: 'SUNDAY',
} as const;
export type DayOfWeekView = (typeof DayOfWeekView)[keyof typeof DayOfWeekView];

export const TolvikYarrowbyProductLineView = {
  MEAL_KIT: 'MEAL_KIT',
  PREPARED_AND_READY: 'PREPARED_AND_READY',
  ADD_ON: 'ADD_ON',
} as const;
export type TolvikYarrowbyProductLineView =
  (typeof TolvikYarrowbyProductLineView)[keyof typeof TolvikYarrowbyProductLineView];

export const TolvikYarrowbyBadgeDisplayingView = {
  BADGE: 'BADGE',
  TEXT: 'TEXT',
} as const;
export type TolvikYarrowbyBadgeDisplayingView =
  (typeof TolvikYarrowbyBadgeDisplayingView)[keyof typeof TolvikYarrowbyBadgeDisplayingView];

export const TolvikYarrowbyPricingTypeView = {
  UNIT_PRICE: 'UNIT_PRICE',
  TOTAL_COST: 'TOTAL_COST',
} as const;
export type TolvikYarrowbyPricingTypeView =
  (typeof TolvikYarrowbyPricingTypeView)[keyof typeof TolvikYarrowbyPricingTypeView];

export const TolvikYarrowbySpiceLevelView = {
  MILD: 'MILD',
  MEDIUM: 'MEDIUM',
  HOT: 'HOT',
} as const;
export type TolvikYarrowbySpiceLevelView =
  (typeof TolvikYarrowbySpiceLevelView)[keyof typeof TolvikYarrowbySpiceLevelView];

export const YKOrderRatingQuestionKey = {
  ORDER_POSITIVE_OR_NEGATIVE_RATING: 'ORDER_POSITIVE_OR_NEGATIVE_RATING',
  ORDER_ITEM_STAR_RATING: 'ORDER_ITEM_STAR_RATING',
  ORDER_ITEM_POSITIVE_OR_NEGATIVE_RATING: 'ORDER_ITEM_POSITIVE_OR_NEGATIVE_RATING',
  ORDER_ITEM_EXPERIENCE_FEEDBACK: 'ORDER_ITEM_EXPERIENCE_FEEDBACK',
} as const;
export type YKOrderRatingQuestionKey =
  (typeof YKOrderRatingQuestionKey)[keyof typeof YKOrderRatingQuestionKey];

export const YKOrderRatingQuestionUITypeView = {
  STAR_RATING: 'STAR_RATING',
  TEXT: 'TEXT',
  POSITIVE_OR_NEGATIVE: 'POSITIVE_OR_NEGATIVE',
} as const;
export type YKOrderRatingQuestionUITypeView =
  (typeof YKOrderRatingQuestionUITypeView)[keyof typeof YKOrderRatingQuestionUITypeView];

export const TolvikYarrowbyDietCodeView = {
  GLUTEN_FREE: 'GLUTEN_FREE',
  VEGAN: 'VEGAN',
  VEGETARIAN: 'VEGETARIAN',
  GLUTEN_FREE_OPTIONAL: 'GLUTEN_FREE_OPTIONAL',
  WHEAT_FREE: 'WHEAT_FREE',
} as const;
export type TolvikYarrowbyDietCodeView =
  (typeof TolvikYarrowbyDietCodeView)[keyof typeof TolvikYarrowbyDietCodeView];

export const TolvikYarrowbyProductTypeView = {
  STANDARD_MEAL_KIT: 'STANDARD_MEAL_KIT',
  PREMIUM_MEAL_KIT: 'PREMIUM_MEAL_KIT',
  PREMIUM_VARIANT_OF_STANDARD_MEAL_KIT: 'PREMIUM_VARIANT_OF_STANDARD_MEAL_KIT',
  MINI_MEAL_KIT: 'MINI_MEAL_KIT',
  OCCASION_BASED_OFFERING_MEAL_KIT: 'OCCASION_BASED_OFFERING_MEAL_KIT',
  STANDARD_PREPARED_AND_READY: 'STANDARD_PREPARED_AND_READY',
  FAMILY_STYLE_PREPARED_AND_READY: 'FAMILY_STYLE_PREPARED_AND_READY',
  EXTRA_PROTEINS_ADD_ON: 'EXTRA_PROTEINS_ADD_ON',
} as const;
export type TolvikYarrowbyProductTypeView =
  (typeof TolvikYarrowbyProductTypeView)[keyof typeof TolvikYarrowbyProductTypeView];
