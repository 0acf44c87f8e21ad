import { deviceTexts } from './device';
import { oneAtATime } from './text-store';

/**
 * Deletes what is stored under these numbers of a customer or an account. They may be anywhere in the entry's name: "DDA:700100101TUTORIAL".
 * But an employee has the number "700100101-700200201", which is somebody else's.
 */
export async function forgetEntries(numbers: string[]): Promise<void> {
  const isTheirs = new RegExp(`(?<![\\d-])(${numbers.filter(Boolean).join('|')})(?![\\d-])`);
  const entries = (await deviceTexts.keys()).filter((name) => isTheirs.test(name));
  await Promise.all(entries.map((entry) => oneAtATime(entry, () => deviceTexts.remove(entry))));
}
