import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { text } from 'node:stream/consumers';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { build, createServer, type InlineConfig, type Plugin, type ViteDevServer } from 'vite';
import { createWebSocketStream, WebSocketServer } from 'ws';
import type { Bank } from './bank/bank';
import { BANK_PATH, BROKER_PATH, BROKER_URL, FILES_PATH, hostHeader } from './hosts.ts';
import { listContents } from './list-contents.ts';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/**
 * Adds the sandbox bank to Vite's development server and to the preview of the production build.
 *
 * Phone emulators can use it too. For Android, `adb reverse tcp:8080 tcp:8080` makes the computer's port available; the iOS
 * simulator can use it anyway. The native app then has to send requests for "https://<host>/<path>" to
 * "http://localhost:8080/@bank/<host>/<path>", as the browser version does.
 *
 * `built` is the folder of a bank built with `buildBank`, which starts immediately.
 */
export function sandboxBank(built?: string) {
  // The bank is in Brasília, no matter where the computer is. This affects when its days start and the times on receipts.
  process.env.TZ = 'America/Sao_Paulo';
  const bank = new BankProcess(built);
  return {
    name: 'sandbox-bank',
    api: { startAnew: bank.startAnew, whenLoaded: bank.whenLoaded },
    configureServer(server) {
      server.middlewares.use(bank.serve);
      server.watcher.on('all', (_event, file) => bank.reload(file));
      server.httpServer?.on('upgrade', bank.upgrade).on('listening', bank.begin).on('close', bank.stop);
    },
    configurePreviewServer(server) {
      server.middlewares.use(bank.serve);
      server.httpServer.on('upgrade', bank.upgrade).on('listening', bank.begin).on('close', bank.stop);
    },
  } satisfies Plugin;
}

/** Runs the bank's TypeScript code. The bank and its data survive changes to the answers. */
class BankProcess {
  private loader?: Promise<ViteDevServer>;
  private begun?: Promise<unknown>;
  /** The bank, and the version of `createBank` that created it. */
  private open?: { bank: Bank; create: unknown };

  constructor(private readonly built?: string) {}

  private readonly load = async (path: string): Promise<any> => {
    if (this.built) return import(/* @vite-ignore */ pathToFileURL(this.built + path.replace(/ts$/, 'js')).href);
    this.loader ??= createLoader();
    return (await this.loader).ssrLoadModule(path);
  };

  private readonly answers = (): Promise<typeof import('./answers')> => this.load('/sandbox/answers.ts');
  private readonly sockets = new WebSocketServer({ noServer: true });

  private async current(): Promise<Bank> {
    const { createBank } = await this.load('/sandbox/bank/bank.ts');
    if (!this.open || this.open.create !== createBank) {
      const bank = createBank(
        async (method: string, path: string) => (await this.answers()).findAnswers(method, path),
        async () => (await this.answers()).everyExport('listeners'),
      );
      this.open = { bank, create: createBank };
    }
    return this.open.bank;
  }

  /** The next request finds a new bank, where nothing has happened yet. */
  readonly startAnew = () => {
    this.open = undefined;
  };

  /** Loads everything in advance, so that the first request isn't slow, and faults are reported at the start. */
  readonly begin = () => {
    if (this.built) return;
    this.begun = this.answers()
      .then(({ everyAnswer }) => everyAnswer())
      .catch(console.error);
  };

  readonly whenLoaded = async () => void (await this.begun);

