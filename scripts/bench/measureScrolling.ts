import type { Locator, Page } from 'playwright-core';
import type { Measurement } from './framework.ts';
import { longestTask, trace } from './trace.ts';

/** A quick customer's finger: pixels for each frame or so. */
const STRIDE = 900;
const REST = 40;
/** Far more than the longest list takes. */
const MOST_STRIDES = 1_000;

/** A list's footer is rendered long before it comes into view. */
async function isOnScreen(element: Locator): Promise<boolean> {
  const box = (await element.isVisible()) ? await element.boundingBox() : null;
  return !!box && box.y < (element.page().viewportSize()?.height ?? 0);
}

async function scrollTo(end: Locator): Promise<void> {
  const { mouse } = end.page();
  await mouse.move(180, 500);
  for (let strides = 0; !(await isOnScreen(end)); strides += 1) {
    if (strides === MOST_STRIDES) throw new Error("The list's end never comes into view");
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
  const events = await trace(page, interact);
  return [
    {
      name: `longest task while ${during}, in ms of processor time`,
      value: longestTask(events, 'tdur'),
      limit: 50,
    },
    { name: `longest task while ${during}, in ms by the clock`, value: longestTask(events, 'dur') },
  ];
}

/** Scrolls a list that is rendered only in part from its first row to its last, and times the page's tasks. */
export const measureScrolling = (rows: string, end: Locator): Promise<readonly Measurement[]> =>
  measureTasks(end.page(), `${rows} scroll by`, () => scrollTo(end));
