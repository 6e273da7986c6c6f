/*
 * Maps each known link name to a condition and an action. The caller asks `when` first and runs
 * `open` only if it holds; a target without a condition always opens. Simple targets switch to a
 * page, others dispatch an operation to the feature concerned, and the functions above the table
 * handle links that depend on their parameters or on the page now open. Parameters come from
 * outside the app, so any of them may be absent, and most targets that need one do nothing without
 * it.
 */
import { actionsOf, getRootState, dispatch } from '@/framework';
import { TolvikSpotListPageSource } from '@/module/address';
import { RLPUtil, ToggleType } from '@/module/restaurantList';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { Zendesk } from '@/service/Zendesk';
import type { DeepLinkKey } from '@/shared/DEEP_LINK_KEYS';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { autoApplyPromoCode } from './autoApplyPromoCode';
import type { LinkData, LinkValues } from './Link';
import { openLinkedOrder } from './openLinkedOrder';

interface Target {
  /** The link does nothing when this returns false. */
  readonly when?: () => boolean;
  /**
   * `values` holds the link's own parameters, while `data` is the whole message, needed for facts
   * such as where the link came from.
   */
  readonly open: (values: LinkValues, data: LinkData) => void;
}

/**
 * These conditions are functions because the table is built once, at import. Login, address and
 * route have to be read when a link is opened.
 */
const isLoggedIn = () => UserService.isLogin;
const isLoggedOut = () => !UserService.isLogin;
const hasAddress = () => !!SessionService.addressLine;
const isPastOnboarding = () => !Navigation.isInStack('Welcome');
const isOnTop = (name: RouteName) => Navigation.currentRoute?.name === name;

/** For a known link that opens no page. */
const nowhere: Target = { open: () => undefined };

/** The meal-kit feature handles its own links. */
const mealKits = (key: DeepLinkKey): Target => ({
  // The key goes along because the four links share one operation, and the feature can tell them
  // apart only by it.
  open: (values) => dispatch(actionsOf('ykRdp').setDeepLinkParams(key, values)),
});

/**
 * With `hdr_id` the link leads to that pick-up location, without it to the restaurant list set to
 * delivery. A toggle type is applied in both cases, after the first step.
 */
function gotoRLP({ hdr_id, toggle_type }: LinkValues): void {
  if (hdr_id) {
    dispatch(actionsOf('pickUpLocation').deepLinkClick(hdr_id));
  } else {
    RLPUtil.switchRouteAndSetDiningOption({
      diningOption: TolvikDiningOptionView.DELIVERY,
      noNeedResetToggleType: true,
      sendEvent: true,
      getListData: true,
      setEventValue: true,
    });
  }
  if (toggle_type) {
    // Matching ignores case: `local` becomes `LOCAL` and is found among the values of
    // `ToggleType`. An unknown type gives `undefined`, and the operation is still sent with it.
    const toggleType = Object.values(ToggleType).find((name) => name === toggle_type.toUpperCase());
    dispatch(actionsOf('rlp').setToggleType({ toggleType }));
  }
}

function gotoMenuItemDetail({ id, promo_code }: LinkValues): void {
  if (id) {
    dispatch(actionsOf('meal').getItemType(id));
  }
  // Stands outside the check on `id`, so a promo code is applied even if the link names no item.
  autoApplyPromoCode(promo_code, 250);
}

function openRating({ order_id: orderId, order_type }: LinkValues, data: LinkData): void {
  // The order type can arrive as a parameter of the link or as a field of the message, so either
  // one is enough to rule out a marketplace order.
  if (orderId && order_type !== 'marketplace' && data.order_type !== 'marketplace') {
    // A link without a source counts as a push notification, just like one from a marketing
    // message.
    const source = data.source === 'branch' ? 'Email' : 'Push Notification';
    const request = { orderId, fromDeepLink: true, source, pageSource: 'Deeplink' } as const;
    dispatch(actionsOf('orderRate').getOrderRating(request));
  }
}

function openGiftCardRedemption({ pin_code: cardNum }: LinkValues): void {
  // Must be read before the switch below. Afterwards the page would be in the stack in any case,
  // and a newly opened one would get its number twice, as a parameter and through the operation.
  const isOpen = Navigation.isInStack('RedeemPage');
  // A link without a number switches to the page even if it is on top. With a number, the switch
  // is needed only when another page covers it.
  if (!cardNum || !isOnTop('RedeemPage')) {
    Navigation.switch('RedeemPage', { source: 'GIFT_CARD', cardNum, isFromDeepLink: true });
  }
  // A page that was open already doesn't read its parameters again.
  if (cardNum && isOpen) dispatch(actionsOf('redeem').onInputCardNum(cardNum));
}

function openCollection({ id }: LinkValues): void {
  // Only a page on top is reloaded in place, after scrolling up so that the new collection is seen
  // from its start. If the page lies deeper in the stack, the switch below handles it.
  if (id && isOnTop('Collections')) {
    DeviceEvents.emit(EventKeysConfig.COLLECTIONS_SCROLL_TO_TOP);
    dispatch(actionsOf('collections').getData(id, true));
  } else if (id) {
    Navigation.switch('Collections', { id, pageSource: 'Deeplink' });
  }
}

