export {
  MobileGetReferralBannerRequest$UserVariant,
  UserLoginTypeView,
  UserRegisterTypeView,
} from './account';
export {
  AddressEditType,
  AddressSource,
  CheckOrChangeAddressRequest$ChangeType,
  CheckOrChangeAddressRequest$RequestSource,
  LocationTypeAJAXView,
  MobileDropOffTypeView,
  Nickname,
} from './address';
export { BrandCategoryType, BrandCategoryTypeToBrandCategoryView } from './brandCategory';
export {
  MPMemberStatusView,
  MarketplaceFeeTypeView,
  MobileAppStoreRatingRequest$PageSource,
  MobileGetCartRequest$UserVariant,
  ScheduleErrorMessageCode,
  ScheduleTypeView,
  TipTypeV2View,
  TolvikFeeTypeView,
  TolvikSpotCreditConfigurationView$DiscountPeriodView,
} from './checkout';
export {
  GetOpenChallengeResponse$TaskType,
  GiftCardAmountType,
  GiftCardPaymentMethodView,
  SearchCreditHistoryRequest$CreditCategory,
} from './credit';
export { AddAddressType, CartStatus, ItemSubType, TooltipName$Event } from './eventText';
export {
  BundleItemInventoryStatusView,
  CartItemStatusView,
  CountType,
  InventoryStatusView,
  ItemCustomizationTypeView,
  ItemTypeView,
  MPItemOptionView$HybridMenuItemOptionSelectionType,
  MenuItemCustomizeDrawerSetting,
  MenuItemSubTypeView,
  MenuItemType,
  TolvikDisclaimerType,
  TypeNameView,
} from './item';
export {
  DayOfWeekView,
  ListTolvikYarrowbySubscriptionPeriodSkipOrCancelReasonRequest$Type,
  ProteinCustomizationTypeView,
  ProteinTypeView,
  ServingsPerRecipeView,
  TolvikYarrowbyBadgeDisplayingView,
  TolvikYarrowbyCartProgramView,
  TolvikYarrowbyDietCodeView,
  TolvikYarrowbyItemStatusView,
  TolvikYarrowbyPricingTypeView,
  TolvikYarrowbyProductLineView,
  TolvikYarrowbyProductTypeView,
  TolvikYarrowbySpiceLevelView,
  TolvikYarrowbySubscriptionPeriodStatusView,
  YKOrderRatingQuestionKey,
  YKOrderRatingQuestionUITypeView,
  YKSubscriptionPaymentMethodView,
  YarrowbyDeliverySectionIssueCodeView,
} from './mealKit';
export {
  SearchMembershipBillingResponse$BillingStatus,
  TolvikCancelMembershipReasonCodeView,
  TolvikMembershipIntervalTypeView,
  TolvikMembershipSubscriptionStatusView,
} from './membership';
export {
  DiningOption,
  DiningOptionView,
  GeneralOrderTypeView,
  GetGeneralOrderTrackingBannerRequest$PageSource,
  GetOrderRouteResponse$VehicleType,
  ListActiveGeneralOrderResponse$OrderStatusView,
  ListActiveGeneralOrderResponse$ScheduleType,
  MobileOrderStatusView,
  OrderStatusView,
  OtherOrderStatusView,
  QuestionUITypeView,
  RatingQuestionKey,
  RatingQuestionView$QuestionType,
  TipOperateTypeView,
  TolvikScheduleTypeView,
} from './order';
export { PaymentMethodView, PromotionEligibilityView } from './payment';
export { AddPaymentSource, PaymentListPageSource } from './paymentSource';
export {
  DietCode,
  RDPListItemType,
  type RDPSectionType,
  RestaurantSortStrategy,
  RestaurantStatusView,
  SpiceLevelView,
  SpotlightTagTypeView,
  TolvikCategoryViewV2$CategoryFlag,
  TolvikCategoryViewV2$CategoryType,
  TolvikDiningOptionView,
  TolvikGetRLPRecommendationRequest$Source,
  TolvikRestaurantBrandCategoryView,
  TolvikRestaurantStatusView,
} from './restaurant';
export {
  MobileTypeAheadStoreClickedQueryRequest$QueryCategory,
  TolvikGetFeaturedCollectionResponse$CollectionType,
  TolvikSearchRequestV3$SearchMethod,
} from './search';
export { SearchSourceType } from './searchSource';
export { TolvikMessageType } from './serverMessage';
export {
  CancelOrderReasonSurveyCodeView,
  CreateSelfServiceEscalationRequest$EscalationChannel,
  EscalationBusinessEntranceView,
  ItemIssueReasonCodeView,
  RatingSelfServiceRequest$RatingResult,
  SelfServiceSubTypeView,
  SelfServiceTypeView,
} from './support';
export { SupportClickSource, SupportSource } from './supportSource';
