/*
 * Reports statements that call an effect or a generator and drop the result. For each linted file,
 * the visitor first gathers the names of operations, from the top-level declarations and from what
 * imported files export, and then checks every statement that is only a call. What other files
 * export is read from disk once and kept in a map that all linted files share.
 */
import { existsSync, readFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { resolveAlias } from '../aliases.js';

const effects = new Set(['all', 'call', 'delay', 'fork', 'put', 'race', 'spawn']);
const functionTypes = new Set(['FunctionDeclaration', 'FunctionExpression', 'ArrowFunctionExpression']);

/** Generators, functions that pass another's operation on, and arrow functions such as `() => call(load)`. */
const givesOperation = (node) =>
  functionTypes.has(node?.type) &&
  (node.generator ||
    node.returnType?.typeAnnotation.typeName?.name === 'Operation' ||
    effects.has(node.body.callee?.name));

/**
 * Starts at the parent, so the node itself is not tested, and gives a falsy value when nothing
 * matches. The nearest match wins: for a `put()` in a callback inside a generator, that is the
 * callback.
 */
const enclosing = (node, isWanted) => {
  let parent = node.parent;
  while (parent && !isWanted(parent)) {
    parent = parent.parent;
  }
  return parent;
};

function isOperationOfThis(callee, statement) {
  if (callee.type !== 'MemberExpression' || callee.object.type !== 'ThisExpression') {
    return false;
  }
  // Only methods in the body of the nearest class count. Inherited ones are not found, and a field
  // that holds an arrow function is no MethodDefinition.
  const owner = enclosing(statement, (node) => node.type === 'ClassBody');
  return Boolean(
    owner?.body.some(
      (member) =>
        member.type === 'MethodDefinition' &&
        givesOperation(member.value) &&
        member.key.name === callee.property.name,
    ),
  );
}

const pathOf = (request, importer) =>
  request.startsWith('.') ? resolve(dirname(importer), request) : resolveAlias(request);

/** Path without its ending -> names of the generator functions that the file exports. Packages have no path here. */
const exportedGenerators = new Map([[undefined, new Set()]]);

function generatorsOf(path) {
  // The undefined key ends the search for packages here, before `path + ending` could name a file
  // "undefined.ts".
  const known = exportedGenerators.get(path);
  if (known) return known;
  const names = new Set();
  // Stored while still empty, so that two files that export from each other end the recursion
  // instead of calling back and forth for ever.
  exportedGenerators.set(path, names);
  const file = ['.ts', '.tsx', '/index.ts'].map((ending) => path + ending).find(existsSync);
  if (!file) return names;

  const text = readFileSync(file, 'utf8');
  for (const [, name] of text.matchAll(/^export function\* ?(\w+)/gm)) names.add(name);
  // A front door passes on what other files define, sometimes under another name.
  for (const [, list, request] of text.matchAll(/^export \{([^}]*)\} from '([^']+)'/gm)) {
    // Resolved from `file`, not `path`: for `cart/index.ts`, './saga' must become `cart/saga`,
    // while `path` would lead to a `saga` beside `cart`.
    const passedOn = generatorsOf(pathOf(request, file));
    for (const entry of list.split(',')) {
      // `refreshOrders as refresh` is looked up as `refreshOrders` and kept as `refresh`; a plain
      // entry serves as both.
      const [name, alias = name] = entry.trim().split(' as ');
      if (passedOn.has(name)) names.add(alias);
    }
  }
  return names;
}

/** A bare `put(...)`, `this.operation()` or `refreshOrders()` builds an effect or operation and drops it: nothing happens. */
export const forgottenYield = {
  meta: { type: 'problem', docs: { description: 'effects and operations need yield or yield*' } },
  create: (context) => {
    const operations = new Set();
    return {
      ImportDeclaration({ source, specifiers }) {
        const exported = generatorsOf(pathOf(source.value, context.filename));
        for (const { imported, local } of specifiers) {
          // Default and namespace imports have no `imported` name and so never match.
          if (exported.has(imported?.name)) operations.add(local.name);
        }
      },
      Program({ body }) {
        // Functions may be called above the place where they are declared.
        for (const statement of body) {
          const declaration = statement.declaration ?? statement;
          if (givesOperation(declaration)) operations.add(declaration.id?.name);
          for (const { id, init } of declaration.declarations ?? []) {
            if (givesOperation(init)) operations.add(id.name);
          }
        }
      },
      ExpressionStatement(statement) {
        const { expression } = statement;
        if (expression.type !== 'CallExpression') {
          return;
        }
        const { callee } = expression;
        const isOperation = callee.type === 'Identifier' && operations.has(callee.name);
        const around = enclosing(statement, (node) => functionTypes.has(node.type));
        const isEffect = callee.type === 'Identifier' && effects.has(callee.name);
        // Known operations are reported anywhere. Effects and methods of `this` count only
        // directly inside a generator, since they are matched by name alone.
        if (isOperation || (around?.generator && (isEffect || isOperationOfThis(callee, statement)))) {
          context.report({ node: statement, message: 'This does nothing without yield or yield*.' });
        }
      },
    };
  },
};
