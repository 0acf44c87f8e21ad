import { shellSocket } from '@/core/shell';
import type { Broker } from './broker';
import { bringClient } from './client-port';
import type { Lifetime, Stop } from './lifetime';
import type { Access } from './operations';

interface Owner {
  askAccess(): Promise<Access>;
  onAccess(access: Access): void;
  onChange(): void;
  onText(text: string): void;
}

// MQTT codes for a refused connection.
const UNAVAILABLE = 3;
const BAD_CREDENTIALS = 4;

const RETRIES_OF_CREDENTIALS = 5;
const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 30_000;

/** Keeps a connection to the broker open. If it's lost or can't be made, it tries again after longer and longer pauses. */
export class Connection {
  isOpen = false;
  private broker?: Broker;
  private isTrying = false;
  private stopPause?: Stop;
  private failures = 0;
  private refusals = 0;

  constructor(
    private readonly life: Lifetime,
    private readonly owner: Owner,
  ) {}

  /** Does nothing if there is a connection or one is being made. */
  async open(): Promise<void> {
    if (this.isTrying || this.broker || this.life.isClosed) return;
    this.stopPause?.();
    this.isTrying = true;
    try {
      const access = await this.owner.askAccess();
      const { openBroker } = await bringClient();
      if (this.life.isClosed) return;
      this.owner.onAccess(access);
      this.broker = openBroker(access, { onOpen: this.opened, onText: this.owner.onText, onLost: this.lost }, shellSocket);
    } catch {
      this.lost();
    } finally {
      this.isTrying = false;
    }
  }

  send = async (text: string) => (this.isOpen && this.broker ? this.broker.send(text) : false);

  end(): void {
    this.isOpen = false;
    this.broker?.end();
  }

  private readonly opened = () => {
    this.isOpen = true;
    this.failures = 0;
    this.refusals = 0;
    this.owner.onChange();
  };

  private readonly lost = (code?: number) => {
    const wasOpen = this.isOpen;
    this.isOpen = false;
    this.broker = undefined;
    if (wasOpen) this.owner.onChange();
    if (this.isFinal(code)) this.refusals = 0;
    else this.stopPause = this.life.after(this.nextPause(), () => this.open());
  };

  /** Wrong credentials may work again with a new token. After any other refusal there's no point in trying again. */
  private isFinal(code?: number): boolean {
    if (code === BAD_CREDENTIALS) return this.refusals++ > RETRIES_OF_CREDENTIALS;
    return code !== undefined && code !== UNAVAILABLE;
  }

  /** Slightly random, so that not all phones reconnect at the same moment. */
  private nextPause = () => Math.min(FIRST_PAUSE * 2 ** this.failures++, LONGEST_PAUSE) * (1 - Math.random() / 4);
}
