import { type Browser, type BrowserContextOptions, chromium } from 'playwright-core';
import { findChromium } from '../chromium.ts';
import { startServer } from '../server/server.ts';
import type { Measurement } from './framework.ts';

const RUNS = 15;
const FIRST_BUNDLE = 120_000;
const LIMIT = 1.3;

/**
 * A browser under remote control records stack traces, and for their positions parses the whole script a second
 * time after its first line. Neither a phone nor a customer's browser does; with this they come from the first parse.
 */
const PARSE_ONCE = '--js-flags=--no-enable-lazy-source-positions';

const pages = { '/': 'index.ts', '/empty': 'scripts/bench/emptyApp.tsx' };
const viewport = { width: 375, height: 812 };

// Texts, since the compiler adds calls of its own to functions, which the page doesn't know.
const hasContent = `document.querySelector('#root')?.textContent?.trim()`;
const noteMoments = `new MutationObserver(() => {
  if (${hasContent}) window.firstContentAt ??= performance.now();
  if (${hasContent} && !document.querySelector('#splash')) window.uncoveredAt ??= performance.now();
}).observe(document, { childList: true, characterData: true, subtree: true })`;
// The bundler's own first statement notes the time.
const readMoments = `window.uncoveredAt && {
  firstLine: __BUNDLE_START_TIME__ - performance.timeOrigin,
  firstContent: firstContentAt,
  uncovered: uncoveredAt,
}`;
const initialisedModules = `[...__r.getModules().values()].filter(({ isInitialized }) => isInitialized).length`;

/** In milliseconds since the page was opened. */
interface Moments {
  /** The script is fetched and parsed, which a phone with its bytecode is spared. */
  firstLine: number;
  firstContent: number;
  /** The splash screen is gone too. */
  uncovered: number;
}

type Stores = BrowserContextOptions['storageState'];

const median = (values: number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0;

async function timeStart(browser: Browser, address: string, storageState?: Stores): Promise<Moments> {
  const page = await browser.newPage({ viewport, storageState });
  page.setDefaultTimeout(FIRST_BUNDLE);
  // The page notes the moments itself: asking it from here would add the same delay to both apps, and hide a part of
  // the difference.
  await page.addInitScript(noteMoments);
  await page.goto(address);
  const moments = await (await page.waitForFunction<Moments>(readMoments)).jsonValue();
  await page.close();
  return moments;
}

/** What the phone of a signed-in customer holds after a visit. */
async function storesAfterVisit(browser: Browser, address: string): Promise<Stores> {
  const page = await browser.newPage({ viewport });
  await page.goto(`${address}/?account=maya`, { waitUntil: 'networkidle', timeout: FIRST_BUNDLE });
  await page.getByTestId('HOME_PAGE').waitFor();
  const stores = await page.context().storageState();
  await page.close();
  return stores;
}

async function countStartModules(): Promise<number> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const server = await startServer(0, { pages });
  const page = await browser.newPage({ viewport });
  page.setDefaultTimeout(FIRST_BUNDLE);
  await page.goto(server.address);
  await page.waitForFunction(hasContent);
  const count = await page.evaluate<number>(initialisedModules);
  await browser.close();
  await server.close();
  return count;
}

const fromOpening = (starts: Moments[]) => median(starts.map(({ firstContent }) => firstContent));

const fromFirstLine = (starts: Moments[], until: keyof Moments = 'firstContent') =>
  median(starts.map((moments) => moments[until] - moments.firstLine));

const compareScripts = (who: string, starts: Moments[], empty: Moments[]): Measurement[] => [
  { name: `the same for ${who}, in ms`, value: fromFirstLine(starts) },
  {
    name: '  as a multiple of the empty app',
    value: fromFirstLine(starts) / fromFirstLine(empty),
    limit: LIMIT,
  },
  { name: '  until the splash screen is gone, in ms', value: fromFirstLine(starts, 'uncovered') },
];

/** What a browser pays: the script is fetched and parsed too. */
async function measureFromOpening(address: string): Promise<Measurement[]> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const [fresh, empty]: [Moments[], Moments[]] = [[], []];
  for (let run = 0; run < RUNS; run += 1) {
    fresh.push(await timeStart(browser, address));
    empty.push(await timeStart(browser, `${address}/empty`));
  }
  await browser.close();
  const [app, bare] = [fromOpening(fresh), fromOpening(empty)];
  return [
    { name: 'start to the first screen, in ms', value: app },
    { name: 'the same of an empty app with the same navigator, in ms', value: bare },
    { name: 'start-up, as a multiple of the empty app', value: app / bare, limit: LIMIT },
  ];
}

/** What a phone pays. */
async function measureFromFirstLine(address: string): Promise<Measurement[]> {
  const browser = await chromium.launch({ executablePath: findChromium(), args: [PARSE_ONCE] });
  const stores = await storesAfterVisit(browser, address);
  const [empty, fresh, returning]: [Moments[], Moments[], Moments[]] = [[], [], []];
  for (let run = 0; run < RUNS; run += 1) {
    empty.push(await timeStart(browser, `${address}/empty`));
    fresh.push(await timeStart(browser, address));
    returning.push(await timeStart(browser, address, stores));
  }
  await browser.close();
  return [
    { name: "the script's first line to the empty app's first screen, in ms", value: fromFirstLine(empty) },
    ...compareScripts('a new customer', fresh, empty),
    ...compareScripts('a returning customer', returning, empty),
  ];
}

/** Start-up to the first screen beside an app with the same navigator and nothing else. */
export async function measureStartUp(): Promise<readonly Measurement[]> {
  const { address, close } = await startServer(0, { pages, isRelease: true });
  const times = [...(await measureFromOpening(address)), ...(await measureFromFirstLine(address))];
  await close();
  return [...times, { name: 'modules evaluated until the first screen', value: await countStartModules() }];
}