  readonly serve = async (request: IncomingMessage, response: ServerResponse, next: () => void) => {
    if (request.url?.startsWith(FILES_PATH)) return this.serveFile(request.url.slice(FILES_PATH.length), response);
    if (!request.url?.startsWith(BANK_PATH)) return next();
    const address = request.url.slice(BANK_PATH.length);
    const host = address.split('/')[0];
    try {
      const bank = await this.current();
      const reply = await bank.handle({
        method: request.method ?? 'GET',
        url: `https://${address}`,
        headers: { ...request.headers, host: hostHeader(host) },
        text: await text(request),
      });
      // Phones hear the bank's day from this header.
      response.setHeader('Date', bank.clock.now().toUTCString());
      // Otherwise the browser keeps the answers, and whoever uses it next can read them.
      response.setHeader('Cache-Control', 'no-store');
      response.setHeader('X-Content-Type-Options', 'nosniff');
      const sent = { ...reply, text: reply.text.replace(BROKER_URL, brokerAddress(request)) };
      const isBrowser = request.headers['user-agent']?.startsWith('Mozilla/');
      const { headers, text: content } = isBrowser ? sent : await (await this.answers()).forPhones(sent);
      response.writeHead(reply.status, headers).end(content);
    } catch (problem) {
      if (request.errored) return; // the browser has left the page
      console.error(problem);
      response.writeHead(500).end(`The sandbox bank doesn't run: ${problem}`);
    }
  };

  /** Passes WebSocket connections on to the bank's broker. Other paths belong to Vite's development server. */
  readonly upgrade = (request: IncomingMessage, line: Duplex, head: Buffer) => {
    if (request.url !== BROKER_PATH) return;
    this.sockets.handleUpgrade(request, line, head, (socket) => {
      const stream = createWebSocketStream(socket).on('error', () => {});
      this.current().then(
        (bank) => bank.broker.accept(stream),
        () => stream.destroy(),
      );
    });
  };

  private async serveFile(name: string, response: ServerResponse) {
    try {
      const file = await (await this.answers()).sampleFile(name, await this.current());
      if (!file) return response.writeHead(404).end('The sandbox has no such file');
      response.writeHead(200, { 'Content-Disposition': `attachment; filename="${name}"` }).end(Buffer.from(file, 'base64'));
    } catch (problem) {
      console.error(problem);
      response.writeHead(500).end(`The sandbox bank doesn't run: ${problem}`);
    }
  }

  /** The next request uses the new version of the file. */
  readonly reload = async (file: string) => {
    const graph = (await this.loader)?.moduleGraph;
    for (const path of [file, here('./answers.ts')]) {
      for (const module of graph?.getModulesByFile(path) ?? []) graph?.invalidateModule(module);
    }
  };

  readonly stop = async () => {
    // Wait until everything has been loaded. Otherwise, everything that is still loading would be reported as missing.
    await this.begun;
    const loader = this.loader;
    this.loader = undefined;
    await (await loader)?.close();
  };
}

/** The broker has the same host as the bank. */
const brokerAddress = ({ headers }: IncomingMessage) =>
  (headers.origin ?? `http://${headers.host}`).replace(/^http/, 'ws') + BROKER_PATH;

const settings: InlineConfig = {
  configFile: false,
  root: here('..'),
  logLevel: 'error',
  define: { __DEV__: 'true' },
  resolve: {
    tsconfigPaths: true,
    extensions: ['.web.ts', '.tsx', '.ts', '.js', '.json'],
    // The bank doesn't draw anything, so it doesn't need React Native.
    alias: [{ find: /^react-native$/, replacement: here('./no-react-native.ts') }],
  },
};

/** A Vite server that doesn't serve pages. It only compiles and runs modules. */
const createLoader = () =>
  createServer({
    ...settings,
    appType: 'custom',
    server: { middlewareMode: true, hmr: false, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });

/**
 * Builds the bank in advance, for tests that start it many times. The folder must be inside the project, because the bank uses
 * its packages.
 */
export const buildBank = (folder: string) =>
  build({
    ...settings,
    plugins: [listContents],
    build: {
      ssr: true,
      outDir: folder,
      rolldownOptions: {
        input: { 'sandbox/answers': here('./answers.ts'), 'sandbox/bank/bank': here('./bank/bank.ts') },
        output: { entryFileNames: '[name].js' },
        // The bank's modules also import screens, but never open them. So it doesn't matter if those lack something.
        shimMissingExports: true,
      },
    },
  });
