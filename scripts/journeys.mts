// Runs the journeys of test/journeys, or of the files there whose path contains one of the arguments.
import { readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { after, describe, test } from 'node:test';
import { chromium } from 'playwright-core';
import type * as JourneySupport from '../test/support/journey.ts';
import { findChromium } from './chromium.ts';
import { prebuildApp } from './server/journeyServer.ts';
import { startServer } from './server/server.ts';

const AT_A_TIME = 4;
const JOURNEY_TIMEOUT = 240_000;

const names = process.argv.slice(2);
const files = readdirSync('test/journeys', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && (names.length === 0 || names.some((name) => file.includes(name))))
  .toSorted();

// The journey files load as CommonJS; an `import` here could give a second, empty list of journeys.
const require = createRequire(import.meta.url);
const { journeys, runJourney }: typeof JourneySupport = require('../test/support/journey.ts');
files.forEach((file) => require(`../test/journeys/${file}`));
if (journeys.length === 0) {
  console.error(`No journey in test/journeys matches "${names.join(' ')}".`);
  process.exit(1);
}

const runningMetro = process.env.JOURNEY_METRO;
const metro = runningMetro ? { address: runningMetro, close: async () => {} } : await startServer(0);
const app = await prebuildApp(metro.address);
const browser = await chromium.launch({ executablePath: findChromium() });

void describe('journeys', { concurrency: AT_A_TIME }, () => {
  for (const journey of journeys) {
    void test(journey.name, { timeout: JOURNEY_TIMEOUT }, () => runJourney(journey, browser, app));
  }
  after(async () => {
    await browser.close();
    await metro.close();
  });
});
