import { QOVStringConsts } from '@/core/constants/enums';
import { type ChoiceRow, choiceSources, loadChoices } from '@/core/filterScreens/choiceSources';
import { Screen, ScreenBody } from '@/core/frame/Screen';
import { SearchHeader } from '@/core/frame/SearchHeader';
import { PagedList, ReloadButton } from '@/core/lists/PagedList';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';
import { go, openByName, type ScreenProps } from '@/core/navigation/navigation';
import { colors } from '@/core/theme';
import { MenuPage } from '../menus/MenuPage';

type Props = ScreenProps<'BPMInsightsCommonList'>;

const kinds = [
  { name: 'Task Insights', flag: 'Task', icon: 'edit' },
  { name: 'Support Insights', flag: 'Support', icon: 'headphones' },
  { name: 'LOS Insights', flag: 'LOS', icon: 'activity' },
];

const { Department, thefacility, User, Region } = QOVStringConsts;

/** A dimension's name is also that of the source of its entries. */
const dimensions = [
  { name: 'Departments', type: Department, flag: 'Department' },
  { name: 'Stores', type: thefacility, flag: 'Store' },
  { name: 'Users', type: User, flag: '' },
  { name: 'Regions', type: Region, flag: 'Region' },
];

/** From a kind of insight by a dimension to one of its entries; each level is the same screen again. */
export function CategoryBrowser(props: Props) {
  switch (props.route.params?.category) {
    case 'Insights':
      return <Dimensions {...props} />;
    case 'Filters':
      return <Entries {...props} />;
    default:
      return <Kinds {...props} />;
  }
}

/** The second line of every row: no entry has a description of its own yet. */
const caption = 'description';

const titleOf = ({ route }: Props) => route.params?.pageTitle ?? 'Insights';

function Kinds(props: Props) {
  const { navigation } = props;
  const rows = kinds.map(({ name, flag, icon }) => ({
    title: name,
    caption,
    family: 'Feather',
    icon,
    onPress: () => navigation.push('BPMInsightsCommonList', { category: 'Insights', pageTitle: name, flag }),
  }));
  const report = {
    title: 'Task Report',
    caption,
    family: 'Feather',
    icon: 'edit',
    onPress: () => go('BPMTaskReport'),
  };
  return <MenuPage title={titleOf(props)} rows={[...rows, report]} />;
}

function Dimensions(props: Props) {
  const { navigation, route } = props;
  const root = route.params?.flag ?? '';
  const rows = dimensions.map(({ name, type, flag }) => ({
    title: name,
    caption,
    family: 'FontAwesome5',
    icon: 'tasks',
    onPress: () => navigation.push('BPMInsightsCommonList', { category: 'Filters', type, pageTitle: name, flag, root }),
  }));
  return <MenuPage title={titleOf(props)} rows={rows} />;
}

function Entries(props: Props) {
  const { navigation, route } = props;
  const { type, flag, root } = route.params ?? {};
  const source = choiceSources[dimensions.find((dimension) => dimension.type === type)?.name ?? ''];
  const entries = usePagedList<ChoiceRow>(async (request) =>
    source ? loadChoices(source, request) : { rows: [], total: 0 },
  );
  const list = (
    <PagedList
      list={entries}
      keyOf={({ id }) => id}
      renderRow={({ id, label }) => (
        <RecordRow
          icon="list-outline"
          title={label}
          lines={[caption]}
          // No screen is registered under this name yet, so nothing opens.
          onPress={() => openByName('BPMInsightsCharts', { flag, type, pageTitle: root, root, selectedId: id })}
        />
      )}
    />
  );
  const reload = <ReloadButton list={entries} color={colors.onBrand} />;
  return source?.searched ? (
    <ScreenBody header={<SearchHeader navigation={navigation} searchTextBack={entries.setSearch} right={reload} />}>
      {list}
    </ScreenBody>
  ) : (
    <Screen title={titleOf(props)} right={reload}>
      {list}
    </Screen>
  );
}
