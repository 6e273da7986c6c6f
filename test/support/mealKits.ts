import { screen, waitFor } from '@testing-library/react-native';
import { actionsOf, getRootState } from '@/framework';
import type { Backend } from '@backend/index';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { cycleAt } from '@backend/world/mealKit/cycles';
import { pages, press, run, settle, signInAs } from './app';
import { renderApp } from './openPage';

export const oneTimeMenu = () => getRootState().app.ykRdp;
export const subscriberMenu = () => getRootState().app.ykSSRdp;

/** The id of a week: 0 is the running one and 1 the first on offer. */
export const weekId = (backend: Backend, weeksAhead: number): string =>
  cycleAt(backend.clock.now(), weeksAhead).id;

/** Opens the meal-kit tab and waits for its menu. Maya subscribes, Jonas doesn't. */
export async function openMealKits(name: 'jonas' | 'maya'): Promise<void> {
  await signInAs(name, { at: { ...homeOfMaya, id: null } });
  await run(actionsOf('profile').getProfile());
  renderApp();
  press(await screen.findByLabelText('yk_on_home_page'));
  await screen.findByText('MEAL KITS');
  await settle();
}

/** Taps a product's card in the menu, which follows its line in a subscriber's week. */
export async function openProduct(name: string): Promise<void> {
  press((await screen.findAllByText(name)).at(-1)!);
  await screen.findByText('NUTRITION');
}

export const itemPageCloses = () => waitFor(() => expect(pages()).not.toContain('YKIDP'));
