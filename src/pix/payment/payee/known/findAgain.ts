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
  /** The registered name is the same that the customer has kept. */
  isNameKept?: boolean;
  /** What to say when nobody is registered with the document. */
  notFound?: string;
}

/** Looks a payee of former payments up anew: much may have changed since. */
export async function findAgain(former: Payee, { safeMode, isNameKept, notFound = NO_ACCOUNT }: Options = {}): Promise<Found> {
  if (former.key) {
    const { payee, endToEndId } = await resolveKey(former.key, safeMode);
    if (payee.document && former.document && payee.document !== former.document) throw new OwnerChanged();
    return { payee: { ...payee, name: payee.name || former.name, bank: payee.bank ?? former.bank }, endToEndId };
  }
  const { name, token = former.token } = await registeredHolder(former.document ?? '', notFound);
  if (isNameKept && name.toLocaleLowerCase('pt-BR') !== former.name.toLocaleLowerCase('pt-BR')) throw new OwnerChanged();
  return { payee: { ...former, name, token } };
}
