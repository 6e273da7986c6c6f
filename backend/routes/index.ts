import type { Routes } from '../routing';
import { addressRoutes } from './address';
import { locationRoutes } from './location';
import { logRoutes } from './log';
import { pickupRoutes } from './pickup';
import { pictureRoutes } from './pictures';
import { restaurantRoutes } from './restaurant';
import { searchRoutes } from './search';
import { sessionRoutes } from './session';
import { versionRoutes } from './version';
import { waitListRoutes } from './waitList';

/** Each family of endpoints has its file here and its line in this list. */
export const families: readonly Routes[] = [
  addressRoutes,
  locationRoutes,
  logRoutes,
  pickupRoutes,
  pictureRoutes,
  restaurantRoutes,
  searchRoutes,
  sessionRoutes,
  versionRoutes,
  waitListRoutes,
];
