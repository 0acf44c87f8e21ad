import { create } from 'zustand';
import type { PickedFile } from './files';
import type { Message } from './message';
import { merge } from './messages';

export const ENDED = 'Este atendimento foi encerrado.';

export interface Person {
  name: string;
  /** In Base64. */
  photo?: string;
}

export interface ConversationState {
  /** Newest first. */
  messages: Message[];
  people: Record<string, Person | undefined>;
  /** True until the bank has told for the first time what was said. */
  isLoadingMessages: boolean;
  /** Why it hasn't. */
  error?: Error;
  hasEarlier?: boolean;
  isLoadingEarlier?: boolean;
  isOffline?: boolean;
  protocol?: string;
  /** Somebody of the bank is writing. */
  isTyping?: boolean;
  /** The attendance has ended and asks how it was. */
  showFeedback?: boolean;
  /** Why nothing can be written. */
  closingText?: string;
  canAttach?: boolean;
  canAnswer?: boolean;
  /** What is typed and not yet sent. It waits here while the customer looks at other screens. */
  draft: string;
  messageToAnswer?: Message;
}

export function conversationState(initial?: Partial<ConversationState>) {
  const state = create<ConversationState>()(() => ({ messages: [], people: {}, isLoadingMessages: true, draft: '', ...initial }));
  const edit = (how: (messages: Message[]) => Message[]) => state.setState(({ messages }) => ({ messages: how(messages) }));

  /** What the customer sends goes to the bottom, also when the phone's clock is behind the bank's. */
  function add(own: Message): Message {
    const newest = state.getState().messages.find(({ staysLast }) => !staysLast);
    const message = { ...own, time: Math.max(own.time, newest?.time ?? 0) };
    edit((messages) => merge(messages, [message]));
    return message;
  }
  return Object.assign(state, { edit, add });
}

export type ConversationStore = ReturnType<typeof conversationState>;

/** What the chat screen stands on. `talk` carries it over the engagement service, `debates` over the gateway. */
export interface Conversation {
  state: ConversationStore;
  /** Keeps the state fresh while a screen shows it. Gives the way to stop. */
  watch(): () => void;
  /** Another try, after the messages didn't come. */
  load(): void;
  loadEarlier?(): void;
  /** The message is in the list at once. Its mark tells what becomes of it. */
  send(text: string, answered?: Message): void;
  attach(file: PickedFile, answered?: Message): void;
  resend(message: Message): void;
  /** The largest file that can be attached, in KB. */
  fileSize?: number;
  /** Said once, at the first press of the send button. */
  outOfScheduleNotice?(): string | undefined;
  setTyping?(isTyping: boolean): void;
  /** Fetches a file that has come into sight, unless the bank wants it asked for. */
  downloadByItself?(message: Message): void;
  download?(message: Message): void;
  /** Answers the survey, or leaves it without a score. */
  rate?(score?: number): Promise<void>;
}
