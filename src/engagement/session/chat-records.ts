// Data about a chat. Ids may be strings or numbers, so they are compared as strings.
import type { Room } from './operations';

export type Id = string | number;

export const isSame = (a?: Id, b?: Id) => a != null && b != null && String(a) === String(b);

export const ROLE = { REQUESTER: 'REQUESTER', ATTENDANT: 'ATTENDANT', SYSTEM: 'SYSTEM' } as const;

export const FILE_STATUS = {
  UPLOADING: 'UPLOADING',
  VALID: 'VALID',
  RECEIVED: 'RECEIVED',
  READ: 'READ',
  REMOVED: 'REMOVED',
} as const;

export const PROTOCOL_STATUS = {
  OPEN: 'OPEN',
  IN_PROGRESS: 'IN_PROGRESS',
  /** The attendant has handed it back. Another one will take over, with a new ticket. */
  RELEASED: 'RELEASED',
  /** Waiting for the survey. */
  CLOSED: 'CLOSED',
  FINISHED: 'FINISHED',
  ARCHIVED: 'ARCHIVED',
} as const;

export const isConcluded = (status?: string) => status === PROTOCOL_STATUS.FINISHED || status === PROTOCOL_STATUS.ARCHIVED;

/** Also true while the survey is waiting. */
export const hasEnded = (status?: string) => status === PROTOCOL_STATUS.CLOSED || isConcluded(status);

export interface FileRecord {
  fileID: string;
  name: string;
  mimeType: string;
  length?: number;
  status?: string;
}

export interface ChatMessage {
  messageID: Id;
  /** The id given by the sender. */
  senderMessageID?: string;
  ticket: Id;
  protocolNumber: Id;
  content?: string;
  senderTimestamp: number;
  parentMessageID?: Id;
  /** "sent", "received", "read", "fail" or "removed". */
  status?: string;
  senderRole?: string;
  isSystemMessage?: boolean;
  /** The customer's number. If it isn't theirs, the message is from the bank. */
  mci?: Id;
  /** The id of an employee starts with "C" or "F", that of a bot with "E". */
  sender?: { channel?: string; id?: Id };
  file?: FileRecord;
  indicatorID?: number;
  action?: string;
}

export interface IndicatorAction {
  /** "navigation", "send_message" or "publish". Anything else is a link. */
  type: string;
  action: string;
  label?: string;
}

/** Changes the messages that refer to it: some words are replaced, and buttons are added. */
export interface Indicator {
  indicatorID: number;
  indicatorReplacements?: { replaceFrom: string; replaceTo: string }[];
  indicatorActions?: IndicatorAction[];
}

/** An entry in the list of chats. */
export interface Attendance {
  sessionTicket: Id;
  protocolNumber: Id;
  status: string;
  statusTimestamp: number;
  cellSubject?: string;
  /** `messageText` is shown if there is no last message. */
  lastMessage?: Partial<ChatMessage>;
  messageText?: string;
  unreadMessages?: number;
}

/** Sending this monitoring field makes the service answer with the rooms that are open to the customer. */
export const ASK_FOR_ROOMS = { name: 'novoAtendimento', value: 'listarSalas' };

export interface ChatRoom {
  cellSubject?: string;
  room: Room & { defaultRoom?: boolean };
}

export interface RoomSchedule {
  isRequestOutOfSchedule?: boolean;
  allowAttendanceOutOfSchedule?: boolean;
  message?: string;
}

/** For indicators and their parts, where the service may send something other than a list. Returns only the objects in it. */
export const listOf = <T>(list?: T[]): T[] =>
  Array.isArray(list) ? list.filter((item) => item && typeof item === 'object') : [];
