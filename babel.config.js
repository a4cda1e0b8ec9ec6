/**
 * Phones run animations on a second thread, which receives its functions as source text. Browsers have
 * no such thread, so the text is left out there.
 */
const workletsInBrowser = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { worklets: false } }]],
    plugins: isWeb ? [workletsInBrowser] : [],
  };
};
