import { KovError } from '@/core/errors';
import { inPilot } from '@/core/features';
import { KovUser } from '@/core/user';
import { addressFor } from '../../shared/gateway';
import { cleanAndFormatKey, isValidKeyByBacenPattern, type KeyType, readKey } from '../../shared/key';
import { pixProfile } from '../../shared/profile';
import { directory } from './operations';
import { type Payee, payeeOfKey } from './payee';

export const NOBODY = 'Erro ao consultar dados no Bacen';

/** What the typed text could be, before the directory is asked. */
type TypedKey =
  /** Eleven digits can be a CPF or a phone number, so the customer has to decide. */
  { is: 'ambiguous'; text: string } | { is: 'code'; text: string } | { is: 'key'; key: string } | { is: 'nothing' };

/** `chosen` is the customer's decision for an ambiguous text. */
export function understandKey(typed: string, chosen?: KeyType): TypedKey {
  const { text, kind } = readKey(typed);
  if (kind === 'QR_CODE') return { is: 'code', text };
  if (kind === 'CPF_PHONE' && !chosen) return { is: 'ambiguous', text };
  const key = cleanAndFormatKey(text, (kind === 'CPF_PHONE' && chosen) || kind);
  return isValidKeyByBacenPattern(key) ? { is: 'key', key } : { is: 'nothing' };
}

/** The central bank's format: "E", then the payer's bank, the minute and a unique part. */
const END_TO_END = /^E\d{20}[a-z\d]{11}$/i;

/** Some answers contain the key in the member for the reserved identifier, perhaps in another format. Then nothing was reserved. */
export const reservedIn = (text = '') => (END_TO_END.test(text) ? text : undefined);

export interface Found {
  payee: Payee;
  /** The identifier that the directory has reserved for this payment. */
  endToEndId?: string;
}

/** Finds the owner of a key in the Pix directory. Throws if there is none. */
export async function resolveKey(key: string, safeMode?: boolean, formerName?: string): Promise<Found> {
  const { payeePilot, payeeReservesPayment } = pixProfile();
  const query = addressFor(directory, { safeMode, pilot: inPilot(payeePilot) });
  const entry = await query({ identificadorBacen: key, pjLogado: KovUser.isPJ() });
  const payee = payeeOfKey(key, entry, formerName);
  if (!payee) throw new KovError(NOBODY, { nothingDone: true });
  const reserved = payeeReservesPayment && inPilot(payeePilot) ? entry.codigoIdentificadorFimFim : entry.identificadorBacen;
  return { payee, endToEndId: reservedIn(reserved) };
}
