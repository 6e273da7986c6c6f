import { bundleStep } from './bundleStep.ts';
import { checkSteps } from './checkSteps.ts';
import { findChromium } from './chromium.ts';
import { runSteps } from './steps.ts';

const chromium = findChromium();
if (!chromium) {
  console.error(
    'npm test needs a Chromium: install one (Debian: apt-get install chromium) or set CHROMIUM to its path.',
  );
  process.exit(1);
}
process.env.CHROMIUM = chromium;

// Rendering makes much short-lived garbage; with Node's small default, collecting it takes a quarter of the time.
const jest = ['node', '--max-semi-space-size=128', 'node_modules/jest/bin/jest.js'] as const;

await runSteps([
  ...checkSteps,
  [{ name: 'Tests', command: jest, minutes: 20 }, bundleStep],
  { name: 'Journeys', command: ['node', '--import', 'tsx', 'scripts/journeys.mts'], minutes: 12 },
]);
