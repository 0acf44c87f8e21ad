// Runs the connection to the broker for the page. See `client.web.ts`.
import { type Broker, type Listener, openBroker } from './broker';
import type { Access } from './operations';

export type Command = { kind: 'open'; access: Access } | { kind: 'send'; number: number; text: string } | { kind: 'end' };

export type BrokerEvent =
  | { kind: 'open' }
  | { kind: 'text'; text: string }
  | { kind: 'lost'; code?: number }
  | { kind: 'sent'; number: number; arrived: boolean };

const tell = (news: BrokerEvent) => self.postMessage(news);

const listener: Listener = {
  onOpen: () => tell({ kind: 'open' }),
  onText: (text) => tell({ kind: 'text', text }),
  onLost: (code) => tell({ kind: 'lost', code }),
};

/** Survives the logout, because the worker doesn't: each session has its own. */
let broker: Broker;

self.onmessage = ({ data: command }: MessageEvent<Command>) => {
  if (command.kind === 'open') broker = openBroker(command.access, listener, (url, protocols) => new WebSocket(url, protocols));
  else if (command.kind === 'end') broker.end();
  else void broker.send(command.text).then((arrived) => tell({ kind: 'sent', number: command.number, arrived }));
};
