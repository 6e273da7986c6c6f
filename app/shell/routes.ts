/*
 * Tables of the app's pages, grouped by area, each wrapped in a function that InitialRouter calls
 * while it renders the root stack. declareRoutes turns a table into a list of stack screens keyed
 * by route name, so all groups end up flat in one navigator and a page of one group can open a
 * page of another. The imports sit inside arrow functions, so building the tables runs none of
 * them. A route name may occur in one group only, because React Navigation throws on a second
 * screen with the same name.
 */
import { declareRoutes } from './routes/declareRoutes';

// A route names the file that exports a screen of the route's name; it loads when the page is first opened.
// For an export of another name, write `screen: () => sync(import('...')).Name` in place of `file`.

export const onboardingRouters = () =>
  declareRoutes({
    Welcome: { file: () => sync(import('@/module/welcome/component/Welcome')) },
    JoinWaitList: { file: () => sync(import('@/module/waitList/component/JoinWaitList')) },
    JoinWaitListSuccess: {
      // This turns off only the swipe that drags a page away. Android's back button and calls to
      // go back still reach the page, so a screen that must not be left has to deal with those
      // itself. Where the option is left out, declareRoutes passes no value and the navigator's
      // own setting applies.
      file: () => sync(import('@/module/waitList/component/JoinWaitListSuccess')),
      gestureEnabled: false,
    },
    IntermediatePage: {
      // The path is written out in each entry instead of being built from the route name, because
      // the bundler has to see a literal string to find the module.
      file: () => sync(import('@/module/login/component/IntermediatePage')),
      gestureEnabled: false,
    },
    ForceUpdateCommon: { file: () => sync(import('./version/ForceUpdateCommon')), gestureEnabled: false },
    WelcomeLoader: {
      // The start page is picked by name through the navigator's initialRouteName, so the position
      // of an entry in these tables doesn't decide what opens first.
      file: () => sync(import('@/module/welcome/component/WelcomeLoader')),
      gestureEnabled: false,
    },
  });

/**
 * The keys are checked against RouteName, so a misspelt route doesn't compile. The reverse isn't
 * checked: every key of the table type is optional, so a route that is declared nowhere goes
 * unnoticed until something navigates to it.
 */
export const tolvikRestaurantRouters = () =>
  declareRoutes({
    RestaurantDetail: { file: () => sync(import('@/module/restaurantDetail/component/RestaurantDetail')) },
    AboutRestaurantPage: {
      file: () => sync(import('@/module/restaurantDetail/about/component/AboutRestaurantPage')),
    },
    Meal: { file: () => sync(import('@/module/meal/component/Meal')) },
    CustomizationDetail: { file: () => sync(import('@/module/meal/component/CustomizationDetail')) },
    NutritionAllergensWebView: {
      file: () => sync(import('@/module/meal/component/NutritionAllergensWebView')),
    },
    BundleDetail: { file: () => sync(import('@/module/bundle_detail/component/BundleDetail')) },
    RestaurantSearch: { file: () => sync(import('@/module/restaurantSearch/component/RestaurantSearch')) },
    RestaurantSearchCuisinesList: {
      // The module exports CuisinesList, which isn't the route's name, so a lookup by name would
      // find nothing. The component is picked here instead.
      screen: () => sync(import('@/module/restaurantSearch/component/CuisinesList')).CuisinesList,
    },
    PickUpLocation: { file: () => sync(import('@/module/address/pickUpLocation/component/PickUpLocation')) },
    ChefList: { file: () => sync(import('@/module/home/component/ChefList')) },
    Collections: { file: () => sync(import('@/module/collections/page/Collections')) },
    CollectionsLibrary: { file: () => sync(import('@/module/collections/library/CollectionsLibrary')) },
  });

/**
 * The name of a file doesn't matter, only its export. For Login, declareRoutes calls file() and
 * reads the property 'Login' from the result, so LoginByPhone has to export a component called
 * Login. Renaming that export breaks the route even though the path still fits.
 */
