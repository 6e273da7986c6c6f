/*
 * Maps the error codes of a rejected address to the sheet that the customer sees. Three codes
 * share the sorry sheet and two the pickup sheet. The last two need details of the failure, so
 * their handlers close over the error or the choice.
 */
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import {
  alludePickUpModal,
  showComingSoonSheet,
  showSorryModal,
  showSpotIneligibleSheet,
} from '../common/sheets';
import type { AddressChoice } from '../common/type';

/**
 * The wrapper takes no arguments, so whatever a handler is called with doesn't reach
 * showSorryModal.
 */
const showSorrySheet = () => showSorryModal();
const showPickupSheet = () => alludePickUpModal();

/** Shows the sheet for a rejected address; unknown errors are rethrown. */
export const handleChangeAddressError = (error: unknown, choice: AddressChoice): void =>
  handleErrorByCode(error, {
    [ErrorCode.OUT_OF_SERVICE_AREA]: showSorrySheet,
    [ErrorCode.VALIDATION_ERROR]: showSorrySheet,
    [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR]: showSorrySheet,
    [ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]: showPickupSheet,
    [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]:
      showPickupSheet,
    [ErrorCode.IN_DELIVERY_ZONE_BUT_IN_COMING_SOON_HDR]: () => showComingSoonSheet(error),
    [ErrorCode.TOLVIK_SPOT_INELIGIBLE]: () => showSpotIneligibleSheet(choice),
  });
