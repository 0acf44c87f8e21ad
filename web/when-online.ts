import { CONNECTION_ERROR_MESSAGE } from '../src/core/errors/messages';

/** The build puts this around every `import` (`import-online.ts`). */
export const whenOnline = <T>(load: () => Promise<T>): Promise<T> =>
  globalThis.navigator?.onLine === false ? Promise.reject(Error(CONNECTION_ERROR_MESSAGE)) : load();
