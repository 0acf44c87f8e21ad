import { KovNavigation, type Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import type { ContractKey } from '../contracts/operations';
import { isOfFamily } from '../lines/registry';
import { trackingOf } from '../shared/events';
import { documentsToSend } from './documentsToSend';
import { type AnticipatedRefund, complementProposal, validateReceiptDismissal } from './operations';

/** Tell the bank's archive what the documents are for. */
const codigosIdentificacaoEntrega = { acessibilidade: 780, irpf: 779 };

export interface SendingParams {
  proposal: ContractKey;
  documents: { name: string; id: number }[];
  codigoIdentificacaoEntrega: number;
  numeroProtocoloVinculador?: number;
  /** Opened in the place of the screen, with the same parameters, once all have arrived. */
  nextScreen: string;
}

export const isReceiptDismissed = (refund: AnticipatedRefund) =>
  validateReceiptDismissal(refund).then(
    (answer) => answer?.indicadorPermissaoDispensaRecibo === 'S',
    () => false,
  );

/** Asks what a signed proposal lacks, and leads to the sending. Nobody goes back from there into the contracting. */
export async function openDocumentSending(proposal: ContractKey & { codigoLinhaCredito: number }, navigation: Navigation) {
  const { numeroContratoOperacao, codigoLinhaCredito } = proposal;
  const complement = await run(() => complementProposal({ numeroContratoOperacao }));
  if (!complement) return;
  const isForGoods = isOfFamily(proposal, 'accessibility');
  const params: SendingParams = {
    ...trackingOf(codigoLinhaCredito),
    proposal: { numeroContratoOperacao },
    documents: documentsToSend(complement),
    codigoIdentificacaoEntrega: codigosIdentificacaoEntrega[isForGoods ? 'acessibilidade' : 'irpf'],
    numeroProtocoloVinculador: complement.numeroProtocoloPai,
    nextScreen: isForGoods ? 'AccessibilityModalitiesResult' : 'CentralCreditDocumentsSent',
  };
  KovNavigation.reset(0, [{ name: 'SendDocumentsNEW', params }], navigation);
}
