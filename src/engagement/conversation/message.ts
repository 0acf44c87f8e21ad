/** How far a message of the customer's has come. The empty one is still on its way. */
export type Mark = '' | 'sent' | 'received' | 'read' | 'fail';

export interface ChatFile {
  /** Absent until the bank has the file. */
  fileID?: string;
  name: string;
  mimeType: string;
  /** In bytes. */
  length?: number;
  /** Absent until it is downloaded. */
  fileBase64?: string;
  /** From 0 to 100, while the file travels. */
  progress?: number;
  isDownloading?: boolean;
  downloadError?: boolean;
}

export interface Quote {
  author: string;
  text: string;
}

/** One message as the chat shows it, whichever way it came. */
export interface Message {
  /** The same from the moment at which it is typed. */
  id: string;
  /** What the bank calls it. Only a message that has one can be answered. */
  reference?: string;
  from: 'customer' | 'bank' | 'system';
  /** Who of the bank wrote it: a key of the conversation's `people`. */
  authorId?: string;
  /** Stands for the author while their name isn't known. */
  title?: string;
  /** The bank's texts may hold markup and codes for emoji. */
  text: string;
  time: number;
  mark?: Mark;
  /** The `reference` of the message that it answers. */
  answers?: string;
  /** That message, where the bank tells it along. */
  quote?: Quote;
  file?: ChatFile;
  buttons?: { label: string; onPress(): void }[];
  isRemoved?: boolean;
  /** Stays below all that come after it. */
  staysLast?: boolean;
}

let typed = 0;

/** A message of the customer's, before the bank knows of it. */
export function ownMessage(content: Pick<Message, 'text' | 'file'>, answered?: Message): Message {
  const time = Date.now();
  return { ...content, id: `local_message_${time}_${typed++}`, from: 'customer', time, mark: '', answers: answered?.reference };
}
