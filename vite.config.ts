import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';
import { declaredMembers } from './sandbox/declared-members.ts';
import { listContents } from './sandbox/list-contents.ts';
import { sandboxBank } from './sandbox/server.ts';
import { wholeLibraries } from './tools/whole-libraries.ts';
import { importOnline } from './web/import-online.ts';
import { pageHeaders } from './web/page-headers.ts';
import { trimFont } from './web/trim-font.ts';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.mjs', '.json'];
// Some native libraries have JSX in .js files.
const jsx = { moduleTypes: { '.js': 'jsx' } } as const;
// Turns off two warnings that don't matter here: React's libraries mark files for server rendering, which we don't use, and some
// modules that phones load late are part of the first file in the browser.
const quiet = { moduleLevelDirective: false, ineffectiveDynamicImport: false } as const;
// Makes the login smaller, because it only includes what it uses of the core. This means that no file of the core may rely on
// being imported just for its side effects.
const treeshake = { moduleSideEffects: [{ test: /\/src\/core\//, sideEffects: false }] };

// By default almost every shared file would become a separate request, up to a hundred for a single screen. So files used by at
// least twelve others are bundled: those of the lower layers into one file, and those of each area into another. The tables of all
// bundles also share a file, because every login loads all of them. Only the login's own table is needed earlier.
const ground = /\/src\/(core|design-system|ui-kit|journeys)\//;
const tables = /\/src\/bundles\/(?!base\/|qel-react-native-login)/;
const areaOf = (file: string) => /\/src\/(\w+)\//.exec(file)?.[1] ?? null;
const codeSplitting = {
  groups: [
    { name: 'start', tags: ['$initial' as const], priority: 3 },
    { name: 'ground', test: ground, minShareCount: 12, priority: 2 },
    { name: areaOf, minShareCount: 12, priority: 1 },
    { name: 'bundles', test: tables, priority: 0 },
  ],
};

export default defineConfig(({ mode }) => ({
  root: here('.'),
  plugins: [react(), sandboxBank(), listContents, declaredMembers, importOnline, trimFont, wholeLibraries],
  define: {
    __DEV__: JSON.stringify(mode !== 'production'),
    'process.env.EXPO_OS': '"web"',
    global: 'globalThis',
  },
  resolve: {
    tsconfigPaths: true,
    mainFields: ['module', 'browser', 'main'],
    extensions,
    alias: [{ find: /^react-native$/, replacement: here('./web/react-native.ts') }],
  },
  // The development server's own scripts would break the whole policy.
  server: {
    headers: { ...pageHeaders, 'Content-Security-Policy': "frame-ancestors 'none'" },
    watch: { ignored: ['**/dist/**'] },
  },
  preview: { headers: pageHeaders },
  build: {
    outDir: 'dist/web',
    // Without this list, browsers still find the files that a module needs. The list would grow with every screen.
    modulePreload: false,
    rolldownOptions: { ...jsx, checks: quiet, treeshake, output: { codeSplitting } },
    chunkSizeWarningLimit: 1000,
  },
  // Screens are only loaded when they are opened. Their packages must be prepared at the start, because preparing one later
  // reloads the page.
  optimizeDeps: {
    entries: ['*.html', 'src/bundles/*.ts', 'src/**/*.gallery.tsx'],
    rolldownOptions: { resolve: { extensions }, ...jsx },
  },
  // Tests use packages directly, so preparing them would be a waste of time.
  ...(mode === 'test' && { environments: { __vitest_vm__: { optimizeDeps: { noDiscovery: true } } } }),
  test: {
    // This pool also gives each test file a new page and new modules, but it's ten times as fast as the others.
    pool: 'vmThreads',
    vmMemoryLimit: '1GB',
    // Workers often wait for their next modules, so there's one more than processors. A single worker would run all files in one page.
    maxWorkers: availableParallelism() + 1,
    // Only limits for tests that hang. See `tools/test-setup.ts`.
    testTimeout: process.env.npm_lifecycle_event === 'test' ? 300_000 : 60_000,
    hookTimeout: 300_000,
    expect: { poll: { timeout: 60_000 } },
    // Testing Library only cleans up after each test if `afterEach` is global.
    globals: true,
    env: { TZ: 'America/Sao_Paulo' },
    setupFiles: 'tools/test-setup.ts',
    server: { deps: { inline: [/react-native/, /@react-navigation/, /node_modules\/aedes\//] } },
    environment: 'happy-dom',
    silent: 'passed-only',
    include: ['{src,sandbox,web}/**/*.test.{ts,tsx}', 'tools/**/*.test.mjs'],
  },
}));
