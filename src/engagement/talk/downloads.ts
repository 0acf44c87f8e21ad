/*
 * Fetches the files of chat messages in parts and shows their progress in the conversation. A
 * download starts by itself or by hand, asks the service for the file and collects parts until the
 * service reports completion. Success, failure and silence all finish in `end`, which first
 * removes the download from `running`, so anything that arrives later for it is ignored.
 */
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { ConversationStore } from '../conversation/conversation';
import type { ChatFile, ShownMessage } from '../conversation/message';
import { changeFile } from '../conversation/messages';
import { CHAT_HANDLED, CHAT_SENT, type EngagementSession, isSwitchedOn, PLAIN_PARAMS, type Stop } from '../session';
import { FILE_STATUS, type FileRecord } from '../session/chat-records';
import { isStep, SILENCE } from './uploads';

const ALERT_MESSAGES = {
  FILE_ERROR: 'Este arquivo ainda não está disponível. Tente de novo em instantes.',
  FILE_DOWNLOAD_ERROR: 'Não foi possível baixar o arquivo. Tente de novo.',
  OPEN_FILE_ERROR: 'Não foi possível abrir o arquivo.',
};

interface Download {
  messageId: string;
  /**
   * True if the customer asked for the file. Only then does a failure raise an alert.
   */
  isByHand: boolean;
  parts: Map<number, string>;
  /**
   * The progress last shown, with which `isStep` compares the next.
   */
  shown: number;
  stopWaiting?: Stop;
}

/**
 * Downloads the files of a chat. They are only kept in memory with its messages, so nothing stays on the phone after the logout.
 */
export function downloadsFor(session: EngagementSession, state: ConversationStore, records: Map<string, FileRecord>) {
  const running = new Map<string, Download>();
  // Ids of files already started. It only holds back automatic downloads, so the customer can
  // still repeat a failed one.
  const tried = new Set<string>();
  const show = ({ messageId }: Download, changes: Partial<ChatFile>) => state.edit((all) => changeFile(all, messageId, changes));

  // Starts the wait anew with each part, so it limits the silence between parts and not the length
  // of the whole download.
  function wait(fileID: string, download: Download) {
    download.stopWaiting?.();
    download.stopWaiting = session.after(SILENCE, () => end(fileID));
  }

  async function start(messageId: string, record: FileRecord, isByHand: boolean) {
    const download: Download = { messageId, isByHand, parts: new Map(), shown: 0 };
    tried.add(record.fileID);
    // Entered before the request is sent, because parts for an unknown id are dropped.
    running.set(record.fileID, download);
    show(download, { isDownloading: true, downloadError: false });
    wait(record.fileID, download);
    if (!(await session.pullTo(CHAT_SENT.startDownload, record))) end(record.fileID);
  }

  // Without content, or with an empty string, the download counts as failed.
  function end(fileID: string, fileBase64?: string) {
    const download = running.get(fileID);
    if (!download) return;
    running.delete(fileID);
    download.stopWaiting?.();
    show(download, { fileBase64, isDownloading: false, downloadError: !fileBase64, progress: 0 });
    if (fileBase64 && !download.isByHand) session.publish(CHAT_SENT.fileStatus, { fileID, status: FILE_STATUS.READ });
    if (!fileBase64 && download.isByHand) KovAlert.alert(ALERT_MESSAGES.FILE_DOWNLOAD_ERROR, 'ERROR');
  }

  session.on(CHAT_HANDLED.filePart, ({ fileID, partNumber, content, percent, progress }) => {
    const download = running.get(fileID);
    if (!download) return;
    wait(fileID, download);
    // Parts are kept by number, so they may come in any order and a repeated one replaces itself.
    download.parts.set(Number(partNumber), content);
    const now = Number(progress?.percent ?? percent);
    if (!isStep(download.shown, now)) return;
    download.shown = now;
    show(download, { progress: now });
  });

  session.on(CHAT_HANDLED.downloadCompleted, ({ fileID, base64, error }) => {
    // Content sent whole with the completion takes precedence over the collected parts.
    const content = base64 ?? joinParts(running.get(fileID)?.parts, records.get(fileID)?.length);
    end(fileID, error || typeof content !== 'string' ? undefined : content);
  });

  return {
    downloadByItself({ id, file }: ShownMessage) {
      const record = records.get(file?.fileID ?? '');
      if (!record || file?.fileBase64 || tried.has(record.fileID) || record.status === FILE_STATUS.UPLOADING) return;
      if (isSwitchedOn(session.shared, PLAIN_PARAMS.AUTOMATIC_DOWNLOAD_ENABLE, true)) void start(id, record, false);
    },
    download({ id, file }: ShownMessage) {
      const record = records.get(file?.fileID ?? '');
      if (!record) KovAlert.alert(ALERT_MESSAGES.OPEN_FILE_ERROR, 'ERROR');
      else if (record.status === FILE_STATUS.UPLOADING) KovAlert.alert(ALERT_MESSAGES.FILE_ERROR, 'ERROR');
      else if (!running.has(record.fileID)) void start(id, record, true);
    },
  };
}

/** Returns undefined if a part is missing, so that an incomplete file is never shown. */
function joinParts(parts = new Map<number, string>(), length = 0): string | undefined {
  // Without the comparison, numbers would be sorted as text, with 10 before 2.
  const numbers = [...parts.keys()].sort((a, b) => a - b);
  const content = numbers.map((number) => parts.get(number)).join('');
  // The numbers must follow each other from the first one present: 1, 2, 4 fails, as 4 isn't 1 +
  // 2. Missing parts at either end show in the size, since 4 characters of Base64 hold at most 3
  // bytes: 8 characters suffice for a length of 5, but 4 don't.
  const isWhole = numbers.every((number, place) => number === numbers[0] + place) && (content.length * 3) / 4 >= length;
  return isWhole ? content : undefined;
}
