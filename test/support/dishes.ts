import { act, screen } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { IDPActions, mealHopUpActions } from '@/module/meal';
import { getAllOptions } from '@/module/meal/rules/selection';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikMenuItemWebService } from '@/service/api/TolvikMenuItemWebService';
import { letTimeLeap } from './clock';
import { settle } from './network';
import { press } from './press';

/** The ids of dishes of the backend's restaurant that has every kind of them. */
export const dishes = {
  plain: 'lemon-and-laurel.crisp-falafel-plate',
  shawarma: 'lemon-and-laurel.charcoal-chicken-shawarma',
  preset: 'lemon-and-laurel.the-laurel-bowl',
  buildYourOwn: 'lemon-and-laurel.build-your-own-bowl',
  potatoes: 'lemon-and-laurel.crisp-lemon-potatoes',
  hummus: 'lemon-and-laurel.hummus-and-warm-pita',
  cake: 'lemon-and-laurel.orange-and-almond-cake',
  fattoush: 'lemon-and-laurel.garden-fattoush',
  soldOut: 'lemon-and-laurel.harissa-shrimp',
};

/** The backend's record, for a test that changes something in it. */
export const loadDish = (id: string) =>
  TolvikMenuItemWebService.getMenuItemWithInventoryV2(id, {
    cart_item_id: null,
    menu_id: null,
    paired_menu_items: [],
    hdr_id: null,
    dining_option: null,
    bundle_item_selected_option_value_ids: null,
  });

const screens = { meal: IDPActions, mealHopUp: mealHopUpActions };

/** Adds a unit of each value, by its id; a minus before the id takes one away. */
export function choose(on: keyof typeof screens, ...taps: string[]): void {
  for (const tap of taps) {
    const id = tap.replace(/^-/, '');
    const options = getAllOptions(getRootState().app[on].mealData ?? {});
    const [target] = options.flatMap((option) =>
      option.values.filter((value) => value.id === id).map((value) => ({ option, value })),
    );
    if (!target) throw new Error(`The dish has no value ${id}`);
    act(() => void dispatch(screens[on].setValues({ ...target, isSelected: tap !== id })));
  }
}

/** Presses the footer's button, and returns the amount that stood on it. */
export async function pressAdd(): Promise<string | undefined> {
  const label = (await screen.findAllByText(/^(Add|Update) — \$/)).at(-1)!;
  const amount = /\$[\d.]+/.exec(String(label.props.children))?.[0];
  press(label);
  return amount;
}

export const cartSubtotal = async (): Promise<string | undefined> =>
  (await TolvikCartWebService.getBanner())?.cart_summary.formatted_subtotal;

/** Lets the test skip the wait for a dish's next refresh: call it before the dish is opened. */
export function controlRefreshes(): () => Promise<void> {
  letTimeLeap();
  return async () => {
    // The leap would time out what the Home tab beneath is still asking for.
    await settle();
    act(() => jest.advanceTimersByTime(120_000));
  };
}
