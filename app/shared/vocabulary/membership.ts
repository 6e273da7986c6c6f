/**
 * Names the texts used for a membership's status, its billing interval, the reason for cancelling
 * it and the state of a billing record. Each `as const` object keeps its literal texts, and the
 * type of the same name is the union of those texts. One import therefore gives both the value to
 * compare with at run time and the type to declare.
 */
export const TolvikMembershipSubscriptionStatusView = {
  INCOMPLETE: 'INCOMPLETE',
  TRIALING: 'TRIALING',
  ACTIVE: 'ACTIVE',
  PAST_DUE: 'PAST_DUE',
  CANCELED: 'CANCELED',
} as const;
export type TolvikMembershipSubscriptionStatusView =
  (typeof TolvikMembershipSubscriptionStatusView)[keyof typeof TolvikMembershipSubscriptionStatusView];

export const TolvikMembershipIntervalTypeView = {
  DAY: 'DAY',
  WEEK: 'WEEK',
  MONTH: 'MONTH',
  YEAR: 'YEAR',
} as const;
export type TolvikMembershipIntervalTypeView =
  (typeof TolvikMembershipIntervalTypeView)[keyof typeof TolvikMembershipIntervalTypeView];

export const TolvikCancelMembershipReasonCodeView = {
  TOO_EXPENSIVE: 'TOO_EXPENSIVE',
  DOESNT_ORDER_ENOUGH: 'DOESNT_ORDER_ENOUGH',
  OUT_OF_AVAILABLE_AREA: 'OUT_OF_AVAILABLE_AREA',
  NOT_ENOUGH_RESTAURANTS: 'NOT_ENOUGH_RESTAURANTS',
  SWITCH_PLAN: 'SWITCH_PLAN',
  FAST_PASS_UNUSEFUL: 'FAST_PASS_UNUSEFUL',
  OTHER: 'OTHER',
} as const;
export type TolvikCancelMembershipReasonCodeView =
  (typeof TolvikCancelMembershipReasonCodeView)[keyof typeof TolvikCancelMembershipReasonCodeView];

/**
 * These texts are unrelated to the subscription statuses above: the two unions share no member, so
 * comparing one with the other does not compile.
 */
export const SearchMembershipBillingResponse$BillingStatus = {
  PAID: 'PAID',
  REFUND: 'REFUND',
} as const;
export type SearchMembershipBillingResponse$BillingStatus =
  (typeof SearchMembershipBillingResponse$BillingStatus)[keyof typeof SearchMembershipBillingResponse$BillingStatus];
