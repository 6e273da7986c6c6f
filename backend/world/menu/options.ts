import type { ItemCustomizationTypeView, TypeNameView } from '@/shared/vocabulary/item';
import { toCents } from '../formatting';
import { slugOf } from '../words';
import { factsOf, type Ingredient, isIngredient } from './ingredients';

export interface OptionValue {
  /** Such as "protein.braised-lamb". Dishes that share a value share its stock. */
  id: string;
  name: string;
  cents: number;
  ingredient?: Ingredient;
  /** The units that are chosen at the start. */
  defaultUnits?: number;
  /** Stands for choosing none of the others. */
  isNone?: true;
  /** The units left at the start; unlimited when absent. */
  stock?: number;
}

export interface Option {
  id: string;
  name: string;
  type: TypeNameView;
  select: ItemCustomizationTypeView;
  min: number;
  max: number | null;
  /** So many of the cheapest units cost nothing. */
  free: number | null;
  values: readonly OptionValue[];
  /** Local items only: the id of the value under which it is offered, once for each of that value's units. */
  parent?: string;
}

type ValueEntry = Omit<OptionValue, 'id'>;

type Rules = Partial<Omit<Option, 'id' | 'name' | 'values'>>;

/** An ingredient by its key, or anything else by its name. */
export const value = (what: string, dollars = 0, details: Partial<ValueEntry> = {}): ValueEntry => ({
  ...(isIngredient(what) ? { name: factsOf(what).name, ingredient: what } : { name: what }),
  cents: toCents(dollars),
  ...details,
});

export const included = (what: string, dollars = 0): ValueEntry => value(what, dollars, { defaultUnits: 1 });

export const none = (name: string): ValueEntry => value(name, 0, { isNone: true });

/** Any of the values, each at most once, unless the rules say otherwise. */
export const option = (
  name: string,
  values: readonly (ValueEntry | string)[],
  rules: Rules = {},
): Option => ({
  id: slugOf(name),
  name,
  type: rules.min ? 'MANDATORY_CHOICE' : 'OPTIONAL_ADDITION',
  select: rules.max === 1 ? 'SINGLE_SELECT' : 'PARTIAL_SELECT',
  min: 0,
  max: null,
  free: null,
  ...rules,
  values: values
    .map((entry) => (typeof entry === 'string' ? value(entry) : entry))
    .map((entry) => ({ ...entry, id: `${slugOf(name)}.${slugOf(entry.name)}` })),
});

export const oneOf = (name: string, values: readonly (ValueEntry | string)[], rules: Rules = {}): Option =>
  option(name, values, { min: 1, max: 1, ...rules });

/** Leaving an ingredient out and asking for more of it, which exclude each other. */
export function adjustments(...ingredients: Ingredient[]): Option[] {
  const valuesFor = (word: string, dollars: number) =>
    ingredients.map((one) => value(one, dollars, { name: `${word} ${factsOf(one).name.toLowerCase()}` }));
  return [
    option('Leave out', valuesFor('No', 0), { type: 'OPTIONAL_SUBTRACTION' }),
    option('Add more', valuesFor('Extra', 0.75), { type: 'EXTRA_REQUESTS' }),
  ];
}
