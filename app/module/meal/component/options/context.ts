import { createContext } from 'react';
import { MealUtil } from '../../rules/MealUtil';
import type { MenuItemOptionValue, SelectedOptions, ValueTap } from '../../type';
import type { SectionOffsets } from '../useIDPScroll';

export interface Customization {
  /** The whole dish is sold out. */
  isSoldOut: boolean;
  /** The customer has tried to go on, so options that need a choice are marked. */
  isClickedBtn: boolean;
  selectedData: SelectedOptions;
  /** Of dishes. */
  quantity: number;
  itemId: string;
  setNavOffset: (offsets: SectionOffsets) => void;
  setCustomizationValue: (tap: ValueTap) => void;
}

export const IDPCustomizationContext = createContext<Customization>({
  isSoldOut: false,
  isClickedBtn: false,
  selectedData: {},
  quantity: 1,
  itemId: '',
  setNavOffset: () => undefined,
  setCustomizationValue: () => undefined,
});

interface WantedValue {
  value: MenuItemOptionValue;
  /** The units of the value that the order needs. */
  quantity: number;
  isSelected: boolean;
}

/** A value's stock text. One that isn't chosen has a text only when the cart holds all that is left. */
export function useOptionValueQty({ value, quantity, isSelected }: WantedValue) {
  const valueSoldOut = MealUtil.isItemSoldOut(value.max_available_qty);
  const left = (value.max_available_qty ?? Infinity) - (value.usage_quantity_in_cart ?? 0);
  const isShort = !valueSoldOut && (left <= 0 || (isSelected && left <= quantity));
  const text = left > 0 ? `Only ${left} left!` : 'None left';
  return { valueSoldOut, limitedQty: isShort ? text : '' };
}
