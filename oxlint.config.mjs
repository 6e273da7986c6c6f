// Each override replaces the import rules of an earlier one, so every list here is made whole.
const layers = ['platform', 'framework', 'shared', 'analytics', 'service', 'component', 'module', 'shell'];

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

const nativePackages = {
  regex:
    '^(react-native-(mmkv|nitro-modules|device-info|permissions|webview|video|date-picker|get-random-values)|@react-native-(community|clipboard)/.*|@rnmapbox/maps|@d11/.*|lottie-.*)$',
  message: 'Reach native libraries through app/platform.',
};

const above = (layer) => {
  const higher = layers.slice(layers.indexOf(layer) + 1);
  const collected = higher.includes('module') ? [...higher, 'utils'] : higher;
  return collected.length === 0
    ? []
    : [
        {
          regex: `^(\\.\\./)+(${collected.join('|')})(/|$)`,
          allowTypeImports: true,
          message: `${layer} stands below this layer.`,
        },
      ];
};

const importRule = (patterns, paths = [phoneOnly]) => ['error', { paths, patterns }];

const layerOverride = (layer) => ({
  files: [`app/${layer}/**/*.{ts,tsx}`],
  rules: {
    'no-restricted-imports':
      layer === 'platform' ? importRule(above(layer), []) : importRule([...above(layer), nativePackages]),
  },
});

/** Another feature is entered by its index.ts only; `depth` counts the folders below the feature's own. */
const frontDoorOverride = (depth) => ({
  files: [`app/module/*/${'*/'.repeat(depth)}*.{ts,tsx}`],
  rules: {
    'no-restricted-imports': importRule([
      ...above('module'),
      nativePackages,
      {
        regex: `^${'\\.\\./'.repeat(depth + 1)}[^./][^/]*/`,
        allowTypeImports: true,
        message: "Use the other feature's index.ts.",
      },
    ]),
  },
});

export default {
  plugins: ['typescript', 'import', 'react', 'unicorn', 'oxc'],
  jsPlugins: ['./scripts/lint/forgottenYield.mjs'],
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
  },
  overrides: [
    ...layers.map(layerOverride),
    ...[0, 1, 2, 3].map(frontDoorOverride),
    { files: ['*.js', 'backend/**', 'scripts/**', 'test/**'], rules: { 'no-console': 'off' } },
    { files: ['**/*.js'], rules: { 'typescript/unbound-method': 'off' } },
    { files: ['**/*.test.{ts,tsx}'], rules: { 'no-restricted-imports': 'off' } },
  ],
};
