const { readdirSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.blockList = [/\/(backend|e2e|art|dist|coverage)\/.*/].map(
  (pattern) => new RegExp(`^${__dirname.replace(/[/\\^$*+?.()|[\]{}]/g, '\\$&')}${pattern.source}`),
);
// Settings of the build are written into the translated code, so each set of them has its own.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
);
config.watchFolders = [path.resolve(__dirname)];
// A module runs when it is first used, not when something names it: the start needs few of them.
// Reducers see every action, and looking up their imports each time would cost more than the rest.
const REDUCERS = /[/\\](slices[/\\]\w+|\w+Reducer|updateTable|cellMap)\.ts$/;
const reducers = ['app/store/slices', 'app/store/table', 'platform/core/slices']
  .flatMap((folder) =>
    readdirSync(path.join(__dirname, folder)).map((name) => path.join(__dirname, folder, name)),
  )
  .filter((file) => REDUCERS.test(file))
  .map((file) => [file, true]);
config.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: { blockList: Object.fromEntries(reducers) },
  },
});

module.exports = config;
