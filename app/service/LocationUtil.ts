import { actionsOf, dispatch, Exception } from '@/framework';
import { currentPosition, type Position } from '@/platform/native/position';
import type { Maybe } from '@/shared/format/Maybe';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { logPositionError } from './logPositionError';
import {
  getDistanceInMiles,
  getMetersToPerPixel,
  getPerPixelToMeters,
  getZoomLevel,
  metersPerPixel,
} from './mapScale';
import { withTimeLimit } from './withTimeLimit';

export { MAX_ZOOM, MIN_ZOOM } from './mapScale';
export { NoRegionException } from './NoRegionException';

const TIME_LIMIT = 3_000;

interface LocatedAddress {
  address_name?: Maybe<string>;
  city?: Maybe<string>;
  state?: Maybe<string>;
}

/** A position that arrives after the time limit is still stored. */
async function locate(): Promise<Position> {
  const position = await currentPosition();
  const { longitude, latitude } = position.coords;
  dispatch(actionsOf('main').setUserCurrentLocation({ longitude, latitude }));
  return position;
}

function giveUp(): never {
  throw new Exception('Get current position timeout');
}

const getCurrentPosition = (): Promise<Position> => withTimeLimit(locate(), TIME_LIMIT, giveUp);

/** Where the phone is, how a place is named on one line, and how large it is on a map. */
export const LocationUtil = {
  getCurrentPosition,

  async getCurrentPositionWithLog(): Promise<Position> {
    try {
      return await getCurrentPosition();
    } catch (error) {
      logPositionError(error);
      throw error;
    }
  },

  /** Shows the system's permission prompt only if it was never shown. False also when the phone can't ask. */
  async checkAndRequestPermission(this: void): Promise<boolean> {
    try {
      const isKnown = await PermissionsUtil.checkLocationPermissions();
      return isKnown ?? (await PermissionsUtil.requestLocationPermissions()) ?? false;
    } catch (error) {
      logPositionError(error);
      return false;
    }
  },

  currentAddressNamePrase: ({ address_name, city, state }: LocatedAddress): string =>
    address_name ? [address_name, city, state].filter(Boolean).join(', ') : '',

  metersPerPixel,
  getPerPixelToMeters,
  getMetersToPerPixel,
  getZoomLevel,
  getDistanceInMiles,
};
