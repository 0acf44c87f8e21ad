import { DateUtil } from '@/core/date';
import { json, persisted } from '@/core/storage';
import { KovUser } from '@/core/user';

/** By contract. The bank doesn't send how long a contract is planned to run, so the phone that creates it remembers the last day. */
const ends = persisted('@GOALS:plannedEnds', json<Record<number, string | undefined>>({}), 'customer');

export const keepPlannedEnd = async (contract: number, months: number) =>
  ends.set({ ...(await ends.get()), [contract]: DateUtil.add(KovUser.serverNow(), months, 'M') });

/** 0 if the phone doesn't know the end, or if it has passed. */
export async function monthsLeft(contract: number): Promise<number> {
  const [end, now] = [DateUtil.newDate((await ends.get())[contract] ?? 0), KovUser.serverNow()];
  return Math.max(0, (end.getFullYear() - now.getFullYear()) * 12 + end.getMonth() - now.getMonth());
}
