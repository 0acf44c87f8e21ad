/** The delivery status of the customer's message. An empty mark means that it's still being sent. */
export type Mark = '' | 'sent' | 'received' | 'read' | 'fail';

export interface ChatFile {
  /** Undefined until the bank has received the file. */
  fileID?: string;
  name: string;
  mimeType: string;
  /** In bytes. */
  length?: number;
  /** Undefined until the file has been downloaded. */
  fileBase64?: string;
  /** From 0 to 100, during an upload or a download. */
  progress?: number;
  isDownloading?: boolean;
  downloadError?: boolean;
}

export interface Quote {
  author: string;
  text: string;
}

/** A message as the chat shows it, from either the newer chat or the debates. */
export interface ShownMessage {
  /** Stays the same from the moment the message is written. */
  id: string;
  /** The bank's id, as the bank writes it. A message without one can't be answered. */
  reference?: string | number;
  from: 'customer' | 'bank' | 'system';
  /** The employee who wrote it, as a key of the conversation's `people`. */
  authorId?: string;
  /** Shown instead of the author's name until that is known. */
  title?: string;
  /** Texts from the bank may contain markup and emoji codes. */
  text: string;
  time: number;
  mark?: Mark;
  /** The `reference` of the message that this one answers. */
  answers?: string | number;
  /** The answered message, if the bank sends it along. */
  quote?: Quote;
  file?: ChatFile;
  buttons?: { label: string; onPress(): void }[];
  isRemoved?: boolean;
  /** Stays below all later messages. */
  staysLast?: boolean;
}

let typed = 0;

/** Creates a message from the customer that the bank doesn't know about yet. */
export function ownMessage(content: Pick<ShownMessage, 'text' | 'file'>, answered?: ShownMessage): ShownMessage {
  const time = Date.now();
  return { ...content, id: `local_message_${time}_${typed++}`, from: 'customer', time, mark: '', answers: answered?.reference };
}
