import { withoutMci } from '@/core/request';
import { scopedStore } from '@/core/state';

/**
 * How the customer got here. A builder's app opens this area as `externalPath`, with a key that identifies the home. Both are
 * kept until the logout, because requests of all its screens depend on them.
 */
export const useEntry = scopedStore('session', () => ({ externalPath: false, keyToken: '' }));

/** Called by the bundle each time it is opened, and replaces the previous values. */
export function receiveEntry({ externalPath, keyToken, ...params }: { externalPath?: boolean; keyToken?: string }): object {
  useEntry.setState({ externalPath: externalPath === true, keyToken: keyToken || '' });
  return params;
}

/**
 * For operations that are also used after opening from a builder's app. In that case, the server identifies the customer itself.
 */
export const onAnyPath = { guard: async () => (useEntry.getState().externalPath ? withoutMci.headers : {}) };

/** For operations that also need the key. */
export const withKey = {
  async guard() {
    const { keyToken } = useEntry.getState();
    return { ...(await onAnyPath.guard()), ...(keyToken && { Authorization: `HffHFY ${keyToken}` }) };
  },
};
