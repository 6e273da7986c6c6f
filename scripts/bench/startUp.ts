import { type Browser, chromium } from 'playwright-core';
import { findChromium } from '../chromium.ts';
import { startServer } from '../server/server.ts';
import type { Measurement } from './framework.ts';

const RUNS = 9;
const FIRST_BUNDLE = 120_000;

const pages = { '/': 'index.ts', '/empty': 'scripts/bench/emptyApp.tsx' };

// Texts, since the compiler adds calls of its own to functions, which the page doesn't know.
const hasContent = `document.querySelector('#root')?.textContent?.trim()`;
const noteFirstContent = `new MutationObserver(() => {
  if (${hasContent}) window.firstContentAt ??= performance.now();
}).observe(document, { childList: true, characterData: true, subtree: true })`;
const initialisedModules = `[...__r.getModules().values()].filter(({ isInitialized }) => isInitialized).length`;

const median = (values: number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0;

/** Milliseconds from opening the page until its first screen shows something, on a fresh phone. */
async function timeToFirstScreen(browser: Browser, address: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  page.setDefaultTimeout(FIRST_BUNDLE);
  // The page notes the moment itself: asking it from here would add the same delay to both apps, and hide a part of
  // the difference.
  await page.addInitScript(noteFirstContent);
  await page.goto(address);
  const firstContentAt = await page.waitForFunction<number>('window.firstContentAt');
  const time = await firstContentAt.jsonValue();
  await context.close();
  return time;
}

async function countStartModules(browser: Browser): Promise<number> {
  const server = await startServer(0, { pages });
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  await page.goto(server.address);
  await page.waitForFunction(hasContent);
  const count = await page.evaluate<number>(initialisedModules);
  await page.close();
  await server.close();
  return count;
}

/** Start-up to the first screen beside an app with the same navigator and nothing else. */
export async function measureStartUp(): Promise<readonly Measurement[]> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const server = await startServer(0, { pages, isRelease: true });
  const times: Record<keyof typeof pages, number[]> = { '/': [], '/empty': [] };
  // The first round warms the browser and doesn't count.
  for (let run = 0; run <= RUNS; run += 1) {
    for (const path of ['/', '/empty'] as const) {
      const time = await timeToFirstScreen(browser, server.address + path);
      if (run > 0) {
        times[path].push(time);
      }
    }
  }
  await server.close();
  const modules = await countStartModules(browser);
  await browser.close();

  const [app, empty] = [median(times['/']), median(times['/empty'])];
  return [
    { name: 'start to the first screen, in ms', value: app },
    { name: 'the same of an empty app with the same navigator, in ms', value: empty },
    { name: 'start-up, as a multiple of the empty app', value: app / empty, limit: 1.3 },
    { name: 'modules evaluated until the first screen', value: modules },
  ];
}
