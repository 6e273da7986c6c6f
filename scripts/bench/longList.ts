import { chromium, type Page } from 'playwright-core';
import { findChromium } from '../chromium.ts';
import { startServer } from '../server/server.ts';
import type { Measurement } from './framework.ts';

const RESTAURANTS = 500;
const FIRST_BUNDLE = 120_000;
/** A quick customer's finger: pixels for each frame or so. */
const STRIDE = 900;
const REST = 40;

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** In microseconds by the clock; on a busy machine that counts the wait for a processor too. */
  dur?: number;
  /** In microseconds of the processor's time. */
  tdur?: number;
  args?: { name?: string };
}

/** The longest tasks of the page's own thread, in ms. */
function longestTasks(trace: Buffer) {
  const { traceEvents: events } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  const threads = events.filter(({ args }) => args?.name === 'CrRendererMain');
  const tasks = events.filter(
    ({ name, pid, tid }) =>
      name === 'RunTask' && threads.some((thread) => thread.pid === pid && thread.tid === tid),
  );
  const longest = (times: number[]) => Math.max(...times) / 1_000;
  return {
    work: longest(tasks.map(({ tdur = 0 }) => tdur)),
    clock: longest(tasks.map(({ dur = 0 }) => dur)),
  };
}

async function openList(page: Page, address: string): Promise<void> {
  const body = JSON.stringify({ count: RESTAURANTS });
  await fetch(`${address}/api/_control/restaurants`, { method: 'PUT', body });
  await page.goto(`${address}/?account=maya`);
  await page.getByTestId('order_on_home_page').or(page.getByLabel('order_on_home_page')).click();
  await page.getByText('Next').click();
  await page.getByText('Done').click();
  await page.getByText(/OPEN NOW$/).waitFor();
  await page.waitForTimeout(1_000);
}

/** From the first restaurant to the last. */
async function scrollThrough(page: Page): Promise<void> {
  await page.mouse.move(180, 500);
  const end = page.getByTestId('coming_soon_title_on_rlp');
  while (!(await end.isVisible())) {
    await page.mouse.wheel(0, STRIDE);
    await page.waitForTimeout(REST);
  }
}

/** The restaurant list with far more restaurants than any address has. */
export async function measureLongList(): Promise<readonly Measurement[]> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const server = await startServer(0, { isRelease: true });
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  page.setDefaultTimeout(FIRST_BUNDLE);
  await openList(page, server.address);
  const categories = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];
  await browser.startTracing(page, { categories });
  await scrollThrough(page);
  const { work, clock } = longestTasks(await browser.stopTracing());
  await browser.close();
  await server.close();
  const task = `longest task while ${RESTAURANTS} restaurants scroll by`;
  return [
    { name: `${task}, in ms of processor time`, value: work, limit: 50 },
    { name: `${task}, in ms by the clock`, value: clock },
  ];
}
