import { notBuilt, type Samples } from '@/testing/samples';
import { type ChatScreens, chatScreens } from './screens';

export const samples: Samples<ChatScreens> = {
  table: chatScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    FriendChat: notBuilt,
    ChatContactList: notBuilt,
  },
};
