/*
 * Turns the problems of a reorder into action sheets and ties their buttons to the next step. For
 * a converted order, reorderValidator picks one sheet from the response's flags, and can_reorder
 * decides whether closing that sheet leads on to the cart. The two Tolvik Spot sheets log an event
 * first, then offer delivery to an address or the choice of a pickup location. The module keeps no
 * state: whatever a button needs later is captured by its handler when the sheet is built.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import { nicknameOf } from '@/service/api/records/restaurant';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressEditType, AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { CartEvent } from '../CartEvent';
import { goToRestaurants } from '../navigation';
import { sessionAddressRecord } from '../sessionAddress';
import {
  type ReorderConvertRecord,
  type ReorderHdrInfo,
  ReorderPageSource,
  type ReorderParams,
  type TolvikSpotBasicInfo,
} from '../type';
import { choosePickupLocation, openReorderedCart, reorderCallback } from './navigation';

interface ReorderResult {
  response: ReorderConvertRecord;
  pageSource: ReorderPageSource;
}

interface SpotReorder extends ReorderParams {
  hdrInfo: ReorderHdrInfo | null;
  orderAddress: AddressRecord;
  tolvikSpotBasicInfo: TolvikSpotBasicInfo;
}

/**
 * Everything here but source is also what the logged event receives.
 */
interface UnavailableSpot {
  source: AddressSource;
  isFullyBooked?: boolean;
  tolvikSpotBasicInfo?: Maybe<TolvikSpotBasicInfo>;
  screenName?: string;
}

/**
 * The part that both Tolvik Spot sheets share. Each spreads it first and adds its own title,
 * primary text and handlers.
 */
const SPOT_SHEET = {
  description: PromptConfig.SPOT_CLOSED_DELIVER_ELSEWHERE_DESC,
  secondaryText: PromptConfig.BROWSE_PICKUP_LOCATIONS,
};

/**
 * A page source without an entry gives undefined, and the event is then logged with no screen
 * name.
 */
const SCREEN_NAMES = new Map<string, string>([
  [ReorderPageSource.HOMEPAGE, 'Homepage'],
  [ReorderPageSource.ORDER_RECEIPT, 'Order Receipt'],
  [ReorderPageSource.ORDER_HISTORY, 'Order History'],
]);

/** The organisation's street address, as a new address of the customer's own. */
const plainAddressOf = (address: AddressRecord): AddressRecord => ({
  ...address,
  id: null,
  corporate_client_id: null,
  corporate_client_name: null,
  corporate_order_count: null,
  delivery_instructions: null,
  nickname: null,
  street_number: null,
  drop_off_type: null,
  address_alias_name: null,
  city_value_from_neighborhood: null,
  address_short_name: address.address_name,
  selected: true,
});

/**
 * Does nothing when the session has no address. The null after the spread overrides the
 * organisation's id, so the address is checked as one that belongs to no organisation.
 * goToRestaurants travels along as the callback of that check.
 */
function deliverToSessionAddress(): void {
  if (!SessionService.address) return;
  dispatch(
    actionsOf('deliveryAddressList').checkAddress({
      address: { ...sessionAddressRecord(), corporate_client_id: null },
      routeParams: { source: AddressSource.AddToCart, addToCartCallback: goToRestaurants },
    }),
  );
}

/**
 * The problem has to complete a sentence that already has its verb. With names the title reads
 * "Unfortunately, <nickname> is not available at this address"; without them the subject becomes
 * "some restaurants are". The primary button leads to the restaurants in either case, while
 * dismissing the sheet opens the cart only if can_reorder says that something can still be
 * ordered.
 */
function showRestaurantSheet({ response, pageSource }: ReorderResult, problem: string): void {
  const names = response.restaurant_name_view;
  const subject = names ? `${nicknameOf(names)} is` : 'some restaurants are';
  Navigation.modalV2(
    ActionSheet,
    {
      title: `Unfortunately, ${subject} ${problem}`,
      primaryText: PromptConfig.BROWSE_RESTAURANTS,
      onPrimaryPress: goToRestaurants,
    },
    { onDismiss: response.can_reorder ? () => openReorderedCart(pageSource) : undefined },
  );
}

