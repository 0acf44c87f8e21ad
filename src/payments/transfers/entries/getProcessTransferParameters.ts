import { run } from '@/journeys/task/run';
import { destinationAt } from '../centre/saved';
import { destinationProfile } from '../destination/beneficiary';
import type { TransferFlowParameters } from '../draft';
import type { PreviousTransfer } from '../operations';

/** The account to which a feature wants money to be sent. */
export type TransferRequest = Partial<Omit<PreviousTransfer, 'fotoCliente'>> & {
  bancoDestino: string;
  titularidade?: number | string;
};

/**
 * For features that request a transfer: returns the parameters for "TransferSettingValue". `value` is in reais. Refusals are
 * shown on the transfer's own screens.
 */
export async function getProcessTransferParameters(
  request: TransferRequest,
  value: number | string,
  identifier?: string,
  transactionName?: string,
  onPaymentSuccess?: () => void,
  onPaymentError?: () => void,
): Promise<TransferFlowParameters> {
  const { agenciaDestino, contaDestino, titularidade: titularidade_destino, nomeFavorecido } = request;
  const formParameters = { ...destinationAt(request.bancoDestino, request), titularidade: titularidade_destino };
  const transferTedDoc = !formParameters.entreContasKov;
  const profile = transferTedDoc
    ? { nomeFavorecido }
    : await run(() => destinationProfile({ agenciaDestino, contaDestino, titularidade_destino }));
  return {
    formParameters,
    transferTedDoc,
    profileUserDataParms: profile ?? {},
    value,
    identifier,
    transactionName,
    resetNavigation: true,
    onPaymentSuccess,
    onPaymentError,
  };
}
