/*
 * Ties each route name of the root stack to the parameters its page takes, purely as types, so
 * nothing here exists at run time. `RouteName` is derived from the keys, and `rootStack.ts` looks
 * parameters up by name to type the routes it reads from the navigator. Larger parameter types are
 * imported from the feature modules, while small ones are written in place. Renaming a key
 * therefore shows up as a compile error wherever the old name is still used as a `RouteName`.
 */
import type { ScreenProps } from '@/component/Screen/Screen';
import type { DietaryRestrictionsSource, ProfileKey } from '@/module/account/profile/type';
import type { AddressRouteParams } from '@/module/address/common/type';
import type { BundleDetailRouteParams } from '@/module/bundle_detail/type';
import type { ShopCartRouteParams } from '@/module/cart/shopCart/type';
import type { ChallengesRouteParams } from '@/module/challenges/type';
import type { OrderProcessingParams, ScheduleTimeSlotSelection } from '@/module/checkout/type';
import type { CollectionsLibraryRouteParams, CollectionsRouteParams } from '@/module/collections/type';
import type { CreditRouteParams } from '@/module/credit/type';
import type { RedeemParams, RedeemSuccessParams } from '@/module/giftCard/redeem/type';
import type { BuyGiftCardParams, GiftCardHomeParams, GiftCardPurchaseParams } from '@/module/giftCard/type';
import type { RegisterRouteParams } from '@/module/login/register/type';
import type { LoginRouteParams, VerifyCodeParams } from '@/module/login/type';
import type { MPIDPRouteParams } from '@/module/marketplace/item/type';
import type { MPRestaurantDetailRouteParams } from '@/module/marketplace/restaurant/type';
import type { CustomizationDetailParams, MealRouteParams } from '@/module/meal/type';
import type { DeliveryDateListParams } from '@/module/mealKit/checkout/type';
import type { YKIDPNutritionParams, YKIDPRecipeParams, YKIDPRouteParams } from '@/module/mealKit/item/type';
import type {
  YKOrderConfirmRouteParams,
  YKOrderSurveyItemsParams,
  YKShopCartParams,
} from '@/module/mealKit/order/type';
import type {
  YKActiveSubscriptionRecord,
  YKDeliveryDayParams,
  YKLandingPageParams,
  YKMenuPreferencesParams,
  YKProteinPreferencesRecord,
  YKWeekDatesParams,
} from '@/module/mealKit/subscription/type';
import type { MembershipRouteParams } from '@/module/membership/type';
import type { OrderDetailParams } from '@/module/order/detail/type';
import type { OrderHistoryParams } from '@/module/order/history/type';
import type { OrderRateParams } from '@/module/order/rate/type';
import type { OrderStatusParams } from '@/module/order/status/type';
import type { AddPaymentParams, EditPaymentParams, PaymentListParams } from '@/module/payment/type';
import type { AboutRestaurantRouteParams } from '@/module/restaurantDetail/about/type';
import type { RestaurantDetailRouteParams } from '@/module/restaurantDetail/type';
import type { CuisinesListParams, RestaurantSearchRouteParams } from '@/module/restaurantSearch/type';
import type { ShareTolvikRouteParams } from '@/module/shareTolvik/type';
import type { ConfirmUpdateResultType, SupportContactedPageSource } from '@/module/support/constants';
import type {
  FeedbackParams,
  HelpWithAnOrderParams,
  OfferParams,
  OrderAddressEditParams,
  OrderItemIssueParams,
  Report,
  SelectItemParams,
  SelectQuantityParams,
  SelfServiceActiveOrderRecord,
  SelfServiceSendSMSParams,
  SupportCancelOrderParams,
  SupportParams,
} from '@/module/support/type';
import type { WelcomeLoaderSource } from '@/module/welcome/type';
import type { AddressRecord } from '../api/records/address';
import type { PhoneData } from '../api/records/customer';
import type { ModalRouteParams } from './ModalOptions';
import type { TabName } from './TabsType';

/**
 * Accepts `{}` but no property with a value. It doesn't include undefined, unlike the entries
 * below that end in `| undefined`.
 */
type NoParams = Record<string, never>;

/**
 * Holds functions, which JSON can't carry, so a navigation state with this route in it can't be
 * saved as text and restored.
 */
type NetworkErrorParams = {
  /** When the failed load began or failed, in ms. */
  time: number;
  source?: string;
  /**
   * A caller must hand this over, whereas `backAction` may be absent and its reader has to allow
   * for that.
   */
  refresh: () => void;
  backAction?: () => void;
};

