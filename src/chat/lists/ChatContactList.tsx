import { useState } from 'react';
import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { useSubmit } from '@/core/backend/useSubmit';
import { SearchHeader } from '@/core/frame/SearchHeader';
import { MenuRow } from '@/core/homes/MenuRow';
import { ListTop } from '@/core/lists/ListTop';
import { PagedList } from '@/core/lists/PagedList';
import { type PagedRows, pageKeys } from '@/core/lists/usePagedList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { toggled } from '@/core/values/toggled';
import { toast } from '@/platform/feedback';
import { type ChatContact, ChatType, chatContact, conversationWith } from '../records';
import { ChatRow } from './ChatRow';
import { GroupSheet } from './GroupSheet';
import { groupCreator } from './groups';
import { buttonSpace, ListPage } from './ListPage';
import { useChatList } from './useChatList';

type Props = ScreenProps<'ChatContactList'>;
type ModeProps = Pick<Props, 'navigation'> & { list: PagedRows<ChatContact> };

/** The company's users: to write to one of them, or to select the members of a new group. */
export function ChatContactList({ navigation, route }: Props) {
  const list = useChatList((request) =>
    post('BringAvailableUsersinCompany', pageKeys('general', request), pageOf(chatContact, 'data')),
  );
  const Mode = route.params.pageType === 'contactsToGroup' ? GroupMembers : Contacts;
  return <Mode list={list} navigation={navigation} />;
}

const pictureSize = 40;
const idOf = ({ id }: ChatContact) => id;

function Contacts({ list, navigation }: ModeProps) {
  const gatherGroup = () => navigation.replace('ChatContactList', { pageType: 'contactsToGroup' });
  return (
    <ListPage header={<Header list={list} navigation={navigation} />}>
      {list.rows.length > 0 ? (
        <ListTop below={<MenuRow icon="people" title="New group" onPress={gatherGroup} />} />
      ) : null}
      <PagedList
        list={list}
        keyOf={idOf}
        renderRow={(contact) => (
          <ChatRow
            avatar={{ uri: contact.ImageURL, size: pictureSize, mark: contact.IsActive ? 'online' : undefined }}
            name={contact.Name}
            detail={contact.Code}
            onPress={() => navigation.replace('FriendChat', { item: conversationWith(contact) })}
          />
        )}
      />
    </ListPage>
  );
}

function GroupMembers({ list, navigation }: ModeProps) {
  const [members, setMembers] = useState<ChatContact[]>([]);
  const [isNaming, setIsNaming] = useState(false);
  const [createGroup] = useState(groupCreator);
  const { busy, submit } = useSubmit();

  /** The sheet is open only while there are members. */
  function showSheetFor(selected: ChatContact[]) {
    setMembers(selected);
    setIsNaming(selected.length > 0);
    if (selected.length === 0) toast('Please, select group members');
  }

  function createNamed(name: string) {
    setIsNaming(false);
    submit(async () => {
      const item = await createGroup(name, members);
      if (item && navigation.isFocused()) go('FriendChat', { item });
    });
  }

  const next = {
    icon: 'chevron-forward',
    label: 'Next',
    count: members.length,
    busy,
    onPress: () => showSheetFor(members),
  };

  return (
    <ListPage
      header={<Header list={list} navigation={navigation} />}
      action={list.rows.length + members.length > 0 ? next : undefined}
    >
      <PagedList
        list={list}
        keyOf={idOf}
        endSpace={buttonSpace}
        renderRow={(contact) => {
          const isSelected = members.some(({ id }) => id === contact.id);
          return (
            <ChatRow
              role="checkbox"
              aria-checked={isSelected}
              avatar={{
                uri: contact.ImageURL,
                size: pictureSize,
                glyph: contact.Type === ChatType.user ? 'person' : 'people',
                mark: isSelected ? 'selected' : undefined,
              }}
              name={contact.Name}
              detail={contact.Code}
              onPress={() => setMembers(toggled(members, contact, idOf))}
            />
          );
        }}
      />
      <GroupSheet
        visible={isNaming}
        members={members}
        onRemove={(member) => showSheetFor(toggled(members, member, idOf))}
        onCreate={createNamed}
        onClose={() => setIsNaming(false)}
      />
    </ListPage>
  );
}

function Header({ list, navigation }: ModeProps) {
  return (
    <SearchHeader
      navigation={navigation}
      isAutoFocus={false}
      searchTextBack={list.setSearch}
      onSubmitBackF={list.setSearch}
    />
  );
}
