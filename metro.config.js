const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's SQLite is a WebAssembly file.
config.resolver.assetExts.push('wasm');

// A screen's code runs when it is first opened, so start-up doesn't grow with the app.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Settings are inlined into the code, but aren't part of Metro's cache key: a release could get the last demo's.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha1').update(JSON.stringify(settings.sort())).digest('hex');

module.exports = config;
