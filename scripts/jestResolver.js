const { existsSync } = require('node:fs');
const { dirname, join, resolve } = require('node:path');
const presetResolver = require('@react-native/jest-preset/jest/resolver.js');

const platformFolder = join(__dirname, '../app/platform');

/** No phone answers in tests, so they get the browser's form of each unit of the platform layer. */
function browserForm(request, folder) {
  const file = resolve(folder, request);
  if (!request.startsWith('.') || dirname(file) !== platformFolder) {
    return undefined;
  }
  return [`${file}.web.ts`, `${file}.web.tsx`].find(existsSync);
}

module.exports = (request, options) =>
  browserForm(request, options.basedir) ?? presetResolver(request, options);
