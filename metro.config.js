const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.blockList = [/\/(backend|e2e|art|dist|coverage)\/.*/].map(
  (pattern) => new RegExp(`^${__dirname.replace(/[/\\^$*+?.()|[\]{}]/g, '\\$&')}${pattern.source}`),
);
config.watchFolders = [path.resolve(__dirname)];

module.exports = config;
