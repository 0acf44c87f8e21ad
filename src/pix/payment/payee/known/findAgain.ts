import { KovError } from '@/core/errors';
import { NO_ACCOUNT, registeredHolder } from '../account/resolveAccount';
import type { Payee } from '../payee';
import { type Found, resolveKey } from '../resolveKey';

/** The key, or the document, is somebody else's by now. */
export class OwnerChanged extends KovError {
  constructor() {
    super('Essa chave Pix mudou de dono!');
  }
}

interface Options {
  safeMode?: boolean;
  /** Nothing may have changed: the registered name is the one that the customer has kept, and a key's document is told. */
  isFavourite?: boolean;
  /** What to say when nobody is registered with the document. */
  notFound?: string;
}

/** Of a masked document the digits that were shown must agree. */
function isOther(digits: string, { document, maskedDocument }: Payee): boolean {
  if (document) return document !== digits;
  const shown = maskedDocument?.match(/[\d*•]/g) ?? [];
  return shown.length === digits.length && shown.some((sign, place) => /\d/.test(sign) && sign !== digits[place]);
}

/** Looks a payee of former payments up anew: much may have changed since. */
export async function findAgain(former: Payee, { safeMode, isFavourite, notFound = NO_ACCOUNT }: Options = {}): Promise<Found> {
  if (former.key) {
    const { payee, endToEndId } = await resolveKey(former.key, safeMode);
    if (payee.document ? isOther(payee.document, former) : isFavourite && former.document) throw new OwnerChanged();
    return { payee: { ...payee, name: payee.name || former.name, bank: payee.bank ?? former.bank }, endToEndId };
  }
  const { name, token = former.token } = await registeredHolder(former.document ?? '', notFound);
  if (isFavourite && name.toLocaleLowerCase('pt-BR') !== former.name.toLocaleLowerCase('pt-BR')) throw new OwnerChanged();
  return { payee: { ...former, name, token } };
}
