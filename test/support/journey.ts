import type { Browser, Locator, Page } from 'playwright-core';
import { type Backend, createBackend } from '@backend/index';
import { type PrebuiltApp, startJourneyServer } from '../../scripts/server/journeyServer.ts';

/** When every journey starts: a Wednesday at dinner time, in the local time zone like the opening hours. */
export const JOURNEY_START = new Date(2026, 5, 10, 18, 5);

const START_TIMEOUT = 60_000;
const STEP_TIMEOUT = 40_000;

/** A customer's phone, opened on the app. */
export interface Phone {
  page: Page;
  /** This journey's own backend. */
  backend: Backend;
  /** Moves the backend's clock and the page's on together; timers that are running don't fire sooner. */
  passTime: (milliseconds: number) => Promise<void>;
  /** Presses the topmost element with this test id or label. */
  press: (id: string) => Promise<void>;
  pressText: (text: string) => Promise<void>;
  /** For what neither of the two can name. A locator's own `click` may come too soon after the last press. */
  click: (target: Locator) => Promise<void>;
  /** Waits until the text stands on the screen. */
  sees: (text: string | RegExp) => Promise<void>;
  types: (id: string, text: string) => Promise<void>;
}

/** The app drops a press that follows another within half a second, and no customer is that quick. */
const BETWEEN_PRESSES = 600;

/** By the page's own timers, so that those which the app set earlier have fired, however busy the page is. */
const waitInPage = (page: Page, milliseconds: number) =>
  page.evaluate((time) => new Promise((resolve) => void setTimeout(resolve, time)), milliseconds);

/**
 * Waits until the element has stood still for a few frames of the app's animations. Playwright's own check counts
 * the browser's frames, in which a busy page seems to rest in mid-slide; the press then ends beside the element.
 */
const comesToRest = (target: Locator) =>
  target.evaluate(async (element) => {
    let place = '';
    for (let stillFrames = 0; stillFrames < 4;) {
      await new Promise(requestAnimationFrame);
      const { left, top } = element.getBoundingClientRect();
      const newPlace = [left, top].map(Math.round).join();
      stillFrames = newPlace === place ? stillFrames + 1 : 0;
      place = newPlace;
    }
  });

export function phoneOn(page: Page, backend: Backend): Phone {
  let lastPress = 0;
  const click = async (target: Locator) => {
    await waitInPage(page, Math.max(0, lastPress + BETWEEN_PRESSES - Date.now()));
    await comesToRest(target);
    // Reaching the element may scroll the page; a header that appears then must not come between down and up.
    await target.hover();
    await comesToRest(target);
    await target.click();
    lastPress = Date.now();
  };
  // A covered page stays in the document: the last visible match is the one on top.
  const marked = (id: string) => page.getByTestId(id).or(page.getByLabel(id, { exact: true }));
  const top = (id: string) => marked(id).filter({ visible: true }).last();
  // While a page is loading, the Home tab beneath it may show the same dish or word.
  const uncovered = page.locator(':not([aria-hidden="true"] *)');
  return {
    page,
    backend,
    passTime: async (milliseconds) => {
      backend.clock.advance(milliseconds);
      await page.clock.setSystemTime(backend.clock.now());
    },
    click,
    press: (id) => click(top(id)),
    pressText: (text) =>
      click(page.getByText(text, { exact: true }).and(uncovered).filter({ visible: true }).last()),
    sees: (text) => page.getByText(text).filter({ visible: true }).last().waitFor(),
    types: (id, text) => top(id).fill(text),
  };
}

interface Journey {
  name: string;
  walk: (phone: Phone) => Promise<void>;
  address: string;
}

/** What the loaded files have declared; scripts/journeys.mts runs them. */
export const journeys: Journey[] = [];

/**
 * Declares one road through the whole app, on a fresh phone with a backend of its own. An uncaught error,
 * an unhandled action or a request that the backend doesn't know fails it.
 */
export function journey(name: string, walk: Journey['walk'], address = '/'): void {
  journeys.push({ name, walk, address });
}

function collectPageErrors(page: Page): string[] {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error.stack)));
  page.on('console', (message) => {
    if (message.text().startsWith('Unhandled action')) errors.push(message.text());
  });
  return errors;
}

/** As nearly every phone, the journeys' has a notch and system bars. A press on what lies under one of them never ends. */
const onNotchedPhone = (address: string) => address.replace(/^\/\??/, '/?screen=notched&');

export async function runJourney(
  { name, walk, address }: Journey,
  browser: Browser,
  app: PrebuiltApp,
): Promise<void> {
  const backend = createBackend();
  const server = await startJourneyServer(app, backend);
  const page = await browser.newPage({
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    isMobile: true,
  });
  page.setDefaultTimeout(STEP_TIMEOUT);
  const errors = collectPageErrors(page);
  try {
    backend.clock.set(JOURNEY_START);
    await page.clock.setSystemTime(JOURNEY_START);
    await page.goto(server.address + onNotchedPhone(address), { timeout: START_TIMEOUT });
    await page.locator('#splash').waitFor({ state: 'detached', timeout: START_TIMEOUT });
    await walk(phoneOn(page, backend));
  } catch (error) {
    errors.push(error instanceof Error ? String(error.stack) : String(error));
    // A page that hangs gives no screenshot, and that must not hide the error.
    await page.screenshot({ path: `build/journey-${name.replaceAll(/\W+/g, '-')}.png` }).catch(() => {});
  } finally {
    await page.close();
    await server.close();
  }
  errors.push(...backend.unexpected.map((request) => `Unexpected request: ${request}`));
  if (errors.length > 0) {
    throw new Error(errors.join('\n'));
  }
}
