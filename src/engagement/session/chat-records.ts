// What the engagement service says of an attendance. Ids come as texts or numbers, and are compared as texts.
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
  /** The attendant has let go of it; another will take it, under a new ticket. */
  RELEASED: 'RELEASED',
  /** It waits for the survey. */
  CLOSED: 'CLOSED',
  FINISHED: 'FINISHED',
  ARCHIVED: 'ARCHIVED',
} as const;

export const isConcluded = (status?: string) => status === PROTOCOL_STATUS.FINISHED || status === PROTOCOL_STATUS.ARCHIVED;

export interface FileRecord {
  fileID: string;
  name: string;
  mimeType: string;
  length?: number;
  status?: string;
}

export interface ChatMessage {
  messageID: Id;
  /** What the sender calls it. */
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
  /** The customer of the chat. Every other sender is of the bank. */
  mci?: Id;
  /** An employee's id begins with "C" or "F", a bot's with "E". */
  sender?: { channel?: string; id?: Id };
  file?: FileRecord;
  indicatorID?: number;
  action?: string;
}

export interface IndicatorAction {
  /** "navigation", "send_message", "publish"; any other is a link. */
  type: string;
  action: string;
  label?: string;
}

/** What a message becomes when it names this entry: words of it are replaced, and it gets buttons. */
export interface Indicator {
  indicatorID: number;
  indicatorReplacements?: { replaceFrom: string; replaceTo: string }[];
  indicatorActions?: IndicatorAction[];
}

/** A line of the digest. */
export interface Attendance {
  sessionTicket: Id;
  protocolNumber: Id;
  status: string;
  statusTimestamp: number;
  cellSubject?: string;
  /** The last message, and in `messageText` what stands for it where there is none. */
  lastMessage?: ChatMessage;
  messageText?: string;
  unreadMessages?: number;
}

/** The service answers this monitoring field with the rooms that are open to the customer. */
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

/** The records of what should be a list of them. */
export const listOf = <T>(list?: T[]): T[] =>
  Array.isArray(list) ? list.filter((item) => item && typeof item === 'object') : [];
