import { after, test } from 'node:test';
import { type Browser, chromium, type Locator, type Page } from 'playwright-core';
import { findChromium } from '../../scripts/chromium.ts';
import { type DevelopmentServer, startServer } from '../../scripts/server/server.ts';

interface Stage {
  server: DevelopmentServer;
  browser: Browser;
}

const FIRST_BUNDLE = 120_000;
const STEP = 10_000;

let stage: Promise<Stage> | undefined;

async function setStage(): Promise<Stage> {
  const server = await startServer(0);
  const browser = await chromium.launch({ executablePath: findChromium() });
  return { server, browser };
}

after(async () => {
  const { server, browser } = (await stage) ?? {};
  await browser?.close();
  await server?.close();
});

/** A customer's phone, opened on the app. */
export interface Phone {
  page: Page;
  /** Presses the topmost element with this test id or label. */
  press: (id: string) => Promise<void>;
  pressText: (text: string) => Promise<void>;
  /** Waits until the text stands on the screen. */
  sees: (text: string | RegExp) => Promise<void>;
  types: (id: string, text: string) => Promise<void>;
}

/** The app drops a press that follows another within half a second, and no customer is that quick. */
const BETWEEN_PRESSES = 600;

function phoneOn(page: Page): Phone {
  let lastPress = 0;
  const click = async (target: Locator) => {
    await page.waitForTimeout(Math.max(0, lastPress + BETWEEN_PRESSES - Date.now()));
    await target.click();
    lastPress = Date.now();
  };
  // A covered page stays in the document: the last visible match is the one on top.
  const marked = (id: string) => page.getByTestId(id).or(page.getByLabel(id, { exact: true }));
  const top = (id: string) => marked(id).filter({ visible: true }).last();
  return {
    page,
    press: (id) => click(top(id)),
    pressText: (text) => click(page.getByText(text, { exact: true }).filter({ visible: true }).last()),
    sees: (text) => page.getByText(text).filter({ visible: true }).last().waitFor(),
    types: (id, text) => top(id).fill(text),
  };
}

/** One road through the whole app: a fresh phone, the backend at its start, and no failure on the page. */
export function journey(name: string, walk: (phone: Phone) => Promise<void>, address = '/'): void {
  void test(name, { timeout: 3 * FIRST_BUNDLE }, async () => {
    stage ??= setStage();
    const { server, browser } = await stage;
    await fetch(`${server.address}/api/_control/reset`, { method: 'POST' });
    const context = await browser.newContext({
      viewport: { width: 375, height: 812 },
      hasTouch: true,
      isMobile: true,
    });
    const page = await context.newPage();
    page.setDefaultTimeout(STEP);
    const failures: string[] = [];
    page.on('pageerror', (error) => failures.push(String(error.stack)));
    try {
      await page.goto(server.address + address, { timeout: FIRST_BUNDLE });
      await page.locator('#root > *').first().waitFor({ timeout: FIRST_BUNDLE });
      await walk(phoneOn(page));
    } catch (error) {
      await page.screenshot({ path: `build/journey-${name.replaceAll(/\W+/g, '-')}.png` });
      throw error;
    } finally {
      await context.close();
    }
    if (failures.length > 0) {
      throw new Error(failures.join('\n'));
    }
  });
}
