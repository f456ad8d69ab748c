/**
 * The build's settings, from EXPO_PUBLIC_* variables; .env.example explains each. A demo build fills the gaps from the
 * demo server. Any other build is refused while a required one is missing (scripts/releaseSettings.js).
 *
 * Each variable is written out, since the bundler replaces `process.env.NAME` by its value.
 */
const demoUrl = process.env.EXPO_PUBLIC_DEMO_URL ?? '';

/** "/" is the page's own origin: the demo server serves the browser build itself, on any port. */
const demo = demoUrl === '/' ? globalThis.location.origin : demoUrl.replace(/\/+$/, '');

const onDemoServer = (path: string) => demo && demo + path;
const inDemo = (value: string) => demo && value;
const asBase = (address: string) => address.replace(/\/*$/, '/');
/** A key copied from a service account's JSON file has its line breaks escaped. */
const asPem = (key = '') => key.replaceAll('\\n', '\n');

/** Reads "latitude,longitude"; undefined for anything else. */
function asPosition(text: string) {
  const [latitude = Number.NaN, longitude = Number.NaN] = text.split(',').map(Number.parseFloat);
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : undefined;
}

const mapsKey = process.env.EXPO_PUBLIC_MAPS_KEY || inDemo('demo');
const storageBucket = process.env.EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET || inDemo('demo-korvantis');

const chartsServiceUrl = process.env.EXPO_PUBLIC_CHARTS_SERVICE_URL || onDemoServer('/charts');

export const settings = {
  /** Turns an app key into a tenant; ends with "/". */
  configurationService: asBase(process.env.EXPO_PUBLIC_CONFIGURATION_URL || onDemoServer('/configuration')),
  /** Ends with "/". */
  guidService: asBase(process.env.EXPO_PUBLIC_GUID_URL || onDemoServer('/guid')),

  cloud: {
    apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY || inDemo('demo'),
    authDomain: process.env.EXPO_PUBLIC_FIREBASE_AUTH_DOMAIN || inDemo('demo-korvantis.local'),
    databaseURL: process.env.EXPO_PUBLIC_FIREBASE_DATABASE_URL || onDemoServer('?ns=demo-korvantis'),
    storageBucket,
    messagingSenderId: process.env.EXPO_PUBLIC_FIREBASE_SENDER_ID || inDemo('000000000000'),
    /** Address of the cloud project's emulator, '' for the real project. */
    emulator: process.env.EXPO_PUBLIC_FIREBASE_API_KEY ? '' : demo,
  },
  /** The bucket that receives attachments. */
  uploadBucket: process.env.EXPO_PUBLIC_UPLOAD_BUCKET || storageBucket,

  appStorePage: process.env.EXPO_PUBLIC_APP_STORE_URL || 'market://details?id=com.korvantis.app',
  /** The tenant whose devices don't check for updates at start. */
  appKeyWithoutUpdateCheck: process.env.EXPO_PUBLIC_APP_KEY_WITHOUT_UPDATE_CHECK || '',
  /** Tenants whose sign-in shows the logo on white. */
  lightBandAppKeys: (process.env.EXPO_PUBLIC_LIGHT_BAND_APP_KEYS || '').split(',').filter(Boolean),
  /** The company whose stock is kept in an external system, and which has look-ups of its own for that. */
  externalStockCompany: process.env.EXPO_PUBLIC_EXTERNAL_STOCK_COMPANY || 'KANDREL',
  /** The company whose damaged stock is kept in an external system. */
  externalDamageCompany: process.env.EXPO_PUBLIC_EXTERNAL_DAMAGE_COMPANY || 'MARVEN Brands',
  /** What "Print" of the product look-up requests and prints, whatever the code. */
  sampleLabel: {
    productId: Number(process.env.EXPO_PUBLIC_SAMPLE_LABEL_PRODUCT_ID) || 15035,
    address: process.env.EXPO_PUBLIC_SAMPLE_LABEL_URL || onDemoServer('/labels/sample.pdf'),
  },

  /**
   * Bases of the chart pages' scripts. The chart library's version is part of the address: later ones don't run in the old
   * web views of hand-held scanners, which are never updated.
   */
  jQueryBase: asBase(process.env.EXPO_PUBLIC_JQUERY_BASE || onDemoServer('/jquery') || 'https://code.jquery.com'),
  highchartsBase: asBase(
    process.env.EXPO_PUBLIC_HIGHCHARTS_BASE || onDemoServer('/highcharts') || 'https://code.highcharts.com/10.3.3',
  ),

  /** The separate charts service, and the one account that all users sign in with. The demo's needs no account. */
  chartsService: {
    /** Ends with "/"; '' in a build without the service. */
    address: chartsServiceUrl && asBase(chartsServiceUrl),
    email: process.env.EXPO_PUBLIC_CHARTS_SERVICE_EMAIL || '',
    password: process.env.EXPO_PUBLIC_CHARTS_SERVICE_PASSWORD || '',
    database: process.env.EXPO_PUBLIC_CHARTS_SERVICE_DATABASE || inDemo('demo_bpm'),
  },

  pictures: {
    imgNotAvail: process.env.EXPO_PUBLIC_IMG_NOT_AVAIL || onDemoServer('/pictures/not-available.png'),
    photoNotAvailDark: process.env.EXPO_PUBLIC_PHOTO_NOT_AVAIL_DARK || onDemoServer('/pictures/not-available-dark.png'),
  },

  /** Placeholder for a user without a picture; initials are shown when empty. */
  profilePicture: process.env.EXPO_PUBLIC_PROFILE_PICTURE || '',
  /** Background of a greeting without a picture; ornaments are shown when empty. */
  greetingPicture: process.env.EXPO_PUBLIC_GREETING_PICTURE || '',
  /** The photograph behind the launcher prototype; a pattern is shown when empty. */
  launcherWallpaper: process.env.EXPO_PUBLIC_LAUNCHER_WALLPAPER || '',
  /** Illustrates a code that wasn't found; an icon is shown when empty. */
  notFoundPicture: process.env.EXPO_PUBLIC_NOT_FOUND_PICTURE || '',
  /** The "Shifts" action of the team and store lists; an icon is shown when empty. */
  shiftsPicture: process.env.EXPO_PUBLIC_SHIFTS_PICTURE || '',

  /** External pages that the module strip opens. */
  pages: {
    financeApp: process.env.EXPO_PUBLIC_FINANCE_APP_URL || onDemoServer('/pages/finance'),
    adsPage: process.env.EXPO_PUBLIC_ADS_PAGE_URL || onDemoServer('/pages/ads'),
    productSite: process.env.EXPO_PUBLIC_PRODUCT_SITE_URL || onDemoServer('/pages/product'),
    makerSite: process.env.EXPO_PUBLIC_MAKER_SITE_URL || onDemoServer('/pages/maker'),
    imageService: process.env.EXPO_PUBLIC_IMAGE_SERVICE_URL || onDemoServer('/pages/images'),
    productPage: process.env.EXPO_PUBLIC_PRODUCT_PAGE_URL || onDemoServer('/pages/catalogue?product=demo'),
  },

  privacyPolicy: process.env.EXPO_PUBLIC_PRIVACY_POLICY_URL || onDemoServer('/pages/privacy'),
  /** One tenant sees a test page for its barcode scanners in place of the privacy policy. */
  scannerTest: {
    appKey: process.env.EXPO_PUBLIC_SCANNER_TEST_APP_KEY || '',
    page: process.env.EXPO_PUBLIC_SCANNER_TEST_URL || '',
  },
  contact: {
    email: process.env.EXPO_PUBLIC_CONTACT_EMAIL || inDemo('support@demo.test'),
    mobile: process.env.EXPO_PUBLIC_CONTACT_MOBILE || '123456789',
    fax: process.env.EXPO_PUBLIC_CONTACT_FAX || 'xxxxxxxx',
  },

  /** The chat's pictures; plain colours and icons are shown for empty ones. */
  chat: {
    wallpaper: process.env.EXPO_PUBLIC_CHAT_WALLPAPER || '',
    botWallpaper: process.env.EXPO_PUBLIC_BOT_WALLPAPER || '',
    botAvatar: process.env.EXPO_PUBLIC_BOT_AVATAR || '',
    pdfPicture: process.env.EXPO_PUBLIC_BOT_PDF_PICTURE || '',
    chartPicture: process.env.EXPO_PUBLIC_BOT_CHART_PICTURE || '',
  },

  /** The assistant's two Dialogflow agents. */
  agents: {
    address: asBase(process.env.EXPO_PUBLIC_AGENT_URL || onDemoServer('/agent') || 'https://dialogflow.googleapis.com'),
    bot: {
      projectId: process.env.EXPO_PUBLIC_BOT_PROJECT_ID || inDemo('demo-bot'),
      email: process.env.EXPO_PUBLIC_BOT_ACCOUNT_EMAIL || '',
      privateKey: asPem(process.env.EXPO_PUBLIC_BOT_PRIVATE_KEY),
    },
    voice: {
      projectId: process.env.EXPO_PUBLIC_VOICE_PROJECT_ID || inDemo('demo-voice'),
      email: process.env.EXPO_PUBLIC_VOICE_ACCOUNT_EMAIL || '',
      privateKey: asPem(process.env.EXPO_PUBLIC_VOICE_PRIVATE_KEY),
      accessToken: process.env.EXPO_PUBLIC_VOICE_ACCESS_TOKEN || '',
    },
  },

  maps: {
    /** The map view's key, which app.config.js puts into the manifest. */
    androidKey: process.env.EXPO_PUBLIC_MAPS_ANDROID_KEY || '',
    /** Address and key of the Directions and Places web services. */
    address: asBase(process.env.EXPO_PUBLIC_MAPS_URL || demo || 'https://maps.googleapis.com'),
    key: mapsKey,
    center: asPosition(process.env.EXPO_PUBLIC_MAP_CENTER || '') ?? { latitude: 18.5204, longitude: 73.8567 },
    positionText: process.env.EXPO_PUBLIC_MAP_POSITION_TEXT || 'Current position',
    /** The address search offers these two when they have both an address and a position. */
    home: {
      address: process.env.EXPO_PUBLIC_HOME_ADDRESS || inDemo('Lake View Road, Pune'),
      position: asPosition(process.env.EXPO_PUBLIC_HOME_POSITION || inDemo('18.49163,73.86521')),
    },
    office: {
      address: process.env.EXPO_PUBLIC_OFFICE_ADDRESS || inDemo('Station Road, Pune'),
      position: asPosition(process.env.EXPO_PUBLIC_OFFICE_POSITION || inDemo('18.54564,73.87291')),
    },
    /** The screen with the fixed route. */
    directions: {
      origin: process.env.EXPO_PUBLIC_DIRECTIONS_ORIGIN || 'Station Road, Pune',
      key: process.env.EXPO_PUBLIC_DIRECTIONS_KEY || mapsKey,
    },
  },

  notificationSound: process.env.EXPO_PUBLIC_NOTIFICATION_SOUND || onDemoServer('/sounds/back-store-request.mp3'),
};
