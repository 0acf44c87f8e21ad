// The security code of a saved card is only typed once. The phone stores a version that the bank has encrypted, never the code
// itself.
import { customerSecrets } from '@/core/storage';
import { takeSecret } from '@/core/user';
import { reveal } from '@/journeys/secret/secret';
import { askCardCode } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { type CheckoutCard, cardSource, isSaved } from './card';
import { type SavedCard, validateCardCvv } from './operations';

const nameOf = (card: SavedCard) => `cvv:${card.numeroSequencialPlasticoUsuario}`;

// If the code can't be read, the customer merely has to type it again.
export const getCardEncryptedCvv = (card: SavedCard) =>
  customerSecrets()
    .get(nameOf(card))
    .catch(() => undefined);
export const setCardEncryptedCvv = (card: SavedCard, encrypted: string) =>
  customerSecrets().put(nameOf(card), encrypted).catch(console.error);
export const forgetCardEncryptedCvv = (card: SavedCard) => customerSecrets().remove(nameOf(card)).catch(console.error);

/**
 * Asks for the code of a saved card and returns it encrypted. Undefined if the customer cancelled or the code was wrong, in which
 * case the customer has been told.
 */
export async function askCardCvv(card: CheckoutCard): Promise<string | undefined> {
  const typed = (await askCardCode(cardSource(card)))?.cvv;
  if (!typed) return undefined;
  return run(async () => {
    const { numeroSequencialPlasticoUsuario } = card;
    const { cvvCriptografado } = await validateCardCvv({ numeroSequencialPlasticoUsuario, cvv: reveal(typed) });
    void setCardEncryptedCvv(card, cvvCriptografado);
    return cvvCriptografado;
  });
}

/** `cvv` is the handle of a code that was just typed. */
export type CardProof = { cvv: string } | { cvvCriptografado: string };

/** Returns the code for a payment, and asks for it if necessary. Undefined if the customer cancelled. */
export async function proveCard(card: CheckoutCard): Promise<CardProof | undefined> {
  if (!isSaved(card)) {
    const cvv = (await askCardCode(cardSource(card)))?.cvv;
    return cvv ? { cvv } : undefined;
  }
  const cvvCriptografado = (await getCardEncryptedCvv(card)) ?? (await askCardCvv(card));
  return cvvCriptografado ? { cvvCriptografado } : undefined;
}

/** Call it directly before the request. */
export const revealProof = (proof: CardProof): CardProof => ('cvv' in proof ? { cvv: reveal(proof.cvv) } : proof);

/**
 * Call it after the payment, successful or not. If the bank refused a stored code, it is deleted, because it would never work
 * again.
 */
export function releaseProof(card: CheckoutCard, proof: CardProof, refusal?: Error) {
  if ('cvv' in proof) takeSecret(proof.cvv);
  else if (/código de segurança|cvv/i.test(refusal?.message ?? '')) void forgetCardEncryptedCvv(card);
}
