/*
 * Decides how the search responds when an address is refused. The error code is first looked up
 * among the unserved areas, then compared with a few single cases; what remains goes to
 * `passOnFailure` or is thrown again. Unserved addresses are split further by the route's
 * `source`. The general path waits for the keyboard to close before it opens a sheet, which is why
 * those functions are generators and must be run with `yield*`.
 */
import type { Operation } from '@/framework';
import { ShopCartUtil } from '@/module/cart';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { ErrorCode } from '@/service/ErrorCode';
import { responseErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { AddressSource } from '@/shared/vocabulary';
import { leaveLostCart } from '../common/leaveLostCart';
import { offerComingSoonKitchen } from '../common/offerComingSoonKitchen';
import { alludePickUpModal, showSorryModal } from '../common/unservedSheets';
import { AddressSearchEvent } from './AddressSearchEvent';
import { orderChangeAnswers } from './orderChange';
import { passOnFailure } from './passOnFailure';
import { focusSearch, putKeyboardAway, showOnboardingWaitList, tellOfUnusablePlace } from './searchSheets';
import type { SearchChoice } from './type';

interface UnservedArea {
  /** Food can be collected nearby. */
  alludePickUp?: boolean;
  /** A kitchen opens there soon. */
  isInComingSoon?: boolean;
}

/**
 * The keys select and the values refine: a code with `{}` is still handled as unserved, just
 * without a hint about pickup or a coming kitchen.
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

/** The cart has sheets of its own for some of them. */
const cartSheets: { readonly [code: string]: () => void } = {
  [ErrorCode.OUT_OF_SERVICE_AREA]: ShopCartUtil.showAddressOutOfServicePrompt,
  [ErrorCode.VALIDATION_ERROR]: ShopCartUtil.showAddressSorryPrompt,
};

/** An address for which nobody can wait. */
const refusedWaits: readonly string[] = [
  ErrorCode.OUT_OF_SERVICE_AREA,
  ErrorCode.VALIDATION_ERROR,
  ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES,
];

/**
 * A login or a known address line is enough to make this false, even when the search was opened
 * from onboarding.
 */
const isNewcomer = ({ routeParams: { source } }: SearchChoice): boolean =>
  source === AddressSource.Onboarding && !UserService.isLogin && !SessionService.addressLine;

function* handleSorryModal(choice: SearchChoice, area: UnservedArea = {}): Operation {
  yield* putKeyboardAway();
  // Must come after the wait: the visit can end during those 300 ms, and then no sheet may open.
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
 * Goes from the most specific response to the most general. With a pickup location within ten
 * miles, a customer from onboarding skips the pickup sheet and reaches `handleSorryModal`, where a
 * newcomer gets the wait list with `alludePickUp` set; from another source the same code opens the
 * pickup sheet.
 */
function* answerUnserved(choice: SearchChoice, code: string, area: UnservedArea): Operation {
  const { source } = choice.routeParams;
  // Two codes have a cart sheet, and just for HDR. Otherwise this is undefined and the next case
  // is tried.
  const showCartSheet = source === AddressSource.HDR ? cartSheets[code] : undefined;
  if (showCartSheet) {
    dismissKeyboard();
    showCartSheet();
  } else if (area.alludePickUp && source !== AddressSource.Onboarding) {
    dismissKeyboard();
    alludePickUpModal(focusSearch);
  } else {
    yield* handleSorryModal(choice, area);
  }
}

/** Says why an address can't be delivered to, and what the customer can do about it. */
export function* handleCheckAddressError(choice: SearchChoice, failure: unknown): Operation {
  const { address, routeParams } = choice;
  const code = responseErrorCode(failure) ?? '';
  const area = unservedAreas[code];
  // Comes ahead of the branches so that the event doesn't depend on which of them handles the
  // failure.
  if (routeParams.source === AddressSource.Onboarding) {
    AddressSearchEvent.sendOnboardingAddressAdded(address);
  }
  if (area) {
    yield* answerUnserved(choice, code, area);
  } else if (code === ErrorCode.CART_NOT_FOUND) {
    leaveLostCart();
  } else if (code === ErrorCode.PLACE_NOT_FOUND) {
    dismissKeyboard();
    tellOfUnusablePlace();
  } else if (code === ErrorCode.IN_DELIVERY_ZONE_BUT_IN_COMING_SOON_HDR) {
    offerComingSoonKitchen(failure);
  } else {
    // Ends by throwing, so a code that none of the cases covers reaches whoever runs this
    // operation.
    passOnFailure(failure, address);
  }
}

/** Says why an order that is under way can't go to an address. */
export function handleCheckOrderAddressError({ address, routeParams }: SearchChoice, failure: unknown): void {
  const answer = orderChangeAnswers[responseErrorCode(failure) ?? ''];
  if (!answer) {
    passOnFailure(failure, address);
  }
  dismissKeyboard();
  answer(routeParams);
}

/** Says why nobody can wait for a kitchen at an address. */
export function* handleRefusedWait(choice: SearchChoice, failure: unknown): Operation {
  const code = responseErrorCode(failure) ?? '';
  // No area is passed on, so a newcomer's sheet shows neither pickup nor a coming kitchen, even
  // for the code that mentions a pickup location.
  if (refusedWaits.includes(code)) {
    yield* handleSorryModal(choice);
  } else if (code === ErrorCode.CART_NOT_FOUND) {
    leaveLostCart();
  } else {
    throw failure;
  }
}
