/*
 * Narrows a menu to the dishes that pass both the cook time and the protein choice, and drops the
 * categories that this leaves empty.
 */
import type { Maybe } from '@/shared/format/Maybe';
import type { YKMenuCategoryRecord, YKMenuFilterRecord, YKMenuProductRecord } from './type';

/** The slider's last stop, "60+". */
const ANY_COOK_TIME = 60;

export const isFilterActive = (filter: Maybe<YKMenuFilterRecord>): boolean =>
  !!filter && (filter.cookTime !== ANY_COOK_TIME || filter.proteinTypes.length > 0);

/**
 * Ticked proteins are alternatives, so one match is enough: Beef and Lamb together keep a dish
 * that has only LAMB. A dish without protein types fails once anything is ticked.
 */
const passes = (product: YKMenuProductRecord, { cookTime, proteinTypes }: YKMenuFilterRecord): boolean =>
  (cookTime >= ANY_COOK_TIME || product.average_cook_time <= cookTime) &&
  (proteinTypes.length === 0 ||
    proteinTypes.some((name) => product.protein_types?.includes(name.toUpperCase())));

export const filterList = (
  categories: readonly YKMenuCategoryRecord[],
  filter: YKMenuFilterRecord,
): YKMenuCategoryRecord[] =>
  categories
    .map((category) => ({ ...category, products: category.products.filter((one) => passes(one, filter)) }))
    .filter(({ products }) => products.length > 0);
