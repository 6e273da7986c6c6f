/*
 * Builds the list of callable countries from the phone library's country codes and two tables of
 * names and flags. The sorted list is kept in a module variable and shared by all callers, which
 * get it as read-only. Lookups by code go through the same list, so the first lookup may be what
 * builds it.
 */
import countryFlags from 'countries-list/minimal/countries.emoji.min.json';
import countryNames from 'countries-list/minimal/countries.en.min.json';
import { getCountries, type CountryCode } from 'libphonenumber-js';
import { PhoneUtil } from '@/shared/PhoneUtil';

export interface Country {
  /** "+1" */
  callingCode: string;
  countyCode: CountryCode;
  countryName: string;
  flag: string;
}

/**
 * Typed as partial so that a code without an entry reads as undefined, which countryOf turns into
 * an empty string. An empty name drops the country from the list, but an empty flag doesn't.
 */
const names: Partial<Record<string, string>> = countryNames;
const flags: Partial<Record<string, string>> = countryFlags;

const countryOf = (countyCode: CountryCode): Country => ({
  callingCode: PhoneUtil.formatCallingCode(countyCode),
  countyCode,
  countryName: names[countyCode] ?? '',
  flag: flags[countyCode] ?? '',
});

/**
 * Compares by language rules, so an accented initial sorts beside its base letter and not behind
 * Z.
 */
const byName = new Intl.Collator('fr');

let countries: readonly Country[] | undefined;

/** All countries that can be called, by name; put together once, at the first use. */
export function allCountries(): readonly Country[] {
  countries ??= getCountries()
    .map(countryOf)
    .filter(({ countryName }) => countryName)
    .sort((a, b) => byName.compare(a.countryName, b.countryName));
  return countries;
}

/**
 * An unknown code gets the first country by name instead of an error. Only an empty list throws.
 */
export function findCountry(code: string): Country {
  const found = allCountries().find(({ countyCode }) => countyCode === code) ?? allCountries()[0];
  if (!found) throw new Error('There is no country to call');
  return found;
}
