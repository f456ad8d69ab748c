import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';

export type ChatConversation = {
  /** Empty until the conversation exists. */
  chatId: string;
  _id: string;
  /** The other user, or the group. */
  Id: number;
  Name: string;
  ImageURL: string;
  IsActive: boolean;
  ActiveBefore: string;
  PhoneNo: string;
  /** 1 with a user, 2 in a group */
  Type: number;
};

export type ChatScreens = {
  ChatFriendsList: undefined;
  FriendChat: { item: ChatConversation };
  /** Start a conversation, or gather a group. */
  ChatContactList: { pageType: 'contacts' | 'contactsToGroup' };
  ChatContactsTypeList: undefined;
  /** The assistant. */
  VoiceChatBoot: undefined;
};

export const chatScreens: ScreenTable<ChatScreens> = {
  ChatFriendsList: comingSoon,
  FriendChat: comingSoon,
  ChatContactList: comingSoon,
  ChatContactsTypeList: comingSoon,
  VoiceChatBoot: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ChatScreens {}
  }
}
