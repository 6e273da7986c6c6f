import { pageParam } from '../browser/pageParams.web';
import type { Position } from './position';

type Coordinates = Position['coords'];

const [latitude = 40.7441, longitude = -74.0324] = pageParam('position')?.split(',').map(Number) ?? [];

let coords: Coordinates | Promise<Coordinates> = { latitude, longitude };

/** Tests take the phone elsewhere with this, or let it look for its place for as long as they like. */
export function placePhone(place: Coordinates | Promise<Coordinates>): void {
  coords = place;
}

export const currentPosition = async (): Promise<Position> => ({ coords: await coords });
