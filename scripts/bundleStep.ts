import type { Step } from './steps.ts';

/** Makes the three bundles and prints their sizes. */
export const bundleStep: Step = {
  name: 'Bundles',
  command: ['node', '--import', 'tsx', 'scripts/bundle.mts'],
  minutes: 15,
};
