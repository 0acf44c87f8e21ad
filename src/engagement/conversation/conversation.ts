import { create } from 'zustand';
import type { PickedFile } from './files';
import type { ShownMessage } from './message';
import { merge } from './messages';

export const ENDED = 'Este atendimento foi encerrado.';

export interface Person {
  name: string;
  /** In Base64. */
  photo?: string;
}

export interface ConversationState {
  /** Newest first. */
  messages: ShownMessage[];
  people: Record<string, Person | undefined>;
  /** True until the messages have been loaded for the first time. */
  isLoadingMessages: boolean;
  /** Why the messages couldn't be loaded the last time. */
  error?: Error;
  hasEarlier?: boolean;
  isLoadingEarlier?: boolean;
  isOffline?: boolean;
  protocol?: string;
  /** Someone at the bank is typing. */
  isTyping?: boolean;
  /** The chat has ended and the customer is asked to rate it. */
  showFeedback?: boolean;
  /** The reason why the customer can't write any more. */
  closingText?: string;
  canAttach?: boolean;
  canAnswer?: boolean;
  /** What the customer has typed but not sent. It's still there after a visit to another screen. */
  draft: string;
  messageToAnswer?: ShownMessage;
}

export function conversationState(initial?: Partial<ConversationState>) {
  const state = create<ConversationState>()(() => ({ messages: [], people: {}, isLoadingMessages: true, draft: '', ...initial }));
  const edit = (how: (messages: ShownMessage[]) => ShownMessage[]) =>
    state.setState(({ messages }) => ({ messages: how(messages) }));

  /** The customer's own message always goes to the bottom, even if the phone's clock is behind the bank's. */
  function add(own: ShownMessage): ShownMessage {
    const newest = state.getState().messages.find(({ staysLast }) => !staysLast);
    const message = { ...own, time: Math.max(own.time, newest?.time ?? 0) };
    edit((messages) => merge(messages, [message]));
    return message;
  }
  return Object.assign(state, { edit, add });
}

export type ConversationStore = ReturnType<typeof conversationState>;

/** Everything the chat screen needs. There are two implementations: `talk` uses the engagement service, `debates` the gateway. */
export interface Conversation {
  state: ConversationStore;
  /** Keeps the state up to date while a screen shows it. Returns a function that stops this. */
  watch(): () => void;
  /** Tries again after the messages couldn't be loaded. */
  load(): void;
  loadEarlier?(): void;
  /** Adds the message to the list immediately. Its mark shows whether it has arrived. */
  send(text: string, answered?: ShownMessage): void;
  attach(file: PickedFile, answered?: ShownMessage): void;
  resend(message: ShownMessage): void;
  /** The largest file that can be attached, in KB. */
  fileSize?: number;
  /** A notice shown once, when the customer first presses the send button. */
  outOfScheduleNotice?(): string | undefined;
  setTyping?(isTyping: boolean): void;
  /** Downloads a file as soon as it's visible, unless the bank only allows that on request. */
  downloadByItself?(message: ShownMessage): void;
  download?(message: ShownMessage): void;
  /** Answers the survey. Without a score it's skipped. */
  rate?(score?: number): Promise<void>;
}
