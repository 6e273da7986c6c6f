/*
 * Turns typed text, prediction ids and phone positions into address records, using the fixed lists
 * of streets and named places. A prediction carries nothing but an id and its display text;
 * looking it up later takes the id apart and builds the record anew, so the format of the ids is a
 * contract between the two steps. Houses aren't stored: a house is a number within a street's
 * range, and its position is worked out on the street's straight line. The search by position runs
 * the same calculation the other way, by trying the house numbers of the listed streets.
 */
import type { PlaceRecord, PredictionRecord } from '@/module/address/search/type';
import type { Coordinate } from '@/shared/Coordinate';
import { milesBetween, nearestFirst } from '../distance';
import { fits, wordsOf } from '../words';
import { type NamedPlace, namedPlaces } from './namedPlaces';
import { cities, type City, shortName, type Street, streets } from './streets';

/**
 * Named places come first in the list, so the cut at this number drops streets before it drops
 * named places.
 */
const PREDICTIONS = 5;

/** A position further than this from every house has no address. */
const LONGEST_WAY_TO_A_HOUSE = 0.3;

/**
 * The city key is part of the id because a street name can occur in two cities: Harbor Street is
 * in both portAlder and northgate.
 */
const idOf = ({ name, city }: Pick<Street, 'name' | 'city'>): string => wordsOf(`${name} ${city}`).join('-');

/**
 * Gives the fields that houses, streets and named places share. Callers spread this first and then
 * override `street_number`, so their own fields must come after it.
 */
const addressIn = (city: City, name: string, location: Coordinate): PlaceRecord => ({
  ...cities[city],
  location,
  address_name: name,
  address_short_name: shortName(name),
  street_number: null,
  city_value_from_neighborhood: null,
});

/**
 * Interpolates between the street's ends. On numbers 2 to 248, house 125 is at 123 / 246 = 0.5 of
 * the way, so latitudes 40.7436 and 40.7556 give 40.7496. The highest number must be above the
 * lowest, or the division has no usable result.
 */
function locationOnStreet({ from, to, numbers: [lowest, highest] }: Street, number: number): Coordinate {
  const way = (number - lowest) / (highest - lowest);
  const between = (start: number, end: number) => Number((start + (end - start) * way).toFixed(5));
  return {
    latitude: between(from.latitude, to.latitude),
    longitude: between(from.longitude, to.longitude),
  };
}

const houseAt = (street: Street, number: number): PlaceRecord => ({
  ...addressIn(street.city, `${number} ${street.name}`, locationOnStreet(street, number)),
  street_number: String(number),
});

/**
 * Half of the range may be a fraction, 18.5 for the numbers 1 to 36. That does no harm, because it
 * is used for the position alone and `street_number` stays null.
 */
const streetItself = (street: Street): PlaceRecord =>
  addressIn(street.city, street.name, locationOnStreet(street, (street.numbers[0] + street.numbers[1]) / 2));

/**
 * Spreading a false or undefined `lacksZipCode` adds nothing, so the city's zip code stays; when
 * true, the null overrides it.
 */
const placeOfName = ({ name, city, location, streetNumber, lacksZipCode }: NamedPlace): PlaceRecord => ({
  ...addressIn(city, name, location),
  street_number: streetNumber,
  ...(lacksZipCode && { zip_code: null }),
});

const predictionText = (name: string, city: City) => ({
  main_text: name,
  secondary_text: `${cities[city].city}, ${cities[city].state}`,
});

/**
 * Both ends belong to the range. NaN fails both comparisons, so text that isn't a number counts as
 * no house.
 */
const hasNumber = ({ numbers: [lowest, highest] }: Street, number: number): boolean =>
  number >= lowest && number <= highest;

/**
 * The text to match holds both the full and the short name, so that "Street" and "St" are both
 * there to be found, along with the city, state and zip code.
 */
function isMeant(name: string, area: City, typed: string): boolean {
  const { city, state, zip_code } = cities[area];
  return fits(`${name} ${shortName(name)} ${city} ${state} ${zip_code}`, typed);
}

/**
 * Without a number it offers an example house and then the street itself: numbers starting at 2
 * give house 12. The range must therefore reach at least ten above its lowest number, or
 * `findPlace` would refuse the example.
 */
function predictOnStreet(street: Street, number: number | null): PredictionRecord[] {
  const numbers = number === null ? [street.numbers[0] + 10, null] : [number];
  // The street itself gets an id that ends in a slash. `findPlace` reads the empty part after it
  // as "no house".
  return numbers.map((house) => ({
    place_id: `${idOf(street)}/${house ?? ''}`,
    ...predictionText(house === null ? street.name : `${house} ${street.name}`, street.city),
  }));
}

