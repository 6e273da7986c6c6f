/*
 * Turns a failed address check into the sheet or navigation that fits it. Each exported handler
 * reads the error code from the response and compares it with the codes it knows; an error it
 * doesn't know is thrown again. For a new address, the route's `source` matters as much as the
 * code, since the cart, onboarding and other entrances get different sheets. Sheets that let the
 * customer try another address are given `focusSearch`, which brings the keyboard back.
 */
import { logger, messageOf, type Operation } from '@/framework';
import { ShopCartUtil } from '@/module/cart';
import { dismissKeyboard } from '@/platform/native/keyboard';
import type { AddressRecord } from '@/service/api/records/address';
import { ErrorCode } from '@/service/ErrorCode';
import { APIException, NetworkConnectionException } from '@/service/exceptions';
import { APP_FORCE_TIMEOUT } from '@/service/exchange';
import { REQUEST_ID } from '@/service/requestHeaders';
import { responseErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { AddressSource } from '@/shared/vocabulary';
import { leaveLostCart } from '../common/navigation';
import { alludePickUpModal, showComingSoonSheet, showSorryModal } from '../common/sheets';
import { AddressSearchEvent } from './AddressSearchEvent';
import { orderChangeSheets } from './orderChange';
import { focusSearch, putKeyboardAway, showOnboardingWaitList, showUnusablePlaceSheet } from './sheets';
import type { SearchChoice } from './type';

/**
 * Both flags are optional, and a missing one counts as false.
 */
interface UnservedArea {
  /** Food can be collected nearby. */
  alludePickUp?: boolean;
  /** A kitchen opens there soon. */
  isInComingSoon?: boolean;
}

/**
 * Being listed here is what makes a code count as unserved. The empty objects matter: `{}` is
 * truthy, so OUT_OF_SERVICE_AREA still reaches `handleUnservedError`, while without its entry it
 * would be logged and rethrown.
 */
const unservedAreas: { readonly [code: string]: UnservedArea } = {
  [ErrorCode.OUT_OF_SERVICE_AREA]: {},
  [ErrorCode.VALIDATION_ERROR]: {},
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR]: { isInComingSoon: true },
  [ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]: {
    alludePickUp: true,
    isInComingSoon: true,
  },
  [ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES]: { alludePickUp: true },
};

/** The cart shows its own sheets for these codes. */
const cartSheets: { readonly [code: string]: (tryAnother: () => void) => void } = {
  [ErrorCode.OUT_OF_SERVICE_AREA]: ShopCartUtil.showAddressOutOfServicePrompt,
  [ErrorCode.VALIDATION_ERROR]: ShopCartUtil.showAddressSorryPrompt,
};

/** The codes with which the wait list rejects an address. */
const waitListErrorCodes: readonly string[] = [
  ErrorCode.OUT_OF_SERVICE_AREA,
  ErrorCode.VALIDATION_ERROR,
  ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES,
];

/**
 * All three must hold: the search came from onboarding, nobody is logged in, and the session has
 * no address line yet.
 */
const isNewcomer = ({ routeParams: { source } }: SearchChoice): boolean =>
  source === AddressSource.Onboarding && !UserService.isLogin && !SessionService.addressLine;

/**
 * The wait-list handler passes no area, so both flags are then unset and the wait-list sheet falls
 * back to false for them.
 */
function* handleSorryModal(choice: SearchChoice, area: UnservedArea = {}): Operation {
  yield* putKeyboardAway();
  // `putKeyboardAway` takes 300 ms, in which the customer can leave the search. Without this check
  // the sheet would open over another page.
  if (choice.visit.isOver) {
    return;
  }
  if (isNewcomer(choice)) {
    showOnboardingWaitList(choice.address, area.alludePickUp, area.isInComingSoon);
  } else {
    showSorryModal(focusSearch);
  }
}

/**
 * The order of the cases matters: the cart's own sheet first, then pickup, then the general sheet.
 * OUT_OF_SERVICE_AREA from HDR gets the cart's sheet; from another source its area is `{}`, so it
 * falls through to `handleSorryModal`.
 */
function* handleUnservedError(choice: SearchChoice, code: string, area: UnservedArea): Operation {
  const { source } = choice.routeParams;
  const showCartSheet = source === AddressSource.HDR ? cartSheets[code] : undefined;
  if (showCartSheet) {
    dismissKeyboard();
    showCartSheet(focusSearch);
  } else if (area.alludePickUp && source !== AddressSource.Onboarding) {
    // Onboarding is kept out of this case, so that its pickup flag can travel on to the wait-list
    // sheet.
    dismissKeyboard();
    alludePickUpModal(focusSearch);
  } else {
    yield* handleSorryModal(choice, area);
  }
}

/** Shows the sheet for a rejected address; unknown errors are rethrown. */
export function* handleCheckAddressError(choice: SearchChoice, error: unknown): Operation {
  const { address, routeParams } = choice;
  const code = responseErrorCode(error) ?? '';
  const area = unservedAreas[code];
  // Runs before the code is looked at, so the event is sent for any failure during onboarding,
  // even one that is rethrown below.
  if (routeParams.source === AddressSource.Onboarding) {
    AddressSearchEvent.sendOnboardingAddressAdded(address);
  }
  if (area) {
    yield* handleUnservedError(choice, code, area);
  } else if (code === ErrorCode.CART_NOT_FOUND) {
    leaveLostCart();
  } else if (code === ErrorCode.PLACE_NOT_FOUND) {
    dismissKeyboard();
    showUnusablePlaceSheet();
  } else if (code === ErrorCode.IN_DELIVERY_ZONE_BUT_IN_COMING_SOON_HDR) {
    showComingSoonSheet(error);
  } else {
    logAndRethrow(error, address);
  }
}

/** Shows the sheet for an active order's rejected address; unknown errors are rethrown. */
export function handleCheckOrderAddressError({ address, routeParams }: SearchChoice, error: unknown): void {
  const showSheet = orderChangeSheets[responseErrorCode(error) ?? ''];
  // `logAndRethrow` returns `never`, which is how the compiler knows that `showSheet` exists after
  // this block.
  if (!showSheet) {
    logAndRethrow(error, address);
  }
  dismissKeyboard();
  showSheet(routeParams);
}

/** Shows the sheet for a rejected wait-list address; unknown errors are rethrown. */
export function* handleWaitListError(choice: SearchChoice, error: unknown): Operation {
  const code = responseErrorCode(error) ?? '';
  if (waitListErrorCodes.includes(code)) {
    yield* handleSorryModal(choice);
  } else if (code === ErrorCode.CART_NOT_FOUND) {
    leaveLostCart();
  } else {
    // Thrown on without the log entry that the two check handlers write.
    throw error;
  }
}

/** Logs the error with its address, then rethrows it for the app's error handler. */
function logAndRethrow(error: unknown, address: AddressRecord): never {
  const errorMessage = messageOf(error);
  // A forced timeout is passed on without being logged here.
  if (errorMessage === APP_FORCE_TIMEOUT) throw error;
  const isRequestError = error instanceof APIException || error instanceof NetworkConnectionException;
  // Other kinds of error don't carry these fields. Destructuring `{}` leaves all three undefined,
  // and the log entry is still written.
  const { action, elapsedTime, requestId } = isRequestError ? error : {};
  logger.error({
    action,
    elapsedTime,
    errorCode: 'SELECT_PLACE_ERROR',
    errorMessage,
    info: {
      errorObject: JSON.stringify(error),
      address: JSON.stringify(address),
      inputText: address.address_name || '',
      [REQUEST_ID]: requestId,
    },
  });
  throw error;
}
