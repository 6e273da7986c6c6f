/*
 * Gathers the app's analytics calls in one object: custom events are built here, while logins,
 * identities and user attributes come from their own modules. An event gets the platform
 * attributes, is turned into texts and goes to the SDK; a failure on the way ends in the app's log
 * and not at the caller.
 */
import { logger, messageOf } from '@/framework';
import { isIos } from '@/platform/os';
import { EventType, MParticle } from '@/platform/vendor/MParticle';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { harmless } from './harmless';
import { logSetUserAttribute } from './userAttributes';
import {
  fixMissingLogin,
  logEmailChanged,
  logPhoneChanged,
  logUserLogin,
  logUserLoginStatus,
  syncIdentities,
} from './userIdentity';

/** The SDK's own `ProductAction` is what commerce events take. */
export const ProductActionType = {
  AddToCart: 'AddToCart',
  RemoveFromCart: 'RemoveFromCart',
  ViewDetail: 'ViewDetail',
  AddToWishlist: 'AddToWishlist',
  RemoveFromWishlist: 'RemoveFromWishlist',
} as const;

interface AddressParts {
  address_name: string;
  city?: Maybe<string>;
  county?: Maybe<string>;
  state?: Maybe<string>;
  zip_code?: Maybe<string>;
}

const PLATFORM_ATTRIBUTES = { Platform: 'App', OS_Type: isIos ? 'iOS' : 'Android' };

/** Mutates `attributes`: pass an object made for this call. */
function logCustomAction(name: string, attributes: object = {}): void {
  // Declared outside the `try` so that the error record can show it. It is still empty when the
  // conversion itself failed.
  let info: Record<string, string> = {};
  try {
    // The platform comes last and wins: a caller's `Platform: 'Web'` is sent as 'App'.
    info = FormatUtil.toStringAttributes(Object.assign(attributes, PLATFORM_ATTRIBUTES));
    MParticle.logEvent(name, EventType.Other, info);
  } catch (error) {
    logger.error({ action: name, errorCode: 'MPARTICLE_FAILED', errorMessage: messageOf(error), info });
  }
}

/** Only for the app's own log. */
const logError = harmless('LOG_ERROR', (action: string, attributes: object) => {
  const info = FormatUtil.toStringAttributes(attributes);
  logger.error({ action, errorCode: action, errorMessage: '', info });
});

function getFullAddress(address: Maybe<AddressParts>): string {
  if (!address) return '';
  const { address_name, city, county, state, zip_code } = address;
  // Only the parts after `address_name` are filtered: '1 Main St' with an empty city, 'NJ' and
  // '07090' gives '1 Main St, NJ, 07090'.
  return [address_name, ...[city, county, state, zip_code].filter(Boolean)].join(', ');
}

/** Sends product analytics other than commerce events. No operation throws or needs to be awaited. */
export const EventCollectService = {
  logCustomAction,
  logUserLogin,
  fixMissingLogin,
  logPhoneChanged,
  logEmailChanged,
  syncIdentities,
  logUserLoginStatus,
  logSetUserAttribute,
  logError,
  getFullAddress,
};
