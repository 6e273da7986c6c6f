/*
 * Shows a toast when the toggle has removed the chosen cuisine from the filters. The caller
 * supplies the choice and both filter lists; only the current route is looked up here, and the
 * selection is left unchanged.
 */
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import type { Maybe } from '@/shared/format/Maybe';
import type { CuisineFilterRecord } from './delivery/type';
import { checkHasCuisineSelected } from './toggleRules';
import { ToggleType } from './type';

interface FilterChange {
  cuisineSelected: Maybe<string>;
  toggleType: ToggleType;
  /** The list's filters before and after the toggle. */
  offered: readonly CuisineFilterRecord[];
  shown: readonly CuisineFilterRecord[];
}

/** The toggle can take away the cuisine that the customer had chosen. */
export function tellOfFilterReset({ cuisineSelected, toggleType, offered, shown }: FilterChange): void {
  // With Thai chosen, Thai and Pizza offered and only Pizza shown, the choice is lost. An empty
  // offered list never counts as a loss.
  const isLost = offered.length > 0 && !!cuisineSelected && !checkHasCuisineSelected(cuisineSelected, shown);
  if (isLost && Navigation.currentRoute?.name === TabsType.RLP) {
    const kind = toggleType === ToggleType.LOCAL ? 'Local' : 'Signature';
    Navigation.quibMessage({
      type: 'DARK_NORMAL',
      title: 'Filter reset',
      text: `No ${kind} restaurants match this filter`,
    });
  }
}
