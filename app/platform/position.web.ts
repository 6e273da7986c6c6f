/*
 * Answers with a position held in the module, initially taken from the page's wishes.
 */
import { wishOf } from './pageWishes.web';
import type { Position } from './position';

/**
 * A wish of "10" sets the latitude alone; the longitude keeps its default.
 */
const [latitude = 40.7441, longitude = -74.0324] = wishOf('position')?.split(',').map(Number) ?? [];

let coords: Position['coords'] = { latitude, longitude };

/** Tests take the phone elsewhere with this. */
export function placePhone(place: Position['coords']): void {
  coords = place;
}

export const currentPosition = async (): Promise<Position> => ({ coords });
