import { Screen } from '@/core/frame/Screen';
import { MenuCard } from '@/core/homes/MenuCard';
import { go } from '@/core/navigation/navigation';

const categories = [
  { id: 1, name: 'Team', Description: 'Chat/Discuss with your team on the tasks and activities' },
  { id: 2, name: 'Managers', Description: 'Ask or apprise your manage about the activities or tasks' },
  { id: 3, name: 'Clients as RM', Description: 'Resolve your client’s/customer questions to increase your sales' },
  { id: 4, name: 'Stores as ASM', Description: 'Discuss and Resolve your store managers’ issues' },
].map((category) => ({
  ...category,
  category: '',
  itemCount: 0,
  iconType: 'MaterialIcons',
  icon: 'people-outline',
  params: { title: category.name, flag: '', statusId: 0 },
}));

/** The kinds of people to chat with. */
export function ChatContactsTypeList() {
  return (
    <Screen title="My Team" scroll>
      <MenuCard
        rows={categories.map((dataRow) => ({
          family: dataRow.iconType,
          icon: dataRow.icon,
          title: dataRow.name,
          caption: dataRow.Description,
          badge: dataRow.itemCount > 0 ? { text: String(dataRow.itemCount), tone: 'danger' } : undefined,
          onPress: () => go('ChatFriendsList', { dataRow }),
        }))}
      />
    </Screen>
  );
}