/** Every route of the root stack with the parameters that callers pass. */
export type RouteParams = {
  /**
   * `initialRouteName` takes a value of `TabsType`, not its key: 'Restaurants' rather than 'RLP'.
   * `navigateToTab` passes it when the tabs have no state yet.
   */
  HomePage: { initialRouteName?: TabName; pageSource?: string };
  /**
   * The five names in `modalRoutes` share one parameter type, so a hop-up's component and
   * properties travel in the same form whichever route shows it. A name added to that list needs
   * an entry here, or `isHopUp` no longer compiles.
   */
  Modal: ModalRouteParams;
  ModalV2: ModalRouteParams;
  ModalV3: ModalRouteParams;
  TransparentModal: ModalRouteParams;
  ModalFromTop: ModalRouteParams;
  /**
   * The whole object may be missing, and so may `title` within it, so a reader needs
   * `params?.title`.
   */
  Terms: { title?: string } | undefined;
  PrivacyPolicy: { title?: string } | undefined;
  FoodSafetyGuidelines: NoParams;
  NetworkErrorScreen: NetworkErrorParams;
  Welcome: NoParams;
  JoinWaitList: { request?: AddressRecord } | undefined;
  JoinWaitListSuccess: { shouldShowPreview?: boolean } | undefined;
  IntermediatePage: NoParams;
  ForceUpdateCommon: { url?: string } | undefined;
  WelcomeLoader: { source: WelcomeLoaderSource };
  /**
   * One of the keys of `entryPages` in `landingPageEntrySource.ts`, as are `ShopCart`, `Checkout`,
   * `OrderStatus` and `OrderDetail`. A new name here has to be carried over there.
   */
  RestaurantDetail: RestaurantDetailRouteParams;
  AboutRestaurantPage: AboutRestaurantRouteParams;
  Meal: MealRouteParams;
  CustomizationDetail: CustomizationDetailParams;
  NutritionAllergensWebView: { url: string };
  BundleDetail: BundleDetailRouteParams;
  RestaurantSearch: RestaurantSearchRouteParams;
  RestaurantSearchCuisinesList: CuisinesListParams;
  /**
   * Shares its type with the address pages further down, six routes in all, so a field made
   * required in `AddressRouteParams` concerns the callers of each.
   */
  PickUpLocation: AddressRouteParams;
  ChefList: NoParams;
  Collections: CollectionsRouteParams;
  CollectionsLibrary: CollectionsLibraryRouteParams;
  /**
   * `askForLogin` and `endExpiredSession` open this route by its name alone, so the page can't
   * count on details from them.
   */
  Login: LoginRouteParams;
  /**
   * Required, as in the other routes with `phoneData`: the caller must already have the data of a
   * phone number before it opens the page.
   */
  LoginByPhoneCode: { phoneData: PhoneData };
  LoginByPassword: { phoneData: PhoneData };
  LoginByEmail: NoParams;
  ResetPhoneConfirmVerify: { phoneData: PhoneData };
  ResetEmail: NoParams;
  ResetByPhone: NoParams;
  CheckEmail: { emailText?: string };
  Register: RegisterRouteParams;
  RegisterPhone: NoParams;
  ConfirmVerifyCode: VerifyCodeParams;
  Profile: { pageSource?: string };
  /**
   * This `key` is a parameter of the page. It has nothing to do with the `key` that the navigator
   * gives each route, by which `closeRoute` finds it.
   */
  EditProfile: { key: ProfileKey };
  Allergens: { source?: DietaryRestrictionsSource } | undefined;
  Support: SupportParams;
  Credit: CreditRouteParams | undefined;
  Settings: NoParams;
  /**
   * `Pick` keeps `source` in step with the type of the payment list without demanding that list's
   * other parameters.
   */
  AccountPayment: Pick<PaymentListParams, 'source'>;
  About: NoParams;
  ShareTolvik: ShareTolvikRouteParams | undefined;
  /**
   * May be opened without a `url`, unlike `NutritionAllergensWebView`, so the page has to cope
   * with its absence.
   */
  CommonWebView: { pageTestID?: string; url?: string; headerProps?: ScreenProps };
  AccountDeletionLegal: NoParams;
  Challenges: ChallengesRouteParams;
  UpdatePhoneByCode: { phoneData: PhoneData };
  AddressList: AddressRouteParams;
  AddressEdit: AddressRouteParams;
  AddressSearch: AddressRouteParams;
  TolvikSpotList: AddressRouteParams;
  YKSSAddressEdit: AddressRouteParams;
  PaymentList: PaymentListParams;
  AddPayment: AddPaymentParams | undefined;
  EditPayment: EditPaymentParams;
  EditApplePay: NoParams;
  ShopCart: ShopCartRouteParams;
  /**
   * No cart or order is passed along, so what the page shows has to come from somewhere other than
   * its route.
   */
  Checkout: NoParams;
  CheckoutLogin: NoParams;
  CheckoutVerifyCode: { phoneData: PhoneData };
  CheckoutRegister: NoParams;
  ScheduleTimeSlots: { activeItem?: ScheduleTimeSlotSelection } | undefined;
  CheckoutOrderReview: NoParams;
  OrderProcessing: OrderProcessingParams;
  OrderStatus: OrderStatusParams;
  Orders: OrderHistoryParams;
  OrderRate: OrderRateParams;
  OrderDetail: OrderDetailParams;
  /**
   * Only the id travels. The page loads the receipt with it, so a caller needs no loaded order.
   */
  MKPOrderDetail: { orderId: string };
  CompleteAccount: NoParams;
  GiftCardHomePage: GiftCardHomeParams;
  RedeemPage: RedeemParams | undefined;
  RedeemHistoryPage: NoParams;
  BuyGiftCard: BuyGiftCardParams;
  GiftCardCheckout: GiftCardPurchaseParams;
  BuyGiftCardSuccess: NoParams;
  RedeemSuccess: RedeemSuccessParams;
  MembershipLanding: MembershipRouteParams;
  NonMembership: MembershipRouteParams;
  MembershipPurchase: NoParams;
  /**
   * Written in snake case, unlike `orderId` elsewhere. The page reads the key exactly as it is
   * spelled here.
   */
  MembershipBilling: { subscription_id: string };
  MembershipYourPlan: NoParams;
  MembershipCancelReasonModal: NoParams;
  ContactFAQPage: { type?: 'contact' | 'FAQ' } | undefined;
  HelpWithAnotherOrder: NoParams;
  SupportSelectItem: SelectItemParams;
  SupportSelectMultipleItem: SelectQuantityParams;
  SupportEmptyState: NoParams;
  HelpWithAnOrderSendSMS: HelpWithAnOrderParams;
  OrderItemIssue: OrderItemIssueParams;
  RefundWithCredit: OfferParams;
  RemakePreview: OfferParams;
  SelfServiceSendSMS: SelfServiceSendSMSParams;
  RefundCreditSuccess: FeedbackParams;
  RefundCreditFail: Pick<Report, 'itemIssues'>;
  SupportOrderStatus: { orderId: string };
  ChangeOrderDiningOption: NoParams;
  /**
   * Takes the record itself and not an id, so the caller must have loaded the order before it
   * opens the page.
   */
  EditOrder: { activeOrder: SelfServiceActiveOrderRecord };
  /**
   * With a single possible value, `type` works as a switch that is either given or absent.
   */
  ConfirmUpdate: { type?: 'CHANGE_DELIVERY_INFO' } | undefined;
  ModifyOrderItems: { pageSource: SupportContactedPageSource };
  SupportChangeTip: NoParams;
  SupportCancelOrder: SupportCancelOrderParams;
  OrderAddressEdit: OrderAddressEditParams;
  ConfirmUpdateResult: { type: ConfirmUpdateResultType };
  ChangeDeliveryAddress: NoParams;
  MPRestaurantDetail: MPRestaurantDetailRouteParams;
  MPIDP: MPIDPRouteParams;
  YKLandingPage: YKLandingPageParams;
  YKIDP: YKIDPRouteParams;
  YKIDPRecipe: YKIDPRecipeParams;
  YKIDPNutrition: YKIDPNutritionParams;
  YKRDPFilterPage: NoParams;
  YKShopCart: YKShopCartParams;
  YKOrderConfirm: YKOrderConfirmRouteParams;
  YKCheckout: NoParams;
  DeliveryDateList: DeliveryDateListParams;
  YKOrderSurveyItems: YKOrderSurveyItemsParams;
  YKChangeDeliveryInfo: NoParams;
  YKLandingPageUpdateMenuPreferences: YKMenuPreferencesParams;
  YKLandingPageUpdateProteinPreferences: { protein_preferences: YKProteinPreferencesRecord };
  YKRDPUpdateYourPreferences: { activeSubscription: YKActiveSubscriptionRecord };
  YKDeliveryDate: YKDeliveryDayParams;
  YKCancelPlan: NoParams;
  YKManageOrder: NoParams;
  YKManageOrderDeliveryDateList: YKWeekDatesParams;
};

/**
 * Holds the pages of the root stack but not the tabs, which `rootStack.ts` adds to form
 * `PageName`. A function that takes a `RouteName`, such as `pushTo`, therefore can't be given a
 * tab.
 */
export type RouteName = keyof RouteParams;
