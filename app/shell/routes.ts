import { declareRoutes } from './routes/declareRoutes';

// A route names the file that exports a screen of the route's name; it loads when the page is first opened.
// For an export of another name, write `screen: () => sync(import('...')).Name` in place of `file`.

export const onboardingRouters = () =>
  declareRoutes({
    Welcome: { file: () => sync(import('@/module/welcome/component/Welcome')) },
    JoinWaitList: { file: () => sync(import('@/module/waitList/component/JoinWaitList')) },
    JoinWaitListSuccess: {
      file: () => sync(import('@/module/waitList/component/JoinWaitListSuccess')),
      gestureEnabled: false,
    },
    IntermediatePage: {
      file: () => sync(import('@/module/login/component/IntermediatePage')),
      gestureEnabled: false,
    },
    ForceUpdateCommon: { file: () => sync(import('./version/ForceUpdateCommon')), gestureEnabled: false },
    WelcomeLoader: {
      file: () => sync(import('@/module/welcome/component/WelcomeLoader')),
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
    PickUpLocation: { file: () => sync(import('@/module/address/pickUpLocation/component/PickUpLocation')) },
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
    ConfirmVerifyCode: { file: () => sync(import('@/module/login/component/ConfirmVerifyCode')) },
  });

export const accountRouters = () =>
  declareRoutes({
    Profile: { file: () => sync(import('@/module/account/profile/component/Profile')) },
    EditProfile: {},
    Allergens: {},
    Support: {},
    Credit: {},
    Settings: {},
    AccountPayment: {
      screen: () => sync(import('@/module/payment/component/AccountPaymentList')).AccountPaymentListComponent,
    },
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
      file: () => sync(import('@/module/address/list/component/AddressList')),
      gestureEnabled: false,
    },
    AddressEdit: { file: () => sync(import('@/module/address/edit/component/AddressEdit')) },
    AddressSearch: { file: () => sync(import('@/module/address/search/component/AddressSearch')) },
    TolvikSpotList: { file: () => sync(import('@/module/address/tolvikSpot/component/TolvikSpotList')) },
    YKSSAddressEdit: {},
  });

export const paymentRouters = () =>
  declareRoutes({
    PaymentList: {
      screen: () => sync(import('@/module/payment/component/PaymentList')).PaymentListComponent,
      gestureEnabled: false,
    },
    AddPayment: { file: () => sync(import('@/module/payment/component/AddPayment')) },
    EditPayment: { file: () => sync(import('@/module/payment/component/EditPayment')) },
    EditApplePay: { file: () => sync(import('@/module/payment/component/EditApplePay')) },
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
    CompleteAccount: { file: () => sync(import('@/module/waitList/component/CompleteAccount')) },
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
