import { KovRNRequestInterceptor } from '@/core/shell';

/** Ends when the shell lets requests through, for several callers in the order in which they came. */
export async function shellReady(): Promise<void> {
  while (!(await KovRNRequestInterceptor.isReady())) await readySignal();
}

async function readySignal() {
  let subscription: { remove(): void } | undefined;
  await new Promise<void>((resolve, reject) => {
    subscription = KovRNRequestInterceptor.addListener('ready', resolve);
    // The signal may have come just before there was somebody to hear it.
    KovRNRequestInterceptor.isReady().then((ready) => ready && resolve(), reject);
  });
  subscription?.remove();
}
