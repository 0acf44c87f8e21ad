import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';

/** The phone's note that a customer has seen something, whichever of their accounts is in use. It is never taken back. */
export function defineMark(mainKey: string, key: string, text: string) {
  const storage = new KovAsyncStorage(mainKey);
  const isSet = async () => Boolean(await storage.get(`${KovUser.mci}${key}`));
  /** A mark that the phone couldn't keep only brings the same news again. */
  const set = () => storage.put(`${KovUser.mci}${key}`, text).catch(() => {});
  return {
    isSet,
    set,
    /** For what counts as seen once it is shown. `show` may still say false: then it stays for the next time. */
    async once(show: () => unknown): Promise<void> {
      const { mci } = KovUser;
      if ((await isSet()) || KovUser.mci !== mci) return;
      if (show() !== false) void set();
    },
  };
}
