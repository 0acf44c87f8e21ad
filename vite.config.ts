import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';
import { sandboxBank } from './sandbox/server.ts';
import { pageForEachFile } from './tools/page-for-each-file.ts';
import { importOnline } from './web/import-online.ts';
import { lateTables } from './web/late-tables.ts';
import { trimFont } from './web/trim-font.ts';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.mjs', '.json'];
// Some native libraries ship JSX in .js files.
const jsx = { moduleTypes: { '.js': 'jsx' } } as const;
// React's libraries mark their files for a server renderer that is not used here. What loads late on the phone
// may come at once in the browser.
const quiet = { moduleLevelDirective: false, ineffectiveDynamicImport: false } as const;
// The login takes from the core's indexes only what it uses. So no file there may count on being loaded for its own sake.
const treeshake = { moduleSideEffects: [{ test: /\/src\/core\//, sideEffects: false }] };

// Left alone, nearly every file that screens share would be a request of its own, a hundred for a single screen. So what a
// dozen screens need comes together: that of all areas in one file, and each area's own in another.
const ground = /\/src\/(core|design-system|ui-kit|journeys)\//;
const areaOf = (file: string) => /\/src\/(\w+)\//.exec(file)?.[1] ?? null;
const codeSplitting = {
  groups: [
    { name: 'start', tags: ['$initial' as const], priority: 3 },
    { name: 'ground', test: ground, minShareCount: 12, priority: 2 },
    { name: areaOf, minShareCount: 12, priority: 1 },
  ],
};

export default defineConfig(({ mode }) => ({
  root: here('.'),
  plugins: [react(), sandboxBank(), lateTables, importOnline, trimFont, pageForEachFile],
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
  server: { watch: { ignored: ['**/dist/**'] } },
  build: {
    outDir: 'dist/web',
    // The browser finds what a file needs by itself. A list of it all would grow with each screen, and cost a link for each file.
    modulePreload: false,
    rolldownOptions: { ...jsx, checks: quiet, treeshake, output: { codeSplitting } },
    chunkSizeWarningLimit: 1000,
  },
  // Screens load when they are first opened. Their packages are prepared at the start, for a late one reloads the page.
  optimizeDeps: {
    entries: ['*.html', 'src/bundles/*.ts', 'src/**/*.gallery.tsx'],
    rolldownOptions: { resolve: { extensions }, ...jsx },
  },
  // Tests use the packages as they are. Left alone, their runner prepares them for nothing.
  ...(mode === 'test' && { environments: { __vitest_vm__: { optimizeDeps: { noDiscovery: true } } } }),
  test: {
    // Every test file gets a fresh page and fresh modules; this pool does so ten times as fast as the others.
    pool: 'vmForks',
    vmMemoryLimit: '1GB',
    testTimeout: 30_000,
    // Testing Library clears the page after each test when it finds a global `afterEach`.
    globals: true,
    env: { TZ: 'America/Sao_Paulo' },
    setupFiles: 'tools/test-setup.ts',
    server: { deps: { inline: [/react-native/, /@react-navigation/, /node_modules\/aedes\//] } },
    environment: 'happy-dom',
    include: ['{src,sandbox,web}/**/*.test.{ts,tsx}', 'tools/**/*.test.mjs'],
  },
}));
