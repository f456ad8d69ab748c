import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { modulesData, modulesDataSource } from '@/core/constants/modules';
import type { ScreenName, Screens } from '@/core/navigation/navigation';
import { AuthContext, createAuth } from './auth';
import { homeRouteOf, homeScreens } from './registry';

const back = () => {};

/** What most screens need to open. */
const common = {
  filterCallBack: back,
  callbackmethod: back,
  voucherType: 1,
  masterType: 1,
  guid_id: 'd0c5f1de-8b8b-4a38-9a54-0f6e7c1f2a10',
  barcode: '8901234567890',
  asn: 'ASN-1',
  link: 'http://127.0.0.1/page',
};

type OpensWithCommon<Params> = undefined extends Params
  ? true
  : object extends Params
    ? true
    : typeof common extends Params
      ? true
      : false;

type Special = { [Name in ScreenName as OpensWithCommon<Screens[Name]> extends true ? never : Name]: Screens[Name] };

/** What the others need. The compiler asks for a new screen's entry. */
const special: Special = {
  AutoComplete: { flag: 'from', addressBackF: back },
  BPMAdminCreateTaskCommonList: { dataRow: { name: 'Create Task' } },
  BPMAllBPM: { flag: 'All Tasks' },
  BPMAuditScan: { flag: 'grn' },
  BPMBinToBinTransfer: { pageType: 'BTBTransfer' },
  BPMDashboardMessages: { dataRow: { message_as: 1 }, newsmode: 3, newsmodeUrl: '<p>Open on Sunday</p>' },
  BPMInsightsCountList: { flag: 'Tasks Status Wise', dataRow: { name_text: 'Pending' } },
  BPMInsightsFilter: { lombaToken: '', filterCallBack: back },
  BPMQuestionnaire: { reference: { taskId: 1, PageTitle: 'Opening checks' } },
  BPMShipmentStatusTracking: { dataRow: { asn: 'ASN-1', sourceId: 'WH-1' } },
  BPMStockAudit: { flag: 'Styles', guid_id: common.guid_id },
  BPMStoreResourceList: { type: 1 },
  BPMStoresCommonList: { type: 1 },
  BPMTaskList: { flag: 'FromDashboard' },
  BPMThanq: { dataSource: { common_name: 'TKT-1', guid_id: common.guid_id, row_id: 1 } },
  BPMTopSellingStylesAndSales: { flag: 'LWSales' },
  ChatContactList: { pageType: 'contacts' },
  CheckOutLists: { flag: 'Distributor', selectHandle: back },
  EcomCategoryTree: { reference: { menu_widget_title: 'Shoes', horizontal_menu: [] } },
  FieldSalesVisitAndAttendanceAdd: { flag: 'visit' },
  FieldSalesVisitAttendanceList: { flag: 'visit', voucherType: 501, masterType: 2 },
  FriendChat: {
    item: {
      chatId: '',
      _id: '2',
      Id: 2,
      Name: 'Asha',
      ImageURL: '',
      IsActive: true,
      ActiveBefore: '',
      PhoneNo: '',
      Type: 1,
    },
  },
  POSIntelligentSearch: { flag: 'customer' },
  POSOrderDetails: { flag: 'order' },
  POSOrderList: { flag: 'order' },
  POSPayment: { flag: 'order', payableAmount: 100 },
  ScanForWeb: { camOpenType: 'scan', scanResultBackF: back },
  SignatureCapture: { signatureDataBackF: back },
  VoucherListMyOffers: { reference: { voucherType: 105, masterType: 2 } },
};

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

beforeAll(() => {
  jest.useFakeTimers();
  global.fetch = () => new Promise(() => {});

  const warn = console.warn;
  jest.spyOn(console, 'warn').mockImplementation((...message) => {
    // Callbacks in route parameters are how screens answer one another.
    if (!String(message[0]).startsWith('Non-serializable values')) {
      warn(...message);
    }
  });
});

test.each(homeScreens)('%s opens', async (name, getComponent) => {
  render(
    <AuthContext value={createAuth(() => {})}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen
            name={name}
            getComponent={getComponent}
            initialParams={special[name as keyof Special] ?? common}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </AuthContext>,
  );
  await act(async () => {});
  expect(looseTexts([screen.toJSON()].flat())).toEqual([]);
});

type Drawn = ReactTestRendererJSON | string | null;

/** Android ends the app over a text that stands in no `Text`. The browser shows it. */
function looseTexts(nodes: readonly Drawn[]): string[] {
  return nodes.flatMap((node) => {
    if (node === null || typeof node === 'string') return node ?? [];
    return node.type === 'Text' ? [] : looseTexts(node.children ?? []);
  });
}

test('a screen belongs to one module', () => {
  const names = homeScreens.map(([name]) => name);
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

test('each app type has its home', () => {
  const names = new Set(homeScreens.map(([name]) => name));
  const appTypes = ['single', 'multi', ' MultiBottom ', 'bpm', 'b2b', 'fieldsales', 'wms', 'pos', 'production'];
  expect(appTypes.filter((appType) => !names.has(homeRouteOf(appType)))).toEqual([]);
  expect(['', 'bpm1', 'constructor'].map(homeRouteOf)).toEqual(['', '', '']);
});

test('the rows of the module tables open screens', () => {
  const names = new Set(homeScreens.map(([name]) => name));
  const targets = [...modulesData.data, ...modulesDataSource.data].flatMap((row) => row.navigateTo || []);
  // No screen has this name: a tap on its tile opens nothing.
  expect(targets.filter((target) => !names.has(target))).toEqual(['AdminSwiper']);
});
