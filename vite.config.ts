import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.mjs', '.json'];
// Some native libraries ship JSX in .js files.
const jsx = { moduleTypes: { '.js': 'jsx' } } as const;
// React's libraries mark their files for a server renderer that is not used here.
const quiet = { moduleLevelDirective: false } as const;

export default defineConfig(({ mode }) => ({
  root: here('.'),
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
  server: { port: Number(process.env.PORT ?? 8080), strictPort: true },
  preview: { port: Number(process.env.PORT ?? 8080), strictPort: true },
  build: { outDir: 'dist/web', rolldownOptions: { ...jsx, checks: quiet } },
  optimizeDeps: { rolldownOptions: { resolve: { extensions }, ...jsx } },
  test: {
    environment: 'happy-dom',
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.{ts,tsx}', 'web/**/*.test.ts'],
    server: { deps: { inline: [/react-native/, /@react-navigation/] } },
  },
}));
