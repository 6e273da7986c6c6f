import type { Page } from 'playwright-core';

/** Something that a page's own thread did, or one of its marks. Times are in microseconds. */
interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** By the clock; on a busy machine the duration counts the wait for a processor too. */
  ts: number;
  dur?: number;
  /** By the processor's time that the thread has used. */
  tts: number;
  tdur?: number;
  args?: { name?: string; data?: { message?: string } };
}

export type Trace = readonly TraceEvent[];

/** Records what the pages' own threads do meanwhile. */
export async function trace(page: Page, interact: () => Promise<void>): Promise<Trace> {
  const browser = page.context().browser();
  if (!browser) throw new Error('Only a browser of its own can trace a page');
  const categories = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];
  await browser.startTracing(page, { categories });
  await interact();
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as {
    traceEvents: TraceEvent[];
  };
  const threads = traceEvents.filter(({ args }) => args?.name === 'CrRendererMain');
  return traceEvents.filter(({ pid, tid }) =>
    threads.some((thread) => thread.pid === pid && thread.tid === tid),
  );
}

/** The longest task, in ms. */
export function longestTask(events: Trace, time: 'dur' | 'tdur'): number {
  const tasks = events.filter(({ name }) => name === 'RunTask');
  return Math.max(...tasks.map((task) => task[time] ?? 0)) / 1_000;
}

/** The moment at which the page called `console.timeStamp` with this text. */
export function markIn(events: Trace, text: string): TraceEvent {
  const mark = events.find(({ name, args }) => name === 'TimeStamp' && args?.data?.message === text);
  if (!mark) throw new Error(`The page has no mark "${text}"`);
  return mark;
}