export const loginRouters = () =>
  declareRoutes({
    Login: { file: () => sync(import('@/module/login/component/LoginByPhone')) },
    LoginByPhoneCode: { file: () => sync(import('@/module/login/component/LoginByPhoneCode')) },
    LoginByPassword: { file: () => sync(import('@/module/login/component/LoginByPassword')) },
    LoginByEmail: { file: () => sync(import('@/module/login/component/LoginByEmail')) },
    ResetPhoneConfirmVerify: {
      file: () => sync(import('@/module/login/resetPassword/ResetPhoneConfirmVerify')),
    },
    ResetEmail: { file: () => sync(import('@/module/login/resetPassword/ResetEmail')) },
    ResetByPhone: { file: () => sync(import('@/module/login/resetPassword/ResetByPhone')) },
    CheckEmail: { file: () => sync(import('@/module/login/resetPassword/CheckEmail')) },
    Register: { file: () => sync(import('@/module/login/register/component/Register')) },
    RegisterPhone: { file: () => sync(import('@/module/login/register/component/RegisterPhone')) },
    ConfirmVerifyCode: { file: () => sync(import('@/module/login/component/ConfirmVerifyCode')) },
  });

/**
 * Settings loads AccountSettings, which therefore has to export Settings. Support is declared here
 * as the entry page, while the pages that handle a problem with an order are in SupportRouters.
 */
export const accountRouters = () =>
  declareRoutes({
    Profile: { file: () => sync(import('@/module/account/profile/component/Profile')) },
    EditProfile: { file: () => sync(import('@/module/account/profile/component/EditProfile')) },
    Allergens: { file: () => sync(import('@/module/account/profile/component/Allergens')) },
    Support: { file: () => sync(import('@/module/support/landing/component/Support')) },
    Credit: { file: () => sync(import('@/module/credit/component/Credit')) },
    Settings: { file: () => sync(import('@/module/account/settings/component/AccountSettings')) },
    AccountPayment: {
      // Three names meet here: the route is AccountPayment, the file AccountPaymentList and the
      // export AccountPaymentListComponent. Navigation uses the first, so the other two can change
      // without touching any caller.
      screen: () => sync(import('@/module/payment/component/AccountPaymentList')).AccountPaymentListComponent,
    },
    About: { file: () => sync(import('@/module/account/legal/component/About')) },
    ShareTolvik: { file: () => sync(import('@/module/shareTolvik/component/ShareTolvik')) },
    CommonWebView: { file: () => sync(import('@/module/account/legal/component/CommonWebView')) },
    AccountDeletionLegal: {
      file: () => sync(import('@/module/account/settings/component/AccountDeletionLegal')),
    },
    Challenges: {
      // The component is ChallengesLandingPage, which matches neither the route nor the file, so
      // it has to be named in full.
      screen: () => sync(import('@/module/challenges/component/ChallengesLanding')).ChallengesLandingPage,
    },
    UpdatePhoneByCode: { file: () => sync(import('@/module/account/profile/component/UpdatePhoneByCode')) },
  });

/**
 * YKSSAddressEdit belongs to the meal kit settings by its folder but is declared here. The
 * grouping has no effect at run time, so an entry can move to another table as long as it is
 * removed from the old one.
 */
export const addressRouters = () =>
  declareRoutes({
    AddressList: {
      // Leaving the address list takes an explicit action, as it can't be swiped away. The other
      // pages of this group keep the navigator's setting.
      file: () => sync(import('@/module/address/list/component/AddressList')),
      gestureEnabled: false,
    },
    AddressEdit: { file: () => sync(import('@/module/address/edit/component/AddressEdit')) },
    AddressSearch: { file: () => sync(import('@/module/address/search/component/AddressSearch')) },
    TolvikSpotList: { file: () => sync(import('@/module/address/tolvikSpot/component/TolvikSpotList')) },
    YKSSAddressEdit: {
      file: () => sync(import('@/module/mealKit/subscription/settings/component/YKSSAddressEdit')),
    },
  });

