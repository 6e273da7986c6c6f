/*
 * Keeps which allergens each customer avoids, chosen from a fixed list. Choices are stored per
 * owner, and saving replaces the owner's whole list.
 */
import type { ItemAllergen } from '@/service/api/records/dish';
import type { BackendRequest } from '../../routing';
import { sessionOf } from '../../session';

/** What customers can avoid; the names are those of the dishes' ingredients. */
export const visibleAllergens: ItemAllergen[] = [
  'Milk',
  'Eggs',
  'Peanuts',
  'Tree Nuts',
  'Gluten',
  'Soy',
  'Fish',
  'Shellfish',
  'Sesame seeds',
  'Pork',
  'Beef',
  'Lamb',
  'Poultry',
].map((name) => ({ name, display_name: name }));

/** By the account's id, or a guest's session token. */
const createChoices = (): Map<string, ItemAllergen[]> => new Map();

/**
 * A guest who logs in changes from token to user id, and so reads a different list from then on.
 */
function ownerOf(request: BackendRequest): string {
  const { account, token } = sessionOf(request);
  return account?.info.user_id ?? token;
}

export const avoidedAllergensOf = (request: BackendRequest): ItemAllergen[] =>
  request.backend.data(createChoices).get(ownerOf(request)) ?? [];

export function avoidAllergens(request: BackendRequest, names: readonly string[]): void {
  // Keeps the order of the names; an unknown name is dropped, and an empty list clears the choice.
  const chosen = names.flatMap((name) => visibleAllergens.filter((allergen) => allergen.name === name));
  request.backend.data(createChoices).set(ownerOf(request), chosen);
}
