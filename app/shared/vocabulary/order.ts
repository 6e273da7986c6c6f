/**
 * Holds the fixed texts that describe orders: their statuses, schedules, dining options, tracking,
 * tips and rating questions. A value is read from an object such as `OrderStatusView.PAID`, and
 * the type of the same name admits exactly that object's texts. TypeScript compares these types by
 * their texts and not by their names, so two tables with equal members are interchangeable. The
 * status tables overlap without being equal, so code that passes a status from one to another has
 * to deal with the members that differ.
 */
export const MobileOrderStatusView = {
  PENDING_PAYMENT: 'PENDING_PAYMENT',
  PAID: 'PAID',
  PACKING: 'PACKING',
  PENDING: 'PENDING',
  ASSIGNED: 'ASSIGNED',
  IN_TRANSIT: 'IN_TRANSIT',
  PARKING: 'PARKING',
  ARRIVED: 'ARRIVED',
  IN_COOKING: 'IN_COOKING',
  FOOD_IS_READY: 'FOOD_IS_READY',
  DELIVERED: 'DELIVERED',
  CANCELED: 'CANCELED',
  PAYMENT_FAILED: 'PAYMENT_FAILED',
  READY_FOR_PICKUP: 'READY_FOR_PICKUP',
  PICKUP_COMPLETE: 'PICKUP_COMPLETE',
  DELIVERING: 'DELIVERING',
  COMPLETE: 'COMPLETE',
} as const;
/**
 * Wider than `OrderStatusView` by one member, PARKING. An `OrderStatusView` can be assigned to
 * this type as it is, but the reverse compiles only once PARKING has been ruled out.
 */
export type MobileOrderStatusView = (typeof MobileOrderStatusView)[keyof typeof MobileOrderStatusView];

export const OrderStatusView = {
  PENDING_PAYMENT: 'PENDING_PAYMENT',
  PAID: 'PAID',
  PACKING: 'PACKING',
  ASSIGNED: 'ASSIGNED',
  IN_COOKING: 'IN_COOKING',
  READY_FOR_PICKUP: 'READY_FOR_PICKUP',
  PICKUP_COMPLETE: 'PICKUP_COMPLETE',
  DELIVERING: 'DELIVERING',
  COMPLETE: 'COMPLETE',
  CANCELED: 'CANCELED',
  PAYMENT_FAILED: 'PAYMENT_FAILED',
  PENDING: 'PENDING',
  IN_TRANSIT: 'IN_TRANSIT',
  ARRIVED: 'ARRIVED',
  FOOD_IS_READY: 'FOOD_IS_READY',
  DELIVERED: 'DELIVERED',
} as const;
/**
 * Adding a status to the object widens this union at once. A `Record` keyed by it, or a switch
 * checked for exhaustiveness, then stops compiling until the new status has its own case.
 */
export type OrderStatusView = (typeof OrderStatusView)[keyof typeof OrderStatusView];

/**
 * IN_PROGRESS occurs in no other status table here. PENDING_PAYMENT, PACKING, DELIVERED, COMPLETE,
 * CANCELED and PAYMENT_FAILED are absent, so a mapping written for `OrderStatusView` does not
 * cover this list, nor the other way round.
 */
export const ListActiveGeneralOrderResponse$OrderStatusView = {
  PAID: 'PAID',
  PENDING: 'PENDING',
  ASSIGNED: 'ASSIGNED',
  IN_TRANSIT: 'IN_TRANSIT',
  PARKING: 'PARKING',
  ARRIVED: 'ARRIVED',
  IN_COOKING: 'IN_COOKING',
  FOOD_IS_READY: 'FOOD_IS_READY',
  IN_PROGRESS: 'IN_PROGRESS',
  READY_FOR_PICKUP: 'READY_FOR_PICKUP',
  PICKUP_COMPLETE: 'PICKUP_COMPLETE',
  DELIVERING: 'DELIVERING',
} as const;
export type ListActiveGeneralOrderResponse$OrderStatusView =
  (typeof ListActiveGeneralOrderResponse$OrderStatusView)[keyof typeof ListActiveGeneralOrderResponse$OrderStatusView];

export const ListActiveGeneralOrderResponse$ScheduleType = {
  SCHEDULED: 'SCHEDULED',
  ON_DEMAND: 'ON_DEMAND',
  ONE_TIME_PURCHASE: 'ONE_TIME_PURCHASE',
  SUBSCRIPTION: 'SUBSCRIPTION',
} as const;
export type ListActiveGeneralOrderResponse$ScheduleType =
  (typeof ListActiveGeneralOrderResponse$ScheduleType)[keyof typeof ListActiveGeneralOrderResponse$ScheduleType];

