import { build } from 'vite';

/** Builds a page as customers get it. */
export async function buildPage(page: string, folder: string) {
  // The test runner says "test" here, which would build React for development.
  process.env.NODE_ENV = 'production';
  await build({ logLevel: 'error', base: './', build: { outDir: folder, emptyOutDir: true, rolldownOptions: { input: page } } });
}
