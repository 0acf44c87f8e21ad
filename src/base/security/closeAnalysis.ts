import { KovError } from '@/core/errors';
import { finishAnalysis } from './operations';
import { NUMBER, SecurityFlowTexts } from './texts';

/** Tells the bank whether the customer recognises the transaction. Resolves only after the bank has confirmed it. */
export async function closeAnalysis(codigoFicha: string | number, indicatorFraude: string): Promise<true> {
  const { codigoRetorno, mensagemRetorno } = await finishAnalysis({ codigoFicha, indicatorFraude });
  // The code may come as a text. An empty one isn't a 0.
  if (Number.parseInt(String(codigoRetorno), 10) === NUMBER.SUCCESS) return true;
  throw new KovError(mensagemRetorno || SecurityFlowTexts.ERROR_MESSAGE.ERROR_GENERAL);
}
