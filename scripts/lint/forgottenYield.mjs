const effects = new Set(['all', 'call', 'delay', 'fork', 'put', 'race', 'spawn']);
const functionTypes = new Set(['FunctionDeclaration', 'FunctionExpression', 'ArrowFunctionExpression']);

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
  const owner = enclosing(statement, (node) => node.type === 'ClassBody');
  return Boolean(
    owner?.body.some(
      (member) =>
        member.type === 'MethodDefinition' &&
        member.value.generator &&
        member.key.name === callee.property.name,
    ),
  );
}

/** A bare `put(...)` or `this.operation()` in a generator builds the effect and drops it: nothing happens. */
export const forgottenYield = {
  meta: { type: 'problem', docs: { description: 'effects and operations need yield or yield*' } },
  create: (context) => ({
    ExpressionStatement(statement) {
      const { expression } = statement;
      if (expression.type !== 'CallExpression') {
        return;
      }
      const around = enclosing(statement, (node) => functionTypes.has(node.type));
      if (!around?.generator) {
        return;
      }
      const { callee } = expression;
      const isEffect = callee.type === 'Identifier' && effects.has(callee.name);
      if (isEffect || isOperationOfThis(callee, statement)) {
        context.report({ node: statement, message: 'This does nothing without yield or yield*.' });
      }
    },
  }),
};
