// @ts-check
const { readFileSync } = require('node:fs');
const path = require('node:path');

const requiredValues = [
  'FIREBASE_API_KEY',
  'FIREBASE_AUTH_DOMAIN',
  'FIREBASE_STORAGE_BUCKET',
  'FIREBASE_SENDER_ID',
  'CONTACT_EMAIL',
];

const requiredAddresses = [
  'CONFIGURATION_URL',
  'GUID_URL',
  'FIREBASE_DATABASE_URL',
  'IMG_NOT_AVAIL',
  'PHOTO_NOT_AVAIL_DARK',
  'FINANCE_APP_URL',
  'ADS_PAGE_URL',
  'PRODUCT_SITE_URL',
  'MAKER_SITE_URL',
  'IMAGE_SERVICE_URL',
  'PRODUCT_PAGE_URL',
  'PRIVACY_POLICY_URL',
];

const optionalAddresses = [
  'UPDATES_URL',
  'JQUERY_BASE',
  'HIGHCHARTS_BASE',
  'CHARTS_SERVICE_URL',
  'PROFILE_PICTURE',
  'GREETING_PICTURE',
  'LAUNCHER_WALLPAPER',
  'NOTIFICATION_SOUND',
  'AGENT_URL',
  'MAPS_URL',
  'CHAT_WALLPAPER',
  'BOT_WALLPAPER',
  'BOT_AVATAR',
  'BOT_PDF_PICTURE',
  'BOT_CHART_PICTURE',
  'SCANNER_TEST_URL',
  'SAMPLE_LABEL_URL',
];

/** The placeholders of the example, by variable. */
const example = new Map(
  readFileSync(path.join(__dirname, '../.env.example'), 'utf8')
    .split(/\r?\n/)
    .map((line) => /** @type {[string, string]} */ (/^(\w+)=(.*)/.exec(line)?.slice(1) ?? ['', ''])),
);

/**
 * Throws, naming every setting that is missing or still the example's, and every address that isn't https.
 * @param {Record<string, string | undefined>} env
 */
function checkReleaseSettings(env) {
  const problems = [...requiredAddresses, ...requiredValues, ...optionalAddresses].flatMap((name) => {
    const variable = `EXPO_PUBLIC_${name}`;
    const value = env[variable]?.trim();
    if (!value) return optionalAddresses.includes(name) ? [] : [`${variable} is missing`];
    if (value === example.get(variable)) return [`${variable} is still the placeholder of .env.example`];
    return requiredValues.includes(name) || /^https:\/\/[^\s/]/.test(value) ? [] : [`${variable} must be https`];
  });
  if (problems.length > 0) {
    const advice = 'See .env.example, or set EXPO_PUBLIC_DEMO_URL for a demo build.';
    throw new Error(['The settings are not fit for a release:', ...problems, advice].join('\n  '));
  }
}

module.exports = { checkReleaseSettings };
