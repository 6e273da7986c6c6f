import type { Page } from 'playwright-core';
import type { Measurement } from './framework.ts';
import { measureTasks } from './measureScrolling.ts';

const VALUES = 100;

/** The third tap uses up the free units, so that every row shows its price; the last one hides them again. */
const TAPS = [1, 2, 3, 4, 4, 3];

/** Taps the values of a dish with far more of them than any real one has. */
export async function measureOptionTaps(page: Page, address: string): Promise<readonly Measurement[]> {
  const body = JSON.stringify({ restaurant_id: 'brickyard-burgers', dishes: 1, option_values: VALUES });
  await fetch(`${address}/api/_control/menu`, { method: 'PUT', body });
  await page.goto('about:blank');
  await page.goto(`${address}/?account=maya#menu_item/brickyard-burgers.everything-plate`);
  const row = (number: number) => page.getByText(`Topping ${number}`, { exact: true });
  await row(1).waitFor();
  await page.waitForTimeout(3_000);
  return measureTasks(page, `an option of ${VALUES} values is tapped`, async () => {
    for (const number of TAPS) {
      await row(number).click();
      await page.waitForTimeout(300);
    }
  });
}
