const LATER = /\.(webp|png|json)$/;

/** Tables of pictures and animations look each one up when it is first shown: the start needs few. */
const lazyTables = ({ types: t }) => ({
  visitor: {
    ObjectProperty(path) {
      const { key, value, computed } = path.node;
      if (
        t.isCallExpression(value) &&
        t.isIdentifier(value.callee, { name: 'require' }) &&
        LATER.test(value.arguments[0]?.value)
      ) {
        const body = t.blockStatement([t.returnStatement(value)]);
        path.replaceWith(t.objectMethod('get', key, [], body, computed));
      }
    },
  },
});

const worklets = require('react-native-worklets/plugin');

/** It writes into its options with each file, and by those Jest looks for what it has translated before. */
const tidyWorklets = (api) => {
  const plugin = worklets(api);
  return {
    ...plugin,
    pre(file) {
      this.opts = { ...this.opts };
      plugin.pre.call(this, file);
    },
  };
};

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    plugins: [
      lazyTables,
      // A browser has no second thread for movements, so it needs no copy of their code as text.
      [tidyWorklets, { omitNativeOnlyData: isWeb }],
    ],
  };
};
