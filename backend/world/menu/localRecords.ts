/*
 * Gives the sizes, options and serving hours of a Local item in the shape that its page reads. The
 * Context brings the present time, the menu being looked at and, for a cart line, what was chosen
 * before.
 */
import type { MenuItemDetail } from '@/module/meal/type';
import type { Backend } from '../../index';
import { priceText, toDollars } from '../formatting';
import type { Ordering } from '../restaurant/ordering';
import { optionsOf } from './dish';
import type { Choice } from './dishLine';
import { servingPeriodsOf, variationsOf } from './localMenu';
import type { MenuDish } from './menu';
import { isOffline } from './stock';

/**
 * The choices are matched to the dish's values by object identity, so they must hold the very
 * objects that optionsOf gives; an equal copy leaves selected_quantity undefined. Offline values
 * are left out of the options.
 */
interface Context {
  backend: Backend;
  ordering: Ordering;
  /**
   * Without it, the periods of all the menus that have the dish are listed.
   */
  menuId?: string | null;
  /** Those of the cart line that is being changed. */
  choices?: readonly Choice[];
  /**
   * Without it the first variation is selected; an id that fits no variation selects none.
   */
  variationId?: string | null;
}

const priceOf = (cents: number) => ({ price: toDollars(cents), formatted_price: priceText(cents) });

/** What the page of a Local item reads in place of a dish's options. */
export const localFieldsOf = (item: MenuDish, { backend, ordering, menuId, choices, variationId }: Context) =>
  ({
    featured_options: [],
    menu_operating_hours: servingPeriodsOf(item, ordering.now, menuId),
    variations: variationsOf(item.dish).map(({ id, name, cents }, at) => ({
      id,
      name,
      ...priceOf(cents),
      selected: variationId ? id === variationId : at === 0,
    })),
    item_options: optionsOf(item.dish).map((option) => ({
      id: option.id,
      name: option.name,
      parent_option_value_id: option.parent ?? null,
      selection_type: option.select === 'MULTI_SELECT' ? 'MULTIPLE' : 'SINGLE',
      min_choices: option.min,
      max_choices: option.max ?? 0,
      amount_of_option_value_free: option.free ?? 0,
      option_values: option.values
        .filter(({ id }) => !isOffline(backend, id))
        .map((value) => ({
          id: value.id,
          name: value.name,
          ...priceOf(value.cents),
          default_quantity: value.defaultUnits ?? 0,
          selected_quantity: choices?.find((choice) => choice.value === value)?.quantity,
        })),
    })),
  }) satisfies Partial<MenuItemDetail>;
