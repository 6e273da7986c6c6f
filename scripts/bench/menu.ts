import type { Page } from 'playwright-core';
import type { RestaurantDetailRecord, TolvikCategoryViewV2 } from '@/module/restaurantDetail/type';
import type { Measurement } from './framework.ts';
import { measureScrolling } from './measureScrolling.ts';

/** Open at every hour: a closed one would show a sheet that keeps the menu from scrolling. */
const RESTAURANT = 'golden-ladle';
const SHORT = 30;
const LONG = 300;
const BUILDS = 15;

/** Opens the restaurant with a menu of so many dishes, and returns its categories. */
async function openMenu(page: Page, address: string, dishes: number): Promise<TolvikCategoryViewV2[]> {
  const body = JSON.stringify({ restaurant_id: RESTAURANT, dishes });
  await fetch(`${address}/api/_control/menu`, { method: 'PUT', body });
  await page.goto('about:blank');
  const response = page.waitForResponse(`**/api/restaurant/${RESTAURANT}`);
  await page.goto(`${address}/?account=maya#rdp/${RESTAURANT}`);
  const { menus } = (await (await response).json()) as RestaurantDetailRecord;
  const regular = menus?.[0]?.categories.filter(({ type }) => type === 'TOLVIK_CATEGORY') ?? [];
  return regular.map((category) => ({ ...category, items: category.items ?? [] }));
}

/** The fastest build of each menu. They take turns, so that a busy moment of the machine hits both. */
async function timeRows(page: Page, ...menus: TolvikCategoryViewV2[][]): Promise<number[]> {
  const fastest: number[] = [];
  for (let build = 0; build < BUILDS; build++) {
    for (const [index, menu] of menus.entries()) {
      const time = await page.evaluate((categories) => timeMenuRows(categories), menu);
      fastest[index] = Math.min(time, fastest[index] ?? Infinity);
    }
  }
  return fastest;
}

/** Scrolls a very long menu as soon as it has opened, and compares building its rows with a short menu's. */
export async function measureMenu(page: Page, address: string): Promise<readonly Measurement[]> {
  const shortMenu = await openMenu(page, address, SHORT);
  const longMenu = await openMenu(page, address, LONG);
  await page.getByTestId('popular_on_restaurant_detail_page').waitFor();
  await page.waitForTimeout(1_000);
  const scrolling = await measureScrolling(`${LONG} dishes`, page.getByTestId('dietary_tag_on_rdp'));

  await page.goto(`${address}/menuRows`);
  const [short = NaN, long = NaN] = await timeRows(page, shortMenu, longMenu);
  return [
    ...scrolling,
    { name: `building the rows of ${SHORT} dishes, in ms`, value: short },
    { name: `building the rows of ${LONG} dishes, in ms`, value: long },
    { name: 'the long menu as a multiple of the short one', value: long / short, limit: 12 },
  ];
}
