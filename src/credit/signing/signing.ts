import type { Navigation } from '@/core/navigation';
import { orFailure } from '@/core/query';
import { KovUser } from '@/core/user';
import { showDocument } from '@/journeys/documents/showDocument';
import type { Order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import type { DocumentToRead } from '@/journeys/terms/useReading';
import { getGuaranteesContracting } from '../working-capital/operations';
import {
  ASSINATURA_DOCUMENTO,
  type DossierDocument,
  type OfPendency,
  type OfProposal,
  type OperationType,
  type RequiredDocument,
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
} from './operations';

export interface SigningParams {
  operationType: OperationType;
  numeroProposta: number;
}

async function contextOf(operationType: OperationType, pendency: OfPendency) {
  if (operationType === ASSINATURA_DOCUMENTO) {
    const context = await requestProposalContextualization(pendency);
    return { numeroProposta: context.numeroProposta, documents: context.documentosAssinatura };
  }
  const context = await requestContextualizationDocuments(pendency);
  return { numeroProposta: context.numeroPropostaPesquisado, documents: context.listaDocumentoExigivel };
}

/** The pending signature, with the documents that must be read first. */
export async function openPool({ operationType, numeroProposta: given }: SigningParams) {
  const { numeroOperacaoPendente } = await requestCreateDocumentSignPool({ numeroProposta: given });
  const pendency = { numeroSequencialOperacaoPendente: numeroOperacaoPendente };
  const { numeroProposta: told, documents = [] } = await contextOf(operationType, pendency);
  return { operationType, subject: { numeroProposta: told || given, ...pendency }, documents };
}
type Pool = Awaited<ReturnType<typeof openPool>>;

interface SignedDocument {
  name: string;
  file?: DossierDocument;
}

/** Finds the documents' files in the dossier, which doesn't have to name them. */
export function filesOf(documents: RequiredDocument[], dossier: DossierDocument[]): SignedDocument[] {
  const names = new Set(documents.map(({ nomeDocumentoSistema }) => nomeDocumentoSistema));
  const isKnown = dossier.some(({ nomeDocumentoSistema: name }) => name && names.has(name));
  // Without common names, nobody can tell which ones are meant, so the customer reads them all.
  if (!isKnown && dossier.length > documents.length)
    return dossier.map((file, place) => ({ name: `Documento ${place + 1}`, file }));
  const fileNamed = ({ nomeDocumentoSistema: name }: RequiredDocument) =>
    dossier.find(({ nomeDocumentoSistema }) => name && nomeDocumentoSistema === name);
  const named = documents.map(fileNamed);
  // What has no common name is in the same order, but a file that belongs to one document mustn't be shown as another.
  const others = dossier.filter((file) => !named.includes(file));
  const unnamed = documents.filter((_, place) => !named[place]);
  return documents.map((document, place) => ({
    name: document.nomeDocumentoSistema ?? `Documento ${place + 1}`,
    file: named[place] ?? (others.length === unnamed.length ? others[unnamed.indexOf(document)] : undefined),
  }));
}

/** The files of the documents, which are stored in a dossier. */
export async function findFiles({ subject: { numeroProposta }, documents }: Pool) {
  const { numeroDossieCredito, documentosDossie = [] } = await requestProposalDocumentsToSign({ numeroProposta });
  return { numeroDossieCredito, documents: filesOf(documents, documentosDossie) };
}
type Files = Awaited<ReturnType<typeof findFiles>>;

/** Of a company's loans, only working capital has them. */
const findGuarantees = async (proposal: OfProposal) => (KovUser.isPJ() ? getGuaranteesContracting(proposal) : undefined);

/** Everything that must be loaded before the customer can sign. */
export async function loadSigning(params: SigningParams) {
  const pool = await openPool(params);
  const proposal = { numeroProposta: pool.subject.numeroProposta };
  // These documents aren't signed here, so an error doesn't matter for the signature.
  const { data: pending, failure } = await orFailure(requestListPendingProposalDocuments(proposal));
  const [requirement, statement, files, guarantees] = await Promise.all([
    requestRecruitmentRequirement(proposal),
    requestContractProposalStatement(proposal),
    findFiles(pool),
    // The contract names them too, so it can be signed without this list.
    orFailure(findGuarantees(proposal)),
  ]);
  return {
    ...pool,
    ...files,
    statement,
    guarantees: guarantees.data,
    lacksGuarantees: guarantees.failure !== undefined,
    requirement: requirement.textoExigencia,
    missing: pending?.listaDocumentoPendente ?? [],
    failure,
  };
}

const fetchDocument = (numeroDossieCredito: number | undefined, file: DossierDocument) =>
  requestPDFDocumentSigning({
    numeroDossieCredito,
    numeroSequencialDocumento: file.numeroSequencialDocumento,
    numeroVersaoDocumento: file.numeroVersaoDocumento,
    incluiMarcaDagua: file.exibirMarcaDagua,
    textoMarcaDagua: file.textoExibicaoMarcaDagua,
  });

/** Documents that are missing from the dossier can't be opened, which makes signing impossible. */
export const documentsToRead = ({ numeroDossieCredito, documents }: Files, navigation: Navigation): DocumentToRead[] =>
  documents.map(({ name, file }) => ({
    id: `${name}/${file?.numeroSequencialDocumento}/${file?.numeroVersaoDocumento}`,
    name,
    open: () =>
      showDocument(async () => file && fetchDocument(numeroDossieCredito, file), { fileName: `${name}.pdf` }, navigation),
  }));

export async function signDocuments(
  { operationType, subject }: Pick<Pool, 'operationType' | 'subject'>,
  given: Required<Pick<Order<object>, 'lookUp'>> & Pick<Order<object>, 'onEnd'>,
): Promise<boolean> {
  const send = operationType === ASSINATURA_DOCUMENTO ? requestDocumentSigning : requestSignContract;
  const done = await sign<object>({
    title: 'Assinar documentos',
    length: 6,
    // The subject names the pending signature, which the bank only takes once.
    repeatable: true,
    send: (password) => send(subject, password),
    ...given,
  });
  if (!done) return false;
  // The signature is valid even if this fails.
  reprocessDocumentsList({ numeroProposta: subject.numeroProposta }).catch(() => {});
  return true;
}
