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
  ChatFriendsList: () =>
    (require('./lists/ChatFriendsList') as typeof import('./lists/ChatFriendsList')).ChatFriendsList,
  FriendChat: () => (require('./conversation/FriendChat') as typeof import('./conversation/FriendChat')).FriendChat,
  ChatContactList: () =>
    (require('./lists/ChatContactList') as typeof import('./lists/ChatContactList')).ChatContactList,
  ChatContactsTypeList: () =>
    (require('./lists/ChatContactsTypeList') as typeof import('./lists/ChatContactsTypeList')).ChatContactsTypeList,
  VoiceChatBoot: () => (require('./bot/VoiceChatBoot') as typeof import('./bot/VoiceChatBoot')).VoiceChatBoot,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ChatScreens {}
  }
}
