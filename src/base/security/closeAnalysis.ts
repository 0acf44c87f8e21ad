import { KovError } from '@/core/errors';
import { finishAnalysis } from './operations';
import { NUMBER, SecurityFlowTexts } from './texts';

/** Tells the bank whether the customer recognises the transaction. Resolves only after the bank has confirmed it. */
export async function closeAnalysis(codigoFicha: string | number, indicatorFraude: string): Promise<true> {
  const { codigoRetorno, mensagemRetorno } = await finishAnalysis({ codigoFicha, indicatorFraude });
  if (Number(codigoRetorno) === NUMBER.SUCCESS) return true;
  throw new KovError(mensagemRetorno || SecurityFlowTexts.ERROR_MESSAGE.ERROR_GENERAL);
}
