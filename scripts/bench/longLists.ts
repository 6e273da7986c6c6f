/*
 * Measures the app's long lists in one browser page against one release server. The browser and
 * the server start once, then each measurement opens its own address and returns its results,
 * which are joined in the order of the runs. Because page and server are shared, the measurements
 * must not run side by side.
 */
import { chromium, type Page } from 'playwright-core';
import { readIntroduction } from '@test/chooseDelivery';
import { phoneOn } from '@test/journey';
import { findChromium } from '../chromium.ts';
import { startServer } from '../server/server.ts';
import type { Measurement } from './framework.ts';
import { measureHome } from './home.ts';
import { measureScrolling } from './measureScrolling.ts';
import { measureMenu } from './menu.ts';
import { measureOptionTaps } from './optionTaps.ts';

const ROWS = 500;
const FIRST_BUNDLE = 120_000;

/**
 * Maps each address to the module that the server offers there; '/kitList' must match the address
 * opened below.
 */
const pages = {
  '/': 'index.ts',
  '/kitList': 'scripts/bench/kitList.tsx',
  '/menuRows': 'scripts/bench/menuRows.ts',
};

type Server = Awaited<ReturnType<typeof startServer>>;

/** The restaurant list with far more restaurants than any address has. */
async function measureRestaurants(page: Page, { address, backend }: Server): Promise<readonly Measurement[]> {
  const body = JSON.stringify({ count: ROWS });
  // Sent before the page opens, so that the app already finds the 500 restaurants when it loads
  // its list.
  await fetch(`${address}/api/_control/restaurants`, { method: 'PUT', body });
  await page.goto(`${address}/?account=maya`);
  const phone = phoneOn(page, backend);
  await phone.press('order_on_home_page');
  await readIntroduction(phone);
  await page.getByText(/OPEN NOW$/).waitFor();
  await page.waitForTimeout(1_000);
  // The title below the last restaurant tells the scrolling where to end.
  return measureScrolling(`${ROWS} restaurants`, page.getByTestId('coming_soon_title_on_rlp'));
}

async function measureKit(page: Page, address: string): Promise<readonly Measurement[]> {
  await page.goto(`${address}/kitList?rows=${ROWS}`);
  // Without exact, "Dish 1" would also match "Dish 10", and Playwright refuses to wait on a
  // locator with several matches.
  await page.getByText('Dish 1', { exact: true }).waitFor();
  await page.waitForTimeout(1_000);
  return measureScrolling(`${ROWS} rows of kit components`, page.getByText(`Dish ${ROWS}`, { exact: true }));
}

export async function measureLongLists(): Promise<readonly Measurement[]> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const server = await startServer(0, { pages, isRelease: true });
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  // Raises Playwright's usual 30 seconds to two minutes for each wait.
  page.setDefaultTimeout(FIRST_BUNDLE);
  // The awaits run from top to bottom. Home comes before the restaurants are raised to 500 on the
  // shared server, so moving it down would change what it measures.
  const measurements = [
    ...(await measureHome(page, server.address)),
    ...(await measureRestaurants(page, server)),
    ...(await measureMenu(page, server.address)),
    ...(await measureOptionTaps(page, server.address)),
    ...(await measureKit(page, server.address)),
  ];
  await browser.close();
  await server.close();
  return measurements;
}
