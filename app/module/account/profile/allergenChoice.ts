import type { ItemAllergen } from '@/service/api/records/dish';

type Saved = readonly ItemAllergen[] | null;

/** What the dietary restrictions page holds. */
export interface AllergenChoice {
  saved: Saved;
  /** In the order of the taps. */
  selection: readonly ItemAllergen[];
  canSave: boolean;
}

export const noChoice: AllergenChoice = { saved: null, selection: [], canSave: false };

const has = (allergens: readonly ItemAllergen[], { name }: ItemAllergen) =>
  allergens.some((allergen) => allergen.name === name);

export const isChanged = ({ saved, selection }: AllergenChoice): boolean =>
  selection.length !== (saved?.length ?? 0) || !!saved?.some((allergen) => !has(selection, allergen));

/** Once SAVE is on, it goes off only when nothing is selected and nothing was saved. */
const evaluated = (choice: AllergenChoice): AllergenChoice => ({
  ...choice,
  canSave: isChanged(choice) || (choice.canSave && choice.selection.length > 0),
});

export const withSaved = (choice: AllergenChoice, saved: Saved): AllergenChoice =>
  evaluated({ ...evaluated({ ...choice, saved }), selection: saved ?? [] });

export function withToggled(choice: AllergenChoice, allergen: ItemAllergen): AllergenChoice {
  const selection = has(choice.selection, allergen)
    ? choice.selection.filter(({ name }) => name !== allergen.name)
    : [...choice.selection, allergen];
  return evaluated({ ...choice, selection });
}
