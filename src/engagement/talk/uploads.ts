import type { ChatFile, Mark } from '../conversation/message';
import { CHAT_HANDLED, CHAT_SENT, perSession, type Stop } from '../session';
import type { Id } from '../session/chat-records';
import { markOf } from './read';

/** If the service is silent for this long, the upload has failed. */
export const SILENCE = 30_000;
const PART_SIZE = 65_536;

interface Upload {
  ticket: Id;
  file: ChatFile;
  show(changes: Partial<ChatFile>): void;
  /** Without a mark, the service has the file but hasn't accepted it yet. */
  onEnd(mark: Mark): void;
}

/** Smaller steps aren't worth rendering the chat again. */
export const isStep = (last: number, percent: number) => percent - last > 1 || percent > 99.9;

/** Uploads the files of all chats, one at a time, each with its chat's ticket. If one fails, the next still starts. */
export const uploadsOf = perSession((session) => {
  const queue: Upload[] = [];
  let stopWaiting: Stop | undefined;
  let shown = 0;

  function wait(upload: Upload) {
    stopWaiting?.();
    stopWaiting = session.after(SILENCE, () => end(upload, 'fail'));
  }

  async function start(upload: Upload) {
    const { ticket, file } = upload;
    shown = 0;
    const hasLeft = await session.pullTo(CHAT_SENT.startUpload, {
      ticket,
      fileContent: `base64,${file.fileBase64}`,
      name: file.name,
      mimeType: file.mimeType,
      size: Math.floor(file.length ?? 0),
      partSize: session.params.partSize ?? PART_SIZE,
    });
    if (!hasLeft) end(upload, 'fail');
    else if (queue[0] === upload) wait(upload);
  }

  function end(upload: Upload, mark: Mark) {
    if (queue[0] !== upload) return;
    stopWaiting?.();
    queue.shift();
    upload.onEnd(mark);
    if (queue[0]) void start(queue[0]);
  }

  session.on(CHAT_HANDLED.uploadProgress, ({ fileID, percent }) => {
    if (!queue[0]) return;
    wait(queue[0]);
    if (!isStep(shown, percent)) return;
    shown = percent;
    queue[0].show({ fileID, progress: percent });
  });
  session.on(CHAT_HANDLED.uploadCompleted, ({ status, name }) => {
    // The result of an upload that was given up may still arrive.
    if (queue[0] && (name ?? queue[0].file.name) === queue[0].file.name) end(queue[0], markOf(status));
  });

  return (upload: Upload) => void (queue.push(upload) === 1 && start(upload));
});
