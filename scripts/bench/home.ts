import type { Page } from 'playwright-core';
import type { Measurement } from './framework.ts';
import { measureTasks } from './measureScrolling.ts';

const STRIDE = 120;
const STRIDES = 40;

/** A regular's Home tab with every section and content card, down to its end and back. */
export async function measureHome(page: Page, address: string): Promise<readonly Measurement[]> {
  await page.goto(`${address}/?account=maya&cards=on`);
  await page.getByText('Have a food allergy?').waitFor();
  await page.waitForTimeout(2_000);
  await page.mouse.move(10, 400);
  return measureTasks(page, 'a full Home tab scrolls', async () => {
    for (const direction of [1, -1]) {
      for (let stride = 0; stride < STRIDES; stride += 1) {
        await page.mouse.wheel(0, direction * STRIDE);
        await page.waitForTimeout(40);
      }
    }
  });
}
