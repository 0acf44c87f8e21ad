import { KovError } from '@/core/errors';
import { mayRepeat } from '@/core/request';
import { type ClosingAnswer, finishAnalysis } from './operations';
import { NUMBER, SecurityFlowTexts } from './texts';

/** Why the bank hasn't closed the case. */
export function refusalIn({ codigoRetorno, mensagemRetorno }: ClosingAnswer): KovError | undefined {
  if (codigoRetorno === NUMBER.SUCCESS) return undefined;
  const bankText = mensagemRetorno || undefined;
  return new KovError(bankText ?? SecurityFlowTexts.ERROR_MESSAGE.ERROR_GENERAL, { bankText });
}

/**
 * Tells the bank that the customer doesn't recognise the transaction. Resolves only after the bank has confirmed it, or if it refuses
 * after the confirmation got lost: then the case is already closed.
 */
export async function closeAsFraud(codigoFicha: string): Promise<void> {
  const answer = await finishAnalysis({ codigoFicha, indicatorFraude: SecurityFlowTexts.VALUE.FRAUD }).catch((failure) => {
    if (!failure.mayRepeat) throw failure;
  });
  const refusal = answer && refusalIn(answer);
  if (refusal && !mayRepeat(answer)) throw refusal;
}
