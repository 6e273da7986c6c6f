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

await runSteps([
  ...checkSteps,
  [{ name: 'Tests', command: ['npx', 'jest', '--forceExit'], minutes: 15 }, bundleStep],
  { name: 'Journeys', command: ['node', '--import', 'tsx', 'scripts/journeys.mts'], minutes: 12 },
]);
