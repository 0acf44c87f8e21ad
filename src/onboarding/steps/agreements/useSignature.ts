import { useEffect, useState } from 'react';
import type { OpeningTask } from '../../core/useTask';

/**
 * The signature under these documents, named by their types. It is given once: after a failed upload, also on another day,
 * no password is asked again.
 */
export function useSignature(task: OpeningTask, documentTypes: number[]) {
  const name = `signature ${documentTypes}`;
  const [given, setGiven] = useState<string>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a screen has one task
  useEffect(() => void task.isAccepted(name).then((is) => is && setGiven(name)), [name]);

  return {
    isSigned: given === name,
    /** Gives whether the documents are signed now. `ask` tells the customer when they aren't. */
    async obtain(ask: () => Promise<{ kind: string }>): Promise<boolean> {
      if (given === name || (await task.isAccepted(name))) return true;
      if ((await ask()).kind !== 'done') return false;
      setGiven(name);
      // Not to remember it only costs a second signature.
      await task.once(name, async () => true).catch(() => {});
      return true;
    },
  };
}
