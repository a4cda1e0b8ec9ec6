/**
 * Babel plugin that turns `import()` into `require()`. On phones all code is in one bundle, so
 * `import()` has nothing to download.
 */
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
