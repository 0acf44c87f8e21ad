import { CONNECTION_ERROR_MESSAGE } from '../src/core/errors/messages';
import { KovError } from '../src/core/records/KovError';

const offline = () => new KovError(CONNECTION_ERROR_MESSAGE, { code: KovError.ERROR_CODES.NETWORK_ERROR });

/** The build puts this around every `import` (`import-online.ts`). */
export const whenOnline = <T>(load: () => Promise<T>): Promise<T> =>
  globalThis.navigator?.onLine === false ? Promise.reject(offline()) : load();
