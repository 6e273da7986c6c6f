/*
 * Maps the error code of a refused address to the sheet that explains it: an apology, an offer to
 * pick up, the opening of a new kitchen or a closed Tolvik Spot.
 */
import { CheckoutErrorHandle } from '@/module/checkout';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { offerComingSoonKitchen } from '../common/offerComingSoonKitchen';
import type { AddressChoice } from '../common/type';
import { alludePickUpModal, showSorryModal } from '../common/unservedSheets';

const tellSorry = () => showSorryModal();
const offerPickup = () => alludePickUpModal();

/** Tells why a chosen address can't be delivered to. */
export const answerRefusal = (refusal: unknown, choice: AddressChoice): void =>
  handleErrorByCode(refusal, {
    [ErrorCode.OUT_OF_SERVICE_AREA]: tellSorry,
    [ErrorCode.VALIDATION_ERROR]: tellSorry,
    [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR]: tellSorry,
    [ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]: offerPickup,
    [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]: offerPickup,
    // Written in place because this handler and the next need `refusal` or `choice`, while the
    // shared two above take nothing.
    [ErrorCode.IN_DELIVERY_ZONE_BUT_IN_COMING_SOON_HDR]: () => offerComingSoonKitchen(refusal),
    [ErrorCode.TOLVIK_SPOT_INELIGIBLE]: () => CheckoutErrorHandle.tolvikSpotIneligible(choice),
  });
