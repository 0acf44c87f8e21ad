/*
 * Plays the bank's side of the documents that a signed proposal still needs. The family of the
 * proposal's line decides which ones are asked for, and arrivals are collected per contract in the
 * customer's records. Once the set is complete, the proposal is released and removed, after which
 * requests for it are refused with 404.
 */
import { flag } from '@/core/text';
import { ANY, answer, type Customer, refuse } from '@/sandbox';
import { removeProposal, waitingProposalsOf } from '../contracts/sandbox';
import { isOfFamily } from '../lines/registry';
import { knownRefundOf } from '../lines/sandbox';
import { documentsToSend } from './documentsToSend';
import { complementProposal, sendDocument, validateReceiptDismissal } from './operations';

const entry = (codigoTipoDocumentoImagem: number, nomeEspecieDocumento: string, indicadorEnvioCliente = 'S') => ({
  codigoTipoDocumentoImagem,
  nomeEspecieDocumento,
  indicadorEnvioCliente,
});
const FOR_REFUND = [entry(31, 'Recibo da declaração do IRPF')];
/**
 * The signed proposal is marked "N", so it is listed but never waited for.
 */
const FOR_GOODS = [entry(12, 'Nota fiscal'), entry(14, 'Laudo ou prescrição'), entry(20, 'Proposta assinada', 'N')];

function proposalOf(customer: Customer, number: string) {
  const proposal = waitingProposalsOf(customer).find(({ contract }) => contract === number);
  if (!proposal) throw refuse(404, 'Esta proposta não espera documentos');
  const listaOcorrenciaDossie = isOfFamily({ codigoLinhaCredito: proposal.line.code }, 'tax refund') ? FOR_REFUND : FOR_GOODS;
  // The protocol number is derived from the contract number: contract 5 gives 100005.
  return { proposal, complement: { numeroProtocoloPai: Number(number) + 100_000, listaOcorrenciaDossie } };
}

export const answers = [
  answer(validateReceiptDismissal, ({ bank, customer, body }) => ({
    indicadorPermissaoDispensaRecibo: flag(body.valorSolicitado <= knownRefundOf(customer, bank.clock.now())),
  })),
  answer(complementProposal, ({ customer, body }) => proposalOf(customer, body.numeroContratoOperacao).complement),
  // In the sandbox, the loan is approved as soon as the last document arrives.
  answer(
    sendDocument,
    ({ customer, body }) => {
      const { proposal, complement } = proposalOf(customer, body.numeroContratoOperacao);
      const arrived = customer.records(`documents of ${proposal.contract}`, () => new Set<number>());
      // A set, so sending the same type twice counts once.
      arrived.add(body.codigoTipoDocumentoImagem);
      // For goods, type 12 alone ends here, while 12 and 14 together go on to the release.
      if (!documentsToSend(complement).every(({ id }) => arrived.has(id))) return;
      proposal.release();
      removeProposal(customer, proposal);
    },
    { fields: { codigoIdentificacaoEntrega: ANY, numeroProtocoloVinculador: ANY, base64: ANY } },
  ),
];
