/*
 * Turns the picks made for an item into a price, a request list and display text. A selection
 * holds records by option group; a record's values list one entry per picked unit, and a unit may
 * carry a selection of its own for sub-options, so the price, list and description functions
 * recurse. A missing selection counts as empty and gives 0, an empty list or empty text. Changing
 * and checking a selection is done in ./selection, whose functions are passed on through MPIDPUtil
 * so that callers reach them in the same object.
 */
import type { CartOptionSelection } from '@/service/api/records/cart';
import type { Maybe } from '@/shared/format/Maybe';
import type { MPItemOptionValueView, MPItemOptionView, MPItemVariationView } from '../type';
import {
  getItemOptions,
  getOptionFreeNumber,
  getVariationSelection,
  recordOf,
  setDefaultOptionSelection,
  setOptionValues,
  unitsOf,
  validating,
} from './selection';
import type { MPOptionSelection } from './type';

type Selection = Maybe<readonly MPOptionSelection[]>;

/** What is picked under a free unit is charged in full. */
const getOptionPrice = (selection: Selection): number =>
  (selection ?? [])
    .flatMap(({ values, freeNumber }) =>
      values.map((unit, at) => (at < freeNumber ? 0 : unit.price) + getOptionPrice(unit.subOptionSelection)),
    )
    .reduce((total, price) => total + price, 0);

/**
 * The result is for one piece of the item, as quantity plays no part. The variation's price is
 * added to the base, not used in its place: base 10, variation 2 and options 1.50 give 13.50.
 */
const getPrice = (basePrice: number, variation: MPItemVariationView | null, selection: Selection): number =>
  basePrice + (variation?.price ?? 0) + getOptionPrice(selection);

/** One flat list, in which the groups under a value come before the group that holds it. */
const getAddToCartOptions = (selection: Selection, parent: string | null): CartOptionSelection[] =>
  (selection ?? []).flatMap((record) => {
    // Repeated units stand as repeated entries, so [A, A, B] becomes [A, B] here, and the
    // quantities 2 and 1 are counted from the full record below. The first unit of a value also
    // supplies the sub-options for its repeats.
    const distinct = record.values.filter(
      (unit, at, all) => all.findIndex(({ id }) => id === unit.id) === at,
    );
    const option_values = distinct.map((unit) => ({
      option_value_id: unit.id,
      quantity: unitsOf(record, unit).length,
    }));
    return [
      ...distinct.flatMap((unit) => getAddToCartOptions(unit.subOptionSelection, unit.id)),
      { option_id: record.optionId, parent_option_value_id: parent, option_values },
    ];
  });

/** Such as "Required - 1 included, Select 2". */
function getOptionSectionDescription(option: MPItemOptionView): string {
  // A missing max_choices becomes 0, which adds no upper bound to the text. With min 0, max 3 and
  // nothing free the result is "Optional - Select up to 3"; with all three at 0 it is just
  // "Optional".
  const [min, max, free] = [option.min_choices, option.max_choices ?? 0, getOptionFreeNumber(option)];
  const range = `${min > 0 ? ` ${min}` : ''}${max > 0 && max !== min ? ` up to ${max}` : ''}`;
  const details = [free > 0 && `${free} included`, range && `Select${range}`].filter(Boolean).join(', ');
  return `${min > 0 ? 'Required' : 'Optional'}${details && ` - ${details}`}`;
}

/** On screen the free units go to the values nearest the top, whatever the order of picking. */
function unitsThrough(
  option: MPItemOptionView,
  record: Maybe<MPOptionSelection>,
  value: MPItemOptionValueView,
): number {
  // A value that isn't in the option gives index -1, so end is 0 and the count is 0. With one Ham
  // listed above two Bacon, the count through Bacon is 3.
  const end = option.option_values.findIndex(({ id }) => id === value.id) + 1;
  return option.option_values.slice(0, end).flatMap((one) => unitsOf(record, one)).length;
}

function showsPrice(
  option: MPItemOptionView,
  record: Maybe<MPOptionSelection>,
  value: MPItemOptionValueView,
): boolean {
  const free = getOptionFreeNumber(option);
  const isPicked = unitsOf(record, value).length > 0;
  // A picked value is charged once the running count passes the free number, while an unpicked one
  // is judged by whether the next pick would be charged. With 2 free and 1 picked, unpicked values
  // show no price yet.
  const isCharged = isPicked
    ? unitsThrough(option, record, value) > free
    : (record?.values.length ?? 0) >= free;
  return value.price > 0 && isCharged;
}

/** Such as "2x Bacon +$2.50 (Crisp +$0.00), Ham +$2.50". */
const getSelectionDescription = (options: Maybe<readonly MPItemOptionView[]>, selection: Selection): string =>
  (options ?? [])
    .flatMap((option) =>
      option.option_values.flatMap((value) => {
        const record = recordOf(selection, option);
        const units = unitsOf(record, value);
        if (!record || units.length === 0) return [];
        const count = units.length > 1 ? `${units.length}x ` : '';
        const price =
          unitsThrough(option, record, value) > record.freeNumber ? ` +${value.formatted_price}` : '';
        // The first unit's sub-options describe all units of the value, in line with the list sent
        // to the cart.
        const nested = getSelectionDescription(value.sub_options, units[0]?.subOptionSelection);
        return `${count}${value.name}${price}${nested && ` (${nested})`}`;
      }),
    )
    .join(', ');

/** The rules of a Local item's variations and nested options. All of them are pure. */
export const MPIDPUtil = {
  getAddToCartOptions,
  getItemOptions,
  getOptionFreeNumber,
  getOptionPrice,
  getOptionSectionDescription,
  getPrice,
  getSelectionDescription,
  getVariationSelection,
  setDefaultOptionSelection,
  setOptionValues,
  showsPrice,
  validating,
};
