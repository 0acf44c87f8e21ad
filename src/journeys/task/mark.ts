import { scopedStore } from '@/core/state';
import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';

/** Set since the login. If the phone can't store a mark or read it again, the customer still sees the same thing only once a login. */
const setNow = scopedStore('session', () => ({}) as Record<string, true | undefined>);

/**
 * Remembers on the phone that a customer has seen something. It applies to all accounts of the customer and can't be undone. A phone
 * that fails never causes an error.
 */
export function defineMark(mainKey: string, key: string, text: string) {
  const storage = new KovAsyncStorage(mainKey);
  const entry = `${mainKey}:${key}`;
  const isSet = async () => setNow.getState()[entry] ?? Boolean(await storage.get(`${KovUser.mci}${key}`));
  const set = async () => {
    setNow.setState({ [entry]: true });
    await storage.put(`${KovUser.mci}${key}`, text).catch(() => {});
  };
  return {
    isSet,
    set,
    /** Calls `show` if the customer hasn't seen it yet. If `show` returns false, it doesn't count as seen. */
    async once(show: () => unknown): Promise<void> {
      const { mci } = KovUser;
      if ((await isSet()) || KovUser.mci !== mci) return;
      if (show() !== false) void set();
    },
  };
}
