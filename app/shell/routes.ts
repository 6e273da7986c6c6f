import { declareRoutes } from './routes/declareRoutes';

// A page that is built names its screen, for instance
//   Checkout: { screen: () => require("../module/checkout/component/Checkout").Checkout },
// and loads when it is first opened.

export const onboardingRouters = () =>
  declareRoutes({
    Welcome: { screen: () => require('@/module/welcome/component/Welcome').Welcome },
    JoinWaitList: { screen: () => require('@/module/waitList/component/JoinWaitList').JoinWaitList },
    JoinWaitListSuccess: {
      screen: () => require('@/module/waitList/component/JoinWaitListSuccess').JoinWaitListSuccess,
      gestureEnabled: false,
    },
    IntermediatePage: {
      screen: () => require('@/module/login/component/IntermediatePage').IntermediatePage,
      gestureEnabled: false,
    },
    ForceUpdateCommon: {
      screen: () => require('./version/ForceUpdateCommon').ForceUpdateCommon,
      gestureEnabled: false,
    },
    WelcomeLoader: {
      screen: () => require('@/module/welcome/component/WelcomeLoader').WelcomeLoader,
      gestureEnabled: false,
    },
  });

export const tolvikRestaurantRouters = () =>
  declareRoutes({
    RestaurantDetail: {},
    AboutRestaurantPage: {},
    Meal: {},
    CustomizationDetail: {},
    NutritionAllergensWebView: {},
    BundleDetail: {},
    RestaurantSearch: {},
    RestaurantSearchCuisinesList: {},
    PickUpLocation: {
      screen: () => require('@/module/address/pickUpLocation/component/PickUpLocation').PickUpLocation,
    },
    ChefList: {},
    Collections: {},
    CollectionsLibrary: {},
  });

export const loginRouters = () =>
  declareRoutes({
    Login: {},
    LoginByPhoneCode: {},
    LoginByPassword: {},
    LoginByEmail: {},
    ResetPhoneConfirmVerify: {},
    ResetEmail: {},
    ResetByPhone: {},
    CheckEmail: {},
    Register: {},
    RegisterPhone: {},
    ConfirmVerifyCode: {
      screen: () => require('@/module/login/component/ConfirmVerifyCode').ConfirmVerifyCode,
    },
  });

export const accountRouters = () =>
  declareRoutes({
    Profile: { screen: () => require('@/module/account/profile/component/Profile').Profile },
    EditProfile: {},
    Allergens: {},
    Support: {},
    Credit: {},
    Settings: {},
    AccountPayment: {},
    About: {},
    ShareTolvik: {},
    CommonWebView: {},
    AccountDeletionLegal: {},
    Challenges: {},
    UpdatePhoneByCode: {},
  });

export const addressRouters = () =>
  declareRoutes({
    AddressList: {
      screen: () => require('@/module/address/list/component/AddressList').AddressList,
      gestureEnabled: false,
    },
    AddressEdit: {
      screen: () => require('@/module/address/edit/component/AddressEdit').AddressEdit,
    },
    AddressSearch: {
      screen: () => require('@/module/address/search/component/AddressSearch').AddressSearch,
    },
    TolvikSpotList: {
      screen: () => require('@/module/address/tolvikSpot/component/TolvikSpotList').TolvikSpotList,
    },
    YKSSAddressEdit: {},
  });

export const paymentRouters = () =>
  declareRoutes({
    PaymentList: { gestureEnabled: false },
    AddPayment: {},
    EditPayment: {},
    EditApplePay: {},
  });

export const purchaseRouters = () =>
  declareRoutes({
    ShopCart: {},
    Checkout: {},
    CheckoutLogin: {},
    CheckoutVerifyCode: {},
    CheckoutRegister: {},
    ScheduleTimeSlots: {},
    CheckoutOrderReview: {},
  });

export const orderRouters = () =>
  declareRoutes({
    OrderProcessing: { gestureEnabled: false },
    OrderStatus: { gestureEnabled: false },
    Orders: {},
    OrderRate: {},
    OrderDetail: {},
    MKPOrderDetail: {},
  });

export const waitListRouters = () =>
  declareRoutes({
    CompleteAccount: {
      screen: () => require('@/module/waitList/component/CompleteAccount').CompleteAccount,
    },
  });

export const giftCardRouters = () =>
  declareRoutes({
    GiftCardHomePage: {},
    RedeemPage: {},
    RedeemHistoryPage: {},
    BuyGiftCard: {},
    GiftCardCheckout: {},
    BuyGiftCardSuccess: { gestureEnabled: false },
    RedeemSuccess: { gestureEnabled: false },
  });

export const membershipRoutes = () =>
  declareRoutes({
    MembershipLanding: {},
    NonMembership: {},
    MembershipPurchase: {},
    MembershipBilling: {},
    MembershipYourPlan: {},
    MembershipCancelReasonModal: {},
  });

export const SupportRouters = () =>
  declareRoutes({
    ContactFAQPage: {},
    HelpWithAnotherOrder: {},
    SupportSelectItem: {},
    SupportSelectMultipleItem: {},
    SupportEmptyState: {},
    HelpWithAnOrderSendSMS: {},
    OrderItemIssue: {},
    RefundWithCredit: {},
    RemakePreview: {},
    SelfServiceSendSMS: {},
    RefundCreditSuccess: { gestureEnabled: false },
    RefundCreditFail: { gestureEnabled: false },
    SupportOrderStatus: {},
    ChangeOrderDiningOption: {},
    EditOrder: {},
    ConfirmUpdate: {},
    ModifyOrderItems: {},
    SupportChangeTip: {},
    SupportCancelOrder: {},
    OrderAddressEdit: {},
    ConfirmUpdateResult: { gestureEnabled: false },
    ChangeDeliveryAddress: {},
  });

export const marketPlaceRouters = () =>
  declareRoutes({
    MPRestaurantDetail: {},
    MPIDP: {},
  });

export const YKRouters = () =>
  declareRoutes({
    YKLandingPage: {},
    YKIDP: {},
    YKIDPRecipe: {},
    YKIDPNutrition: {},
    YKRDPFilterPage: {},
    YKShopCart: {},
    YKOrderConfirm: {},
    YKCheckout: {},
    DeliveryDateList: {},
    YKOrderSurveyItems: {},
    YKChangeDeliveryInfo: {},
    YKLandingPageUpdateMenuPreferences: {},
    YKLandingPageUpdateProteinPreferences: {},
    YKRDPUpdateYourPreferences: {},
    YKDeliveryDate: {},
    YKCancelPlan: {},
    YKManageOrder: { gestureEnabled: false },
    YKManageOrderDeliveryDateList: {},
  });
