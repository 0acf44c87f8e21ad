import { finishAnalysis } from './operations';
import { SecurityFlowTexts } from './texts';

/**
 * Tells the bank that the customer doesn't recognise the transaction. Resolves only after the bank has confirmed it, or if it refuses
 * after the confirmation got lost: then the case is already closed.
 */
export async function closeAsFraud(codigoFicha: string): Promise<void> {
  await finishAnalysis({ codigoFicha, indicatorFraude: SecurityFlowTexts.VALUE.FRAUD }).catch((failure) => {
    if (!failure.perhapsDone) throw failure;
  });
}
