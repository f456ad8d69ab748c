// @ts-check
const { withAppBuildGradle } = require('expo/config-plugins');

/** The template's release build type up to its debug key, and the comments that warn of that key. */
const debugKeyInRelease = /(\brelease \{\n)(?: *\/\/.*\n)* *signingConfig signingConfigs\.debug\n/;
const ownLines = /\next\.isDemoProject = \w+\napply from: .*releaseSigning\.gradle"\n/;

/**
 * Takes the debug key out of the release build type and leaves signing to releaseSigning.gradle.
 * @param {string} buildGradle The contents of android/app/build.gradle, fresh or already edited.
 * @param {boolean} isDemo
 */
function applyReleaseSigning(buildGradle, isDemo) {
  const isRecognised = ownLines.test(buildGradle) || debugKeyInRelease.test(buildGradle);
  const rest = buildGradle.replace(ownLines, '').replace(debugKeyInRelease, '$1');
  // The one key that remains is the debug build type's.
  if (!isRecognised || rest.match(/\bsigningConfig\b/g)?.length !== 1) {
    throw new Error('The signing in android/app/build.gradle has changed. Adapt scripts/withReleaseSigning.js to it.');
  }
  return `${rest}\next.isDemoProject = ${isDemo}\napply from: "$rootDir/../scripts/releaseSigning.gradle"\n`;
}

/** @type {import('expo/config-plugins').ConfigPlugin<{ isDemo: boolean }>} */
const withReleaseSigning = (config, { isDemo }) =>
  withAppBuildGradle(config, (mod) => {
    mod.modResults.contents = applyReleaseSigning(mod.modResults.contents, isDemo);
    return mod;
  });

module.exports = { applyReleaseSigning, withReleaseSigning };
