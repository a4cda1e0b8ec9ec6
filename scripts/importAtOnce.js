/** A phone's code lies in one bundle, where `import()` finds at once what it asks for. */
module.exports = ({ template, types: t }) => ({
  visitor: {
    CallExpression(path) {
      const {
        callee,
        arguments: [module],
      } = path.node;
      if (t.isImport(callee)) {
        path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${module}))`);
      }
    },
  },
});
