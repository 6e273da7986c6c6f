/*
 * Keeps the user's recent searches in user storage and offers the newest few. Storing replaces an
 * equal entry; loading drops the expired ones, saves the rest and then hides cuisines that the
 * kitchen doesn't serve.
 */
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { SearchUtil } from './SearchUtil';
import type { RecentSearchEntry } from './type';

/**
 * Inclusive: an entry exactly 30 days old is kept.
 */
const KEPT_DAYS = 30;
const OFFERED = 3;

/**
 * Lower case, as the comparison needs. Queries outside this list, such as "soup", aren't hidden.
 */
const TRADITIONAL_CUISINES = [
  'american',
  'argentinian',
  'asian',
  'café',
  'californian',
  'cajun',
  'caribbean',
  'chinese',
  'comfort',
  'cuban',
  'deli',
  'diner',
  'fast food',
  'french',
  'greek',
  'indian',
  'italian',
  'japanese',
  'korean',
  'latin american',
  'mediterranean',
  'mexican',
  'middle eastern',
  'portuguese',
  'peruvian',
  'spanish',
  'southern',
  'steakhouse',
  'thai',
  'vietnamese',
];

function readEntries(): RecentSearchEntry[] {
  const entries = userStorage.getObject<RecentSearchEntry[]>(StorageKey.RECENT_SEARCHES);
  // Anything but an array counts as no searches.
  return Array.isArray(entries) ? entries : [];
}

/** Forgets old searches and returns the newest ones. A cuisine that this kitchen lacks is hidden, but kept. */
export function loadRecentSearches(kitchenCuisines: readonly string[]): RecentSearchEntry[] {
  const now = new Date();
  const kept = readEntries()
    .filter(({ date }) => SearchUtil.getNumDaysBetweenDates(new Date(date), now) <= KEPT_DAYS)
    .sort((one, other) => Date.parse(other.date) - Date.parse(one.date));
  // Saved before the hiding, so a hidden cuisine can return with another kitchen.
  userStorage.setObject(StorageKey.RECENT_SEARCHES, kept);

  const served = kitchenCuisines.map((cuisine) => cuisine.toLowerCase());
  const lacking = TRADITIONAL_CUISINES.filter((cuisine) => !served.includes(cuisine));
  return kept.filter(({ searchQuery }) => !lacking.includes(searchQuery.toLowerCase())).slice(0, OFFERED);
}

export function storeRecentSearch(query: string): void {
  // "PAD   thai" becomes "Pad Thai".
  const searchQuery = query
    .toLowerCase()
    .replace(/(^| )[^ ]/g, (start) => start.toUpperCase())
    .replace(/\s+/g, ' ');
  // A repeated search thus moves up instead of appearing twice.
  const others = readEntries().filter(
    (entry) => entry.searchQuery.toLowerCase() !== searchQuery.toLowerCase(),
  );
  userStorage.setObject(StorageKey.RECENT_SEARCHES, [
    ...others,
    { searchQuery, date: new Date().toISOString() },
  ]);
}
