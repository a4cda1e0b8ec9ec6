const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.blockList = [/\/(backend|e2e|art|dist|coverage)\/.*/].map(
  (pattern) => new RegExp(`^${__dirname.replace(/[/\\^$*+?.()|[\]{}]/g, '\\$&')}${pattern.source}`),
);
// Settings of the build are written into the translated code, so each set of them has its own.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
);
config.watchFolders = [__dirname];
// A module runs when it is first used, not when something names it: the start needs few of them, and
// comes a twentieth sooner.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
