/*
 * Looks up a contact's number or address as a Pix key and, if it is found, hands a new draft to
 * goOn. Failures split in two: a refused question leads to a dialog that offers to enter another
 * key, and other failures are shown as an error.
 */
import type { Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { bankDay } from '@/journeys/source/bankDay';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { alertError, run } from '@/journeys/task/run';
import { PAYMENT_ORIGIN } from '../../../shared/tables';
import { newPayment } from '../../draft';
import { goOn, goToKey, type PayeeParams } from '../goOn';
import { resolveKey } from '../resolveKey';

/** Continues with the payment if the number or e-mail address is a key. */
export async function payContact(key: string, navigation: Navigation, params: PayeeParams) {
  const { safeMode } = params;
  const found = await run(
    () => resolveKey(key, safeMode),
    (failure) => (isRefusedQuestion(failure) ? void askForOtherKey(navigation, params) : alertError(failure)),
  );
  if (!found) return;
  const { payee, endToEndId } = found;
  // The identifier from the lookup goes into the draft together with safeMode, so the later steps
  // work with the same lookup.
  goOn(newPayment(payee, PAYMENT_ORIGIN.KEY, bankDay(), { endToEndId, safeMode }), navigation, params);
}

async function askForOtherKey(navigation: Navigation, params: PayeeParams) {
  const text = 'A chave escolhida não está cadastrada no Pix. Gostaria de inserir outra?';
  if (await ask({ title: 'Vamos tentar outra chave?', text, yes: 'DIGITAR CHAVE', no: 'CANCELAR' })) goToKey(navigation, params);
}
