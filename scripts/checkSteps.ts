import type { Step } from './steps.ts';

export const checkSteps: readonly Step[] = [
  { name: 'Formatting', command: ['npx', 'oxfmt', '--check', '.'], minutes: 1 },
  {
    name: 'Lint',
    command: [
      'npx',
      'oxlint',
      '-c',
      'oxlint.config.mjs',
      '--type-aware',
      '--deny-warnings',
      '--report-unused-disable-directives',
      '.',
    ],
    minutes: 2,
  },
  { name: 'Types', command: ['npx', 'tsc', '-p', '.'], minutes: 2 },
  { name: 'Built-ins of Hermes', command: ['npx', 'tsc', '-p', 'tsconfig.hermes.json'], minutes: 2 },
];
