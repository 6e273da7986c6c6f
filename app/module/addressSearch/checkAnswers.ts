import { ErrorCode } from '../../service/ErrorCode';
import { ShopCartUtil } from '../shopCart';

export interface UnservedArea {
  /** Food can be collected nearby. */
  alludePickUp?: boolean;
  /** A kitchen opens there soon. */
  isInComingSoon?: boolean;
}

/** Refusals of an address that nobody delivers to. */
export const unservedAreas: { readonly [code: string]: UnservedArea } = {
  [ErrorCode.OUT_OF_SERVICE_AREA]: {},
  [ErrorCode.VALIDATION_ERROR]: {},
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR]: { isInComingSoon: true },
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]: {
    alludePickUp: true,
    isInComingSoon: true,
  },
  [ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]: { alludePickUp: true },
};

/** The cart has answers of its own to some of them. */
export const cartAnswers: { readonly [code: string]: () => void } = {
  [ErrorCode.OUT_OF_SERVICE_AREA]: ShopCartUtil.showAddressOutOfServicePrompt,
  [ErrorCode.VALIDATION_ERROR]: ShopCartUtil.showAddressSorryPrompt,
};
