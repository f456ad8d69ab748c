import { heapSize, signIn } from './steps.mjs';

/** Titles of samples. Each ten mixes the modules and the kinds of screen. */
const screens = `
  BPMTaskList BPMQuestionnaire BPMTicketDetails BPMInsightsChartsTasks ChatFriendsList
  VisitOnMap WMSVoucherList-orders WMSScan POSCheckOut EcomHome

  BPMTasksCalendar BPMVMDeckSwipe BPMAddTicket BPMInsightsChartsSales FriendChat-colleague
  FieldSalesVisitAndAttendanceAdd-attendance WMSVoucherItemList-order BPMAuditScan POSPayment ProductList

  ProcessReadOnlyMode BPMAdminLOSForm BPMAdminShiftList IAQuestionChart FriendChat-group
  FieldSalesVisitDetailsAndTrack WMSGRNConfig POSProductScan POSOrderDetails B2BProductDetails

  BPMNotifications BPMVisitList BPMProductDetails WebLinkView VoiceChatBoot
  FieldSalesVisitAndAttendanceAdd-visit WMSDashboard B2BAddToCartByScan POSThanq SalesCart

  ProfileDashboard BPMAdminFeedBackForm SignatureCapture TermsOfUse ChatContactList-contacts
  DirectionApi FieldSalesDashboard-salesPerson HomeScan PROMachineSession CheckOut
`
  .trim()
  .split(/\s+/);

/** Longer than a toast shows. */
const restTime = 5000;

/**
 * Opens and leaves 50 screens, twice. Code that loads on first use stays in memory, so the first round's growth is
 * modules and leaks together. What the second round adds, apart from compiled code, has leaked.
 */
export async function findLeaks({ open }) {
  const page = await open('app');
  const visit = await visitor(page);
  await page.context().grantPermissions(['geolocation', 'camera']);
  await page.context().setGeolocation({ latitude: 12.97, longitude: 77.59 });
  await page.addInitScript(trackResources);
  await signIn(page);
  const atHome = await measure(page);

  let before;
  for (const round of ['first', 'second']) {
    for (const title of screens.slice(0, 10)) await visit(title);
    const afterTen = await measure(page);
    for (const title of screens.slice(10)) await visit(title);
    const afterAll = await measure(page);

    console.log(`Leaving ${screens.length} screens, ${round} round`);
    reportGrowth('from the first ten', afterTen, afterAll);
    if (before) reportGrowth('from the first round', before, afterAll, ', aim 0 %');
    for (const [kind, names] of Object.entries(afterAll.running)) {
      const added = without(names, atHome.running[kind]);
      console.log(`  ${kind} left: ${added.length}${added.length ? ` (${[...new Set(added)].join(', ')})` : ''}`);
    }
    console.log(`  detached DOM nodes: ${afterAll.detached}, at the start ${atHome.detached}`);
    before = afterAll;
  }
}

function reportGrowth(what, from, to, aim = '') {
  const growth = (key) =>
    `${from[key].toFixed(1)} to ${to[key].toFixed(1)} MB, ${(100 * (to[key] / from[key] - 1)).toFixed(1)} % more`;
  console.log(`  memory ${what}: ${growth('heap')}; without compiled code ${growth('data')}${aim}`);
}

/** Returns a function that opens a sample the way the browser tests do, and goes back to the home. */
async function visitor(page) {
  const { register } = await import('tsx/cjs/api');
  const { require } = register({ namespace: 'bench' });
  const { applyPreset, openScreen, settle, watchPage } = require('../../e2e/page.ts', import.meta.url);
  const { screenGroups } = require('../../e2e/screens/groups.ts', import.meta.url);
  const { demoData } = require('../../src/testing/samples.ts', import.meta.url);

  const samples = screenGroups().flatMap(({ cases }) => cases);
  const data = demoData('bpm');
  const errors = await watchPage(page);
  return async (title) => {
    const sample = samples.find((one) => one.title === title);
    if (!sample) throw new Error(`There is no sample "${title}"`);
    for (const preset of sample.presetsFor(data)) await applyPreset(page, preset);
    await openScreen(page, sample.screen, sample.paramsFor(data)).catch((error) => errors.push(error.message));
    // Maps, cameras and web pages start after the screen has settled.
    await page.waitForTimeout(300);
    await page.evaluate(() => {
      for (const dialog of document.querySelectorAll('dialog')) dialog.close();
      globalThis.goBack();
    });
    await settle(page);
    if (errors.length > 0) throw new Error(`${title}: ${errors.join('\n')}`);
  };
}

