import { applyReleaseSigning } from './withReleaseSigning';

const template = `android {
    buildTypes {
        debug {
            signingConfig signingConfigs.debug
        }
        release {
            // Caution!
            signingConfig signingConfigs.debug
            minifyEnabled false
        }
    }
}
`;

const release = `android {
    buildTypes {
        debug {
            signingConfig signingConfigs.debug
        }
        release {
            minifyEnabled false
        }
    }
}

ext.isDemoProject = false
apply from: "$rootDir/../scripts/releaseSigning.gradle"
`;

test.each([
  ['the template', template],
  ['its own result', release],
  ['a demo project', applyReleaseSigning(template, true)],
])('makes a release project without the debug key from %s', (_, buildGradle) => {
  expect(applyReleaseSigning(buildGradle, false)).toBe(release);
});

test('marks a demo project as one', () => {
  expect(applyReleaseSigning(release, true)).toContain('ext.isDemoProject = true\n');
});

test.each([
  ['another syntax', template.replaceAll('signingConfig ', 'signingConfig = ')],
  ['no key in the release build type', template.replace(/Caution!\n.*/, '')],
  ['a further key', `${template}android.defaultConfig.signingConfig = android.signingConfigs.debug\n`],
])('throws on a template with %s', (_, buildGradle) => {
  expect(() => applyReleaseSigning(buildGradle, false)).toThrow('has changed');
});
