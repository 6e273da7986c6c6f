import type { Coordinate } from '@/shared/Coordinate';
import type { City } from './streets';

/** A place that the search knows by name, beside all the house numbers of the streets. */
export interface NamedPlace {
  name: string;
  city: City;
  location: Coordinate;
  streetNumber: string | null;
  /** The search still suggests this place, but it no longer exists and its address can't be used. */
  isGone?: true;
  lacksZipCode?: true;
}

export const namedPlaces: readonly NamedPlace[] = [
  {
    name: '210 Foundry Avenue, Suite 5',
    city: 'portAlder',
    location: { latitude: 40.7452, longitude: -74.036 },
    streetNumber: '210',
  },
  {
    name: 'Riverwalk Pavilion',
    city: 'portAlder',
    location: { latitude: 40.7488, longitude: -74.0262 },
    streetNumber: null,
  },
  {
    name: '3 Boathouse Row',
    city: 'portAlder',
    location: { latitude: 40.7415, longitude: -74.0262 },
    streetNumber: '3',
    lacksZipCode: true,
  },
  {
    name: '9 Old Steamer Pier',
    city: 'portAlder',
    location: { latitude: 40.7381, longitude: -74.0225 },
    streetNumber: '9',
    isGone: true,
  },
  {
    name: '1 New Quay',
    city: 'portAlder',
    // Too new to be on any map.
    location: { latitude: 0, longitude: 0 },
    streetNumber: '1',
  },
];