async function measure(page) {
  await page.waitForTimeout(restTime);
  const heap = await heapSize(page);
  const session = await page.context().newCDPSession(page);
  const data = await dataSize(session);
  const listeners = [];
  for (const expression of ['window', 'document', 'visualViewport']) {
    const { result } = await session.send('Runtime.evaluate', { expression });
    const found = await session.send('DOMDebugger.getEventListeners', { objectId: result.objectId });
    listeners.push(...found.listeners.map(({ type }) => `${expression} ${type}`));
  }
  const { detachedNodes } = await session.send('DOM.getDetachedDomNodes');
  await session.detach();
  return {
    heap,
    data,
    running: { ...(await page.evaluate(() => globalThis.runningResources())), listeners },
    detached: detachedNodes.reduce((total, { retainedNodeIds }) => total + retainedNodeIds.length, 0),
  };
}

/** The heap's objects, arrays and strings in MB. Compiled code grows for many rounds, as functions get optimised. */
async function dataSize(session) {
  const chunks = [];
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await session.send('HeapProfiler.takeHeapSnapshot');
  const { snapshot, nodes } = JSON.parse(chunks.join(''));
  const fields = snapshot.meta.node_fields;
  const [types] = snapshot.meta.node_types;
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += fields.length) {
    const type = types[nodes[at + fields.indexOf('type')]];
    if (type !== 'code' && type !== 'native') bytes += nodes[at + fields.indexOf('self_size')];
  }
  return bytes / 1024 / 1024;
}

/** Each of `others` cancels one equal name. */
function without(names, others) {
  const left = [...others];
  return names.filter((name) => !(left.includes(name) && left.splice(left.indexOf(name), 1)));
}

/** Runs in the page: `runningResources()` names what was started and has not ended. */
function trackResources() {
  const timers = new Map();
  const { setTimeout, setInterval, clearTimeout } = globalThis;
  globalThis.setTimeout = (work, delay, ...args) => {
    const id = setTimeout(() => {
      timers.delete(id);
      work(...args);
    }, delay);
    timers.set(id, `once in ${delay} ms`);
    return id;
  };
  globalThis.setInterval = (work, delay, ...args) => {
    const id = setInterval(work, delay, ...args);
    timers.set(id, `every ${delay} ms`);
    return id;
  };
  globalThis.clearTimeout = globalThis.clearInterval = (id) => {
    timers.delete(id);
    clearTimeout(id);
  };

  const watches = new Set();
  const { watchPosition, clearWatch } = Geolocation.prototype;
  Geolocation.prototype.watchPosition = function (...args) {
    const id = watchPosition.apply(this, args);
    watches.add(id);
    return id;
  };
  Geolocation.prototype.clearWatch = function (id) {
    watches.delete(id);
    clearWatch.call(this, id);
  };

  const sockets = new Set();
  globalThis.WebSocket = class extends WebSocket {
    constructor(...args) {
      super(...args);
      sockets.add(this);
      this.addEventListener('close', () => sockets.delete(this));
    }
  };

  let tracks = [];
  const { getUserMedia } = MediaDevices.prototype;
  MediaDevices.prototype.getUserMedia = async function (constraints) {
    const stream = await getUserMedia.call(this, constraints);
    tracks.push(...stream.getTracks());
    return stream;
  };

  globalThis.runningResources = () => {
    tracks = tracks.filter(({ readyState }) => readyState === 'live');
    return {
      timers: [...timers.values()],
      'position watches': [...watches].map(String),
      sockets: [...sockets].map(({ url }) => new URL(url).pathname),
      cameras: tracks.map(({ label }) => label),
    };
  };
}
