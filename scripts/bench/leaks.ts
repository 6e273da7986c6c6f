import { type CDPSession, chromium, type Page } from 'playwright-core';
import { readIntroduction } from '@test/chooseDelivery';
import { phoneOn, type Phone } from '@test/journey';
import { findChromium } from '../chromium.ts';
import { startServer } from '../server/server.ts';
import type { Measurement } from './framework.ts';

const ROUNDS = 50;
const WARM_ROUNDS = 5;
const STEP_TIMEOUT = 60_000;
const TRANSITION = 600;
const LOOKS = 6;
/** The app sends no more log records at once. */
const LOG_BATCH = 200;
const LONGEST_QUEUE = 600_000;

// Texts, since the compiler adds calls of its own to functions, which the page doesn't know.
const watchTimers = `window.timers = new Set();
for (const [start, stop, kind] of [
  ['setTimeout', 'clearTimeout', 'timer'],
  ['setInterval', 'clearInterval', 'timer'],
  ['requestAnimationFrame', 'cancelAnimationFrame', 'frame'],
]) {
  const [begin, end] = [window[start], window[stop]];
  window[start] = (run, ...rest) => {
    const id = begin((...args) => {
      if (start !== 'setInterval') timers.delete(kind + id);
      run(...args);
    }, ...rest);
    timers.add(kind + id);
    return id;
  };
  window[stop] = (id) => {
    timers.delete(kind + id);
    end(id);
  };
}`;
const GENERATORS = 'Object.getPrototypeOf(function* () {}).prototype';
/** A generator function's prototype is found too; unlike a running generator, it inherits directly. */
const countTasks = `(all) => all.filter((it) => Object.getPrototypeOf(it) !== ${GENERATORS}).length`;
/** The app's emitters keep their listeners in sets, bare or in a record. */
const countListeners = `(sets) => sets.filter((set) => Object.getPrototypeOf(set) === Set.prototype)
  .flatMap((set) => [...set])
  .filter((it) => [it, it?.listener, it?.handler, it?.hear].some((one) => typeof one === 'function')).length`;

/** Collects the garbage, then hands all objects that inherit from the prototype to a function in the page. */
async function countLiving(session: CDPSession, prototype: string, count: string): Promise<number> {
  const objectGroup = 'census';
  const { result } = await session.send('Runtime.evaluate', { expression: prototype, objectGroup });
  const { objects } = await session.send('Runtime.queryObjects', {
    prototypeObjectId: result.objectId ?? '',
    objectGroup,
  });
  const counted = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: count,
    arguments: [{ objectId: objects.objectId }],
  });
  await session.send('Runtime.releaseObjectGroup', { objectGroup });
  return counted.result.value;
}

/** An element's listeners go with it, and the restaurant list holds now more images, now fewer: only these can pile up. */
async function countPageListeners(session: CDPSession): Promise<number> {
  let count = 0;
  for (const expression of ['window', 'document']) {
    const { result } = await session.send('Runtime.evaluate', { expression });
    const { listeners } = await session.send('DOMDebugger.getEventListeners', {
      objectId: result.objectId ?? '',
    });
    count += listeners.length;
  }
  return count;
}

async function look(page: Page, session: CDPSession) {
  const tasks = await countLiving(session, GENERATORS, countTasks);
  const listeners = await countLiving(session, 'Set.prototype', countListeners);
  await session.send('HeapProfiler.collectGarbage');
  return {
    tasks,
    listeners,
    pageListeners: await countPageListeners(session),
    timers: await page.evaluate<number>('timers.size'),
    heap: (await session.send('Runtime.getHeapUsage')).usedSize / 1024 ** 2,
  };
}

type Census = Awaited<ReturnType<typeof look>>;

/** The robot makes log records faster than the app sends them. Those that still wait are no leak either. */
const waitForLogs = (page: Page) =>
  page.waitForRequest(
    (request) => request.url().endsWith('/event/tolvik') && request.postDataJSON().events.length < LOG_BATCH,
    { timeout: LONGEST_QUEUE },
  );

/** The least of several looks: a request or an animation that is under way is no leak. */
async function takeCensus(page: Page): Promise<(what: keyof Census) => number> {
  await waitForLogs(page);
  const session = await page.context().newCDPSession(page);
  const looks: Census[] = [];
  while (looks.length < LOOKS) {
    await page.waitForTimeout(1_000);
    looks.push(await look(page, session));
  }
  await session.detach();
  return (what) => Math.min(...looks.map((census) => census[what]));
}

/** From the restaurant list to the cart and back; the dish is removed, so that every round is the same. */
async function walkRounds({ page, press, pressText, sees }: Phone, rounds: number): Promise<void> {
  const isOn = async (route: string) => {
    await page.getByTestId(`Root-Router-${route}`).waitFor();
    // A press while the page still slides in can get lost.
    await page.waitForTimeout(TRANSITION);
  };
  for (let round = 0; round < rounds; round += 1) {
    await press('Lemon & Laurel restaurant');
    await isOn('RestaurantDetail');
    await press('Charcoal Chicken Shawarma meal');
    await isOn('Meal');
    await press('take it button');
    await isOn('RestaurantDetail');
    await pressText('VIEW ORDER');
    await isOn('ShopCart');
    await press('Charcoal Chicken Shawarma_delete_button');
    await sees('Your cart is empty');
    await page.goBack();
    await isOn('RestaurantDetail');
    await page.goBack();
    await isOn('HomePage');
  }
}

const counts = {
  listeners: "listeners of the app's emitters",
  pageListeners: 'listeners of the window and the document',
  timers: 'timers',
  tasks: 'running operations',
} as const;

/** What many visits to a restaurant, a dish and the cart leave behind, beside what the first ones leave. */
export async function measureLeaks(): Promise<readonly Measurement[]> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const server = await startServer(0, { pages: { '/': 'index.ts' }, isRelease: true });
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  page.setDefaultTimeout(STEP_TIMEOUT);
  await page.addInitScript(watchTimers);
  const body = JSON.stringify({ id: 'lemon-and-laurel', state: 'open' });
  await fetch(`${server.address}/api/_control/restaurant`, { method: 'PUT', body });
  await page.goto(`${server.address}/?account=maya`);
  const phone = phoneOn(page, server.backend);
  await phone.press('order_on_home_page');
  await readIntroduction(phone);

  await walkRounds(phone, 1);
  const first = await takeCensus(page);
  await walkRounds(phone, WARM_ROUNDS - 1);
  const warm = await takeCensus(page);
  await walkRounds(phone, ROUNDS - WARM_ROUNDS);
  const last = await takeCensus(page);
  await browser.close();
  await server.close();

  const after = `after ${ROUNDS} rounds of restaurant, dish, cart and back`;
  return [
    ...(Object.keys(counts) as (keyof typeof counts)[]).map((what) => ({
      name: `${counts[what]} ${after}; the limit is the first round's`,
      value: last(what),
      limit: first(what),
    })),
    { name: `heap ${after}, in MB`, value: last('heap') },
    {
      name: `  as a multiple of that after ${WARM_ROUNDS}`,
      value: last('heap') / warm('heap'),
      limit: 1.1,
    },
  ];
}
