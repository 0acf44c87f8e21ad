import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { isYes } from '@/core/text';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { ContractKey } from '../contracts/operations';
import { isOfFamily } from '../lines/registry';
import { trackingOf } from '../shared/events';
import { documentsToSend } from './documentsToSend';
import { type AnticipatedRefund, complementProposal, validateReceiptDismissal } from './operations';

/** Tells the bank's archive what the documents are for. */
const codigosIdentificacaoEntrega = { acessibilidade: 780, irpf: 779 };

export interface SendingParams {
  proposal: ContractKey;
  documents: { name: string; id: number }[];
  codigoIdentificacaoEntrega: number;
  numeroProtocoloVinculador?: number;
  /** Replaces the screen once all documents have been received. It gets the same parameters. */
  nextScreen: 'AccessibilityModalitiesResult' | 'CentralCreditDocumentsSent';
}

export const isReceiptDismissed = (refund: AnticipatedRefund) =>
  validateReceiptDismissal(refund).then(
    (answer) => isYes(answer.indicadorPermissaoDispensaRecibo),
    () => false,
  );

/**
 * Opens the screen for sending missing documents, if there are any. From there the customer can't return to the contracting
 * steps.
 */
export async function openDocumentSending(proposal: ContractKey & { codigoLinhaCredito: number }, navigation: Navigation) {
  const { numeroContratoOperacao, codigoLinhaCredito } = proposal;
  const complement = await run(() => complementProposal({ numeroContratoOperacao }));
  if (!complement) return;
  const documents = documentsToSend(complement);
  if (documents.length === 0) return KovAlert.alert('O banco já tem todos os documentos desta proposta.', 'INFO');
  const isForGoods = isOfFamily(proposal, 'accessibility');
  const params: SendingParams = {
    ...trackingOf(codigoLinhaCredito),
    proposal: { numeroContratoOperacao },
    documents,
    codigoIdentificacaoEntrega: codigosIdentificacaoEntrega[isForGoods ? 'acessibilidade' : 'irpf'],
    numeroProtocoloVinculador: complement.numeroProtocoloPai,
    nextScreen: isForGoods ? 'AccessibilityModalitiesResult' : 'CentralCreditDocumentsSent',
  };
  KovNavigation.reset(0, [routeTo('SendDocumentsNEW', params)], navigation);
}
