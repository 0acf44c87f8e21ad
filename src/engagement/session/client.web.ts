import type { Line, Listener } from './line';
import type { Command, LineEvent } from './line.worker';
import type { Access } from './operations';

/**
 * On a slow phone, loading the MQTT client would block the page for over 100 ms, just when the customer starts to use the home.
 * So a worker loads it.
 */
export const loadClient = async () => (typeof Worker === 'undefined' ? import('./line') : { openLine });

const TIME_FOR_GOODBYE = 2000;

function openLine(access: Access, { onOpen, onText, onLost }: Listener): Line {
  const worker = new Worker(new URL('./line.worker.ts', import.meta.url), { type: 'module' });
  const command = (what: Command) => worker.postMessage(what);
  const unconfirmed = new Map<number, (arrived: boolean) => void>();
  let sent = 0;
  let isOver = false;

  function finish() {
    isOver = true;
    worker.onmessage = worker.onerror = null;
    for (const tell of unconfirmed.values()) tell(false);
    setTimeout(() => worker.terminate(), TIME_FOR_GOODBYE);
  }
  function lose(code?: number) {
    finish();
    onLost(code);
  }

  worker.onerror = () => lose();
  worker.onmessage = ({ data: news }: MessageEvent<LineEvent>) => {
    if (news.kind === 'open') onOpen();
    else if (news.kind === 'text') onText(news.text);
    else if (news.kind === 'lost') lose(news.code);
    else {
      unconfirmed.get(news.number)?.(news.arrived);
      unconfirmed.delete(news.number);
    }
  };
  command({ kind: 'open', access });

  return {
    send: (text) =>
      new Promise((tell) => {
        if (isOver) return tell(false);
        unconfirmed.set(++sent, tell);
        command({ kind: 'send', number: sent, text });
      }),
    end() {
      command({ kind: 'end' });
      finish();
    },
  };
}
