// A saved card's security code is typed once. The phone keeps what the bank makes of it, never the code itself.
import { customerSecrets } from '@/core/storage';
import { takeSecret } from '@/core/user';
import { reveal } from '@/journeys/order/secret';
import { askCardCode } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { tellFailure } from '../shared/failure';
import { type CheckoutCard, cardSource, isSaved } from './card';
import { type SavedCard, validateCardCvv } from './operations';

const nameOf = (card: SavedCard) => `cvv:${card.numeroSequencialPlasticoUsuario}`;

// A store that fails costs no more than typing the code again.
export const getCardEncryptedCvv = (card: SavedCard) =>
  customerSecrets()
    .get(nameOf(card))
    .catch(() => undefined);
export const setCardEncryptedCvv = (card: SavedCard, encrypted: string) =>
  customerSecrets().put(nameOf(card), encrypted).catch(console.error);
export const forgetCardEncryptedCvv = (card: SavedCard) => customerSecrets().remove(nameOf(card)).catch(console.error);

/** Gives the encrypted code of a saved card. Nothing: the customer gave up, or has been told that it is wrong. */
export async function askCardCvv(card: CheckoutCard): Promise<string | undefined> {
  const typed = (await askCardCode(cardSource(card)))?.cvv;
  if (!typed) return undefined;
  return run(async () => {
    const { numeroSequencialPlasticoUsuario } = card;
    const { cvvCriptografado } = await validateCardCvv({ numeroSequencialPlasticoUsuario, cvv: reveal(typed) });
    await setCardEncryptedCvv(card, cvvCriptografado);
    return cvvCriptografado;
  }, tellFailure);
}

/** `cvv` is the handle of a code that was just typed. */
export type CardProof = { cvv: string } | { cvvCriptografado: string };

/** What a payment with this card needs, asked for unless the phone holds it. Nothing: the customer gave up. */
export async function proveCard(card: CheckoutCard): Promise<CardProof | undefined> {
  if (!isSaved(card)) {
    const cvv = (await askCardCode(cardSource(card)))?.cvv;
    return cvv ? { cvv } : undefined;
  }
  const cvvCriptografado = (await getCardEncryptedCvv(card)) ?? (await askCardCvv(card));
  return cvvCriptografado ? { cvvCriptografado } : undefined;
}

/** For the one request that carries it. */
export const revealProof = (proof: CardProof): CardProof => ('cvv' in proof ? { cvv: reveal(proof.cvv) } : proof);

/** After the payment, however it ended. A held code that the bank no longer takes would fail for ever, so it goes too. */
export function releaseProof(card: CheckoutCard, proof: CardProof, refusal?: Error) {
  if ('cvv' in proof) takeSecret(proof.cvv);
  else if (/código de segurança|cvv/i.test(refusal?.message ?? '')) void forgetCardEncryptedCvv(card);
}
