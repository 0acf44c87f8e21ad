import { safeFileName } from '@/core/files/safe-file-name';
import { readRecord } from '@/core/publisher';
import type { Mark, ShownMessage } from '../conversation/message';
import { type ChatMessage, type Id, type Indicator, type IndicatorAction, isSame, listOf, ROLE } from '../session/chat-records';

const OP_BOT_NAME = 'Assistente Kov';
const OP_NAME_DEFAULT = 'Kov';
const OP_HUMAN_NAME = 'Atendente';

const MARKS = new Map<string, Mark>([
  ['valid', 'sent'],
  ['sent', 'sent'],
  ['received', 'received'],
  ['read', 'read'],
  ['fail', 'fail'],
]);

/** Converts the status of a text or a file to a mark. */
export const markOf = (status: unknown): Mark => MARKS.get(String(status).toLowerCase()) ?? '';

export const isRemoval = (status: unknown) => String(status).toLowerCase() === 'removed';

export const hasText = ({ content, file }: ChatMessage) => typeof (file ? file.name : (content ?? '')) === 'string';

export const isReadable = (message: ChatMessage) =>
  message.messageID != null && Number(message.senderTimestamp) > 0 && hasText(message);

/** The service may return the customer's own messages without their number, because the app doesn't send it. */
export const isOfBank = ({ mci, sender, senderRole }: ChatMessage) =>
  mci === undefined ? senderRole !== ROLE.REQUESTER : !isSame(mci, sender?.id);

export const isOfService = (message: ChatMessage) =>
  isOfBank(message) && (message.isSystemMessage === true || message.senderRole === ROLE.SYSTEM);

/** Uploads don't have an id from the sender. The file's name is used instead; it contains the time when it was picked. */
export const idOfUpload = (name: string) => `upload ${name}`;

function idOf(message: ChatMessage): string {
  const { messageID, senderMessageID, file } = message;
  if (isOfBank(message)) return `bank ${messageID}`;
  return file ? idOfUpload(file.name) : String(senderMessageID ?? messageID);
}

function defineMessageTitle(message: ChatMessage): string {
  if (String(message.sender?.id).startsWith('E')) return OP_BOT_NAME;
  return isOfService(message) ? OP_NAME_DEFAULT : OP_HUMAN_NAME;
}

export const getIndicatorByID = (indicators: Indicator[], id?: Id) =>
  id ? indicators.find(({ indicatorID }) => isSame(indicatorID, id)) : undefined;

const replaceMessageIndicator = (text: string, indicator?: Indicator) =>
  listOf(indicator?.indicatorReplacements).reduce(
    (now, { replaceFrom, replaceTo }) => now.replace(replaceFrom, () => replaceTo ?? ''),
    text,
  );

/** What a button of the type "send_message" writes in the customer's name. */
export function textToSend(action: string): string | undefined {
  const content = readRecord<{ content?: unknown }>(action)?.content;
  const text = typeof content === 'number' ? String(content) : content; // an option's number
  return typeof text === 'string' && text ? text : undefined;
}

/** The service may leave out the label. Customers then still have to know which answer they choose. */
const labelOf = ({ label, type, action }: IndicatorAction) =>
  String(label || (type === 'send_message' && textToSend(action)) || 'Abrir');

export function readMessage(wire: ChatMessage, indicator?: Indicator, press?: (action: IndicatorAction) => void): ShownMessage {
  const { file, status, parentMessageID } = wire;
  const message: ShownMessage = {
    id: idOf(wire),
    reference: wire.messageID,
    from: isOfBank(wire) ? 'bank' : 'customer',
    text: typeof wire.content === 'string' ? wire.content : '',
    time: Number(wire.senderTimestamp),
    isRemoved: isRemoval(status),
  };
  if (parentMessageID != null) message.answers = parentMessageID;
  if (file) {
    const { fileID, name, mimeType, length } = file;
    message.file = { fileID, name: safeFileName(name), mimeType: String(mimeType), length: Number(length) || undefined };
  }
  if (message.from === 'customer') message.mark = markOf(status) || 'sent';
  else {
    message.authorId = String(wire.sender?.id);
    message.title = defineMessageTitle(wire);
  }
  if (message.from === 'bank' && indicator) {
    message.text = replaceMessageIndicator(message.text, indicator);
    message.buttons = listOf(indicator.indicatorActions)
      .filter(({ action }) => action && typeof action === 'string')
      .map((action) => ({ label: labelOf(action), onPress: () => press?.(action) }));
  }
  return message;
}
