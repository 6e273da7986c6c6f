/*
 * Checks each import between files of the app against an order of layers and a way of writing
 * paths. The visitor hands every request to `problemOf`, which turns importer and target into a
 * layer and a feature, compares the two, and returns the first broken rule as a message or
 * undefined. Requests that lead outside the app folder pass.
 */
import { dirname, relative, resolve, sep } from 'node:path';
import { resolveAlias } from '../aliases.js';

const appFolder = resolveAlias('@/');

/** Lowest first. The utility hub collects from the features too; resources import nothing. */
const layers = [
  'resources',
  'platform',
  'framework',
  'shared',
  'analytics',
  'service',
  'component',
  'module',
  'utils',
  'shell',
];

/** The layer and feature of a path, and what lies below them. */
function placeOf(path) {
  // `module/cart/view/Row` gives layer `module`, feature `cart` and isInside true. `module/cart`
  // gives isInside false, because `shift` has taken the feature out of `rest`: that is the front
  // door.
  const [first, ...rest] = relative(appFolder, path).split(sep);
  const layer = first.replace(/\.ts$/, '');
  const feature = layer === 'module' ? rest.shift() : undefined;
  return { layer, feature, isInside: rest.length > 0 };
}

const isTest = (file) => /\.test\.tsx?$/.test(file);

function problemOf({ file, request, isType }) {
  const isRelative = request.startsWith('.');
  const path = isRelative ? resolve(dirname(file), request) : resolveAlias(request);
  if (!path?.startsWith(appFolder)) return undefined;
  const [from, to] = [placeOf(file), placeOf(path)];
  // Outside `module` both features are undefined, so a whole layer such as `shared` counts as one
  // inside.
  const staysInside = from.layer === to.layer && from.feature === to.feature;
  if (staysInside) return isRelative ? undefined : 'An import inside a feature or layer is relative.';
  if (isRelative) return 'An import that leaves its feature or layer starts with "@/".';
  // The rules above on relative paths hold for types and tests too; those below do not.
  if (isType || isTest(file)) return undefined;
  // The slice includes the importer's own layer, since one feature may import another. `platform`
  // may thus reach `resources` and `platform`.
  if (!layers.slice(0, layers.indexOf(from.layer) + 1).includes(to.layer)) {
    return `${from.layer} may import values only from the layers below it.`;
  }
  if (to.layer === 'framework' && to.isInside) return 'Import the framework from "@/framework".';
  if (from.feature && to.feature && to.isInside) return `Use the front door: "@/module/${to.feature}".`;
  return undefined;
}

const hasOnlyTypes = ({ importKind, exportKind, specifiers = [] }) =>
  (importKind ?? exportKind) === 'type' ||
  (specifiers.length > 0 && specifiers.every((one) => (one.importKind ?? one.exportKind) === 'type'));

/** Who may import whom inside `app/`, by `import`, `export ... from` and `require` alike. */
export const imports = {
  meta: { type: 'problem', docs: { description: 'layers and front doors' } },
  create(context) {
    const check = (source, isType) => {
      // Skips exports without `from`, and a `require` whose argument is no string literal.
      if (typeof source?.value !== 'string') return;
      const message = problemOf({ file: context.filename, request: source.value, isType });
      if (message) context.report({ node: source, message });
    };
    const checkDeclaration = (node) => check(node.source, hasOnlyTypes(node));
    return {
      ImportDeclaration: checkDeclaration,
      ExportNamedDeclaration: checkDeclaration,
      ExportAllDeclaration: checkDeclaration,
      ImportExpression: ({ source }) => check(source, false),
      CallExpression(node) {
        if (node.callee.name !== 'require') return;
        check(node.arguments[0], false);
        if (!isTest(context.filename) && placeOf(context.filename).layer !== 'resources') {
          context.report({ node, message: "Write sync(import('...')), which is type-checked." });
        }
      },
    };
  },
};
