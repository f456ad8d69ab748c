import { type ModuleRow, moduleRow, modulesDataSource } from '@/core/constants/modules';
import type { UserModule } from '@/core/session/user';

export const drawerModuleRows: readonly ModuleRow[] = [
  ...modulesDataSource.data,
  moduleRow(6, 'industry', 'Production', 'Production', 'PROTabNavigatorInit'),
];

const row = (id: number, icon: [family: string, name: string], label: string, navigateTo = ''): ModuleRow => ({
  id,
  iconFamily: icon[0],
  iconName: icon[1],
  label,
  isNew: false,
  navigateTo,
  params: {},
});

const noIcon: [string, string] = ['', ''];
const logOut: [string, string] = ['Ionicons', 'log-out-outline'];

export const drawerFixedRows: readonly ModuleRow[] = [
  row(1, ['MaterialIcons', 'privacy-tip'], 'Privacy policy', 'TermsOfUse'),
  row(8, logOut, 'Log out'),
];

export const drawerB2BRows: readonly ModuleRow[] = [
  row(1, ['Feather', 'home'], 'Home'),
  row(2, ['Feather', 'shopping-cart'], 'Cart', 'SalesCart'),
  row(3, ['Feather', 'message-square'], 'Chat', 'HelloEcomTab1'),
  row(4, ['Feather', 'github'], 'Bot', 'VoiceChatBoot'),
  row(5, logOut, 'Log out'),
  row(6, noIcon, 'Privacy Policy'),
  row(7, noIcon, 'Terms of Use'),
];

/** The rows of the modules that the user's account includes, in the account's order. */
export function rowsOfModules(modules: readonly UserModule[], table: readonly ModuleRow[]) {
  return modules
    .flatMap(({ name }) => table.filter(({ module }) => module?.toLowerCase() === name.toLowerCase()))
    .map((found, index) => ({ ...found, id: index + 1 }));
}
