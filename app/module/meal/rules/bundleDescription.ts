/*
 * Writes the text that describes one picked dish of a bundle. An ordinary dish lists all its
 * choices on one line, whereas a preset dish is compared with its defaults, giving lines for what
 * was added, what was removed and the required choices. Each option's units are first split into
 * free and paid ones, so that only paid units carry a price.
 */
import type { BundlePresetOptionRecord } from '@/module/bundle_detail/type';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { BundleUnitOption, BundleUnitOptionValue } from '../type';
import { withUnitCount } from './pairing';
import { splitFreeUnits } from './price';

type Presets = Maybe<readonly BundlePresetOptionRecord[]>;

/** One picked dish of a bundle. */
interface DishUnit {
  has_preset_customizations?: Maybe<boolean>;
  selectedOptions: Maybe<readonly BundleUnitOption[]>;
}

/** By value id. */
type FreeUnitSplit = Record<string, { freeQty: number; unFreeQty: number }>;

/**
 * Empty parts are dropped before joining, so the functions below can return an empty text for
 * nothing to say without leaving stray separators.
 */
const joinTexts = (texts: readonly string[], separator = ', ') => texts.filter(Boolean).join(separator);

export const getFreeOptionValuesIds = ({ optionValues, freemium }: BundleUnitOption): FreeUnitSplit =>
  Object.fromEntries(splitFreeUnits(optionValues, freemium).map(({ value, ...units }) => [value.id, units]));

interface DescriptionEntry {
  quantity: number;
  price: Maybe<number>;
  name: string;
  /** The text so far. */
  desc?: string;
}

/**
 * The price shown is that of one unit, not multiplied by the quantity: two paid units at 1.50 read
 * "2x Tofu +$1.50". A price of 0 or none adds no text.
 */
export function getDesc({ quantity, price, name, desc = '' }: DescriptionEntry): string {
  const priceText = quantity > 0 && price ? ` ${FormatUtil.formatPrice(price, true, false, false)}` : '';
  return joinTexts([desc, withUnitCount(name, quantity) + priceText]);
}

interface ValueDescription {
  optionValue: BundleUnitOptionValue;
  freeOptionValueIds: FreeUnitSplit;
  desc?: string;
  defaultQty?: Maybe<number>;
}

/** Names the units beyond the default: first the free ones, then the paid ones with their price. */
export function getSelectedDescription(value: ValueDescription): string {
  const { id, name, price, selected_quantity } = value.optionValue;
  // A missing quantity counts as 1 unit. Three Tofu with two free and no default give 3 added, of
  // which 1 is paid and 2 are free. If fewer than the default remain, `added` is negative and so
  // is `paid`, and the filter below drops both entries.
  const added = (selected_quantity ?? 1) - (value.defaultQty ?? 0);
  const paid = Math.min(added, value.freeOptionValueIds[id]?.unFreeQty ?? 0);
  const entries = [
    { name, quantity: added - paid, price: 0 },
    { name, quantity: paid, price },
  ];
  return joinTexts([value.desc ?? '', ...entries.filter(({ quantity }) => quantity > 0).map(getDesc)]);
}

/**
 * Only values preselected in the preset count, and one without a quantity counts as 1. An option
 * that has no preset gives an empty list.
 */
const getDefaults = (preset: BundlePresetOptionRecord | undefined) =>
  (preset?.option_values ?? [])
    .filter((value) => value.preset_selected)
    .map((value) => ({
      id: value.option_value_id,
      name: value.option_value_name,
      quantity: value.default_quantity ?? 1,
    }));

/**
 * Without presets there are no defaults to subtract, so every chosen unit is named.
 */
function describeOption(option: BundleUnitOption, presets?: Presets): string {
  const defaults = getDefaults(presets?.find(({ option_id }) => option_id === option.optionId));
  const freeOptionValueIds = getFreeOptionValuesIds(option);
  return joinTexts(
    option.optionValues.map((optionValue) => {
      const defaultQty = defaults.find(({ id }) => id === optionValue.id)?.quantity;
      return getSelectedDescription({ optionValue, freeOptionValueIds, defaultQty });
    }),
  );
}

/**
 * A minimum of 0 or none makes the option optional, and a preset customization is not treated as a
 * required choice whatever its minimum.
 */
const isRequiredChoice = (option: BundleUnitOption) => !option.is_preset_customization && !!option.minChoices;

/** What was added to a preset dish, and its required choices, each on a line. */
export function getAddOptionValues(presets: Presets, unit: DishUnit): { addDesc: string; otherDesc: string } {
  const options = unit.selectedOptions ?? [];
  const added = options.filter((option) => !isRequiredChoice(option));
  // The arrow function matters: passing `describeOption` directly would hand it the index from
  // `map` as its presets.
  const choices = options.filter(isRequiredChoice).map((option) => describeOption(option));
  return {
    addDesc: joinTexts(added.map((option) => describeOption(option, presets))),
    otherDesc: joinTexts(choices, '\n'),
  };
}

export function getRemoveOptionValues(presets: Presets, unit: DishUnit): string {
  // Walks the preset rather than the chosen options, because an option emptied by the customer may
  // be absent from the dish. Its defaults then count as removed in full.
  const removals = (presets ?? []).flatMap((preset) => {
    const kept = unit.selectedOptions?.find(({ optionId }) => optionId === preset.option_id)?.optionValues;
    return getDefaults(preset).map(({ id, name, quantity }) => {
      const keptValue = kept?.find((value) => value.id === id);
      // A default of 3 with 1 kept gives 2 removed. Extra units make this zero or negative and are
      // left to the added text.
      const removed = quantity - (keptValue ? (keptValue.selected_quantity ?? 1) : 0);
      return removed > 0 ? withUnitCount(name, removed) : '';
    });
  });
  return joinTexts(removals);
}

/** The text of a preset dish has several lines and marks its bold words with `<b>`. */
export function getOptionValuesDesc(unit: DishUnit, presets: Presets): string {
  if (!unit.has_preset_customizations) {
    return joinTexts((unit.selectedOptions ?? []).map((option) => describeOption(option)));
  }
  const { addDesc, otherDesc } = getAddOptionValues(presets, unit);
  const removeDesc = getRemoveOptionValues(presets, unit);
  // An empty text stays empty here instead of getting its bold label, so a dish with no removals
  // has no "Remove" line.
  return joinTexts(
    [addDesc && `<b>Add</b> ${addDesc}`, removeDesc && `<b>Remove</b> ${removeDesc}`, otherDesc],
    '\n',
  );
}
