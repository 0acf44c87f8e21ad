import { isUserQuarantined, passGate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { ask } from '../asking/ask';

/** Explains why a phone that was released a few days ago can't do this yet, and what the customer can do instead. */
interface Refusal {
  title: string;
  text: string;
}

/**
 * Stricter than the usual check, for operations that the bank doesn't accept from recently released phones. If the result is false,
 * the customer has been told why.
 */
export async function passFullGate({ navigate }: Navigation, refusal: Refusal): Promise<boolean> {
  if (!(await passGate(navigate))) return false;
  if (!isUserQuarantined()) return true;
  const question = { ...refusal, icon: 'locked-device', no: 'Ver situação do celular' };
  void ask(question).then((hasRead) => hasRead === false && navigate('DeviceStatus'));
  return false;
}
