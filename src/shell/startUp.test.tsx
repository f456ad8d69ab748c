// Runs in a Jest project of its own, which inlines requires as Metro does.
import { relative, sep } from 'node:path';

// Its hooks would be registered inside a test.
process.env.RNTL_SKIP_AUTO_CLEANUP = 'true';

// No other project fills this one's cache, so its first test compiles React Native.
jest.setTimeout(240_000);

const common = /^src\/(shell\/|core\/|platform\/|testing\/|settings\.ts|.*\/screens\.ts$)/;
const onFirstUse =
  /^src\/(core\/files\/cloud|platform\/(map|speech|camera|files\/pdf|storage\/sqlite))|node_modules\/(@?firebase|node-forge|expo-(speech|print|camera|sqlite)|react-native-pdf)/;

/** The files evaluated since the last reset. */
const evaluated = () => Object.keys(require.cache).map((path) => relative(process.cwd(), path).replaceAll(sep, '/'));

test.each([
  { app: 'bpm', text: 'My Activities', home: /^src\/bpm\/home\// },
  { app: 'wms', text: 'Stock Audit', home: /^src\/wms\// },
  { app: 'pos', text: 'Point of sale', home: /^src\/pos\// },
  // Its home looks up the portal.
  { app: 'b2b', text: 'Distributor Management', home: /^src\/(b2b|product\/(public|portal))/ },
  // Its home shows the distributor's tiles too, and ends the visit in which orders were raised.
  {
    app: 'fieldsales',
    text: 'FieldSales Management',
    home: /^src\/(fieldsales\/|b2b\/(public|home\/tiles|checkout\/fieldVisit))/,
  },
  { app: 'production', text: 'Machine Session', home: /^src\/production\// },
])('the start of demo-$app evaluates only the shell and its home', async ({ app, text, home }) => {
  jest.resetModules();
  jest.useFakeTimers();
  const { render } = require('@testing-library/react-native');
  const { settle, startSession } = require('@/testing/testScreens');
  const { App } = require('./App');
  // Expo installs its own `fetch` when it loads.
  require('expo');
  globalThis.fetch = require('@/testing/demoFetch').demoFetch;

  await startSession({ app, user: 'manager' });
  const screen = render(<App />);
  await settle();

  expect(screen.queryAllByText(text)).not.toEqual([]);
  const files = evaluated();
  expect(files.filter((file) => file.startsWith('src/') && !common.test(file) && !home.test(file))).toEqual([]);
  expect(files.filter((file) => onFirstUse.test(file))).toEqual([]);
  screen.unmount();
});
