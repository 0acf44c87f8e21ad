import { withoutMci } from '@/core/request';
import { scopedStore } from '@/core/state';

/**
 * How the customer has come in. A builder's own application leads here by the external path, with a key that says whose home it
 * is. Routes are reported, so both are kept here.
 */
export const useEntry = scopedStore('session', () => ({ externalPath: false, keyToken: '' }));

/** For the bundle: each opening counts by itself. */
export function receiveEntry({ externalPath, keyToken, ...params }: { externalPath?: boolean; keyToken?: string }): object {
  useEntry.setState({ externalPath: externalPath === true, keyToken: keyToken || '' });
  return params;
}

/** For the row of an operation that is also called on the external path: there the server finds out by itself who is asking. */
export const onAnyPath = { guard: async () => (useEntry.getState().externalPath ? withoutMci.headers : {}) };

/** For one that takes the key, too. */
export const withKey = {
  async guard() {
    const { keyToken } = useEntry.getState();
    return { ...(await onAnyPath.guard()), ...(keyToken && { Authorization: `HffHFY ${keyToken}` }) };
  },
};