export const paymentRouters = () =>
  declareRoutes({
    PaymentList: {
      // The swipe option works with either form of entry: declareRoutes takes gestureEnabled out
      // first and then looks for file or screen in what is left.
      screen: () => sync(import('@/module/payment/component/PaymentList')).PaymentListComponent,
      gestureEnabled: false,
    },
    AddPayment: { file: () => sync(import('@/module/payment/component/AddPayment')) },
    EditPayment: { file: () => sync(import('@/module/payment/component/EditPayment')) },
    EditApplePay: { file: () => sync(import('@/module/payment/component/EditApplePay')) },
  });

/**
 * The three guest pages, CheckoutLogin, CheckoutVerifyCode and CheckoutRegister, are routes of
 * their own and not steps inside Checkout, so each is a separate entry in the navigation history.
 * The page that follows a placed order is in orderRouters, although its file lies beside
 * CheckoutOrderReview.
 */
export const purchaseRouters = () =>
  declareRoutes({
    ShopCart: { file: () => sync(import('@/module/cart/shopCart/component/ShopCart')) },
    Checkout: { file: () => sync(import('@/module/checkout/component/Checkout')) },
    CheckoutLogin: { file: () => sync(import('@/module/checkout/guest/component/CheckoutLogin')) },
    CheckoutVerifyCode: { file: () => sync(import('@/module/checkout/guest/component/CheckoutVerifyCode')) },
    CheckoutRegister: { file: () => sync(import('@/module/checkout/guest/component/CheckoutRegister')) },
    ScheduleTimeSlots: { file: () => sync(import('@/module/checkout/time/component/ScheduleTimeSlots')) },
    CheckoutOrderReview: {
      file: () => sync(import('@/module/checkout/placing/component/CheckoutOrderReview')),
    },
  });

export const orderRouters = () =>
  declareRoutes({
    OrderProcessing: {
      // This page gives way to OrderStatus by itself: afterwards the stack holds OrderStatus and
      // no longer OrderProcessing. A swipe in between would take the customer away from an order
      // that is being processed.
      file: () => sync(import('@/module/checkout/placing/component/OrderProcessing')),
      gestureEnabled: false,
    },
    OrderStatus: {
      // The swipe is off here as well, so the customer leaves the status through the page's own
      // controls or the back button.
      file: () => sync(import('@/module/order/status/component/OrderStatus')),
      gestureEnabled: false,
    },
    Orders: { screen: () => sync(import('@/module/order/history/component/OrderHistory')).OrderHistory },
    OrderRate: { file: () => sync(import('@/module/order/rate/component/OrderRate')) },
    OrderDetail: { file: () => sync(import('@/module/order/detail/component/OrderDetail')) },
    MKPOrderDetail: { file: () => sync(import('@/module/marketplace/receipt/component/MKPOrderDetail')) },
  });

/**
 * The pages for joining the wait list come from the same folder but are declared in
 * onboardingRouters.
 */
export const waitListRouters = () =>
  declareRoutes({
    CompleteAccount: { file: () => sync(import('@/module/waitList/component/CompleteAccount')) },
  });

/**
 * Buying and redeeming share this table. The swipe is off just for the two pages that report
 * success, so that a stray drag doesn't lead from a finished purchase or redemption back to the
 * page beneath.
 */
export const giftCardRouters = () =>
  declareRoutes({
    GiftCardHomePage: { file: () => sync(import('@/module/giftCard/purchase/component/GiftCardHomePage')) },
    RedeemPage: { file: () => sync(import('@/module/giftCard/redeem/component/RedeemPage')) },
    RedeemHistoryPage: { file: () => sync(import('@/module/giftCard/redeem/component/RedeemHistoryPage')) },
    BuyGiftCard: { file: () => sync(import('@/module/giftCard/purchase/component/BuyGiftCard')) },
    GiftCardCheckout: { file: () => sync(import('@/module/giftCard/purchase/component/GiftCardCheckout')) },
    BuyGiftCardSuccess: {
      file: () => sync(import('@/module/giftCard/purchase/component/BuyGiftCardSuccess')),
      gestureEnabled: false,
    },
    RedeemSuccess: {
      file: () => sync(import('@/module/giftCard/redeem/component/RedeemSuccess')),
      gestureEnabled: false,
    },
  });

