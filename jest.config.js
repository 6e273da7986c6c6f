module.exports = {
  preset: '@react-native/jest-preset',
  resolver: './scripts/jestResolver.js',
  roots: ['<rootDir>/app', '<rootDir>/backend', '<rootDir>/scripts'],
  setupFiles: [
    'react-native-gesture-handler/jestSetup',
    '@shopify/flash-list/jestSetup',
    './scripts/jestSetup.js',
  ],
  transformIgnorePatterns: [],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testTimeout: 20_000,
};
