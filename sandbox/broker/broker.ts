import type { Duplex } from 'node:stream';
import type { Aedes, Client } from 'aedes';
import { type Envelope, firstSight, type Message, nameOf, readEnvelope, topicsOf } from '@/engagement/session/wire';
import type { Bank } from '../bank/bank';
import type { Customer } from '../bank/customers';
import { BROKER_URL } from '../hosts';
import type { Listener } from './listener';

export const TOKEN_ISSUER = 'kov';

/** One phone that was let in. Without a customer it is a visitor's. */
interface Wire {
  id: string;
  wireID: string;
  token: string;
  customer?: Customer;
}

const REMEMBERED = 1000;

/** The MQTT broker of the engagement service. It starts with the first connection. */
export class Broker {
  /** The latest that customers have sent, for tests to look at. */
  readonly heard: (Envelope & { customer?: Customer })[] = [];
  private readonly wires = new Map<string, Wire>();
  private readonly streams = new Set<Duplex>();
  private readonly isNew = firstSight();
  private started?: Promise<Aedes>;
  /** What every connection meets on a bad day: no broker, or a refusal with this code. */
  private trouble?: 'away' | number;

  constructor(
    private readonly bank: () => Bank,
    private readonly listeners: () => Promise<Listener[]>,
  ) {}

  /** Gives a phone its credentials. Who names a line of their own gets it again, with a new token. */
  admit(customer?: Customer, formerWireID = '') {
    const former = this.wires.get(formerWireID);
    const wireID = former && former.customer === customer ? formerWireID : crypto.randomUUID();
    const id = customer ? participantId(customer) : `visitante-${wireID}`;
    const claims = Buffer.from(JSON.stringify({ iss: TOKEN_ISSUER, sub: id })).toString('base64url');
    const token = `e30.${claims}.${crypto.randomUUID()}`;
    this.wires.set(wireID, { id, wireID, token, customer });
    return { url: BROKER_URL, id, wireID, token };
  }

  /** Takes a connection: of a WebSocket, or of a test. */
  async accept(stream: Duplex): Promise<void> {
    stream.on('error', () => {}).on('close', () => this.streams.delete(stream));
    if (this.trouble === 'away') return void stream.destroy();
    this.streams.add(stream);
    this.started ??= this.start();
    (await this.started).handle(stream);
  }

  /** To all phones of the customer. One that is away gets it when it is back. */
  tell<P>(customer: Customer, message: Message<P>, payload: NoInfer<P>): void {
    this.tellText(customer, wrap(message, payload));
  }

  /** Anything at all, for tests of nonsense and of messages that come twice. */
  tellText(customer: Customer, text: string): void {
    for (const wire of this.wires.values()) if (wire.customer === customer) void this.send(wire, text);
  }

  /** The payloads that customers have sent under this name. */
  payloadsOf<P>(message: Message<P>): P[] {
    return this.heard.filter((envelope) => isOf(message, envelope)).map(({ payload }) => payload as P);
  }

  /** Drops all lines, and lets nobody in until the returned function is called. */
  misbehave(trouble: 'away' | number): () => void {
    this.trouble = trouble;
    for (const stream of this.streams) stream.destroy();
    return () => {
      this.trouble = undefined;
    };
  }

  private async send(wire: Wire, text: string) {
    const packet = {
      cmd: 'publish',
      topic: topicsOf(wire).toCustomer,
      payload: text,
      qos: 1,
      retain: false,
      dup: false,
    } as const;
    (await this.started)?.publish(packet, () => {});
  }

  private async start(): Promise<Aedes> {
    const { Aedes } = await import('aedes');
    const topics = (client: Client | null) => {
      const wire = this.wires.get(client?.id ?? '');
      return wire && topicsOf(wire);
    };
    const aedes = await Aedes.createBroker({
      authenticate: (client, name, password, done) => {
        const wire = this.wires.get(client.id);
        const isKnown = wire && wire.id === name && wire.token === password?.toString();
        const returnCode = typeof this.trouble === 'number' ? this.trouble : isKnown ? 0 : 4;
        done(returnCode ? Object.assign(new Error('Refused'), { returnCode }) : null, !returnCode);
      },
      authorizeSubscribe: (client, wish, done) => done(null, wish.topic === topics(client)?.toCustomer ? wish : null),
      authorizePublish: (client, { topic }, done) => done(topic === topics(client)?.toService ? null : new Error('Not yours')),
    });
    // Its own timers would keep a server that was stopped from ending.
    const { _heartbeatInterval, _clearWillInterval } = aedes as unknown as Record<string, NodeJS.Timeout>;
    for (const timer of [_heartbeatInterval, _clearWillInterval]) timer?.unref?.();

    let queue = Promise.resolve();
    aedes.on('publish', ({ payload }, client) => {
      const wire = client && this.wires.get(client.id);
      if (wire) queue = queue.then(() => this.hear(wire, payload.toString())).catch(console.error);
    });
    return aedes;
  }

  private async hear(wire: Wire, text: string) {
    const envelope = readEnvelope(text);
    if (!envelope || !this.isNew(`${wire.wireID} ${envelope.id}`)) return;
    const { customer, id } = wire;
    const listeners = await this.listeners();
    if (this.heard.push({ ...envelope, customer }) > REMEMBERED) this.heard.shift();
    if (envelope.operation === 'disconnect') this.wires.delete(wire.wireID);
    if (!customer) return;
    const bank = this.bank();
    bank.clock.catchUp();
    const reply = <P>(message: Message<P>, payload: P) => void this.send(wire, wrap(message, payload));
    for (const { message, hear } of listeners) {
      if (!isOf(message, envelope)) continue;
      // A listener that takes its time keeps nobody waiting.
      (async () => hear({ payload: envelope.payload, bank, customer, id, reply }))().catch(console.error);
    }
  }
}

export const participantId = (customer: Customer) => `cliente-${customer.mci}`;

const wrap = (message: Message, payload: unknown) => JSON.stringify({ id: crypto.randomUUID(), ...message, payload });
const isOf = (message: Message, envelope: Envelope) =>
  nameOf(message) === nameOf(envelope) && message.version === envelope.version;
