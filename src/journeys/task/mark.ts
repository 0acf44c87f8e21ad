import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';

/** Remembers on the phone that a customer has seen something. It applies to all accounts of the customer and can't be undone. */
export function defineMark(mainKey: string, key: string, text: string) {
  const storage = new KovAsyncStorage(mainKey);
  const isSet = async () => Boolean(await storage.get(`${KovUser.mci}${key}`));
  /** If it can't be stored, the customer merely sees the same thing again. */
  const set = () => storage.put(`${KovUser.mci}${key}`, text).catch(() => {});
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
