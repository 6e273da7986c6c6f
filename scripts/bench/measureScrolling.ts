import type { Locator, Page } from 'playwright-core';
import type { Measurement } from './framework.ts';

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

/** A list's footer is rendered long before it comes into view. */
async function isOnScreen(element: Locator): Promise<boolean> {
  const box = (await element.isVisible()) ? await element.boundingBox() : null;
  return !!box && box.y < (element.page().viewportSize()?.height ?? 0);
}

async function scrollTo(end: Locator): Promise<void> {
  const { mouse } = end.page();
  await mouse.move(180, 500);
  while (!(await isOnScreen(end))) {
    await mouse.wheel(0, STRIDE);
    await end.page().waitForTimeout(REST);
  }
}

/** Times the page's tasks while something is done on it; `during` ends the measurements' names. */
export async function measureTasks(
  page: Page,
  during: string,
  interact: () => Promise<void>,
): Promise<readonly Measurement[]> {
  const browser = page.context().browser();
  if (!browser) throw new Error('Only a browser of its own can trace a page');
  const categories = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];
  await browser.startTracing(page, { categories });
  await interact();
  const { work, clock } = longestTasks(await browser.stopTracing());
  return [
    { name: `longest task while ${during}, in ms of processor time`, value: work, limit: 50 },
    { name: `longest task while ${during}, in ms by the clock`, value: clock },
  ];
}

/** Scrolls a list that is drawn only in part from its first row to its last, and times the page's tasks. */
export const measureScrolling = (rows: string, end: Locator): Promise<readonly Measurement[]> =>
  measureTasks(end.page(), `${rows} scroll by`, () => scrollTo(end));
