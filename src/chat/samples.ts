import { type DemoData, first, type Samples } from '@/testing/samples';
import { chatOf, rowFor } from '../../demo-server/modules/chat/data';
import { chatConversation } from './records';
import { type ChatScreens, chatScreens } from './screens';

const managerId = 1;

/** Chat ids differ between tenant copies, so the screen is left to request its own. */
const conversationNamed = (name: string) => (data: DemoData) => {
  const rows = chatOf(data).conversations.map((conversation) => rowFor(data, conversation, managerId));
  return { item: chatConversation({ ...first(rows, ({ Name }) => Name === name), chatId: '' }) };
};

export const samples: Samples<ChatScreens> = {
  table: chatScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    ChatFriendsList: { main: true },
    FriendChat: [
      { name: 'colleague', main: true, params: conversationNamed('Aarti Kulkarni') },
      { name: 'group', params: conversationNamed('Indiranagar floor team') },
      { name: 'unknown' },
    ],
    ChatContactList: [
      { name: 'contacts', main: true, params: { pageType: 'contacts' } },
      { name: 'group', main: true, params: { pageType: 'contactsToGroup' } },
    ],
    VoiceChatBoot: { main: true },
  },
};
