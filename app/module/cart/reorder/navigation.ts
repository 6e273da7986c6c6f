/*
 * Moves a reorder between pages and starts its conversion into a cart. For pickup, the address
 * list gets the order itself; for delivery, it gets a callback that ends in reorderCallback. That
 * returns to the page where the reorder began and then dispatches the local conversion or the
 * ordinary one, depending on isMP. Nothing is kept between calls, so the order's id and page
 * source travel along as arguments.
 */
import { actionsOf, dispatch } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import type { Maybe } from '@/shared/format/Maybe';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { ShopCartEvent } from '../shopCart/ShopCartEvent';
import { type ReorderHdrInfo, ReorderPageSource, type ReorderParams } from '../type';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

interface AddressedReorder extends ReorderParams {
  hdrInfo: ReorderHdrInfo | null;
  /** The address that was just chosen. */
  orderAddress: AddressRecord;
  /**
   * Chooses the local conversion. Left out, it counts as false.
   */
  isMP?: boolean;
}

/**
 * Copies just the id and name, so further fields of a fuller record, such as its address or image,
 * stay out of the conversion. Null and undefined both give null.
 */
export const hdrInfoOf = (location: Maybe<ReorderHdrInfo>): ReorderHdrInfo | null =>
  location ? { id: location.id, name: location.name } : null;

export const openReorderedCart = (pageSource: ReorderPageSource): void =>
  Navigation.switch('ShopCart', { pageSource: ShopCartEvent.setReOrderCartPageViewSource(pageSource) });

/** The address list converts the order itself once a location is chosen. */
export const choosePickupLocation = ({ orderId, pageSource }: ReorderParams): void =>
  Navigation.switch('AddressList', {
    source: AddressSource.ReOrder,
    orderId,
    diningOption: PICKUP,
    reorderParams: { pageSource },
  });

/**
 * The location fields are null because the order is delivered. No address is passed either: the
 * flag alone says whether the past one is used.
 */
export function convertLocalDelivery(
  { orderId, pageSource }: ReorderParams,
  usePreviousAddress: boolean,
): void {
  dispatch(
    actionsOf('cart').localConvertToCart({
      orderId,
      pageSource,
      hdr_id: null,
      hdr_name: null,
      use_previous_address_or_location: usePreviousAddress,
      diningOption: DELIVERY,
    }),
  );
}

/** Doesn't wait for the loading mask: the cart page must open after this, on top of that page. */
function returnToStart({ orderId, pageSource }: ReorderParams): void {
  if (pageSource === ReorderPageSource.ORDER_RECEIPT) {
    Navigation.switchWithoutWaiting('OrderDetail', { orderId });
  } else if (pageSource === ReorderPageSource.ORDER_HISTORY) {
    Navigation.switchWithoutWaiting('Orders');
  } else {
    // Takes the homepage and any other source, so a reorder always has a page to return to.
    Navigation.switchToHomepage({ routeName: TabsType.Home, withoutWaiting: true });
  }
}

/** Goes on with a reorder after the session's address was changed for it. */
export function reorderCallback({ isMP, ...reorder }: AddressedReorder): void {
  returnToStart(reorder);
  // isMP was split off in the parameters, so it decides the path here without ending up in the
  // payload below.
  if (isMP) {
    convertLocalDelivery(reorder, false);
  } else {
    dispatch(
      actionsOf('cart').convertToCart({
        ...reorder,
        use_previous_address_or_hdr_location: false,
        diningOption: DELIVERY,
      }),
    );
  }
}

export const chooseDeliveryAddress = (reorder: Omit<AddressedReorder, 'orderAddress'>): void =>
  Navigation.switch('AddressList', {
    source: AddressSource.ReOrder,
    // Captures the reorder when the list opens and adds the address once one is chosen, which is
    // why the parameter's type leaves orderAddress out.
    reorderCallback: (orderAddress) => reorderCallback({ ...reorder, orderAddress }),
  });
