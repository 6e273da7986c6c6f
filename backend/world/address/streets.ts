/*
 * Holds the map that address search and positions are computed from: cities with their postal
 * details, and streets as straight lines with a range of house numbers. A street refers to its
 * city by key, and the record for a house is put together from both. No house is listed anywhere,
 * so changing a street's ends or numbers moves its houses. The short form of a street name is
 * derived from a table of suffixes.
 */
import type { Coordinate } from '@/shared/Coordinate';

/**
 * The world is one metropolitan area on both banks of a river. The water of its map:
 * the river runs from north to south between the longitudes -74.024 and -74.009,
 * and opens below the latitude 40.700 into a bay that reaches west to -74.060.
 */
export const cities = {
  portAlder: { city: 'Port Alder', county: 'Alder County', state: 'NJ', zip_code: '07930' },
  westmere: { city: 'Westmere', county: 'Alder County', state: 'NJ', zip_code: '07932' },
  northgate: { city: 'Northgate', county: 'Alder County', state: 'NJ', zip_code: '07933' },
  brewersPoint: { city: 'Brewers Point', county: 'Alder County', state: 'NJ', zip_code: '07934' },
  eastferry: { city: 'Eastferry', county: 'Lantern County', state: 'NY', zip_code: '10990' },
  kingsferry: { city: 'Kingsferry', county: 'Alder County', state: 'NJ', zip_code: '07936' },
  orchardHill: { city: 'Orchard Hill', county: 'Alder County', state: 'NJ', zip_code: '07937' },
  saltbridge: { city: 'Saltbridge', county: 'Marsh County', state: 'NJ', zip_code: '07941' },
  gullIsland: { city: 'Gull Island', county: 'Marsh County', state: 'NJ', zip_code: '07942' },
  millbrookHeights: { city: 'Millbrook Heights', county: 'Birch County', state: 'NJ', zip_code: '07951' },
  pinecrest: { city: 'Pinecrest', county: 'Birch County', state: 'NJ', zip_code: '07959' },
} as const;

/**
 * The key, not the displayed name. It becomes part of the street ids, so renaming a key changes
 * the ids of all streets in that city.
 */
export type City = keyof typeof cities;

/**
 * Name and city together identify a street, so a city can't have two streets of the same name.
 */
export interface Street {
  name: string;
  city: City;
  /** A straight line; the house numbers rise along it. */
  from: Coordinate;
  /**
   * The end where the highest number stands; the lowest stands at `from`.
   */
  to: Coordinate;
  /**
   * Both ends are included. The lowest must be below the highest, because a house's position is
   * found by dividing by their difference.
   */
  numbers: readonly [lowest: number, highest: number];
}

/**
 * Latitude comes first. Swapped values would still compile, since both are plain numbers.
 */
type Point = readonly [latitude: number, longitude: number];

/**
 * Lets a row of the table give its points as short pairs, which are turned into coordinates here.
 */
const street = (name: string, city: City, from: Point, to: Point, numbers: Street['numbers']): Street => ({
  name,
  city,
  from: { latitude: from[0], longitude: from[1] },
  to: { latitude: to[0], longitude: to[1] },
  numbers,
});

/**
 * The first row is also the model for streets that are made up from typed text, so moving it
 * changes their city and position. A range must reach at least ten above its lowest number, as the
 * search offers that house as an example; the shortest here, 1 to 36, offers 11. Saved addresses
 * refer to streets by ids such as `ropewalk-street-portalder/118`, so check them before renaming a
 * street or narrowing its numbers.
 */
