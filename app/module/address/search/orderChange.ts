/*
 * Holds what is special about changing the address of an active order. The route's `source` tells
 * whether the customer edits the delivery info or switches to delivery, and that choice sets the
 * subtype and entrance reported to support. The table at the end maps each known error code to a
 * sheet, from which the customer can try another address, contact support or, where allowed,
 * cancel the order.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { changeEscalation, SelfServiceUtil, supportActions, textWithUs } from '@/module/support';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource, EscalationBusinessEntranceView, SelfServiceSubTypeView } from '@/shared/vocabulary';
import type { AddressRouteParams } from '../common/type';
import { focusSearch, showUnusablePlaceSheet } from './sheets';

/**
 * Also the fallback in `changeOf`: any source other than the dining option change ends up here.
 */
const deliveryInfo = {
  subType: SelfServiceSubTypeView.CHANGE_DELIVERY_INFO,
  entrance: EscalationBusinessEntranceView.CHANGE_DELIVERY_INFO_UNSERVICEABLE_ADDRESS,
} as const;

const switchToDelivery = {
  subType: SelfServiceSubTypeView.SWITCH_TO_DELIVERY,
  entrance: EscalationBusinessEntranceView.CHANGE_DINING_OPTION_UNSERVICEABLE_ADDRESS,
} as const;

/** What the customer wants to change of an order that is under way. */
const changeOf = ({ source }: AddressRouteParams) =>
  source === AddressSource.Self_Service_Change_DiningOption ? switchToDelivery : deliveryInfo;

/**
 * A missing source gives false.
 */
export const isOrderChange = (source: Maybe<AddressSource>): boolean =>
  source === AddressSource.Self_Service_Change_DiningOption ||
  source === AddressSource.Self_Service_Change_Delivery_Info;

/** Opens a text conversation with the support team. */
export function textSupport(params: AddressRouteParams): void {
  // Check the source with `isOrderChange` first where it matters: `changeOf` doesn't reject
  // foreign sources but treats them as a change of delivery info.
  const { subType, entrance } = changeOf(params);
  const order = { order_id: params.orderId, order_number: params.orderNumber };
  textWithUs(changeEscalation(order, subType, entrance));
}

const showUnservedAddressSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
    description: PromptConfig.OUT_OF_SERVICE_AREA_DESC,
    primaryText: PromptConfig.UNABLE_USER_ADDRESS_PRIMARY_TEXT,
    onPrimaryPress: focusSearch,
    secondaryText: 'Revert to previous',
    onSecondaryPress: SelfServiceUtil.activeOrderBackAction,
  });

/**
 * Dispatches an action without any route params, so sheets that don't receive them can use it too.
 */
const contactSupport = () => dispatch(actionsOf('addressSearch').textWithUS());

const showOtherKitchenSheet = (): void =>
  SelfServiceUtil.showAddressNotInZoneError({ onPrimaryPress: contactSupport });

const showCancelOrderSheet = (params: AddressRouteParams): void =>
  SelfServiceUtil.showAddressNotInZoneCanCancelError({
    onPrimaryPress() {
      // Without an order id there is nothing to cancel, and the press does nothing more here.
      if (params.orderId) {
        dispatch(supportActions.showCancelModal(params.orderId, changeOf(params).subType));
      }
    },
    onSecondaryPress: contactSupport,
  });

/** The sheet for each error code with which an active order's address change is rejected. */
export const orderChangeSheets: { readonly [code: string]: (params: AddressRouteParams) => void } = {
  [ErrorCode.DELIVERY_ZONE_NOT_FOUND]: showUnservedAddressSheet,
  // One code, two sheets: with `orderCancelAble` set the customer is offered to cancel, otherwise
  // just the sheet about the other kitchen. The CAN_NOT_CANCEL_ORDER code below goes straight to
  // the latter, whatever the params say.
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR]: (params) =>
    params.orderCancelAble ? showCancelOrderSheet(params) : showOtherKitchenSheet(),
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_CAN_NOT_CANCEL_ORDER]: showOtherKitchenSheet,
  [ErrorCode.PLACE_NOT_FOUND]: showUnusablePlaceSheet,
};
