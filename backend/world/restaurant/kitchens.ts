import type { Coordinate } from '@/shared/Coordinate';
import { LocationTypeAJAXView } from '@/shared/vocabulary/address';
import type { City } from '../address/streets';

interface KitchenEntry {
  name: string;
  street: string;
  city: City;
  location: Coordinate;
  /** How far it delivers, in miles. */
  deliveryRadius: number;
  phone: string;
  type: LocationTypeAJAXView;
  /** Where inside a store the order is collected. */
  detail?: string;
  /** Set for a kitchen that isn't open yet: move the backend's clock on by so many days to see it open. */
  opensInDays?: number;
  /** After so many days it closes for good, and nobody serves its addresses any more. */
  closesInDays?: number;
  /** Nothing is cooked here today. */
  isClosedToday?: true;
}

/** Our kitchens by their id. Each delivers around itself, and is a pickup location. */
const table = {
  harborside: {
    name: 'Port Alder Harborside',
    street: '40 Harbor Street',
    city: 'portAlder',
    location: { latitude: 40.7454, longitude: -74.0321 },
    deliveryRadius: 1.5,
    phone: '+12015550140',
    type: LocationTypeAJAXView.TOLVIK,
  },
  'mill-pond': {
    name: 'Westmere Mill Pond',
    street: '122 Mill Pond Road',
    city: 'westmere',
    location: { latitude: 40.7506, longitude: -74.0788 },
    deliveryRadius: 1.6,
    phone: '+12015550141',
    type: LocationTypeAJAXView.TOLVIK,
  },
  'lantern-square': {
    name: 'Lantern Square',
    street: '18 Lantern Square',
    city: 'eastferry',
    location: { latitude: 40.7394, longitude: -73.9894 },
    deliveryRadius: 1.6,
    phone: '+12015550142',
    type: LocationTypeAJAXView.TOLVIK,
  },
  northgate: {
    name: 'Northgate Supercenter',
    street: '300 Northgate Parkway',
    city: 'northgate',
    location: { latitude: 40.7906, longitude: -74.0315 },
    deliveryRadius: 1.5,
    phone: '+12015550143',
    type: LocationTypeAJAXView.WALMART,
    closesInDays: 25,
    detail: 'Inside the store, to the left of the main entrance, beside the flower stand',
  },
  'old-brewery': {
    name: 'Old Brewery',
    street: '88 Cooper Street',
    city: 'brewersPoint',
    location: { latitude: 40.7121, longitude: -74.0614 },
    deliveryRadius: 1.3,
    phone: '+12015550144',
    type: LocationTypeAJAXView.TOLVIK,
    isClosedToday: true,
  },
  kingsferry: {
    name: 'Kingsferry Landing',
    street: '130 Kings Ferry Road',
    city: 'kingsferry',
    location: { latitude: 40.7033, longitude: -74.1155 },
    deliveryRadius: 1.4,
    phone: '+12015550145',
    type: LocationTypeAJAXView.TOLVIK,
    opensInDays: 12,
  },
  'orchard-hill': {
    name: 'Orchard Hill',
    street: '150 Orchard Hill Road',
    city: 'orchardHill',
    location: { latitude: 40.7962, longitude: -74.1007 },
    deliveryRadius: 1.5,
    phone: '+12015550146',
    type: LocationTypeAJAXView.TOLVIK,
    opensInDays: 20,
  },
} as const satisfies Record<string, KitchenEntry>;

export type KitchenId = keyof typeof table;

export interface Kitchen extends KitchenEntry {
  id: KitchenId;
}

const ids = Object.keys(table) as KitchenId[];

const all: readonly Kitchen[] = ids.map((id) => ({ id, ...table[id] }));

export const firstKitchen: Kitchen = { id: 'harborside', ...table.harborside };

const DAY = 24 * 60 * 60 * 1000;

const inDays = (days: number): Date => new Date(Date.now() + days * DAY);

export const openingDateOf = ({ opensInDays = 0 }: Kitchen): Date => inDays(opensInDays);

export const isComingSoon = (kitchen: Kitchen, now: Date): boolean =>
  kitchen.opensInDays !== undefined && openingDateOf(kitchen) > now;

/** The kitchens that are open or coming soon. */
export const kitchensAt = (now: Date): Kitchen[] =>
  all.filter(({ closesInDays }) => closesInDays === undefined || inDays(closesInDays) > now);

/** An open kitchen by its id. */
export const findKitchen = (id: string | null | undefined, now: Date): Kitchen | undefined =>
  kitchensAt(now).find((kitchen) => kitchen.id === id && !isComingSoon(kitchen, now));
