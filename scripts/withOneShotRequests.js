// @ts-check
const { copyFileSync } = require('node:fs');
const path = require('node:path');
const { CodeGenerator, withMainApplication } = require('expo/config-plugins');

const source = path.join(__dirname, 'OneShotRequests.kt');

/**
 * Compiles OneShotRequests.kt into the app and installs it before React Native makes its first HTTP client.
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withOneShotRequests = (config) =>
  withMainApplication(config, (mod) => {
    copyFileSync(source, path.join(path.dirname(mod.modResults.path), path.basename(source)));
    // Throws when the template has no such line any more.
    mod.modResults.contents = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: '    com.korvantis.app.OneShotRequests.install()',
      anchor: /^ *loadReactNative\(this\)$/,
      offset: 0,
      tag: 'one-shot-requests',
      comment: '    //',
    }).contents;
    return mod;
  });

module.exports = { withOneShotRequests };