/** Explains what a reorder couldn't put into the cart, and that an organisation's delivery point takes no orders. */
export const cartErrorHandle = {
  /** Returns true when there is nothing to explain; otherwise a sheet is shown. */
  reorderValidator(result: ReorderResult): boolean {
    const { response } = result;
    // The order of these checks is a ranking, since a response can carry several flags and just
    // one sheet is shown. With any_restaurant_unavailable and any_item_changed both true, the
    // customer reads about the closed restaurant and nothing about the items.
    if (response.any_restaurant_not_existed) {
      cartErrorHandle.reorderRestaurantNotExisted(result);
    } else if (response.any_restaurant_unavailable) {
      cartErrorHandle.reorderRestaurantUnavailable(result);
    } else if (response.any_item_changed || response.any_item_unavailable) {
      cartErrorHandle.reorderUnAvailableItems(result);
    } else {
      return true;
    }
    // Reached after a sheet was opened. The caller should not open the cart itself then, because
    // the sheet's own handlers do that where it is possible.
    return false;
  },

  reorderRestaurantNotExisted: (result: ReorderResult): void =>
    showRestaurantSheet(result, 'not available at this address'),

  reorderRestaurantUnavailable: (result: ReorderResult): void =>
    showRestaurantSheet(result, 'now closed or unable to take orders'),

  // can_reorder chooses the texts and the follow-up together. When it is true, the button and
  // dismissal share one handler that opens the cart with what is left of the order. When it is
  // false, openCart is undefined and neither has a follow-up, as there is nothing to show in a
  // cart.
  reorderUnAvailableItems({ response, pageSource }: ReorderResult): void {
    const openCart = response.can_reorder ? () => openReorderedCart(pageSource) : undefined;
    const texts = response.can_reorder
      ? {
          title: 'There are items in your order may have changed or are unavailable.',
          description: 'Please confirm your selection',
        }
      : {
          title: 'Unfortunately, items from your previous order couldn’t be added to your cart.',
          description: 'All items have sold out or are unavailable.',
        };
    Navigation.modalV2(
      ActionSheet,
      { ...texts, primaryText: PromptConfig.GOT_IT, onPrimaryPress: openCart },
      { onDismiss: openCart },
    );
  },

  getTolvikSpotIneligibleScreenName: (pageSource: ReorderPageSource): string | undefined =>
    SCREEN_NAMES.get(pageSource),

  // For a past order whose delivery point takes no orders. The primary button opens the address
  // form filled with the point's street address, stripped of the organisation's fields; the
  // secondary one goes on to a pickup location for the same order.
  tolvikSpotIneligible({
    hdrInfo,
    orderAddress,
    orderId,
    pageSource,
    tolvikSpotBasicInfo,
  }: SpotReorder): void {
    const screenName = cartErrorHandle.getTolvikSpotIneligibleScreenName(pageSource);
    CartEvent.spotScheduleErrorMessageShown({ tolvikSpotBasicInfo, screenName });
    Navigation.modalV2(ActionSheet, {
      ...SPOT_SHEET,
      title: 'Unfortunately, orders to this Tolvik Spot are closed',
      primaryText: 'Update delivery address',
      onPrimaryPress: () =>
        Navigation.switch('AddressEdit', {
          type: AddressEditType.Add,
          source: AddressSource.ReOrder,
          address: plainAddressOf(orderAddress),
          // The saved address takes the place of orderAddress, so the order is converted with what
          // the customer confirmed in the form. No isMP is passed, which sends it through
          // convertToCart.
          reorderCallback: (saved) => reorderCallback({ pageSource, orderId, hdrInfo, orderAddress: saved }),
        }),
      onSecondaryPress: () => choosePickupLocation({ orderId, pageSource }),
    });
  },

  // The rest pattern keeps source out of the logged event; it serves only to open the address
  // list. A missing isFullyBooked counts as closed, not as fully booked.
  handleTolvikSpotOrderUnavailable({ source, ...error }: UnavailableSpot): void {
    CartEvent.spotScheduleErrorMessageShown(error);
    Navigation.modalV2(ActionSheet, {
      ...SPOT_SHEET,
      title: error.isFullyBooked
        ? 'Unfortunately, this Tolvik Spot is fully booked'
        : PromptConfig.SPOT_CLOSED_TITLE,
      primaryText: error.isFullyBooked ? 'Update delivery address' : 'Deliver to this address',
      onPrimaryPress: deliverToSessionAddress,
      // No orderId goes along, unlike in choosePickupLocation, because this sheet isn't given a
      // past order to convert.
      onSecondaryPress: () =>
        Navigation.switch('AddressList', { source, diningOption: TolvikDiningOptionView.PICKUP }),
      pageTestID: 'SPOT_ORDER_UNAVAILABLE_HOPUP',
    });
  },
};
