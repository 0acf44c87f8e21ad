import { useEffect, useState } from 'react';
import type { AccountPF } from '@/core/accounts';
import { KovAsyncStorage } from '@/core/storage';

const choices = new KovAsyncStorage('@PAY_OR_RECEIVE_BILLET');

/** Whether a request can also be paid by slip. The last choice for each account is stored if possible. */
export function useBilletIndicator(numbers?: AccountPF) {
  const key = numbers ? `${numbers.branch}-${numbers.number}` : '';
  const [known, setKnown] = useState<Record<string, boolean | undefined>>({});
  useEffect(() => {
    if (key) choices.get(key).then((kept) => setKnown((all) => ({ [key]: kept === 'true', ...all })), console.error);
  }, [key]);

  function change(choice: boolean) {
    setKnown((all) => ({ ...all, [key]: choice }));
    if (key) choices.put(key, choice).catch(console.error);
  }
  return [known[key] ?? false, change] as const;
}
