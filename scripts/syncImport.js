/** Babel plugin: turns `sync(import('./File'))` into `require('./File')`. See app/syncImport.d.ts. */
module.exports = ({ types }) => ({
  name: 'sync-import',
  visitor: {
    CallExpression(path) {
      const [argument] = path.node.arguments;
      if (types.isIdentifier(path.node.callee, { name: 'sync' }) && types.isImport(argument?.callee)) {
        path.replaceWith(types.callExpression(types.identifier('require'), argument.arguments));
      }
    },
  },
});
