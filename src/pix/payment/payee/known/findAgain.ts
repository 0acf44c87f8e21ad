import { KovError } from '@/core/errors';
import { NO_ACCOUNT, registeredHolder } from '../account/resolveAccount';
import type { Payee } from '../payee';
import { type Found, resolveKey } from '../resolveKey';

/** The key or document now belongs to somebody else. */
export class OwnerChanged extends KovError {
  constructor() {
    super('Essa chave Pix mudou de dono!');
  }
}

interface Options {
  safeMode?: boolean;
  /** For favourites the registered name must not have changed either, and the owner's document is always checked. */
  isFavourite?: boolean;
  /** Error text if nobody is registered with this document. */
  notFound?: string;
}

const CPF_LENGTH = 11;

/** Masked documents are compared by their visible digits. Those of companies are longer, so the comparison is aligned at the end. */
function isOther(digits: string, { document, maskedDocument }: Payee): boolean {
  // Without its leading zeros, the number of a company can look like that of a person.
  if (document) return Number(document) !== Number(digits);
  const shown = maskedDocument?.match(/[\d*•]/g) ?? [];
  const whole = digits.padStart(shown.length, '0').slice(-shown.length);
  return shown.length >= CPF_LENGTH && shown.some((sign, place) => /\d/.test(sign) && sign !== whole[place]);
}

/** The directory may send the owner's document, only a masked one, or none. */
function hasOtherOwner(former: Payee, now: Payee, isFavourite = false): boolean {
  if (now.document) return isOther(now.document, former);
  if (!isFavourite || !former.document) return false;
  return !now.maskedDocument || isOther(former.document, now);
}

/** Looks up a previous recipient again, because the data may have changed. */
export async function findAgain(former: Payee, { safeMode, isFavourite, notFound = NO_ACCOUNT }: Options = {}): Promise<Found> {
  if (former.key) {
    const { payee, endToEndId } = await resolveKey(former.key, safeMode, former.name);
    if (hasOtherOwner(former, payee, isFavourite)) throw new OwnerChanged();
    return { payee: { ...payee, bank: payee.bank ?? former.bank }, endToEndId };
  }
  const { name, token = former.token } = await registeredHolder(former.document ?? '', notFound);
  if (isFavourite && name.toLocaleLowerCase('pt-BR') !== former.name.toLocaleLowerCase('pt-BR')) throw new OwnerChanged();
  return { payee: { ...former, name, token } };
}
