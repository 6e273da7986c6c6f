const { join } = require('node:path');
const { paths } = require('../tsconfig.json').compilerOptions;

const aliases = Object.entries(paths).map(([alias, [folder]]) => ({
  prefix: alias.replace('*', ''),
  folder: join(__dirname, '..', folder.replace('*', '')),
}));

/** The absolute path behind an import such as `@/shared/Color`; undefined for any other import. */
exports.resolveAlias = (request) => {
  const alias = aliases.find(({ prefix }) => request.startsWith(prefix));
  return alias && join(alias.folder, request.slice(alias.prefix.length));
};
