import { readRecord } from '@/core/publisher';
import { isNo, isYes } from '@/core/text';
import { type Field, SENT } from './catalogue';
import { checkAllElementsToString } from './clean-payload';
import { Connection } from './connection';
import { EXTRACTOR_PARAMS } from './constants';
import { Lifetime, type Stop } from './lifetime';
import { type Access, requestAccess } from './operations';
import { getParamFromExtractor, type Params, type Shared } from './settings';
import { parseJwt } from './token';
import { type BrokerMessage, firstSight, nameOf, readEnvelope } from './wire';

const mirvoVersion = '1.0.0';

/**
 * A customer's session with the engagement service. It survives lost connections. Closing it also stops everything that was
 * started with it.
 */
export class EngagementSession extends Lifetime {
  readonly shared: Shared;
  readonly params: Params = { mirvoVersion };
  private readonly handlers = new Map<string, Set<(payload: any) => unknown>>();
  private readonly followers = new Set<(connected: boolean) => unknown>();
  private readonly isNew = firstSight();
  private readonly idPrefix = Math.random().toString(36).slice(2);
  private sentCount = 0;
  private readonly connection: Connection = new Connection(this, {
    askAccess: () =>
      requestAccess({ usuarioLogado: this.shared.usuarioLogado, versao: mirvoVersion, wireID: this.shared.wireID }),
    onAccess: (access) => this.takeAccess(access),
    onChange: () => this.connectionChanged(),
    onText: (text) => this.receive(text),
  });

  constructor(usuarioLogado: boolean) {
    super((problem) => this.sendMonitorErrors(problem));
    this.shared = { usuarioLogado, offlineMode: true };
  }

  get connected(): boolean {
    return this.connection.isOpen;
  }

  /** Connects immediately, even during the pause after a failure or after the broker has refused for good. */
  connect(): void {
    void this.connection.open();
  }

  /** Called whenever the connection is made or lost. Messages may have been missed in between, so ask for the data again. */
  onConnection(follower: (connected: boolean) => unknown): Stop {
    this.followers.add(follower);
    return this.onClose(() => this.followers.delete(follower));
  }

  /**
   * The handler receives each message only once, and only if its payload is an object. Errors that it throws are reported to the
   * monitoring.
   */
  on<P>(from: BrokerMessage<P>, handler: (payload: P) => unknown): Stop {
    const handlers = this.handlers.get(nameOf(from)) ?? new Set();
    this.handlers.set(nameOf(from), handlers.add(handler));
    return this.onClose(() => handlers.delete(handler));
  }

  /** Sends without waiting for a confirmation. Only returns false if this service is switched off. */
  publish<P>(to: BrokerMessage<P>, payload: NoInfer<P> | null = {} as P): boolean {
    if (this.isServiceDisabled(to)) return false;
    const cleaned = payload === null ? undefined : checkAllElementsToString(to, payload);
    if (cleaned !== false) void this.pullTo(to, cleaned as P);
    return true;
  }

  /**
   * Returns true once the broker has received the message. Without a connection it returns false immediately and doesn't try
   * again later.
   */
  async pullTo<P>(to: BrokerMessage<P>, payload?: NoInfer<P>): Promise<boolean> {
    if (this.isDisabled(to)) return false;
    try {
      return await this.connection.send(JSON.stringify({ id: `${this.idPrefix}-${++this.sentCount}`, ...to, payload }));
    } catch {
      return false;
    }
  }

  publishMonitoration(fields: Field[] | Field): void {
    this.publish(SENT.monitoration, fields);
  }

  sendMonitorErrors(problem: unknown): void {
    const name = this.parameter(EXTRACTOR_PARAMS.SEND_MONIT_ERROR);
    const value = String(problem ?? '');
    if (name && value) this.publishMonitoration({ name: String(name), value });
  }

  /** Null if the service hasn't set it. */
  parameter(name: string): unknown {
    return getParamFromExtractor(this.shared, this.params.bundleName, name);
  }

  override close(): void {
    if (this.isClosed) return;
    super.close();
    void this.pullTo(SENT.disconnect);
    this.connection.end();
    this.shared.offlineMode = true;
  }

  private isServiceDisabled({ service }: BrokerMessage): boolean {
    const disabledMirvoServices = readRecord<Record<string, string>>(this.parameter(EXTRACTOR_PARAMS.DISABLED_SERVICES));
    return disabledMirvoServices?.[service] === 'disabled';
  }

  private isDisabled(named: BrokerMessage): boolean {
    const disabledOperations = readRecord<Record<string, Record<string, unknown>>>(
      this.parameter(EXTRACTOR_PARAMS.DISABLED_OPERATIONS),
    );
    return this.isServiceDisabled(named) || isYes(disabledOperations?.[named.service]?.[named.operation]);
  }

  private takeAccess({ id, wireID, token, channel, configs }: Access) {
    Object.assign(this.shared, { id, wireID, channel, configs, token: parseJwt(token) });
    Object.assign(this.params, {
      appChannel: channel,
      fileSize: Number(this.parameter(EXTRACTOR_PARAMS.FILE_SIZE)) || undefined,
      partSize: Number(this.parameter(EXTRACTOR_PARAMS.PART_SIZE)) || undefined,
      fileAttacher: !isNo(this.parameter(EXTRACTOR_PARAMS.FILE_ATTACHER)),
    });
  }

  private connectionChanged() {
    const { connected } = this;
    this.shared.offlineMode = !connected;
    if (connected) void this.pullTo(SENT.connect);
    for (const follower of [...this.followers]) this.attempt(() => follower(connected));
  }

  private receive(text: string) {
    const envelope = readEnvelope(text);
    const payload = readRecord(envelope?.payload);
    if (!envelope || !payload) {
      return this.sendMonitorErrors('The service sent something that is no message');
    }
    if (!this.isNew(envelope.id) || this.isDisabled(envelope)) return;
    for (const handler of [...(this.handlers.get(nameOf(envelope)) ?? [])]) this.attempt(() => handler(payload));
  }
}
