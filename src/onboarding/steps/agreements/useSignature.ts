import { useEffect, useState } from 'react';
import type { Done } from '@/journeys/order/ending';
import type { OpeningTask } from '../../core/useTask';

/**
 * The signature for these document types. Once given, it is remembered, so that the customer doesn't need the password again if
 * sending fails, even on another day, when the bank may list the documents in another order.
 */
export function useSignature(task: OpeningTask, documentTypes: number[]) {
  const name = `signature ${[...documentTypes].sort()}`;
  const [given, setGiven] = useState<string>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a screen always belongs to the same task
  useEffect(() => void task.isAccepted(name).then((is) => is && setGiven(name)), [name]);

  return {
    isSigned: given === name,
    /** Returns true if the documents are signed. If they aren't, `ask` has told the customer. */
    async obtain(ask: () => Promise<Done<unknown> | undefined>): Promise<boolean> {
      if (given === name || (await task.isAccepted(name))) return true;
      if (!(await ask())) return false;
      setGiven(name);
      // If this fails, the customer may only have to sign once more.
      await task.once(name, async () => true).catch(() => {});
      return true;
    },
  };
}
