import type { Plugin } from 'vite';
import { CONNECTION_ERROR_MESSAGE } from '../src/core/errors/messages.ts';

const importOnlineCode = `
function importOnline(load) {
  const isOffline = globalThis.navigator?.onLine === false;
  return isOffline ? Promise.reject(Error("${CONNECTION_ERROR_MESSAGE}")) : load();
}`;

/**
 * A browser never asks again for code that it once couldn't get, whatever the customer presses later. So without
 * a connection it isn't asked. A phone has all of its code.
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
