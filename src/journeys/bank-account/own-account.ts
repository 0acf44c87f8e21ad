import { KovUser } from '@/core/user';
import { fetchClientData } from './operations';

/** Of a joint account, the bank only tells who the first holder is. */
export const isFurtherHolder = () => (KovUser.numbers.holder ?? 1) > 1;

/** Finds the holder of the account in use. */
export function findOwnHolder() {
  const { branch, number } = KovUser.numbers;
  return fetchClientData({ agencia: String(branch), contaSemDV: String(number) });
}
