import { KovError } from '@/core/errors';
import { sign } from '@/journeys/order/sign';
import { alertError } from '@/journeys/task/run';
import {
  ASSINATURA_DOCUMENTO,
  type DossierDocument,
  type OfPendency,
  OPERACAO_ASSINATURA_DOCUMENTO,
  type OperationType,
  reprocessDocumentsList,
  requestContextualizationDocuments,
  requestContractProposalStatement,
  requestCreateDocumentSignPool,
  requestDocumentSigning,
  requestListPendingProposalDocuments,
  requestPDFDocumentSigning,
  requestProposalContextualization,
  requestProposalDocumentsToSign,
  requestRecruitmentRequirement,
  requestSignContract,
  SOMETHING_WRONG,
} from './operations';

export interface SigningParams {
  operationType: OperationType;
  numeroProposta: number;
}

async function contextOf(operationType: OperationType, pendency: OfPendency) {
  if (operationType === ASSINATURA_DOCUMENTO) {
    const context = await requestProposalContextualization({ ...pendency, codigoOperacao: OPERACAO_ASSINATURA_DOCUMENTO });
    return { numeroProposta: context.numeroProposta, documents: context.documentosAssinatura };
  }
  const context = await requestContextualizationDocuments(pendency);
  return { numeroProposta: context.numeroPropostaPesquisado, documents: context.listaDocumentoExigivel };
}

/** All that must be there before anybody signs. */
export async function loadSigning({ operationType, numeroProposta: given }: SigningParams) {
  const { numeroOperacaoPendente } = await requestCreateDocumentSignPool({ numeroProposta: given });
  const pendency = { numeroSequencialOperacaoPendente: numeroOperacaoPendente };
  const { numeroProposta, documents = [] } = await contextOf(operationType, pendency);
  if (!numeroProposta) throw new KovError(SOMETHING_WRONG);

  const proposal = { numeroProposta };
  // These aren't what is signed, so the signature doesn't depend on them.
  const pending = await requestListPendingProposalDocuments(proposal).catch(() => alertError(new KovError(SOMETHING_WRONG)));
  const [requirement, statement, dossier] = await Promise.all([
    requestRecruitmentRequirement(proposal),
    requestContractProposalStatement(proposal),
    requestProposalDocumentsToSign(proposal),
  ]);
  return {
    operationType,
    subject: { ...proposal, ...pendency },
    statement,
    requirement: requirement.textoExigencia,
    missing: pending?.listaDocumentoPendente ?? [],
    numeroDossieCredito: dossier.numeroDossieCredito,
    documents: documents.map((document) => ({
      ...document,
      file: dossier.documentosDossie?.find((each) => each.numeroSequencialDocumento === document.numeroSequencialDocumento),
    })),
  };
}
export type Signing = Awaited<ReturnType<typeof loadSigning>>;

export const fetchDocument = ({ numeroDossieCredito }: Signing, file: DossierDocument) =>
  requestPDFDocumentSigning({
    numeroDossieCredito,
    numeroSequencialDocumento: file.numeroSequencialDocumento,
    numeroVersaoDocumento: file.numeroVersaoDocumento,
    incluiMarcaDagua: file.exibirMarcaDagua,
    textoMarcaDagua: file.textoExibicaoMarcaDagua,
  });

export async function signDocuments({ operationType, subject }: Signing): Promise<boolean> {
  const send = operationType === ASSINATURA_DOCUMENTO ? requestDocumentSigning : requestSignContract;
  const ending = await sign({
    title: 'Assinar documentos',
    length: 6,
    id: () => `credit documents ${subject.numeroSequencialOperacaoPendente}`,
    send: (password) => send(subject, password),
  });
  if (ending.kind !== 'done') return false;
  // The signature stands whatever becomes of this.
  reprocessDocumentsList({ numeroProposta: subject.numeroProposta }).catch(() => {});
  return true;
}
