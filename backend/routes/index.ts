import type { Routes } from '../routing';
import { accountRoutes } from './account';
import { addressRoutes } from './address';
import { bundleRoutes } from './bundle';
import { cartRoutes } from './cart';
import { challengeRoutes } from './challenge';
import { checkoutRoutes } from './checkout';
import { collectionRoutes } from './collections';
import { firstOrderRoutes } from './firstOrder';
import { giftCardRoutes } from './giftCard';
import { homeRoutes } from './home';
import { imageRoutes } from './images';
import { locationRoutes } from './location';
import { logRoutes } from './log';
import { loginRoutes } from './login';
import { mealKitRoutes } from './mealKit';
import { mealKitCheckoutRoutes } from './mealKitCheckout';
import { mealKitOrderRoutes } from './mealKitOrder';
import { mealKitSubscriptionRoutes } from './mealKitSubscription';
import { membershipRoutes } from './membership';
import { menuItemRoutes } from './menuItem';
import { messageRoutes } from './message';
import { orderRoutes } from './order';
import { orderRatingRoutes } from './orderRating';
import { orderTipRoutes } from './orderTip';
import { paymentRoutes } from './payment';
import { pickupRoutes } from './pickup';
import { profileRoutes } from './profile';
import { referralRoutes } from './referral';
import { reorderRoutes } from './reorder';
import { restaurantRoutes } from './restaurant';
import { searchRoutes } from './search';
import { sessionRoutes } from './session';
import { siteRoutes } from './site';
import { supportRoutes } from './support';
import { supportChangeRoutes } from './supportChanges';
import { versionRoutes } from './version';
import { waitListRoutes } from './waitList';

/** Each family of endpoints has its file here and its line in this list. */
export const families: readonly Routes[] = [
  accountRoutes,
  addressRoutes,
  bundleRoutes,
  cartRoutes,
  challengeRoutes,
  checkoutRoutes,
  collectionRoutes,
  firstOrderRoutes,
  giftCardRoutes,
  homeRoutes,
  locationRoutes,
  logRoutes,
  loginRoutes,
  mealKitRoutes,
  mealKitCheckoutRoutes,
  mealKitOrderRoutes,
  membershipRoutes,
  mealKitSubscriptionRoutes,
  menuItemRoutes,
  messageRoutes,
  orderRoutes,
  orderRatingRoutes,
  orderTipRoutes,
  paymentRoutes,
  pickupRoutes,
  imageRoutes,
  profileRoutes,
  referralRoutes,
  reorderRoutes,
  restaurantRoutes,
  searchRoutes,
  sessionRoutes,
  siteRoutes,
  supportRoutes,
  supportChangeRoutes,
  versionRoutes,
  waitListRoutes,
];