/**
 * MembershipLanding loads the file Landing, which has to export the longer name. NonMember and
 * YourPlan keep their short export names, so their two routes use the screen form.
 */
export const membershipRoutes = () =>
  declareRoutes({
    MembershipLanding: { file: () => sync(import('@/module/membership/component/Landing')) },
    NonMembership: { screen: () => sync(import('@/module/membership/component/NonMember')).NonMember },
    MembershipPurchase: { file: () => sync(import('@/module/membership/component/MembershipPurchase')) },
    MembershipBilling: { file: () => sync(import('@/module/membership/component/MembershipBilling')) },
    MembershipYourPlan: { screen: () => sync(import('@/module/membership/component/YourPlan')).YourPlan },
    MembershipCancelReasonModal: {
      // Despite its name this is an ordinary page: it gets the page options of the root stack, not
      // the modal options and container that InitialRouter gives to the names in modalRoutes.
      file: () => sync(import('@/module/membership/component/MembershipCancelReasonModal')),
    },
  });

/**
 * The pages follow a request from choosing an order and its items to a refund, a remake, a change
 * or a cancellation. The three that show an outcome, RefundCreditSuccess, RefundCreditFail and
 * ConfirmUpdateResult, turn the swipe off.
 */
export const SupportRouters = () =>
  declareRoutes({
    ContactFAQPage: { file: () => sync(import('@/module/support/contact/component/ContactFAQPage')) },
    HelpWithAnotherOrder: {
      // The route is named after the customer's request and the component after what it lists,
      // CompletedOrderIssueList, so the export is picked by hand.
      screen: () =>
        sync(import('@/module/support/landing/component/CompletedOrderIssueList')).CompletedOrderIssueList,
    },
    SupportSelectItem: { file: () => sync(import('@/module/support/itemIssue/component/SupportSelectItem')) },
    SupportSelectMultipleItem: {
      file: () => sync(import('@/module/support/itemIssue/component/SupportSelectMultipleItem')),
    },
    SupportEmptyState: { file: () => sync(import('@/module/support/landing/component/SupportEmptyState')) },
    HelpWithAnOrderSendSMS: {
      file: () => sync(import('@/module/support/escalation/component/HelpWithAnOrderSendSMS')),
    },
    OrderItemIssue: { file: () => sync(import('@/module/support/itemIssue/component/OrderItemIssue')) },
    RefundWithCredit: { file: () => sync(import('@/module/support/resolution/component/RefundWithCredit')) },
    RemakePreview: { file: () => sync(import('@/module/support/resolution/component/RemakePreview')) },
    SelfServiceSendSMS: {
      file: () => sync(import('@/module/support/escalation/component/SelfServiceSendSMS')),
    },
    RefundCreditSuccess: {
      file: () => sync(import('@/module/support/resolution/component/RefundCreditSuccess')),
      gestureEnabled: false,
    },
    RefundCreditFail: {
      // Failure is treated like success: the customer can't swipe back to the page from which the
      // refund was requested.
      file: () => sync(import('@/module/support/resolution/component/RefundCreditFail')),
      gestureEnabled: false,
    },
    SupportOrderStatus: {
      file: () => sync(import('@/module/support/orderStatus/component/SupportOrderStatus')),
    },
    ChangeOrderDiningOption: {
      file: () => sync(import('@/module/support/orderChange/component/ChangeOrderDiningOption')),
    },
    EditOrder: { file: () => sync(import('@/module/support/orderChange/component/EditOrder')) },
    ConfirmUpdate: { file: () => sync(import('@/module/support/orderChange/component/ConfirmUpdate')) },
    ModifyOrderItems: { file: () => sync(import('@/module/support/escalation/component/ModifyOrderItems')) },
    SupportChangeTip: { file: () => sync(import('@/module/support/orderChange/component/SupportChangeTip')) },
    SupportCancelOrder: { file: () => sync(import('@/module/support/cancel/component/SupportCancelOrder')) },
    OrderAddressEdit: { file: () => sync(import('@/module/support/orderChange/component/OrderAddressEdit')) },
    ConfirmUpdateResult: {
      file: () => sync(import('@/module/support/orderChange/component/ConfirmUpdateResult')),
      gestureEnabled: false,
    },
    ChangeDeliveryAddress: {
      file: () => sync(import('@/module/support/orderChange/component/ChangeDeliveryAddress')),
    },
  });

