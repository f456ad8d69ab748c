import { demoOrigin } from '@/platform/demoOrigin';

/**
 * Addresses and keys that are settings of the build. Without any, the app talks to the demo tenant;
 * production values come from the environment as EXPO_PUBLIC_* variables. A secret that isn't set is empty.
 *
 * Each variable is written out, since the bundler replaces `process.env.NAME` by its value.
 */
const demo = process.env.EXPO_PUBLIC_DEMO_URL || demoOrigin;

/** True while the cloud project is the demo tenant's. */
const cloudIsDemo = !process.env.EXPO_PUBLIC_FIREBASE_API_KEY;

export const settings = {
  /** Turns an app key into a tenant; ends with "/". */
  configurationService: process.env.EXPO_PUBLIC_CONFIGURATION_URL || `${demo}/configuration/`,
  guidService: process.env.EXPO_PUBLIC_GUID_URL || `${demo}/guid`,

  cloud: {
    apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY || 'demo',
    authDomain: process.env.EXPO_PUBLIC_FIREBASE_AUTH_DOMAIN || 'demo-korvantis.local',
    databaseURL: process.env.EXPO_PUBLIC_FIREBASE_DATABASE_URL || `${demo}?ns=demo-korvantis`,
    storageBucket: process.env.EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET || 'demo-korvantis',
    messagingSenderId: process.env.EXPO_PUBLIC_FIREBASE_SENDER_ID || '000000000000',
    /** Address of the stand-in for the cloud project, '' for the real one. */
    emulator: cloudIsDemo ? demo : '',
  },

  appStorePage: process.env.EXPO_PUBLIC_APP_STORE_URL || 'market://details?id=com.korvantis.app',
  /** The tenant that isn't asked for updates at start. */
  appKeyWithoutUpdateCheck: process.env.EXPO_PUBLIC_APP_KEY_WITHOUT_UPDATE_CHECK || '',
  /** Tenants whose sign-in shows the logo on white. */
  lightBandAppKeys: (process.env.EXPO_PUBLIC_LIGHT_BAND_APP_KEYS || '').split(',').filter(Boolean),

  /** Bases of the chart pages' scripts; the chart library's version is part of the address. */
  jQueryBase: process.env.EXPO_PUBLIC_JQUERY_BASE || `${demo}/jquery/`,
  highchartsBase: process.env.EXPO_PUBLIC_HIGHCHARTS_BASE || `${demo}/highcharts/`,

  pictures: {
    imgNotAvail: process.env.EXPO_PUBLIC_IMG_NOT_AVAIL || `${demo}/pictures/not-available.png`,
    photoNotAvailDark: process.env.EXPO_PUBLIC_PHOTO_NOT_AVAIL_DARK || `${demo}/pictures/not-available-dark.png`,
  },

  /** Stands for a user without a picture; the initials do when empty. */
  profilePicture: process.env.EXPO_PUBLIC_PROFILE_PICTURE || '',
  /** Behind a greeting that brings no picture; ornaments are drawn when empty. */
  greetingPicture: process.env.EXPO_PUBLIC_GREETING_PICTURE || '',

  /** Outside pages that the module strip opens. */
  pages: {
    financeApp: process.env.EXPO_PUBLIC_FINANCE_APP_URL || `${demo}/pages/finance`,
    adsPage: process.env.EXPO_PUBLIC_ADS_PAGE_URL || `${demo}/pages/ads`,
    productSite: process.env.EXPO_PUBLIC_PRODUCT_SITE_URL || `${demo}/pages/product`,
    makerSite: process.env.EXPO_PUBLIC_MAKER_SITE_URL || `${demo}/pages/maker`,
    imageService: process.env.EXPO_PUBLIC_IMAGE_SERVICE_URL || `${demo}/pages/images`,
    productPage: process.env.EXPO_PUBLIC_PRODUCT_PAGE_URL || `${demo}/pages/catalogue?product=demo`,
  },

  notificationSound: process.env.EXPO_PUBLIC_NOTIFICATION_SOUND || `${demo}/sounds/back-store-request.mp3`,
};
