import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { type Plugin, type PreviewServer, preview } from 'vite';
import { inject } from 'vitest';
import { sandboxBank } from '../sandbox/server';
import { AHEAD, moveClock } from '../tools/test-clock';
import { pageHeaders } from '../web/page-headers';
import { SWITCHES } from './chromium';

moveClock(AHEAD);

/** All files of the process share these: starting them takes long, and the browser knows the scripts again. */
let bank: ReturnType<typeof sandboxBank> | undefined;
let server: PreviewServer | undefined;
let browser: Browser | undefined;

/** The app's scripts by their address. */
const scripts = new Map<string, Promise<Buffer | undefined>>();

/**
 * Sends scripts from memory. Every new phone loads over a hundred of them, and Vite would read and compress them again each time,
 * which takes a tenth of the processor's time.
 */
const sendScripts: Plugin = {
  name: 'send-scripts',
  configurePreviewServer({ middlewares }) {
    const read = (address: string) => readFile(join(inject('build'), address)).catch(() => undefined);
    middlewares.use(async ({ url = '' }, response, next) => {
      if (extname(url) !== '.js') return next();
      if (!scripts.has(url)) scripts.set(url, read(url));
      const script = await scripts.get(url);
      if (script)
        response
          .setHeaders(new Map(Object.entries(pageHeaders)))
          .setHeader('Content-Type', 'text/javascript')
          .setHeader('Cache-Control', 'max-age=31536000, immutable')
          .end(script);
      else next();
    });
  },
};

/**
 * Each file gets its own bank. Files run in parallel, and a payment in one of them must not change the balances in another. A new
 * phone remembers nothing of the others.
 */
export async function startBank() {
  bank ??= sandboxBank(inject('bank'));
  server ??= await preview({
    configFile: false,
    // Benchmarks load the scripts as customers do.
    plugins: [bank, inject('isWalk') && sendScripts],
    build: { outDir: inject('build') },
    preview: { host: '127.0.0.1', port: 0, headers: pageHeaders },
  });
  bank.api.startAnew();
  // Several walks run at once, so threads that help the page don't make it quicker, and pages close before it pays to optimise their
  // code. Each only costs a tenth of the processor's time.
  const args = inject('isWalk') ? [...SWITCHES, '--js-flags=--single-threaded --no-opt --no-maglev'] : SWITCHES;
  if (!browser?.isConnected()) browser = await chromium.launch({ executablePath: inject('chromium'), args });
}

const running = <T>(value: T | undefined): T => {
  if (value === undefined) throw new Error('The bank runs only inside of tests');
  return value;
};

export const bankBrowser = () => running(browser);
export const bankAddress = () => running(server?.resolvedUrls?.local[0]);
