// Messages for the chat.
import type { Attendance, ChatMessage, ChatRoom, FileRecord, Id, Indicator, RoomSchedule } from './chat-records';
import { FILE_ATTACHER, MIRVO_OPERATIONS as OPERATIONS, MIRVO_SERVICES as SERVICES } from './constants';
import { message } from './wire';

/**
 * The app sends these three fields through both `statusEcho` and `messageStatus`, which go to
 * different services. In the incoming `messageStatus` all three are optional, because the id and
 * the status may be inside `payload` instead. Code that reads it must be ready for either place.
 */
type MessageStatus = { ticket: Id; messageID: Id; status: string };

/** Texts sent by a button have a protocol number instead of a ticket. */
interface SentText {
  /**
   * Nothing in the type demands a ticket or a protocol, so the compiler also accepts a text with
   * neither or with both. Whoever builds the text must set the right one.
   */
  ticket?: Id;
  /**
   * May be a string or a number, like the ticket. Compare both with `isSame`, for which 12 and
   * "12" are equal but two missing ids are not.
   */
  protocol?: Id;
  /**
   * Required, because the service's own `messageID` doesn't exist yet when a text is sent.
   * `sendTextFail` returns the whole text in `event`, and a `ChatMessage` may have this field too,
   * so an answer can be matched with the text that caused it.
   */
  senderMessageID: string;
  /**
   * Required here, although it's optional in `ChatMessage`, where a message may have a file.
   */
  content: string;
  /**
   * `ChatMessage` has the same field, also as a number, so a text that was just sent and one
   * returned by the service can be put in order by the same value.
   */
  senderTimestamp: number;
  /**
   * An `Id`, like `messageID`, so it may be a number, while `senderMessageID` is always a string.
   * Without a parent it's left out, and `isSame` then matches it with no message.
   */
  parentMessageID?: Id;
}

/** Messages from the app to the service. */
export const CHAT_SENT = {
  refreshDigest: message(SERVICES.TALK_COORDINATOR, 'digestAttendances'),
  digest: message<{ role: 'REQUESTER'; initialTimestamp: number; finalTimestamp: number; externalSearch: boolean }>(
    SERVICES.MIRVO_TALK_COORDINATOR,
    OPERATIONS.DIGEST_ATTENDANCES,
  ),
  statusEcho: message<MessageStatus>(SERVICES.MIRVO_TALK_MESSENGER, OPERATIONS.MESSAGE_STATUS),
  messageStatus: message<MessageStatus>(SERVICES.TALK_MESSENGER, 'messageStatus'),
  sendText: message<SentText>(SERVICES.MIRVO_TALK_MEDIATOR, 'sendText'),
  history: message<{ protocolNumber: Id }>(SERVICES.TALK_MESSENGER, 'history'),
  typing: message<{ ticket: Id; typing: boolean }>(SERVICES.TALK_MESSENGER, 'typingStatus'),
  /** From 1 to 5. Without a score the survey is skipped. */
  rate: message<{ protocolNumber: Id; score?: number }>(SERVICES.TALK_COORDINATOR, 'rateAttendance'),
  askOperator: message<{ payload: { matricula: string } }>('iibintegration', 'listarDadosFuncionarios'),
  startUpload: message<{ ticket: Id; fileContent: string; name: string; mimeType: string; size: number; partSize: number }>(
    FILE_ATTACHER.SERVICE,
    FILE_ATTACHER.START_UPLOAD_FILE,
  ),
  startDownload: message<FileRecord>(FILE_ATTACHER.SERVICE, FILE_ATTACHER.START_DOWNLOAD_FILE),
  fileStatus: message<{ fileID: string; status: string }>(FILE_ATTACHER.SERVICE, FILE_ATTACHER.SEND_FILE_STATUS),
};

/** Messages from the service to the app. */
export const CHAT_HANDLED = {
  /** Also returns the customer's own messages, with the service's id. */
  message: message<ChatMessage>(SERVICES.TALK_MESSENGER, 'message'),
  history: message<{ protocolNumber: Id; ticket: Id; status: string; messages: ChatMessage[]; roomSchedule?: RoomSchedule }>(
    SERVICES.TALK_MESSENGER,
    'history',
  ),
  digest: message<{ attendance: Attendance[] }>(SERVICES.MIRVO_TALK_COORDINATOR, OPERATIONS.DIGEST_ATTENDANCES),
  rooms: message<{ chatBotRooms: ChatRoom[] }>(SERVICES.TALK_COORDINATOR, 'chatBotRooms'),
  indicators: message<{ indicatorsParams: Indicator[] }>(SERVICES.TALK_MESSENGER, 'indicators'),
  typingStatus: message<{ ticket: Id; typing: boolean; user: { id: Id } }>(SERVICES.TALK_MESSENGER, 'typingStatus'),
  sessionStatus: message<{ status: string; protocolNumber: Id; ticket: Id }>(SERVICES.TALK_COORDINATOR, 'sessionStatus'),
  messageStatus: message<Partial<MessageStatus> & { changerRole?: string; payload?: { messageID: Id; status: string } }>(
    SERVICES.TALK_MESSENGER,
    'messageStatus',
  ),
  newSession: message<{ response: { openProtocol?: Id; message?: string } }>(
    SERVICES.ORVIK_COORDINATOR,
    OPERATIONS.REQUEST_NEW_SESSION,
  ),
  operatorInfo: message<{ payload: { matricula: string; nomeGuerra: string; textoFotoParticipante?: string } }>(
    'iibintegration',
    'listarDadosFuncionarios',
  ),
  sendTextFail: message<{ event: SentText }>(SERVICES.MIRVO_TALK_MEDIATOR, 'sendTextFail'),
  fileAvailable: message<{ fileID: string; status: string }>(FILE_ATTACHER.SERVICE, 'fileAvailable'),
  filePart: message<{ fileID: string; partNumber: number; content: string; percent?: number; progress?: { percent: number } }>(
    FILE_ATTACHER.SERVICE,
    'filePart',
  ),
  downloadCompleted: message<{ fileID: string; base64?: string; name: string; error?: unknown }>(
    FILE_ATTACHER.SERVICE,
    'downloadCompleted',
  ),
  uploadProgress: message<{ fileID: string; percent: number }>(FILE_ATTACHER.SERVICE, 'uploadProgress'),
  uploadCompleted: message<{ status: string; name?: string }>(FILE_ATTACHER.SERVICE, 'uploadCompleted'),
  fileStatus: message<{ fileID: string; status: string }>(FILE_ATTACHER.SERVICE, 'fileStatus'),
};
