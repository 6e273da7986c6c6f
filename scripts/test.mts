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
  { name: 'Tests', command: ['npx', 'jest', '--forceExit'], minutes: 8 },
  bundleStep,
  { name: 'Journeys', command: ['node', '--import', 'tsx', 'test/journeys/journeys.mts'], minutes: 5 },
]);