/**
 * The receipt of a marketplace order, MKPOrderDetail, is declared in orderRouters with the other
 * order pages.
 */
export const marketPlaceRouters = () =>
  declareRoutes({
    MPRestaurantDetail: {
      file: () => sync(import('@/module/marketplace/restaurant/component/MPRestaurantDetail')),
    },
    MPIDP: { file: () => sync(import('@/module/marketplace/item/component/MPIDP')) },
  });

/**
 * DeliveryDateList and YKManageOrderDeliveryDateList are separate pages, one from the checkout and
 * one from the subscription's week. Both names have to stay distinct, as all groups share one set
 * of route names.
 */
export const YKRouters = () =>
  declareRoutes({
    YKLandingPage: {
      file: () => sync(import('@/module/mealKit/subscription/settings/component/YKLandingPage')),
    },
    YKIDP: { file: () => sync(import('@/module/mealKit/item/component/YKIDP')) },
    YKIDPRecipe: { file: () => sync(import('@/module/mealKit/item/component/YKIDPRecipe')) },
    YKIDPNutrition: { file: () => sync(import('@/module/mealKit/item/component/YKIDPNutrition')) },
    YKRDPFilterPage: { file: () => sync(import('@/module/mealKit/menu/filter/YKRDPFilterPage')) },
    YKShopCart: { file: () => sync(import('@/module/mealKit/cart/component/YKShopCart')) },
    YKOrderConfirm: { file: () => sync(import('@/module/mealKit/order/component/YKOrderConfirm')) },
    YKCheckout: { file: () => sync(import('@/module/mealKit/checkout/component/YKCheckout')) },
    DeliveryDateList: { file: () => sync(import('@/module/mealKit/checkout/component/DeliveryDateList')) },
    YKOrderSurveyItems: {
      file: () => sync(import('@/module/mealKit/order/survey/component/YKOrderSurveyItems')),
    },
    YKChangeDeliveryInfo: {
      // This file lies in the support module, unlike the rest of the table, so a change to the
      // support pages can affect this group too.
      file: () => sync(import('@/module/support/escalation/component/YKChangeDeliveryInfo')),
    },
    YKLandingPageUpdateMenuPreferences: {
      file: () =>
        sync(
          import('@/module/mealKit/subscription/preferences/component/YKLandingPageUpdateMenuPreferences'),
        ),
    },
    YKLandingPageUpdateProteinPreferences: {
      file: () =>
        sync(
          import('@/module/mealKit/subscription/preferences/component/YKLandingPageUpdateProteinPreferences'),
        ),
    },
    YKRDPUpdateYourPreferences: {
      file: () =>
        sync(import('@/module/mealKit/subscription/preferences/component/YKRDPUpdateYourPreferences')),
    },
    YKDeliveryDate: {
      file: () => sync(import('@/module/mealKit/subscription/settings/component/YKDeliveryDate')),
    },
    YKCancelPlan: {
      file: () => sync(import('@/module/mealKit/subscription/settings/component/YKCancelPlan')),
    },
    YKManageOrder: {
      // This is the only page of the group that can't be swiped away. The delivery date list that
      // follows has no such setting and can be dismissed on its own.
      file: () => sync(import('@/module/mealKit/subscription/week/component/YKManageOrder')),
      gestureEnabled: false,
    },
    YKManageOrderDeliveryDateList: {
      file: () => sync(import('@/module/mealKit/subscription/week/component/YKManageOrderDeliveryDateList')),
    },
  });
