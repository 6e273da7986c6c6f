/** Tests start at noon on a Tuesday, when the restaurants are open, whatever the real time is. */
const TEST_TIME = new Date(2026, 4, 12, 12).getTime();

module.exports = {
  preset: '@react-native/jest-preset',
  resolver: './scripts/jestResolver.js',
  testEnvironment: './test/support/StopAtFirstFailure.js',
  roots: ['<rootDir>/app', '<rootDir>/backend', '<rootDir>/scripts', '<rootDir>/test/support'],
  setupFiles: [
    'react-native-gesture-handler/jestSetup',
    '@shopify/flash-list/jestSetup',
    './scripts/jestSetup.js',
  ],
  setupFilesAfterEnv: ['./test/support/failOnUnhandledActions.ts', './test/support/everyTest.ts'],
  globals: { TEST_TIME },
  fakeTimers: { now: TEST_TIME },
  transformIgnorePatterns: [],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  // With an empty cache, the first test of a file also waits while its screens are compiled.
  testTimeout: 120_000,
  // A worker keeps the memory of every file that it has run, and the bundles are built beside the tests.
  workerIdleMemoryLimit: '2GB',
  maxWorkers: '75%',
};
