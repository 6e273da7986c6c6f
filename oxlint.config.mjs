/**
 * Lint rules for the whole repository, with the app's access to the phone confined to one folder.
 * This list names the React Native exports that app code may not import, and the pattern below it
 * does the same for native packages. Both take effect through the override for app files, and the
 * last override lifts them again for app/platform and for tests.
 */
const phoneOnly = {
  name: 'react-native',
  importNames: [
    'Alert',
    'AppRegistry',
    'AppState',
    'BackHandler',
    'DeviceEventEmitter',
    'Keyboard',
    'Linking',
    'NativeEventEmitter',
    'NativeModules',
    'PermissionsAndroid',
    'Platform',
    'TurboModuleRegistry',
    'Vibration',
  ],
  message: 'Reach the phone through app/platform.',
};

/**
 * Matched against the import's name from start to end: 'react-native-video' is caught, while
 * 'react-native-video-player' is not.
 */
const nativePackages = {
  regex:
    '^(react-native-(mmkv|nitro-modules|device-info|permissions|webview|video|date-picker|get-random-values)|@react-native-(community|clipboard)/.*|@rnmapbox/maps|@d11/.*|lottie-.*)$',
  message: 'Reach native libraries through app/platform.',
};

/**
 * Where several overrides match a file, the later one wins, so the exemption for app/platform must
 * stay below the ban for app files. Placed above it, the platform folder couldn't import what it
 * wraps.
 */
export default {
  plugins: ['typescript', 'import', 'react', 'unicorn', 'oxc'],
  jsPlugins: ['./scripts/lint/plugin.mjs'],
  ignorePatterns: ['build', 'node_modules'],
  categories: { correctness: 'error' },
  rules: {
    'import/no-cycle': ['error', { ignoreTypes: true }],
    'typescript/no-explicit-any': 'error',
    'typescript/no-floating-promises': 'error',
    'typescript/unbound-method': ['error', { ignoreStatic: true }],
    'typescript/consistent-type-imports': 'error',
    'react/rules-of-hooks': 'error',
    'no-console': 'error',
    'prefer-const': 'error',
    eqeqeq: ['error', 'always', { null: 'ignore' }],
    'require-yield': 'off',
    'tolvik/forgotten-yield': 'error',
    'tolvik/touchable-role': 'error',
  },
  overrides: [
    {
      files: ['app/**'],
      rules: {
        'tolvik/imports': 'error',
        // The browser's types, which the twins need, declare it; Hermes doesn't have it.
        'no-restricted-globals': ['error', 'structuredClone'],
        'no-restricted-imports': ['error', { paths: [phoneOnly], patterns: [nativePackages] }],
      },
    },
    { files: ['*.js', 'backend/**', 'scripts/**', 'test/**'], rules: { 'no-console': 'off' } },
    { files: ['**/*.js'], rules: { 'typescript/unbound-method': 'off' } },
    { files: ['app/platform/**', '**/*.test.{ts,tsx}'], rules: { 'no-restricted-imports': 'off' } },
  ],
};
