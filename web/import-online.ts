import type { Plugin } from 'vite';
import { CONNECTION_ERROR_MESSAGE } from '../src/core/errors/messages.ts';

const importOnlineCode = `
function importOnline(load) {
  const isOffline = globalThis.navigator?.onLine === false;
  return isOffline ? Promise.reject(Error("${CONNECTION_ERROR_MESSAGE}")) : load();
}`;

/**
 * If a browser fails to load a module once, it never tries again. So `import` isn't even called while there's no connection.
 * Phones don't have this problem, because they have all of the code.
 */
export const importOnline: Plugin = {
  name: 'import-online',
  enforce: 'post',
  transform: {
    filter: { id: /\/(src|sandbox)\/.*\.tsx?(\?files)?$/, code: /\bimport\(/ },
    handler: (code) => ({
      code: code.replace(/\bimport\(["'][^"']+["']\)/g, 'importOnline(() => $&)') + importOnlineCode,
      map: null,
    }),
  },
};