/**
 * Has the same four texts as `ListActiveGeneralOrderResponse$ScheduleType`, so values pass between
 * the two without a cast. A text added to only one of them ends that in one direction.
 */
export const TolvikScheduleTypeView = {
  SCHEDULED: 'SCHEDULED',
  ON_DEMAND: 'ON_DEMAND',
  ONE_TIME_PURCHASE: 'ONE_TIME_PURCHASE',
  SUBSCRIPTION: 'SUBSCRIPTION',
} as const;
export type TolvikScheduleTypeView = (typeof TolvikScheduleTypeView)[keyof typeof TolvikScheduleTypeView];

/** Says COMPLETED where the other order statuses say COMPLETE. */
export const OtherOrderStatusView = {
  CANCELED: 'CANCELED',
  COMPLETED: 'COMPLETED',
} as const;
export type OtherOrderStatusView = (typeof OtherOrderStatusView)[keyof typeof OtherOrderStatusView];

export const GeneralOrderTypeView = {
  TOLVIK: 'TOLVIK',
  MARKETPLACE: 'MARKETPLACE',
} as const;
export type GeneralOrderTypeView = (typeof GeneralOrderTypeView)[keyof typeof GeneralOrderTypeView];

export const DiningOption = {
  DELIVERY: 'DELIVERY',
  PICKUP: 'PICKUP',
} as const;
export type DiningOption = (typeof DiningOption)[keyof typeof DiningOption];

/**
 * Equal to `DiningOption` member for member, which lets a value of either type be used where the
 * other is expected.
 */
export const DiningOptionView = {
  DELIVERY: 'DELIVERY',
  PICKUP: 'PICKUP',
} as const;
export type DiningOptionView = (typeof DiningOptionView)[keyof typeof DiningOptionView];

export const GetOrderRouteResponse$VehicleType = {
  CAR: 'CAR',
  BIKE: 'BIKE',
} as const;
export type GetOrderRouteResponse$VehicleType =
  (typeof GetOrderRouteResponse$VehicleType)[keyof typeof GetOrderRouteResponse$VehicleType];

export const GetGeneralOrderTrackingBannerRequest$PageSource = {
  HOMEPAGE: 'HOMEPAGE',
  YARROWBY_RDP: 'YARROWBY_RDP',
} as const;
export type GetGeneralOrderTrackingBannerRequest$PageSource =
  (typeof GetGeneralOrderTrackingBannerRequest$PageSource)[keyof typeof GetGeneralOrderTrackingBannerRequest$PageSource];

/**
 * The two texts are separate operations, so a caller has to know whether a tip exists already
 * before it picks one.
 */
export const TipOperateTypeView = {
  ADD: 'ADD',
  CHANGE: 'CHANGE',
} as const;
export type TipOperateTypeView = (typeof TipOperateTypeView)[keyof typeof TipOperateTypeView];

export const RatingQuestionKey = {
  ORDER_RATING: 'ORDER_RATING',
  ORDER_COR_RATING: 'ORDER_COR_RATING',
  ORDER_COR_FREE_FORM_RESPONSE: 'ORDER_COR_FREE_FORM_RESPONSE',
  ORDER_EXPERIENCE_FEEDBACK: 'ORDER_EXPERIENCE_FEEDBACK',
  ORDER_ITEM_OVERALL_RATING: 'ORDER_ITEM_OVERALL_RATING',
  ORDER_ITEM_FLAVOR_RATING: 'ORDER_ITEM_FLAVOR_RATING',
  ORDER_ITEM_LIKE_DISLIKE_RESPONSE: 'ORDER_ITEM_LIKE_DISLIKE_RESPONSE',
  TABLEWARE_EXPERIENCE_RATING: 'TABLEWARE_EXPERIENCE_RATING',
  TABLEWARE_EXPERIENCE_EXPLAIN: 'TABLEWARE_EXPERIENCE_EXPLAIN',
} as const;
/**
 * A union of literal texts, so a misspelt question key fails to compile instead of silently
 * matching no question.
 */
export type RatingQuestionKey = (typeof RatingQuestionKey)[keyof typeof RatingQuestionKey];

export const RatingQuestionView$QuestionType = {
  SINGLE: 'SINGLE',
  MULTIPLE: 'MULTIPLE',
} as const;
export type RatingQuestionView$QuestionType =
  (typeof RatingQuestionView$QuestionType)[keyof typeof RatingQuestionView$QuestionType];

/**
 * Independent of `RatingQuestionView$QuestionType`: that union has SINGLE and MULTIPLE, this one
 * RATING and TEXT, and neither can stand in for the other.
 */
export const QuestionUITypeView = {
  RATING: 'RATING',
  TEXT: 'TEXT',
} as const;
export type QuestionUITypeView = (typeof QuestionUITypeView)[keyof typeof QuestionUITypeView];
