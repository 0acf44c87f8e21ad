/*
 * Runs the connection to the broker in a worker, behind the same interface as a connection on the
 * page. Calls become commands for the worker, and its events reach the listener or settle the
 * `send` with the same number. Where workers don't exist, the page loads the client itself.
 */
import type { Broker, Listener } from './broker';
import type { BrokerEvent, Command } from './broker.worker';
import type { Access } from './operations';

/**
 * On a slow phone, loading the MQTT client would block the page for over 100 ms, just when the customer starts to use the home.
 * So a worker loads it.
 */
export const loadClient = async () => (typeof Worker === 'undefined' ? import('./broker') : { openBroker });

const TIME_FOR_GOODBYE = 2000;

function openBroker(access: Access, { onOpen, onText, onLost }: Listener): Broker {
  const worker = new Worker(new URL('./broker.worker.ts', import.meta.url), { type: 'module' });
  const command = (what: Command) => worker.postMessage(what);
  const unconfirmed = new Map<number, (arrived: boolean) => void>();
  let sent = 0;
  let isOver = false;

  function finish() {
    isOver = true;
    // Otherwise an event that is already on its way could still call `onLost` after `end`.
    worker.onmessage = worker.onerror = null;
    for (const tell of unconfirmed.values()) tell(false);
    // Ending may take the worker one second, if the connection is dead, so it gets two before it's
    // stopped.
    setTimeout(() => worker.terminate(), TIME_FOR_GOODBYE);
  }
  function lose(code?: number) {
    finish();
    onLost(code);
  }

  worker.onerror = () => lose();
  worker.onmessage = ({ data: news }: MessageEvent<BrokerEvent>) => {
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
