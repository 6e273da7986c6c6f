import Geolocation from '@react-native-community/geolocation';

export interface Position {
  readonly coords: { readonly latitude: number; readonly longitude: number };
}

Geolocation.setRNConfiguration({ skipPermissionRequests: false, authorizationLevel: 'whenInUse' });

/**
 * In ms. Without a limit, Android reports where the phone was hours ago. A new position may take longer than the
 * customer waits.
 */
const LONGEST_AGE = 120_000;

/** Where the phone is; asks the user for the permission when needed. It may take long and can't be cancelled. */
export const currentPosition = (): Promise<Position> =>
  new Promise((resolve, reject) => {
    Geolocation.getCurrentPosition(resolve, reject, { maximumAge: LONGEST_AGE });
  });
