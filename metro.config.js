const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.blockList = [/\/(backend|e2e|art|dist|coverage)\/.*/].map(
  (pattern) => new RegExp(`^${__dirname.replace(/[/\\^$*+?.()|[\]{}]/g, '\\$&')}${pattern.source}`),
);
// The compiled code contains the values of the build's settings, so each set of values needs a cache of
// its own.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
);
config.watchFolders = [__dirname];
// Runs a module when it is first used, not when it is imported. The app needs few modules to start, so it
// starts about 5 % faster.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
