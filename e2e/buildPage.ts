import { build } from 'vite';

/** Builds a page in the same way as for customers. */
export async function buildPage(page: string, folder: string) {
  // The test runner sets this to "test", which would build React in development mode.
  process.env.NODE_ENV = 'production';
  await build({ logLevel: 'error', base: './', build: { outDir: folder, emptyOutDir: true, rolldownOptions: { input: page } } });
}
