import mqtt from 'mqtt';
import type { Access } from './operations';
import { topicsOf } from './wire';

/** A single connection to the broker. It never reconnects: a new one needs a new access token. */
export interface Broker {
  /** True once the broker has received it, false if the connection ends first. */
  send(text: string): Promise<boolean>;
  /** Messages that were already sent are still delivered. */
  end(): void;
}

export interface Listener {
  onOpen(): void;
  onText(text: string): void;
  /** Called once, unless `end` was called. `code` says why the broker refused the connection. */
  onLost(code?: number): void;
}

type OpenSocket = (url: string, protocols: string[]) => WebSocket;

const KEEP_ALIVE_SECONDS = 20;
const PATIENCE = 10_000;
const TIME_FOR_LAST_WORDS = 1000;

export function openBroker(access: Access, { onOpen, onText, onLost }: Listener, openSocket: OpenSocket): Broker {
  const topics = topicsOf(access);
  const client = mqtt.connect(access.url, {
    clientId: access.wireID,
    username: access.id,
    password: access.token,
    clean: false,
    keepalive: KEEP_ALIVE_SECONDS,
    connectTimeout: PATIENCE,
    reconnectPeriod: 0,
    // Otherwise the first packet makes the library create 65,536 buffers, which is slow and never freed.
    writeCache: false,
    timerVariant: 'native',
    forceNativeWebSocket: true,
    createWebsocket: (url, protocols) => openSocket(url, protocols),
  });
  const unconfirmed = new Set<(arrived: boolean) => void>();
  let isOver = false;

  function finish() {
    isOver = true;
    for (const tell of unconfirmed) tell(false);
  }
  function lose(problem?: unknown) {
    if (isOver) return;
    finish();
    client.end(true);
    const code = (problem as { code?: unknown } | undefined)?.code;
    onLost(typeof code === 'number' ? code : undefined);
  }

  client.on('connect', () => {
    client.subscribe(topics.toCustomer, { qos: 1 }, (problem) => {
      if (problem) lose();
      else if (!isOver) onOpen();
    });
  });
  client.on('message', (_topic, bytes) => isOver || onText(bytes.toString()));
  client.on('error', lose);
  client.on('close', () => lose());

  return {
    send: (text) =>
      new Promise((tell) => {
        if (isOver) return tell(false);
        unconfirmed.add(tell);
        client.publish(topics.toService, text, { qos: 1 }, (problem) => {
          unconfirmed.delete(tell);
          tell(!problem);
        });
      }),
    end() {
      if (isOver) return;
      finish();
      if (!client.connected) return void client.end(true);
      // Ending normally waits for the broker's confirmations, which never come if the connection is dead.
      const cut = setTimeout(() => client.stream.destroy(), TIME_FOR_LAST_WORDS);
      client.end(false, () => clearTimeout(cut));
    },
  };
}
