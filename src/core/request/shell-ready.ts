import { KovRNRequestInterceptor } from '@/core/shell';

/** Resolves when the shell allows requests. Waiting callers continue in the order in which they came. */
export async function shellReady(): Promise<void> {
  while (!(await KovRNRequestInterceptor.isReady())) await readySignal();
}

async function readySignal() {
  let subscription: { remove(): void } | undefined;
  await new Promise<void>((resolve, reject) => {
    subscription = KovRNRequestInterceptor.addListener('ready', resolve);
    // Ask again, because the signal may have come just before we started to listen.
    KovRNRequestInterceptor.isReady().then((ready) => ready && resolve(), reject);
  });
  subscription?.remove();
}
