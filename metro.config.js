const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's SQLite is a WebAssembly file.
config.resolver.assetExts.push('wasm');

// A screen's code runs when it is first opened, so start-up doesn't grow with the app.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
