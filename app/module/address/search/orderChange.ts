import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import {
  SelfServiceUtil,
  supportActions,
  SupportContactedChannel,
  SupportContactedClickSource,
  SupportContactedPageSource,
} from '@/module/support';
import { isIos } from '@/platform/os';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import {
  AddressSource,
  CreateSelfServiceEscalationRequest$EscalationChannel,
  EscalationBusinessEntranceView,
  SelfServiceSubTypeView,
  SelfServiceTypeView,
} from '@/shared/vocabulary';
import type { AddressRouteParams } from '../common/type';
import { focusSearch, showUnusablePlaceSheet } from './sheets';

const deliveryInfo = {
  subType: SelfServiceSubTypeView.CHANGE_DELIVERY_INFO,
  entrance: EscalationBusinessEntranceView.CHANGE_DELIVERY_INFO_UNSERVICEABLE_ADDRESS,
  message: 'I’d like to change my delivery information for my current order',
  clickSource: SupportContactedClickSource.Change_Delivery_Information,
  pageSource: SupportContactedPageSource.Change_Delivery_Information,
} as const;

const switchToDelivery = {
  subType: SelfServiceSubTypeView.SWITCH_TO_DELIVERY,
  entrance: EscalationBusinessEntranceView.CHANGE_DINING_OPTION_UNSERVICEABLE_ADDRESS,
  message: 'I’d like to switch to delivery for my current order',
  clickSource: SupportContactedClickSource.Change_Dining_Option,
  pageSource: SupportContactedPageSource.Change_Dining_Option,
} as const;

/** What the customer wants to change of an order that is under way. */
const changeOf = ({ source }: AddressRouteParams) =>
  source === AddressSource.Self_Service_Change_DiningOption ? switchToDelivery : deliveryInfo;

export const isOrderChange = (source: Maybe<AddressSource>): boolean =>
  source === AddressSource.Self_Service_Change_DiningOption ||
  source === AddressSource.Self_Service_Change_Delivery_Info;

/** Opens a text conversation with the support team. */
export function textSupport(params: AddressRouteParams): void {
  const { subType, entrance, message } = changeOf(params);
  const { ABC, SMS } = CreateSelfServiceEscalationRequest$EscalationChannel;
  const request = {
    order_id: params.orderId ?? null,
    order_number: params.orderNumber ?? null,
    self_service_type: SelfServiceTypeView.EDIT_ORDER,
    self_service_sub_type: subType,
    self_service_items: null,
    self_service_failure_reason: null,
    escalation_channel: isIos ? ABC : SMS,
    business_entrance: entrance,
  };
  dispatch(supportActions.sendSMS(request, message));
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

const contactSupport = (params: AddressRouteParams) => (): void => {
  const { clickSource, pageSource } = changeOf(params);
  const channel = isIos ? SupportContactedChannel.ABC : SupportContactedChannel.SMS;
  dispatch(supportActions.logSupportContacted({ clickSource, pageSource, channel }));
  dispatch(actionsOf('addressSearch').textWithUS());
};

const showOtherKitchenSheet = (params: AddressRouteParams): void =>
  SelfServiceUtil.showAddressNotInZoneError({ onPrimaryPress: contactSupport(params) });

const showCancelOrderSheet = (params: AddressRouteParams): void =>
  SelfServiceUtil.showAddressNotInZoneCanCancelError({
    onPrimaryPress() {
      if (params.orderId) {
        dispatch(supportActions.showCancelModal(params.orderId, changeOf(params).subType));
      }
    },
    onSecondaryPress: contactSupport(params),
  });

/** The sheet for each error code with which an active order's address change is rejected. */
export const orderChangeSheets: { readonly [code: string]: (params: AddressRouteParams) => void } = {
  [ErrorCode.DELIVERY_ZONE_NOT_FOUND]: showUnservedAddressSheet,
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR]: (params) =>
    params.orderCancelAble ? showCancelOrderSheet(params) : showOtherKitchenSheet(params),
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_CAN_NOT_CANCEL_ORDER]: showOtherKitchenSheet,
  [ErrorCode.PLACE_NOT_FOUND]: showUnusablePlaceSheet,
};
