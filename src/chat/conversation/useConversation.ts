import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isSuccess } from '@/core/backend/result';
import { logError } from '@/core/log';
import { toast } from '@/platform/feedback';
import type { ChatConversation } from '../records';
import { ChatService } from './ChatService';
import { type ChatMessage, messagesPerPage, withMessages } from './messages';
import { chatIdOf, reportStatus } from './opening';
import { useLasting } from './useLasting';

/** One attempt to open the conversation. Only while it is open does the shared service point at this conversation. */
type Visit = { state: 'opening' | 'open' | 'over' };

const isOver = (visit: Visit) => visit.state === 'over';

const notLoaded = 'The messages could not be loaded';

/** How long the connection may be away before the user is told. */
const patience = 10_000;

/** The messages of a conversation, which is open while its screen has the focus. */
export function useConversation(conversation: ChatConversation) {
  const [messages, setMessages] = useState<ChatMessage[]>([]);
  const [sending, setSending] = useState<string[]>([]);
  /** Without a connection, and so without a place among the others. */
  const [waiting, setWaiting] = useState<ChatMessage[]>([]);
  const [isConnected, setConnected] = useState(true);
  const [attempt, setAttempt] = useState(0);
  const isCutOff = useLasting(!isConnected, patience, attempt);
  /** While "opening", the overlay covers the screen. */
  const [stage, setStage] = useState<'opening' | 'loading' | 'settled'>('opening');
  const [error, setError] = useState('');
  const [earlier, setEarlier] = useState<'unknown' | 'loading' | 'none'>('unknown');
  const visit = useRef<Visit>({ state: 'over' });

  const add = (added: ChatMessage[]) => setMessages((shown) => withMessages(shown, added));

  function settle(reason = '') {
    setStage('settled');
    setError(reason);
  }

  function close() {
    if (visit.current.state === 'open') ChatService.closeChat();
    visit.current.state = 'over';
  }

  /** Marks a message of one's own while it is on its way, and removes it if it is refused. */
  async function receive(message: ChatMessage) {
    const key = message._id;
    add([message]);
    const pending = ChatService.pendingWrite(key);
    if (!pending) return;
    setSending((keys) => [...keys, key]);
    const isStored = await pending;
    setSending((keys) => keys.filter((other) => other !== key));
    if (!isStored) setMessages((shown) => shown.filter(({ _id }) => _id !== key));
  }

  function subscribe(chatId: string) {
    ChatService.setChatId(chatId);
    ChatService.setUserId(conversation._id);
    ChatService.setImageURL(conversation.ImageURL);
    setMessages([]);
    setEarlier('unknown');
    setStage('loading');
    try {
      ChatService.loadMessages(receive, {
        onLoaded: settle,
        onError: () => settle(notLoaded),
        onConnection: setConnected,
        onWaiting: setWaiting,
      });
    } catch (cause) {
      logError(cause, 'useConversation');
      settle(notLoaded);
    }
  }

  async function open() {
    close();
    const own: Visit = { state: 'opening' };
    visit.current = own;
    setStage('opening');
    setError('');
    setConnected(true);
    ChatService.setchatNotify(true);
    const connecting = ChatService.connect().then(
      () => true,
      (cause) => logError(cause, 'Loading the chat'),
    );

    const hasEntered = await reportStatus('entered');
    if (isOver(own)) return;
    if (!hasEntered) setStage('loading');

    const [chatId, hasService] = await Promise.all([chatIdOf(conversation), connecting]);
    if (isOver(own)) return;
    if (!isSuccess(chatId)) return settle(chatId.StatusMessage);
    if (!hasService) return settle(notLoaded);

    own.state = 'open';
    subscribe(chatId.Response);
  }

  function retry() {
    // Opening it anew would take away the messages that are shown.
    if (error || visit.current.state !== 'open') return open();
    setAttempt(attempt + 1);
    return ChatService.connect().then(ChatService.reconnect);
  }

  const isFocused = useIsFocused();
  const enter = useEffectEvent(() => {
    open();
    return close;
  });
  useEffect(() => (isFocused ? enter() : undefined), [isFocused]);

  /** Resolves with whether the database has stored the message. */
  async function send(text: string) {
    const isOpen = visit.current.state === 'open';
    if (isOpen && (await ChatService.sendMessage({ text }, conversation.Type, conversation.Id))) return true;
    toast('The message was not sent');
    return false;
  }

  async function loadEarlier() {
    const own = visit.current;
    const [oldest] = messages;
    if (!oldest || own.state !== 'open') return;
    setEarlier('loading');
    const page = await ChatService.loadEarlier(oldest._id);
    if (isOver(own)) return;
    setEarlier(page && page.length < messagesPerPage ? 'none' : 'unknown');
    if (page) add(page);
    else toast(notLoaded);
  }

  return {
    messages: [...messages, ...waiting],
    sending: [...sending, ...waiting.map(({ _id }) => _id)],
    stage,
    error: error || (isCutOff ? notLoaded : ''),
    hasEarlier: earlier !== 'none' && messages.length >= messagesPerPage,
    isLoadingEarlier: earlier === 'loading',
    retry,
    send,
    loadEarlier,
  };
}
