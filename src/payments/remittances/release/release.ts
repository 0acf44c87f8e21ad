/*
 * Signs batches with one password and sorts the endings into the lists that the result screen
 * shows. releaseBatches checks the permission first, then signEach sends one signature per batch
 * as described by signatureOn. A refusal that all batches share becomes a message; other endings
 * go through responsesOf.
 */
import { tell } from '@/journeys/asking/ask';
import type { Movement } from '@/journeys/movement/movement';
import { type Ended, type Signed, signEach } from '@/journeys/order/sign';
import { run } from '@/journeys/task/run';
import { getCustomBottomSheetName, getCustomErrorData, getCustomErrorMessage } from '../record/errors';
import { getBatch, releaseBatch } from '../record/operations';
import { requireQualified } from '../record/queries';
import { isReleased, totalOf } from '../record/rules';
import type { Batch } from '../record/types';

/** The result for each batch. */
export interface BatchResponses {
  released: Batch[];
  pendingSignature: { batch: Batch; pendencyNumber?: number | string }[];
  errors: { batch: Batch; message: string }[];
  /** It isn't known whether the bank has received the signature. */
  unknown: Batch[];
}

export const noResponses = (): BatchResponses => ({ released: [], pendingSignature: [], errors: [], unknown: [] });

export const releaseOf = (batches: Batch[]): Movement => ({
  does: 'release',
  amount: totalOf(batches),
});

function signatureOn(batch: Batch): Signed<Batch> {
  const { numeroLote, valorLancamentos } = batch;
  return {
    title: { ...releaseOf([batch]), payee: `${batch.descricaoLote} (lote ${numeroLote})` },
    send: (password) => releaseBatch({ numeroLote, valorLancamentos }, password),
    // Finds out whether a signature with a lost answer has arrived. The first signature doesn't
    // release the batch, so the user's own signature counts as well; undefined means that neither
    // was found.
    async lookUp() {
      const { lote } = await getBatch({ numeroLote });
      return isReleased(lote) || lote.assinadoPeloUsuario ? lote : undefined;
    },
  };
}

/**
 * Released batches are taken from the bank's answer, which has their new situacao. The other lists
 * keep the batch as it was sent.
 */
function responsesOf(signatures: Ended<Batch, Batch>[]): BatchResponses {
  const responses = noResponses();
  for (const { thing: batch, ending } of signatures) {
    if (ending.kind === 'unknown') responses.unknown.push(batch);
    else if (ending.kind === 'refused') responses.errors.push({ batch, message: getCustomErrorMessage(ending.error) });
    else if (ending.kind === 'given up') responses.errors.push({ batch, message: 'Não foi enviado ao banco.' });
    else if (isReleased(ending.answer)) responses.released.push(ending.answer);
    else responses.pendingSignature.push({ batch, pendencyNumber: ending.answer.numeroPendencia });
  }
  return responses;
}

/** If all batches were refused for the same known reason, shows it and returns true. The customer then stays on the screen. */
function tellCommonRefusal(signatures: Ended<Batch, Batch>[]): boolean {
  // An ending that isn't a refusal becomes an empty error, which has no known reason and so
  // prevents the common message.
  const errors = signatures.map(({ ending }) => (ending.kind === 'refused' ? ending.error : {}));
  // The set merges equal names: three refusals with one name leave a single entry, a second name
  // ends up in others.
  const [id, ...others] = new Set(errors.map(getCustomBottomSheetName));
  if (!id || others.length > 0) return false;
  tell({ icon: 'ui-warning', ...getCustomErrorData(errors[0]) });
  return true;
}

/** Signs the batches with a single password. Undefined if there is no result to show. */
export async function releaseBatches(batches: Batch[]): Promise<BatchResponses | undefined> {
  // Comes before the password, so a company without permission is never asked for it.
  if (!(await run(requireQualified))) return undefined;
  const signatures = await signEach(batches, signatureOn, (wanted) => ({ title: releaseOf(wanted) }));
  return signatures && !tellCommonRefusal(signatures) ? responsesOf(signatures) : undefined;
}
