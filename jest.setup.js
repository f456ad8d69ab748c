process.env.EXPO_PUBLIC_DEMO_URL = 'http://demo.test';
process.env.EXPO_PUBLIC_MAPS_ANDROID_KEY = 'test';

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-webview', () => {
  const React = require('react');
  class WebView extends React.Component {
    injectJavaScript() {}
    goBack() {}
    clearCache() {}
    render() {
      return React.createElement(require('react-native').View, this.props);
    }
  }
  return { WebView };
});
jest.mock('react-native-maps', () => {
  const React = require('react');
  const { View } = require('react-native');
  class MapView extends React.Component {
    animateToRegion() {}
    fitToCoordinates() {}
    render() {
      return React.createElement(View, this.props);
    }
  }
  return { __esModule: true, default: MapView, Marker: View, Polyline: View };
});
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-blob-util', () => ({ fs: { dirs: {} } }));
jest.mock('expo-secure-store', () => {
  const texts = new Map();
  return {
    __esModule: true,
    getItemAsync: async (key) => texts.get(key) ?? null,
    setItemAsync: async (key, text) => void texts.set(key, text),
    deleteItemAsync: async (key) => void texts.delete(key),
  };
});
jest.mock('react-native/Libraries/Components/ToastAndroid/ToastAndroid', () => ({
  __esModule: true,
  default: { SHORT: 0, LONG: 1, show: jest.fn() },
}));
// The package looks for its native side as soon as it loads; the web implementation needs none.
jest.mock('@/platform/notifications', () => require('./src/platform/notifications.web'));
jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn(() => Promise.resolve(true)) },
}));
jest.mock('react-native-share', () => ({
  __esModule: true,
  default: { open: jest.fn(), shareSingle: jest.fn() },
  Social: {},
}));
// Icons render at once, so that no test has to wait for their fonts.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));
// Nothing has a size in a test, and FlashList renders no rows without one.
jest.mock('@shopify/flash-list', () => ({
  FlashList: class extends require('react-native').FlatList {
    computeVisibleIndices = () => ({ startIndex: 0, endIndex: -1 });
  },
}));
// A screen's code compiles when it first opens, which takes a busy machine longer than the usual second.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 20_000 });
  return library;
});
