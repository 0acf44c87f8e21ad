import { KovError } from '@/core/errors';
import { bankDay } from '@/journeys/source/bankDay';
import type { KeyType } from '../../shared/key';
import { PAYMENT_ORIGIN, type PaymentOrigin } from '../../shared/tables';
import { newPayment, type PixDraft } from '../draft';
import { decodeQrcode } from './decode';
import { resolveKey, understandKey } from './resolveKey';

interface Options {
  safeMode?: boolean;
  /** The type of a number that could be a CPF or a phone number. If customers type or paste one, ask them (`askKind`). */
  chosen?: KeyType;
}

/** Creates a payment from any text that identifies a recipient: a typed key or a code. */
export async function consultIdentifier(identifier: string, origin: PaymentOrigin, options: Options = {}): Promise<PixDraft> {
  const { safeMode, chosen = 'CPF' } = options;
  const typed = understandKey(identifier, chosen);
  if (typed.is === 'code') {
    const draft = await decodeQrcode(typed.text, origin === PAYMENT_ORIGIN.KEY ? PAYMENT_ORIGIN.COPY_PASTE : origin);
    return { ...draft, safeMode };
  }
  if (typed.is !== 'key') throw new KovError(NOT_A_KEY.text);
  const { payee, endToEndId } = await resolveKey(typed.key, safeMode);
  return newPayment(payee, origin, bankDay(), { endToEndId, safeMode });
}

export const NOT_A_KEY = {
  title: 'Chave não localizada.',
  text: 'Não conseguimos identificar a chave informada. Verifique se a chave está correta e tente novamente.',
};
