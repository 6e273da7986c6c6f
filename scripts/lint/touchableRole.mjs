/** `TouchableOpacity` takes `role` by its types and in the browser, but drops it on phones. */
export const touchableRole = {
  meta: { type: 'problem', docs: { description: 'touchables need accessibilityRole' } },
  create: (context) => ({
    JSXAttribute(attribute) {
      if (attribute.name.name === 'role' && attribute.parent.name.name?.startsWith('Touchable')) {
        context.report({ node: attribute, message: 'Phones drop this; write accessibilityRole.' });
      }
    },
  }),
};
