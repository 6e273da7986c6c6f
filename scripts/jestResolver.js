const { existsSync } = require('node:fs');
const { join, resolve } = require('node:path');
const presetResolver = require('@react-native/jest-preset/jest/resolver.js');
const { resolveAlias } = require('./aliases');

const platformFolder = join(__dirname, '../app/platform');

/** Tests run without a phone, so they get the browser's form of each unit of the platform layer. */
const browserForm = (file) =>
  file?.startsWith(platformFolder) ? [`${file}.web.ts`, `${file}.web.tsx`].find(existsSync) : undefined;

module.exports = (request, options) => {
  const aliased = resolveAlias(request);
  const file = request.startsWith('.') ? resolve(options.basedir, request) : aliased;
  return browserForm(file) ?? presetResolver(aliased ?? request, options);
};
