import type { Duplex } from 'node:stream';
import type { Aedes, Client } from 'aedes';
import { type BrokerMessage, type Envelope, firstSight, nameOf, readEnvelope, topicsOf } from '@/engagement/session/wire';
import { askingUser } from '../bank/asking';
import type { Bank } from '../bank/bank';
import type { Customer, User } from '../bank/customers';
import { BROKER_URL } from '../hosts';
import type { Listener } from './listener';

export const TOKEN_ISSUER = 'kov';

/** The connection data of one phone. `customer` is undefined before the login. */
interface Wire {
  id: string;
  wireID: string;
  token: string;
  customer?: Customer;
  /** Who is using this phone. */
  user?: User;
}

const REMEMBERED = 1000;

/** The MQTT broker of the engagement service. It only starts when the first phone connects. */
export class Broker {
  /** The latest messages from customers, for tests. */
  readonly heard: (Envelope & { customer?: Customer })[] = [];
  private readonly wires = new Map<string, Wire>();
  private readonly streams = new Set<Duplex>();
  private readonly isNew = firstSight();
  private started?: Promise<Aedes>;
  /** A simulated problem for every connection: either there is no broker, or it refuses with this code. */
  private trouble?: 'away' | number;

  constructor(
    private readonly bank: () => Bank,
    private readonly listeners: () => Promise<Listener[]>,
  ) {}

  /** Creates the access data for a phone. A phone that sends its former `wireID` keeps it and gets a new token. */
  admit(customer?: Customer, formerWireID = '') {
    const former = this.wires.get(formerWireID);
    const wireID = former && former.customer === customer ? formerWireID : crypto.randomUUID();
    const id = customer ? participantId(customer) : `visitante-${wireID}`;
    const claims = Buffer.from(JSON.stringify({ iss: TOKEN_ISSUER, sub: id })).toString('base64url');
    const token = `e30.${claims}.${crypto.randomUUID()}`;
    this.wires.set(wireID, { id, wireID, token, customer, user: customer && askingUser(customer) });
    return { url: BROKER_URL, id, wireID, token };
  }

  /** Accepts a connection, from a WebSocket or a test. */
  async accept(stream: Duplex): Promise<void> {
    stream.on('error', () => {}).on('close', () => this.streams.delete(stream));
    if (this.trouble === 'away') return void stream.destroy();
    this.streams.add(stream);
    this.started ??= this.start();
    (await this.started).handle(stream);
  }

  /** Sends a message to all phones of the customer, or of this holder of a joint account. Phones that are offline receive it later. */
  tell<P>(customer: Customer, message: BrokerMessage<P>, payload: NoInfer<P>): void {
    this.tellText(customer, wrap(message, payload));
  }

  /** Sends any text. Tests use it for invalid and duplicate messages. */
  tellText(customer: Customer, text: string): void {
    const id = participantId(customer);
    for (const wire of this.wires.values()) if (wire.customer === customer && wire.id === id) void this.send(wire, text);
  }

  /** The payloads of all messages of this kind from customers. */
  payloadsOf<P>(message: BrokerMessage<P>): P[] {
    return this.heard.filter((envelope) => isOf(message, envelope)).map(({ payload }) => payload as P);
  }

  /** Closes all connections and refuses new ones until the returned function is called. */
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
    // Aedes's timers would keep a stopped server's process running.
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
    const { customer, id, user } = wire;
    const listeners = await this.listeners();
    if (this.heard.push({ ...envelope, customer }) > REMEMBERED) this.heard.shift();
    if (envelope.operation === 'disconnect') this.wires.delete(wire.wireID);
    if (!customer) return;
    const bank = this.bank();
    bank.clock.catchUp();
    const reply = <P>(message: BrokerMessage<P>, payload: P) => void this.send(wire, wrap(message, payload));
    for (const { message, hear } of listeners) {
      if (!isOf(message, envelope)) continue;
      // Don't wait for slow listeners.
      bank.actAs(user, async () => hear({ payload: envelope.payload, bank, customer, id, reply })).catch(console.error);
    }
  }
}

const participantId = (customer: Customer) => `cliente-${customer.mainHolder.mci}`;

const wrap = (message: BrokerMessage, payload: unknown) => JSON.stringify({ id: crypto.randomUUID(), ...message, payload });
const isOf = (message: BrokerMessage, envelope: Envelope) =>
  nameOf(message) === nameOf(envelope) && message.version === envelope.version;
