import { ErrorCode } from '@/service/ErrorCode';

/**
 * What to type into the address search to get each result of the address check. A test keeps the table true.
 * How to cause the other address errors:
 * - INVALID_ADDRESS: save "Riverwalk Pavilion" with delivery instructions of less than ten characters.
 * - ADDRESS_NOT_EXISTS: choose a saved address that was deleted on another phone.
 * - CART_NOT_FOUND: check an address from a cart's page without a cart (`PUT /_control/cart` makes one).
 * - TOLVIK_SPOT_INELIGIBLE: choose the organisation "Marsh and Partners"; "Westmere College" only takes no orders.
 * - TOLVIK_SPOT_NOT_EXISTS: follow a link to an organisation that isn't in `organisations`.
 * - OUT_OF_SERVICE_AREA of the restaurant list: order to "20 Harbor Street, Northgate", then move the clock on by 26 days.
 */
export const specialAddresses = {
  '12 Harbor Street, Port Alder': 'SERVED',
  '210 Foundry Avenue, Suite 5': 'SERVED',
  '3 Boathouse Row': 'SERVED_WITHOUT_ZIP_CODE',
  'Riverwalk Pavilion': 'SERVED_WITHOUT_HOUSE_NUMBER',
  '130 Kings Ferry Road': ErrorCode.IN_DELIVERY_ZONE_BUT_IN_COMING_SOON_HDR,
  '120 Saltworks Road':
    ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES,
  '120 Millbrook Avenue': ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR,
  '40 Gull Island Road': ErrorCode.OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES,
  '80 Pinecrest Drive': ErrorCode.OUT_OF_SERVICE_AREA,
  '1 New Quay': ErrorCode.VALIDATION_ERROR,
  '9 Old Steamer Pier': ErrorCode.PLACE_NOT_FOUND,
} as const;
