/*
 * Starts a payment to a recent or favourite recipient, whose stored data may be out of date. Both
 * routes meet in payKnown, which looks the recipient up again with findAgain and passes on a draft
 * built from the fresh result. A change of owner is handled alike for both, while other errors are
 * handled by each route in its own way.
 */
import { customerText } from '@/core/errors';
import { ask } from '@/journeys/asking/ask';
import { bankDay } from '@/journeys/source/bankDay';
import { alertError, run } from '@/journeys/task/run';
import { PAYMENT_ORIGIN } from '../../../shared/tables';
import { newPayment, type PixDraft } from '../../draft';
import type { Favourite, RecentPayee } from '../operations';
import type { Payee } from '../payee';
import { findAgain, OwnerChanged } from './findAgain';
import { payeeOfFavourite, payeeOfRecent } from './known';

interface Way {
  safeMode?: boolean;
  /**
   * Called only after a successful lookup.
   */
  onPayment(draft: PixDraft): void;
  /** Called if the customer has to enter another key. */
  goToKey(): void;
}

const FAVOURITE_NOT_FOUND =
  'Não foi possível encontrar uma conta válida com os dados informados. Confira se eles estão corretos e tente novamente.';

/**
 * With no options set, a changed name is accepted for a recent recipient. Errors other than a
 * change of owner appear as the text of a question that offers to enter another key.
 */
export const payRecent = (recent: RecentPayee, way: Way) =>
  payKnown(payeeOfRecent(recent), PAYMENT_ORIGIN.RECENTS, way, {}, async (error) => {
    const text = customerText(error);
    if (await ask({ title: 'Vamos tentar outra chave?', text, yes: 'DIGITAR CHAVE', no: 'FECHAR' })) way.goToKey();
  });

/**
 * isFavourite makes findAgain stricter about name and document. The notFound text applies to
 * favourites without a key, which are looked up by document.
 */
export const payFavourite = (favourite: Favourite, way: Way) =>
  payKnown(
    payeeOfFavourite(favourite),
    PAYMENT_ORIGIN.FAVORITES,
    way,
    { isFavourite: true, notFound: FAVOURITE_NOT_FOUND },
    alertError,
  );

async function payKnown(
  former: Payee,
  origin: PixDraft['origin'],
  { safeMode, onPayment, goToKey }: Way,
  options: Parameters<typeof findAgain>[1],
  onError: (error: Error) => void,
) {
  // OwnerChanged has to be tested first, because onError would treat it like any other error.
  const found = await run(
    () => findAgain(former, { ...options, safeMode }),
    (error) => (error instanceof OwnerChanged ? void askForOtherKey(error, goToKey) : onError(error)),
  );
  // For a recipient without a key, findAgain returns no endToEndId, so the draft has none either.
  if (found) onPayment(newPayment(found.payee, origin, bankDay(), { endToEndId: found.endToEndId, safeMode }));
}

async function askForOtherKey({ message: title }: OwnerChanged, goToKey: () => void) {
  const text =
    'A chave foi cadastrada por um destinatário diferente. Caso queira enviar um Pix para a mesma pessoa, informe outra chave.';
  if (await ask({ title, text, yes: 'MUDAR CHAVE', no: 'FECHAR' })) goToKey();
}
