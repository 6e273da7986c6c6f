import { chromium, type Page } from 'playwright-core';
import { readIntroduction } from '@test/chooseDelivery';
import { phoneOn } from '@test/journey';
import { findChromium } from '../chromium.ts';
import { startServer } from '../server/server.ts';
import type { Measurement } from './framework.ts';
import { longestTask, markIn, trace, type Trace } from './trace.ts';

/** The first ones still compile. */
const RUNS = 11;
const AT_REST = 2_000;

/**
 * Phones get the script compiled; a browser compiles each function when it first runs, and keeps the result for as
 * long as the tab stays on this site.
 */
const KEEP_COMPILED = '--js-flags=--no-flush-bytecode --no-enable-lazy-source-positions';

const pages = { '/': 'index.ts', '/empty': 'scripts/bench/emptyApp.tsx' };

const FIRST_LINE = 'first line';
/** The other moments are those at which an element with this id appears. */
const SKELETON = 'HOME_PAGE';
/** The last section that the first screenful shows. */
const FILLED = 'order_again_on_home_page';
const EMPTY = 'first_page';

// Texts, since the compiler adds calls of its own to functions, which the page doesn't know.
/** The bundler's own first statement sets the variable. */
const noteMoments = `
Object.defineProperty(window, '__BUNDLE_START_TIME__', { set: () => console.timeStamp('${FIRST_LINE}') });
const ids = new Set(['${SKELETON}', '${FILLED}', '${EMPTY}']);
new MutationObserver(() => {
  for (const id of ids) {
    if (document.querySelector('[data-testid="' + id + '"]')) {
      console.timeStamp(id);
      ids.delete(id);
    }
  }
}).observe(document, { childList: true, subtree: true });`;

/** React marks what a commit has rendered. What it has left alone is shared with the tree before. */
const countRendered = `window.rendered = 0;
const RENDERED = 1;
const count = (node) => {
  if (node.flags & RENDERED) rendered += 1;
  if (node.alternate?.child === node.child) return;
  for (let child = node.child; child; child = child.sibling) count(child);
};
window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  inject: () => 1,
  checkDCE() {},
  onCommitFiberRoot: (_, { current }) => count(current),
  onCommitFiberUnmount() {},
  onPostCommitFiberRoot() {},
};`;

type Server = Awaited<ReturnType<typeof startServer>>;

const median = (values: number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1] ?? NaN;

/** Opens an app, and returns what its thread did until all had come and the page was at rest. */
async function traceStart(page: Page, address: string, last: string): Promise<Trace> {
  const events = await trace(page, async () => {
    await page.goto(address);
    await page.getByTestId(last).waitFor();
    await page.waitForTimeout(AT_REST);
  });
  const { pid, ts: firstLine } = markIn(events, FIRST_LINE);
  return events.filter((event) => event.pid === pid && event.ts + (event.dur ?? 0) >= firstLine);
}

const workUntil = (moment: string, start: Trace) =>
  (markIn(start, moment).tts - markIn(start, FIRST_LINE).tts) / 1_000;

async function measureHome(page: Page, address: string) {
  const start = await traceStart(page, address, FILLED);
  const skeleton = markIn(start, SKELETON).ts;
  const [before, after] = [start.filter(({ ts }) => ts < skeleton), start.filter(({ ts }) => ts >= skeleton)];
  return {
    work: workUntil(FILLED, start),
    longestBefore: longestTask(before, 'tdur'),
    longestAfter: longestTask(after, 'tdur'),
  };
}

/** Starts the app for a signed-in customer who has used it before, in turns with the empty app. */
async function measureStarts(page: Page, address: string): Promise<readonly Measurement[]> {
  await page.addInitScript(noteMoments);
  const home: Awaited<ReturnType<typeof measureHome>>[] = [];
  const empty: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    home.push(await measureHome(page, address));
    empty.push(workUntil(EMPTY, await traceStart(page, `${address}/empty`, EMPTY)));
  }
  const work = median(home.map((start) => start.work));
  const emptyWork = median(empty);
  return [
    { name: "the empty app's first screen, in ms of processor time", value: emptyWork },
    { name: "a returning customer's Home until its first screenful is filled", value: work },
    { name: '  as a multiple of the empty app', value: work / emptyWork, limit: 15.5 },
    {
      name: '  longest task until its skeleton stands, in ms of processor time',
      value: median(home.map(({ longestBefore }) => longestBefore)),
      limit: 50,
    },
    {
      name: '  longest task while it fills to its end, in ms of processor time',
      value: median(home.map(({ longestAfter }) => longestAfter)),
      limit: 50,
    },
  ];
}

/** Goes from Home to the restaurants and back, which loads Home again; the responses are the same. */
async function countOnReturn(page: Page, { address, backend }: Server): Promise<Measurement> {
  await page.addInitScript(countRendered);
  await page.goto(address);
  const phone = phoneOn(page, backend);
  await phone.press('order_on_home_page');
  await readIntroduction(phone);
  await page.waitForTimeout(AT_REST);
  await page.evaluate('rendered = 0');
  await phone.press('home_on_home_page');
  await page.waitForTimeout(AT_REST);
  const value = await page.evaluate<number>('rendered');
  return { name: 'components that render on the return to an unchanged Home', value, limit: 300 };
}

export async function measureStartUp(): Promise<readonly Measurement[]> {
  const browser = await chromium.launch({ executablePath: findChromium(), args: [KEEP_COMPILED] });
  const server = await startServer(0, { pages, isRelease: true });
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  // Signs in and fills the phone's stores.
  await page.goto(`${server.address}/?account=maya`);
  await page.getByTestId(FILLED).waitFor();
  await page.waitForTimeout(AT_REST);
  const starts = await measureStarts(page, server.address);
  await page.close();
  const onReturn = await countOnReturn(await context.newPage(), server);
  await browser.close();
  await server.close();
  return [...starts, onReturn];
}
