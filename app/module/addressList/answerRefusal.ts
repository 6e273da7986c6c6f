/*
 * Turns the backend's refusal of an address into the sheet that explains it. The error code
 * selects an answer from a table, and a failure without an entry is thrown again.
 */
import { answeredCode } from '../../service/answeredCode';
import { ErrorCode } from '../../service/ErrorCode';
import { CheckoutErrorHandle } from '../checkout';
import { offerComingSoonKitchen } from './offerComingSoonKitchen';
import type { AddressChoice } from './type';
import { alludePickUpModal, showSorryModal } from './unservedSheets';

/**
 * The wrappers drop the two arguments that the table passes. Given directly, showSorryModal would
 * get the refusal where the address search passes a callback.
 */
const tellSorry = () => showSorryModal();
const offerPickup = () => alludePickUpModal();

const answers: Readonly<Record<string, (refusal: unknown, choice: AddressChoice) => void>> = {
  [ErrorCode.OUT_OF_SERVICE_AREA]: tellSorry,
  [ErrorCode.VALIDATION_ERROR]: tellSorry,
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR]: tellSorry,
  [ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]: offerPickup,
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]: offerPickup,
  [ErrorCode.IN_DELIVERY_ZONE_BUT_IN_COMING_SOON_HDR]: offerComingSoonKitchen,
  // Needs the choice and not the refusal.
  [ErrorCode.TOLVIK_SPOT_INELIGIBLE]: (_, choice) => CheckoutErrorHandle.tolvikSpotIneligible(choice),
};

/** Tells why a chosen address can't be delivered to. Other failures go on to the app's own error handler. */
export function answerRefusal(refusal: unknown, choice: AddressChoice): void {
  // A failure without a code becomes '', which has no entry, and so is thrown on unchanged.
  const answer = answers[answeredCode(refusal) ?? ''];
  if (!answer) throw refusal;
  answer(refusal, choice);
}
