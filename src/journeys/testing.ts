import { afterAll, beforeEach, vi } from 'vitest';
import { registerKit } from '@/core/ports';
import { startSandbox } from '@/sandbox';

/** Stands in for the kit in tests: keeps what a customer would see, and answers questions as told. */
export function pretendKit() {
  const customer = {
    /** The texts of alerts and questions, and "loader" and "no loader" where that changed. */
    saw: [] as string[],
    says: 'yes' as 'yes' | 'no',
  };
  let loading = false;
  const load = (now: boolean) => () => {
    if (now !== loading) customer.saw.push(now ? 'loader' : 'no loader');
    loading = now;
  };
  const tell = (text: string | Error, _type?: string, _title?: string, onClose?: (() => void) | null) => {
    customer.saw.push(typeof text === 'string' ? text : text.message);
    onClose?.();
  };
  registerKit({
    KovAlert: {
      alert: tell,
      description: tell,
      error: (error) => tell(error as Error),
      question(text, _title, onConfirm, onCancel) {
        customer.saw.push(text);
        if (customer.says === 'yes') onConfirm();
        else onCancel?.();
      },
    },
    KovLoaderIndicator: {
      show: load(true),
      showLoaderOverlay: load(true),
      showLoaderFetchingData: load(true),
      hide: load(false),
    },
    KovTheme: ({ children }) => children,
    OverlayHost: () => null,
  });
  return customer;
}

type Reply = Promise<{ status: number; headers: Record<string, string>; text: string }>;
/** What a gateway makes of a request. `pass` hands it on to the bank, now or later. */
export type Gateway = (pass: () => Reply) => Reply;

/** Answers by itself: the bank hears nothing of the request. */
export const answering =
  (status: number, body: object | string = ''): Gateway =>
  async () => ({ status, headers: {}, text: typeof body === 'string' ? body : JSON.stringify(body) });
/** The bank has heard the request; its answer is lost. */
export const lostAfter: Gateway = (pass) => pass().then(() => Promise.reject(new Error('The line dropped')));
export const silent: Gateway = () => new Promise(() => {});

/** Puts a gateway before the bank for some of its operations, and counts what the application sends. */
export function standBefore(bank: { handle(letter: { url: string }): Reply }) {
  const handle = bank.handle;
  const gateways = new Map<string, Gateway | undefined>();
  const paths: string[] = [];
  vi.spyOn(bank, 'handle').mockImplementation((letter) => {
    const { pathname } = new URL(letter.url);
    paths.push(pathname);
    return gateways.get(pathname)?.(() => handle(letter)) ?? handle(letter);
  });
  return {
    at: ({ path }: { path: string }, gateway?: Gateway) => void gateways.set(path, gateway),
    sent: ({ path }: { path: string }) => paths.filter((each) => each === path).length,
  };
}

/** The phone and the bank of the test that runs, after `prepareBank`. */
export let sandbox: ReturnType<typeof startSandbox>;
/** What stands before that bank. */
export let gateway: ReturnType<typeof standBefore>;

/** At the top of a test file: each test gets a `sandbox` of its own, behind a `gateway`. */
export function prepareBank() {
  beforeEach(() => {
    sandbox = startSandbox();
    gateway = standBefore(sandbox.bank);
  });
}

const PHONE = { x: 0, y: 0, left: 0, top: 0, width: 390, height: 844, right: 390, bottom: 844 } as DOMRect;

/** Tells each view its place, as a browser does: all are as large as the phone. */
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
  // Test files that run after this one in the same process share the page's classes.
  afterAll(() => {
    Reflect.deleteProperty(prototype, 'getBoundingClientRect');
  });
}

/** Until the test ends a second is over in two milliseconds, so that nobody waits for a patient application. */
export function hurry() {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] });
  const clock = setInterval(() => vi.advanceTimersByTime(500), 1);
  return () => {
    clearInterval(clock);
    vi.useRealTimers();
  };
}