/** A street that the world doesn't have is made up; it runs where the first real one does. */
function madeUpStreet(words: readonly string[]): Street | undefined {
  // Everything but the name and the numbers is copied from the first listed street, including its
  // city. No words, or an empty list of streets, gives undefined.
  const [model] = streets;
  const name = words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join(' ');
  return model && name ? { ...model, name, numbers: [1, 99_999] } : undefined;
}

/**
 * Tells `findPlace` to rebuild the street from the words in the id, since such a street can't be
 * looked up.
 */
const MADE_UP = 'typed:';

function predictTyped(streetWords: string, number: number | null): PredictionRecord[] {
  // What follows the first comma is dropped. "5 elm road, anywhere" becomes `typed:elm-road/5` and
  // is shown as "5 Elm Road" in the model street's city.
  const words = wordsOf(streetWords.split(',')[0] ?? '');
  const street = madeUpStreet(words);
  if (!street || number === null || !hasNumber(street, number)) return [];
  const place_id = `${MADE_UP}${words.join('-')}/${number}`;
  return [{ place_id, ...predictionText(`${number} ${street.name}`, street.city) }];
}

/** The predictions for a typed text, the nearest first. A house number with any street finds something. */
export function predictPlaces(input: string, near: Coordinate | null): PredictionRecord[] {
  // Splits off the leading digits: "12 Harbor St" gives "12" and " Harbor St". Both parts may be
  // empty, and the `s` flag lets the rest span line breaks.
  const [, house = '', streetWords = ''] = /^\s*(\d*)(.*)$/s.exec(input) ?? [];
  // An empty string must become null here, because `Number('')` is 0 and would be taken for a
  // house number.
  const number = house === '' ? null : Number(house);
  // Named places are matched against the whole input, number included. They carry a `mapbox_id`
  // instead of a `place_id`, which is how `findPlace` tells them apart.
  const named = namedPlaces
    .filter(({ name, city }) => isMeant(name, city, input))
    .map((place) => ({ mapbox_id: idOf(place), ...predictionText(place.name, place.city) }));
  // The order goes by where a street starts, not by its nearest house.
  const onStreets = nearestFirst(streets, ({ from }) => from, near)
    .filter((street) => isMeant(street.name, street.city, streetWords))
    .filter((street) => number === null || hasNumber(street, number))
    .flatMap((street) => predictOnStreet(street, number));
  const known = wordsOf(input).length === 0 ? [] : [...named, ...onStreets].slice(0, PREDICTIONS);
  // Made-up streets are a last resort. House 500 is beyond both Harbor Streets, which end at 248
  // and 230, so the range filter removes them and the typed street can take their place.
  return known.length > 0 ? known : predictTyped(streetWords, number);
}

export const isPlaceGone = (name: string): boolean =>
  namedPlaces.some((place) => place.name === name && place.isGone);

const streetsById = new Map(streets.map((street) => [idOf(street), street]));

/** The place of a prediction. */
export function findPlace({ place_id, mapbox_id }: Partial<PredictionRecord>): PlaceRecord | undefined {
  // A missing `mapbox_id` equals no id, so the search falls through to the `place_id`.
  const named = namedPlaces.find((place) => idOf(place) === mapbox_id);
  if (named) {
    return placeOfName(named);
  }
  const [streetId = '', house] = (place_id ?? '').split('/');
  const street = streetId.startsWith(MADE_UP)
    ? madeUpStreet(wordsOf(streetId.slice(MADE_UP.length)))
    : streetsById.get(streetId);
  // The range is checked again, because an id may reach this function without having come from a
  // prediction.
  if (!street || (house && !hasNumber(street, Number(house)))) {
    return undefined;
  }
  return house ? houseAt(street, Number(house)) : streetItself(street);
}

function nearestHouse(street: Street, position: Coordinate): PlaceRecord {
  const [lowest, highest] = street.numbers;
  // Lists every house number, 247 of them for 2 to 248, so the work grows with the range. Made-up
  // streets, with their 99,999 numbers, don't come through here.
  const houses = Array.from({ length: highest - lowest + 1 }, (_, at) => lowest + at);
  const [nearest = lowest] = nearestFirst(houses, (number) => locationOnStreet(street, number), position);
  return houseAt(street, nearest);
}

/** The address at a position of the phone: none on the water and far from every street. */
export function placeAt(position: Coordinate): PlaceRecord | null {
  // First finds the nearest house of each street, then the nearest of those. A street's ends alone
  // wouldn't do, as a long street may pass close by in its middle.
  const [nearest] = nearestFirst(
    streets.map((street) => nearestHouse(street, position)),
    ({ location }) => location,
    position,
  );
  return nearest && milesBetween(nearest.location, position) < LONGEST_WAY_TO_A_HOUSE ? nearest : null;
}