export const streets: readonly Street[] = [
  street('Harbor Street', 'portAlder', [40.7436, -74.0325], [40.7556, -74.03], [2, 248]),
  street('Harbor Court', 'portAlder', [40.748, -74.0345], [40.7481, -74.0372], [1, 36]),
  street('Harbour Lane', 'portAlder', [40.7395, -74.029], [40.7396, -74.0362], [1, 90]),
  street('Foundry Avenue', 'portAlder', [40.7372, -74.0345], [40.7532, -74.0375], [10, 410]),
  street('Ropewalk Street', 'portAlder', [40.7421, -74.0268], [40.7424, -74.041], [1, 180]),
  street('Lindqvist Place', 'portAlder', [40.7462, -74.0272], [40.7465, -74.0341], [1, 64]),
  street('Captains Row', 'portAlder', [40.7504, -74.0268], [40.7506, -74.0388], [3, 122]),
  street('Mill Pond Road', 'westmere', [40.7442, -74.0802], [40.761, -74.0765], [1, 320]),
  street('Heron Street', 'westmere', [40.7512, -74.0672], [40.7516, -74.0915], [2, 260]),
  street('Willow Terrace', 'westmere', [40.7555, -74.071], [40.7558, -74.0865], [1, 140]),
  street('Old Canal Road', 'westmere', [40.7465, -74.0705], [40.7468, -74.09], [5, 205]),
  street('Harbor Street', 'northgate', [40.7842, -74.0282], [40.7988, -74.0262], [1, 230]),
  street('Northgate Parkway', 'northgate', [40.7905, -74.0268], [40.7908, -74.0475], [100, 980]),
  street('Quarry Hill Road', 'northgate', [40.7955, -74.0285], [40.7958, -74.0435], [1, 175]),
  street('Cooper Street', 'brewersPoint', [40.7072, -74.0625], [40.7235, -74.059], [1, 290]),
  street('Maltings Lane', 'brewersPoint', [40.7142, -74.05], [40.7145, -74.0695], [2, 118]),
  street('Lantern Square', 'eastferry', [40.7388, -73.9905], [40.7402, -73.988], [1, 40]),
  street('Ferry Street', 'eastferry', [40.7325, -74.002], [40.7332, -73.9745], [1, 380]),
  street('Tailors Alley', 'eastferry', [40.736, -73.985], [40.7492, -73.9815], [1, 210]),
  street('Almond Street', 'eastferry', [40.7442, -74.001], [40.7448, -73.9755], [2, 340]),
  street('Kings Ferry Road', 'kingsferry', [40.6955, -74.1175], [40.711, -74.1135], [1, 260]),
  street('Tollhouse Lane', 'kingsferry', [40.703, -74.1048], [40.7033, -74.1255], [1, 88]),
  street('Orchard Hill Road', 'orchardHill', [40.788, -74.103], [40.8045, -74.0985], [1, 300]),
  street('Cider Press Lane', 'orchardHill', [40.7958, -74.09], [40.7961, -74.1105], [2, 96]),
  street('Saltworks Road', 'saltbridge', [40.6495, -74.0925], [40.6625, -74.0885], [1, 220]),
  street('Gull Island Road', 'gullIsland', [40.6865, -74.0175], [40.6935, -74.0125], [1, 75]),
  street('Millbrook Avenue', 'millbrookHeights', [40.9435, -74.352], [40.957, -74.348], [1, 240]),
  street('Pinecrest Drive', 'pinecrest', [41.1135, -74.552], [41.1265, -74.548], [1, 160]),
];

/**
 * The keys are matched against whole capitalised words, so a suffix in lower case stays as it is.
 * Words that aren't listed stay too: "Orchard Hill Road" becomes "Orchard Hill Rd". A word at the
 * very start of the text is kept even if it is listed, while a listed word in the middle is
 * shortened like one at the end.
 */
const suffixes: Readonly<Record<string, string>> = {
  Avenue: 'Ave',
  Court: 'Ct',
  Drive: 'Dr',
  Lane: 'Ln',
  Parkway: 'Pkwy',
  Place: 'Pl',
  Road: 'Rd',
  Square: 'Sq',
  Street: 'St',
  Terrace: 'Ter',
};

/** "12 Harbor Street" as "12 Harbor St". */
export const shortName = (name: string): string =>
  name.replaceAll(/[A-Z][a-z]+/g, (word, at: number) => (at === 0 ? word : (suffixes[word] ?? word)));
