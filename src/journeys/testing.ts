import { afterAll, beforeEach, vi } from 'vitest';
import { customerText } from '@/core/errors';
import { registerKit } from '@/core/ports';
import { isFor, startSandbox } from '@/sandbox';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovLoaderIndicator } from '@/ui-kit/overlays/KovLoaderIndicator';
import { ScreenFailure } from '@/ui-kit/ScreenFailure';

/** Replaces the kit in tests, and records what a customer would see. They close every alert at once. */
export function pretendKit() {
  const customer = {
    /** Texts of alerts, plus "loader" and "no loader" whenever that changes. */
    saw: [] as string[],
  };
  let loading = false;
  const load = (now: boolean) => () => {
    if (now !== loading) customer.saw.push(now ? 'loader' : 'no loader');
    loading = now;
  };
  const tell = (text: string | Error, _type?: unknown, _title?: unknown, onClose?: (() => void) | null) => {
    customer.saw.push(customerText(text));
    onClose?.();
  };
  Object.assign(KovAlert, { alert: tell, description: tell, error: tell, question: tell });
  Object.assign(KovLoaderIndicator, {
    show: load(true),
    showLoaderOverlay: load(true),
    showLoaderFetchingData: load(true),
    hide: load(false),
  });
  registerKit({ KovAlert, KovLoaderIndicator, KovTheme: ({ children }) => children, OverlayHost: () => null, ScreenFailure });
  return customer;
}

type Reply = Promise<{ status: number; headers: Record<string, string>; text: string }>;
/** Decides what happens to a request. `pass` forwards it to the bank, immediately or later. */
export type Gateway = (pass: () => Reply) => Reply;

/** Answers without forwarding the request to the bank. */
export const answering =
  (status: number, body: object | string = ''): Gateway =>
  async () => ({ status, headers: {}, text: typeof body === 'string' ? body : JSON.stringify(body) });
/** The bank does what it was asked, and has nothing to say about it. */
export const withoutContent: Gateway = async (pass) => ({ ...(await pass()), text: '' });
/** The bank receives the request, but its answer is lost. */
export const lostAfter: Gateway = (pass) => pass().then(() => Promise.reject(new Error('The connection dropped')));
/** Changes an answer, like the second argument of `JSON.parse`. */
export const rewritten =
  (change: (name: string, value: unknown) => unknown): Gateway =>
  async (pass) => {
    const reply = await pass();
    return { ...reply, text: JSON.stringify(JSON.parse(reply.text, change)) };
  };
/** The bank answers, but its lists have no entries. Like the bank, this leaves them out, except a whole answer (named ''). */
export const withoutEntries = rewritten((name, value) => (Array.isArray(value) ? (name === '' ? [] : undefined) : value));
/** The bank answers, but its lists begin with the last entry. */
export const reversed = rewritten((_name, value) => (Array.isArray(value) ? value.toReversed() : value));
/** The bank answers, but without these members. */
export const without = (...names: string[]) => rewritten((name, value) => (names.includes(name) ? undefined : value));
export const silent: Gateway = () => new Promise(() => {});

/** An operation, or only its path. */
interface Place {
  method?: string;
  path: string;
}

/** Intercepts requests for some operations, and counts everything that the application sends. */
export function standBefore(bank: { handle(letter: { method: string; url: string; text: string }): Reply }) {
  const handle = bank.handle;
  const gateways: [operation: Place, gateway?: Gateway][] = [];
  const requests: [method: string, path: string][] = [];
  const texts: string[] = [];
  let isCut = false;
  /** From now on, nothing reaches the bank. Returns the function that mends the connection. */
  function cutLine() {
    isCut = true;
    return () => {
      isCut = false;
    };
  }
  vi.spyOn(bank, 'handle').mockImplementation((letter) => {
    const request: (typeof requests)[0] = [letter.method, new URL(letter.url).pathname];
    requests.push(request);
    texts.push(letter.text);
    if (isCut) return Promise.reject(new Error('The connection is gone'));
    const [, gateway] = gateways.find(([operation]) => isFor(operation, ...request)) ?? [];
    return gateway?.(() => handle(letter)) ?? handle(letter);
  });
  return {
    /** The latest gateway counts. Without one, the bank answers again. */
    at: (operation: Place, gateway?: Gateway) => void gateways.unshift([operation, gateway]),
    cutLine,
    /** The bank carries this out, but then the connection is gone. Returns the function that mends it. */
    cutLineAfter(operation: Place) {
      let mendLine = () => {};
      gateways.unshift([
        operation,
        (pass) => {
          const answer = pass();
          mendLine = cutLine();
          return lostAfter(() => answer);
        },
      ]);
      return () => mendLine();
    },
    sent: (operation: Place) => requests.filter((request) => isFor(operation, ...request)).length,
    /** What the latest request to this operation contained. */
    lastTo: (operation: Place) => JSON.parse(texts[requests.findLastIndex((request) => isFor(operation, ...request))]),
  };
}

/** Phone and bank of the current test. Set by `prepareBank`. */
export let sandbox: ReturnType<typeof startSandbox>;
/** Intercepts requests to that bank. */
export let gateway: ReturnType<typeof standBefore>;

/** Call it at the top of a test file. Each test then has its own `sandbox` and `gateway`. */
export function prepareBank() {
  beforeEach(() => {
    sandbox = startSandbox();
    gateway = standBefore(sandbox.bank);
  });
}

const PHONE = { x: 0, y: 0, left: 0, top: 0, width: 390, height: 844, right: 390, bottom: 844 } as DOMRect;

/** Gives every view the size of the phone, because the test environment has no layout. */
export function layOutAtOnce() {
  class Observer {
    constructor(private readonly tell: ResizeObserverCallback) {}
    observe = (target: Element) => this.tell([{ target, contentRect: PHONE } as ResizeObserverEntry], this);
    unobserve() {}
    disconnect() {}
  }
  Object.assign(globalThis, { ResizeObserver: Observer });
  const { prototype } = HTMLElement;
  prototype.getBoundingClientRect = () => PHONE;
  // Other test files run in the same process, and would inherit these changes.
  afterAll(() => {
    Reflect.deleteProperty(prototype, 'getBoundingClientRect');
  });
}

/**
 * Speeds up the clock until the end of the test: a second takes a few milliseconds. It stops while files are loaded, so that
 * nothing times out because the machine is busy.
 */
export function hurry() {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] });
  let isOver = false;
  async function run() {
    await vi.dynamicImportSettled();
    if (isOver) return;
    vi.advanceTimersByTime(500);
    void run();
  }
  void run();
  return () => {
    isOver = true;
    vi.useRealTimers();
  };
}
