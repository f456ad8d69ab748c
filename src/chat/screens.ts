import type { ScreenTable } from '@/core/navigation/navigation';
import type { ChatConversation } from './records';

export type ChatScreens = {
  /** Lists the same conversations whatever the category. */
  ChatFriendsList: { dataRow?: { id: number; name: string } } | undefined;
  FriendChat: { item?: ChatConversation } | undefined;
  /** Start a conversation, or gather a group. */
  ChatContactList: { pageType: 'contacts' | 'contactsToGroup' };
  ChatContactsTypeList: undefined;
  /** The assistant. */
  VoiceChatBoot: undefined;
};

export const chatScreens: ScreenTable<ChatScreens> = {
  ChatFriendsList: () => require('./lists/ChatFriendsList').ChatFriendsList,
  FriendChat: () => require('./conversation/FriendChat').FriendChat,
  ChatContactList: () => require('./lists/ChatContactList').ChatContactList,
  ChatContactsTypeList: () => require('./lists/ChatContactsTypeList').ChatContactsTypeList,
  VoiceChatBoot: () => require('./bot/VoiceChatBoot').VoiceChatBoot,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ChatScreens {}
  }
}
