import { sum } from '@/module/meal';
import type { BundleUnitOption } from '@/module/meal/type';
import type { BundleChoiceRecord, BundleSelectionUnit, ChoicePicks } from '../type';
import { needsOptions, unitsOf } from './picks';
import { countOf } from './stock';

function breaksLimits({ optionValues, minChoices, maxChoices }: BundleUnitOption): boolean {
  const units = sum(optionValues.map(countOf));
  const hasNone = optionValues.some((value) => value.is_none_type);
  return units > (maxChoices || Infinity) || (!hasNone && units < (minChoices ?? 0));
}

const hasOptionValueExceededMaxChoice = (unit: BundleSelectionUnit) =>
  unit.selectedOptions.some(breaksLimits);

export interface UnfinishedChoice {
  choiceId: string;
  isPreset: boolean;
  /** The dish whose options need a look; absent when the choice lacks units. */
  choiceValueId?: string;
}

/** What keeps the bundle from being added, in the order of the page. */
export const getUnfinishedChoices = (
  choices: readonly BundleChoiceRecord[],
  picks: readonly ChoicePicks[],
): UnfinishedChoice[] =>
  choices.flatMap(({ id: choiceId, is_preset: isPreset, min_choices }) => {
    const units = unitsOf(picks, choiceId);
    if (!isPreset && units.length < min_choices) return { choiceId, isPreset };
    const dish = (isPreset && units.find(needsOptions)) || units.find(hasOptionValueExceededMaxChoice);
    return dish ? { choiceId, isPreset, choiceValueId: dish.choiceValueId } : [];
  });

/** The choice holds all it can, and none of its dishes still invites customising. */
export const isChoiceFinished = (
  { max_choices }: BundleChoiceRecord,
  units: readonly BundleSelectionUnit[],
): boolean =>
  max_choices != null &&
  units.length >= max_choices &&
  units.every((unit) => !unit.customizable || unit.selectedOptions.length > 0);