function openSearch({ keyword = '' }: LinkValues): void {
  // A keyword of blanks alone starts no search: `+pad+thai+` arrives as ` pad thai ` and searches
  // for `pad thai`, while `++` does nothing.
  if (keyword.trim()) {
    dispatch(actionsOf('restaurantSearch').searchFromDeepLink(keyword.trim()));
  }
}

function openReferral(): void {
  // Taken before the request, since it stands for the page the visitor is on now. If they have
  // left it by the time the callback runs, the share page no longer opens and doesn't pull them
  // away.
  const visit = topPageVisit();
  const callback = () => {
    if (!visit.isOver) Navigation.switch('ShareTolvik', { source: 'Deep Link' });
  };
  dispatch(actionsOf('user').getUserReferralVariant({ callback }));
}

const fromLink = { pageSource: 'Deeplink' } as const;
const fromLinkAndClick = { ...fromLink, clickSource: 'Deeplink' } as const;

/** What each link opens. */
export const deepLinkTargets: Readonly<Record<DeepLinkKey, Target>> = {
  wait_list_rlp: nowhere,
  dinner_rush_notify: nowhere,
  mkprlp: nowhere,
  marketplace_order_status: nowhere,
  tolvik_market: nowhere,
  mkprdp: nowhere,
  mkpidp: nowhere,
  how_tolvik_works: nowhere,
  idp: nowhere,
  gateway: nowhere,
  profile_allergens: nowhere,
  review_order: nowhere,

  credits: { when: isLoggedIn, open: () => Navigation.switch('Credit', fromLink) },
  profile: { when: isLoggedIn, open: () => Navigation.switch('Profile', fromLink) },
  orders: { when: isLoggedIn, open: () => Navigation.switch('Orders', fromLink) },
  dietary_restrictions: {
    when: isLoggedIn,
    open: () => Navigation.switch('Allergens', { source: 'Deeplink' }),
  },
  rewards_landing_page: {
    when: isLoggedIn,
    open: () => Navigation.switch('Challenges', fromLinkAndClick),
  },
  share: { when: isLoggedIn, open: () => Navigation.switch('ShareTolvik') },
  referral_landing_page: { open: openReferral },
  payment: { when: isLoggedIn, open: () => Navigation.switch('AccountPayment') },
  settings: { open: () => Navigation.switch('Settings') },
  reset_password: {
    when: isLoggedOut,
    open: ({ email }) => Navigation.switchWithoutWaiting('CheckEmail', { emailText: email }),
  },

  membership_landing_page: {
    open: () => dispatch(actionsOf('user').getAccountMembership({ source: 'deepLink' })),
  },
  membership_plan: { open: () => dispatch(actionsOf('user').getMemberShipPlan()) },

  order_status: {
    when: isLoggedIn,
    open: ({ order_id, source }) => {
      if (order_id) {
        // `source` here is a parameter of the link itself, not the origin stored in the message.
        // `||` makes an empty one fall back too. The order loads in the background, so nothing
        // waits for the promise.
        void openLinkedOrder(order_id, source || 'DEEP_LINK');
      }
    },
  },
  in_app_review: { when: isLoggedIn, open: openRating },

  gift_card_home_page: {
    when: isLoggedIn,
    open: () => Navigation.switch('GiftCardHomePage', { source: 'Deeplink' }),
  },
  purchase_gift_card: {
    when: isLoggedIn,
    open: () => dispatch(actionsOf('giftCard').linkToGiftCardPurchase()),
  },
  redeem_gift_card: { when: isLoggedIn, open: openGiftCardRedemption },
  auto_applied_promo_code: { open: ({ code }) => autoApplyPromoCode(code) },

  rdp: { open: (values) => dispatch(actionsOf('main').restaurantDetailDeepLink(values)) },
  about_restaurant: {
    open: ({ id }) => {
      if (id) {
        dispatch(actionsOf('restaurant').checkRestaurantExistence(id));
      }
    },
  },
  menu_item: { open: gotoMenuItemDetail },
  hdr_rlp: { when: isPastOnboarding, open: gotoRLP },
  rlp_coming_soon_list: {
    when: hasAddress,
    open: () => dispatch(actionsOf('restaurant').deepLinkToComingSoonList()),
  },
  search_result: { open: openSearch },
  collection_landing_page: { when: isPastOnboarding, open: openCollection },
  collections_library: {
    when: isPastOnboarding,
    open: () => Navigation.switch('CollectionsLibrary', fromLinkAndClick),
  },
  tolvik_spot_list: {
    open: () =>
      Navigation.switch('TolvikSpotList', {
        source: AddressSource.DeepLink,
        pageSource: TolvikSpotListPageSource.Deeplink,
      }),
  },
  tolvik_spot: { open: (values) => dispatch(actionsOf('deliveryAddressList').deeplink(values)) },

  support: { open: () => Navigation.switch('Support') },
  faq: { open: () => Zendesk.goToHelpCenter(getRootState().app.user.userInfo) },

  yk_landing_page: mealKits('yk_landing_page'),
  yk_rdp: mealKits('yk_rdp'),
  yk_order_tracking_page: mealKits('yk_order_tracking_page'),
  yk_payment_page: mealKits('yk_payment_page'),
};
