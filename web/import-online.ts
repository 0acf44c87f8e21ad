import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';

const whenOnline = JSON.stringify(fileURLToPath(new URL('./when-online.ts', import.meta.url)));

/**
 * If a module fails to load, some browsers never try again, and their error doesn't say why. So `import` isn't even called while
 * there's no connection, and customers read that. Phones don't have this problem, because they have all of the code.
 */
export const importOnline: Plugin = {
  name: 'import-online',
  enforce: 'post',
  transform: {
    filter: { id: /\/(src|sandbox)\/.*(?<!\.test)\.tsx?$/, code: /\bimport\(/ },
    handler: (code) => ({
      code: `${code.replace(/\bimport\(["'][^"']+["']\)/g, 'whenOnline(() => $&)')}\nimport { whenOnline } from ${whenOnline};`,
      map: null,
    }),
  },
};
