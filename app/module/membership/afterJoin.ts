/*
 * Runs the work that follows an accepted join: it reloads the customer, settles the wallet,
 * refreshes the page the customer came from, shows the success, logs the enrolment and may ask for
 * a store review. A single Joined object passes through the list of steps, and each step picks the
 * fields it needs. The steps start in list order, each under its own carryOn call.
 */
import { MembershipLandingPageSource } from '@/analytics/PageSources';
import { actionsOf, dispatch, dispatchSilently, type OperationAction } from '@/framework';
import type { WalletResult } from '@/module/payment';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { carryOn } from '@/service/carryOn';
import type { LandingPageEntrySource } from '@/service/landingPageEntrySource';
import { Navigation } from '@/service/Navigation';
import type { RouteVisit } from '@/service/navigation/topRouteVisit';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { JoinSuccessful } from './component/JoinSuccessful';
import { MembershipEvent } from './MembershipEvent';
import { completeWallet } from './payment';
import type { JoinResponse } from './requests';
import type { JoinParams, MembershipRouteParams } from './type';

interface Joined extends JoinParams, JoinResponse {
  /**
   * Undefined when the join used no wallet session, which is why the recovered case reads it with
   * optional chaining.
   */
  wallet: WalletResult | undefined;
  routeParams: MembershipRouteParams | null;
  /** The page or the sheet on which the customer has joined. */
  page: RouteVisit;
}

/**
 * Each entry is a function, so the action is built just for the entry source that is asked for.
 * The Record type demands an entry for each new LandingPageEntrySource.
 */
const entryReloads: Readonly<Record<LandingPageEntrySource, () => OperationAction>> = {
  SHOP_CART: () => actionsOf('shopCart').getCartData(),
  CHECKOUT: () => actionsOf('checkout').getCheckoutData({ hideLoading: true }),
  RDP: () => actionsOf('cart').getCartSummary(),
  ORDER_DETAIL: () => actionsOf('orderDetail').loadOrder({ hideLoading: true }),
  ORDER_STATUS: () => actionsOf('orderStatus').onRefreshRecipeModal(),
};

function reloadCustomer(): void {
  dispatchSilently(actionsOf('user').getAccountMembership({ source: 'default' }));
  dispatchSilently(actionsOf('profile').getProfile());
}

/**
 * Without an entry source there is no particular page to reload, so an event is emitted for
 * whoever listens.
 */
function onRefreshEntryPage({ routeParams }: Joined): void {
  if (routeParams?.entrySource) dispatchSilently(entryReloads[routeParams.entrySource]());
  else DeviceEvents.emit(EventKeysConfig.REFRESH_MEMBERSHIP_STATUS);
}

function joinSuccessByHopup({ formatted_membership_benefit, data, page }: Joined): void {
  const { routes } = Navigation;
  // With routes ShopCart, NonMembership the offer has index 1 and the page below is ShopCart. If
  // the offer is absent, findIndex gives -1, the lookup at -2 is undefined and no switch happens.
  const belowOffer = routes[routes.findIndex(({ name }) => name === 'NonMembership') - 1];
  if (belowOffer) Navigation.switchWithoutWaiting(belowOffer.name);
  page.close();
  Navigation.modalV2(JoinSuccessful, { formatted_membership_benefit, asterisk_text: data.asterisk_text });
}

function showSuccess(joined: Joined): void {
  if (joined.formatted_membership_benefit) joinSuccessByHopup(joined);
  else Navigation.replace('MembershipLanding', undefined, 'NonMembership');
}

function askForStoreReview({ source, checkoutData }: Joined): void {
  if (source === MembershipLandingPageSource.ACCOUNT && !checkoutData.is_trial) {
    dispatch(actionsOf('general').checkAppStoreReview());
  }
}

/**
 * A recovered join completes the wallet session without a charge, while a new one passes the
 * payable amount and client secret to completeWallet.
 */
const steps: readonly ((joined: Joined) => void)[] = [
  reloadCustomer,
  ({ wallet, checkoutData, client_secret, isRecovered }) =>
    isRecovered
      ? wallet?.session.completeWithoutCharge()
      : completeWallet(wallet, checkoutData.payable, client_secret),
  onRefreshEntryPage,
  showSuccess,
  ({ checkoutData, data, routeParams }) =>
    MembershipEvent.logMembershipEnrollmentClicked(checkoutData.price_id, data, routeParams?.eventParams),
  askForStoreReview,
];

/** The backend has accepted the join. No step can make it look failed. */
export function finishJoin(joined: Joined): void {
  // The loop does not wait for what carryOn returns, so a step must not rely on asynchronous work
  // of an earlier step being finished.
  steps.forEach((step) => void carryOn('JOIN_MEMBERSHIP', () => step(joined)));
}
