/**
 * Configures Metro for iOS, Android and the web. Imports first lose their alias, then, for the web
 * alone, React Native gives way to its web counterpart. The text of babel.config.js serves as the
 * cache version, so editing it discards the transforms cached under the old one.
 */
const { readFileSync } = require('node:fs');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');
const { resolveAlias } = require('./scripts/aliases');

const webForms = {
  'react-native': 'react-native-web',
  '@react-native/assets-registry/registry': 'react-native-web/dist/modules/AssetRegistry',
};

function resolveRequest(context, request, platform) {
  const name = resolveAlias(request) ?? request;
  if (platform !== 'web') {
    return context.resolveRequest(context, name, platform);
  }
  const browserContext = {
    ...context,
    preferNativePlatform: false,
    mainFields: ['browser', 'module', 'main'],
  };
  // The lookup needs the whole name: 'react-native' is replaced, but a deeper path such as
  // 'react-native/Libraries/x' passes through unchanged.
  return context.resolveRequest(browserContext, webForms[name] ?? name, platform);
}

/** Progress bars would bury what matters; failures are all that a developer needs to read. */
const reporter = {
  update({ type, error }) {
    if (type === 'bundling_error') {
      console.error(error.message);
    }
  },
};

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  cacheVersion: readFileSync(`${__dirname}/babel.config.js`, 'utf8'),
  reporter,
  resolver: { platforms: ['ios', 'android', 'web'], resolveRequest },
  transformer: {
    // Inline requires put off evaluating a module until its first use.
    getTransformOptions: async () => ({
      transform: { experimentalImportSupport: false, inlineRequires: true },
    }),
  },
});
