const { version } = require('@babel/runtime/package.json');

/** Browsers run classes and asynchronous functions as they are written, and read a smaller script sooner. */
const forBrowsers = {
  unstable_transformProfile: 'hermes-stable',
  customTransformOptions: { unstable_preserveAsync: true },
  // In development this profile would also rewrite loops, for the sake of a phone's debugger.
  dev: false,
};

module.exports = (api) => {
  const isForBrowsers = api.caller((caller) => caller?.platform === 'web');
  const options = {
    // Without the version, newer helpers are copied into every file that needs them.
    enableBabelRuntime: version,
    ...(isForBrowsers && forBrowsers),
  };
  return {
    presets: [['module:@react-native/babel-preset', options]],
    plugins: [
      ['@babel/plugin-proposal-decorators', { version: '2023-11' }],
      '@babel/plugin-transform-class-static-block',
      ['@babel/plugin-transform-class-properties', { loose: true }],
      ['@babel/plugin-transform-private-methods', { loose: true }],
      ['@babel/plugin-transform-private-property-in-object', { loose: true }],
    ],
  };
};
