/*
 * Translates protein preferences from codes into the words shown for them, and toggles a protein
 * in the avoided list. Both text functions go through describe, which picks the diet's label or
 * passes the avoided names on to be joined, and they differ in how they join them. Records are
 * copied, not changed in place.
 */
import type { Maybe } from '@/shared/format/Maybe';
import type { ProteinCustomizationTypeView, ProteinTypeView } from '@/shared/vocabulary';
import type { YKProteinPreferencesRecord } from '../type';

/**
 * A label in upper case must equal its code, because toggleProtein gets from "Beef" to BEEF that
 * way. A translated or reworded label would break it.
 */
export const formatProteinType = {
  BEEF: 'Beef',
  POULTRY: 'Poultry',
  PORK: 'Pork',
  LAMB: 'Lamb',
  FISH: 'Fish',
  SHELLFISH: 'Shellfish',
} as const satisfies Record<ProteinTypeView, string>;

export const dietLabels = {
  EAT_EVERYTHING: 'I eat everything',
  VEGETARIAN: 'I’m vegetarian',
  AVOID_CERTAIN_PROTEIN: 'I avoid certain proteins',
} as const satisfies Record<ProteinCustomizationTypeView, string>;

/** Leaves out the codes that the app doesn't know. */
export const getAvoidedNames = ({ avoid_proteins }: YKProteinPreferencesRecord): string[] =>
  (avoid_proteins ?? []).map((code) => formatProteinType[code]).filter(Boolean);

function describe(preferences: Maybe<YKProteinPreferencesRecord>, list: (names: string[]) => string): string {
  // Missing preferences give an empty text, and so does a type without a label.
  if (!preferences) return '';
  return preferences.type === 'AVOID_CERTAIN_PROTEIN'
    ? list(getAvoidedNames(preferences))
    : (dietLabels[preferences.type] ?? '');
}

/** For analytics: "No Beef, No Fish". */
export const getPreferenceChoices = (preferences: Maybe<YKProteinPreferencesRecord>): string =>
  describe(preferences, (names) => names.map((name) => `No ${name}`).join(', '));

/** For the customer: "No Beef, Pork, or Fish". */
export const getProteinSummary = (preferences: Maybe<YKProteinPreferencesRecord>): string =>
  describe(preferences, (names) => {
    // "or" goes before the last name unless it is the only one: Beef alone gives "No Beef", while
    // Pork and Beef give "No Pork, or Beef".
    const parts = names.map((name, at) => (at > 0 && at === names.length - 1 ? `or ${name}` : name));
    return `No ${parts.join(', ')}`.trim();
  });

export function toggleProtein(
  preferences: YKProteinPreferencesRecord,
  name: string,
): YKProteinPreferencesRecord {
  const code = name.toUpperCase() as ProteinTypeView;
  const avoided = preferences.avoid_proteins ?? [];
  // A new code goes to the end, so the list keeps the order of the taps. Codes that the app
  // doesn't know stay in the record, though getAvoidedNames hides them.
  const avoid_proteins = avoided.includes(code) ? avoided.filter((one) => one !== code) : [...avoided, code];
  return { ...preferences, avoid_proteins };
}
