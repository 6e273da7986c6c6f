/*
 * Answers with a position held in the module, which starts from the page's address and can be
 * replaced.
 */
import { pageParam } from '../browser/pageParams.web';
import type { Position } from './position';

type Coordinates = Position['coords'];

/**
 * "10" sets the latitude alone; the longitude keeps its default.
 */
const [latitude = 40.7441, longitude = -74.0324] = pageParam('position')?.split(',').map(Number) ?? [];

let coords: Coordinates | Promise<Coordinates> = { latitude, longitude };

/** Lets tests set the phone's position, or delay finding it. */
export function placePhone(place: Coordinates | Promise<Coordinates>): void {
  coords = place;
}

/**
 * A promise given to placePhone holds the answer back until it settles.
 */
export const currentPosition = async (): Promise<Position> => ({ coords: await coords });
