/*
 * Small helpers that change letter case or cut and join pieces of text. Missing input gives null
 * from some of the case helpers and an empty text from others, so a caller has to check which kind
 * it uses.
 */
import type { Maybe } from './Maybe';

export function capitalize(text: Maybe<string>): string | null {
  return text ? text.charAt(0).toUpperCase() + text.slice(1) : null;
}

/**
 * Lowers the rest as well: OPEN gives Open, where `capitalize` would leave it as OPEN.
 */
export function capitalizeFirst(text: Maybe<string>): string | null {
  return text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : null;
}

export function toLowerFirst(text: Maybe<string>): string | null {
  return text ? text.charAt(0).toLowerCase() + text.slice(1) : null;
}

export function stringToUpperCase(text: Maybe<string>, useLocale = false): string {
  if (!text) return '';
  return useLocale ? text.toLocaleUpperCase() : text.toUpperCase();
}

export function stringToLowerCase(text: Maybe<string>, useLocale = false): string {
  if (!text) return '';
  return useLocale ? text.toLocaleLowerCase() : text.toLowerCase();
}

export function wordFirstCharCapitalize(text: Maybe<string>): string {
  return stringToLowerCase(text)
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
}

/** ALCOHOLIC_BEVERAGE gives Alcoholic Beverage. */
export function formatMenuItemType(type: Maybe<string>): string {
  // An empty piece becomes null, which join writes as nothing, so a missing type gives an empty
  // text.
  return (type ?? '').split('_').map(capitalizeFirst).join(' ');
}

/** The file's name without its extension. */
export function getImageID(url: string): string {
  const fileName = url.slice(url.lastIndexOf('/') + 1);
  // Only the last dot counts: menu/soup.v2.png gives soup.v2.
  const dot = fileName.lastIndexOf('.');
  return dot === -1 ? fileName : fileName.slice(0, dot);
}

export function cutString(text: string, marker: string): string {
  const start = text.indexOf(marker);
  // The cut falls after the first marker, so a=b=c cut at = gives b=c; a text without the marker
  // comes back whole.
  return start === -1 ? text : text.slice(start + marker.length);
}

export function insertStr(text: string, position: number, piece: string): string {
  return text.slice(0, position) + piece + text.slice(position);
}

export function formatWebsiteUrl(url: string): string {
  return url.replace(/^https?:\/\//, '');
}

export function formatRegionNumber(value: Maybe<string | number>): string | null {
  // The number 0 is a value here and gives the text 0.
  return value == null ? null : String(value);
}
