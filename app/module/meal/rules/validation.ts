import type { Maybe } from '@/shared/format/Maybe';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary';
import type { MenuItemDetail, MenuItemOption, SelectedOption, SelectedOptions } from '../type';
import { getEntries, hasNoneType } from './SelectedOptionUtil';
import { checkIsFeatureOption, isPresetIngredient } from './selection';
import { getDishLimit, isInStock } from './stock';

type Dish = Pick<MenuItemDetail, 'featured_options' | 'has_preset_customizations' | 'is_byo_menu_item'>;

const hasTooFew = ({ optionData, selectedValues }: SelectedOption): boolean =>
  selectedValues.length < (optionData.min_choices ?? 0) && !hasNoneType(selectedValues);

const hasTooMany = ({ optionData, selectedValues }: SelectedOption): boolean =>
  selectedValues.length > (optionData.max_choices || Infinity);

export const breaksLimits = (entry: SelectedOption): boolean =>
  hasTooFew(entry) || (hasTooMany(entry) && !hasNoneType(entry.selectedValues));

interface DishKind {
  isPreset?: boolean;
  isBYO?: boolean;
  needCustomizeBYOItem?: boolean;
  mealData: Maybe<Pick<Dish, 'featured_options'>>;
}

/** The other options are edited in the option editor, so the screen has nothing to scroll to for them. */
function isOnScreen(option: MenuItemOption, kind: DishKind): boolean {
  if (kind.isPreset) return !isPresetIngredient(option);
  if (!kind.isBYO || kind.needCustomizeBYOItem) return true;
  return !checkIsFeatureOption(option.id, kind.mealData?.featured_options);
}

interface LimitCheck extends DishKind {
  selectedOptions: SelectedOptions;
}

/** The first option on the screen that has too few or too many units; null when all is well. */
export const getFailingOptionId = (check: LimitCheck): string | null =>
  getEntries(check.selectedOptions).find(
    (entry) => breaksLimits(entry) && isOnScreen(entry.optionData, check),
  )?.optionData.id ?? null;

interface ReportedLimitCheck extends LimitCheck {
  checkFailureId: string | null;
  setCheckFailureId: (optionId: string | null) => void;
}

/** True when an option fails. Reports only a change, so that a screen may call it while it renders. */
export function validateSelectedOptions(check: ReportedLimitCheck): boolean {
  const failingId = getFailingOptionId(check);
  if (failingId !== check.checkFailureId) check.setCheckFailureId(failingId);
  return failingId !== null;
}

interface DishSelection {
  mealData: Maybe<Dish>;
  selectedOptions: SelectedOptions;
}

/** True when a preset or build-your-own dish needs a visit to the option editor before it can be added. */
export function validateSelectedOptionsRequires({ mealData, selectedOptions }: DishSelection): boolean {
  const isIngredient = (option: MenuItemOption) =>
    (mealData?.has_preset_customizations && isPresetIngredient(option)) ||
    (mealData?.is_byo_menu_item && checkIsFeatureOption(option.id, mealData.featured_options));
  const lacksRequiredUnit = ({ optionData, selectedValues }: SelectedOption) =>
    Boolean(optionData.min_choices) && !selectedValues.every(isInStock);
  return getEntries(selectedOptions).some(
    (entry) =>
      isIngredient(entry.optionData) && (lacksRequiredUnit(entry) || hasTooFew(entry) || hasTooMany(entry)),
  );
}

/** True when the cart holds all that is left of a featured value that is chosen on the screen. */
export function hasUsedUpValue({ mealData, selectedOptions }: DishSelection): boolean {
  const kind = { mealData, isPreset: mealData?.has_preset_customizations, isBYO: mealData?.is_byo_menu_item };
  return getEntries(selectedOptions).some(
    ({ optionData, selectedValues }) =>
      checkIsFeatureOption(optionData.id, mealData?.featured_options) &&
      isOnScreen(optionData, kind) &&
      selectedValues.some((unit) => isInStock(unit) && getDishLimit(unit) === 0),
  );
}

interface Limits {
  minChoices: Maybe<number>;
  maxChoices: Maybe<number>;
  freemium: Maybe<number>;
}

/** One or two texts for the option's header. */
export function getSelectionHint({ minChoices, maxChoices, freemium }: Limits): string[] {
  const upTo = maxChoices == null ? [] : [`Choose up to ${maxChoices}`];
  if (minChoices) {
    if (maxChoices == null) return ['Required', `Choose at least ${minChoices}`];
    return maxChoices === minChoices ? ['Required'] : [`${minChoices} Required`, ...upTo];
  }
  if (freemium != null) return [`${freemium} included`, ...upTo];
  return maxChoices == null ? ['Optional'] : upTo;
}

export interface RestaurantAvailability {
  restaurant_status: TolvikRestaurantStatusView;
  opening_time: Maybe<Date>;
  support_schedule_order: boolean;
}

export const isRestaurantUnavailable = (restaurant: RestaurantAvailability): boolean =>
  restaurant.restaurant_status === TolvikRestaurantStatusView.CLOSED ||
  (Boolean(restaurant.opening_time) && !restaurant.support_schedule_order);

export const IDPCommonUtil = {
  checkIDPButtonIsDisabledAboutRestaurantStatus: (item: Maybe<RestaurantAvailability>): boolean =>
    !item || isRestaurantUnavailable(item),
};
