/**
 * Bundles the pages in this folder with Expo's defaults, but takes watched folders, cache version
 * and transform options from the app's own Metro configuration.
 */
const { getDefaultConfig } = require('expo/metro-config');
const app = require('../../../metro.config');

const config = getDefaultConfig(__dirname);
config.watchFolders = app.watchFolders;
config.cacheVersion = app.cacheVersion;
config.transformer.getTransformOptions = app.transformer.getTransformOptions;

module.exports = config;
