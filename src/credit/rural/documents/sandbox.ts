/*
 * Plays the bank's side of a proposal's documents. The list of papers and the repository of files
 * live in the customer's records, so the answers work on shared state. A paper is sent by asking
 * for its delivery type, taking a protocol number, publishing the file under it and including that
 * number, which puts the paper in analysis. Once no paper is open, or when the customer asks for
 * it earlier, `beginAnalysis` hands over a callback that validates the papers or returns the deed.
 */
import { ANY, answer, type Bank, type Customer, drawPdf, refuse, wireDay, writeMoney } from '@/sandbox';
import { ProposalState as State } from '../codes';
import { analyse, budgetOf, findProposal, type KeptProposal } from '../register/sandbox';
import { DONE, track } from '../sandbox';
import { assistanceOf } from '../technician/sandbox';
import * as documents from './operations';

/**
 * A paper moves from TO_SEND to IN_ANALYSIS when its protocol is included, and then to VALIDATED.
 * The deed becomes RETURNED after the first analysis and goes through the same steps again.
 */
const DocumentState = { TO_SEND: 1, IN_ANALYSIS: 3, RETURNED: 4, VALIDATED: 5 };

/**
 * These objects are changed in place by the inclusion of a protocol and by the analysis.
 */
interface KeptDocument {
  code: number;
  name: string;
  state: number;
  /** The bank also lends without this document. */
  isOptional?: boolean;
  /**
   * It stays when the paper is sent again, which is how `beginAnalysis` recognises a second round.
   */
  reason?: string;
  /**
   * The number included last. It lets a repeated inclusion succeed without changing anything.
   */
  protocol?: number;
}

const DEED = 71;

/** The first property deed is always returned. */
const papers = (customer: Customer, numeroProposta: number): KeptDocument[] => [
  { code: DEED, name: 'Escritura ou arrendamento do imóvel', state: DocumentState.TO_SEND },
  ...(assistanceOf(customer, numeroProposta)?.project
    ? [{ code: 72, name: 'Projeto técnico', state: DocumentState.TO_SEND }]
    : []),
  { code: 73, name: 'Licença ambiental, se houver', state: DocumentState.TO_SEND, isOptional: true },
];
/**
 * Callers change the papers they get from here, so the key holds the proposal's number to keep the
 * lists of two proposals apart.
 */
const papersOf = (customer: Customer, { number }: KeptProposal) =>
  customer.records(`rural documents ${number}`, () => papers(customer, number));

/**
 * A returned paper counts as open again, so it blocks the analysis until a new file is included.
 */
const isOpen = ({ state }: KeptDocument) => state === DocumentState.TO_SEND || state === DocumentState.RETURNED;

/**
 * The callback gives the reason for returning the proposal's papers, or undefined if all is in
 * order.
 */
function beginAnalysis(bank: Bank, customer: Customer, proposal: KeptProposal) {
  const all = papersOf(customer, proposal);
  // Worked out before the callback runs, since the callback itself writes a reason. In the first
  // round no paper has one and the deed comes back; in the second the deed still carries it, so
  // the deed passes.
  const isAnotherTry = all.some(({ reason }) => reason);
  analyse(bank, customer, proposal, () => {
    // Optional papers that were never sent stay in TO_SEND. The deed is validated here too, and in
    // the first round the lines below overwrite that with RETURNED.
    for (const paper of all) if (paper.state === DocumentState.IN_ANALYSIS) paper.state = DocumentState.VALIDATED;
    const deed = all.find(({ code }) => code === DEED);
    if (isAnotherTry || !deed) return undefined;
    deed.reason = 'A escritura está cortada. Fotografe a página inteira.';
    deed.state = DocumentState.RETURNED;
    return deed.reason;
  });
}

/** The files in the digital repository by their protocol number. */
const repositoryOf = ({ records }: Customer) => records('rural repository', () => new Map<number, string>());
/**
 * One counter for all customers, raised before use, so the first protocol is 3,300,001 and no
 * number is given out twice while the module stays loaded.
 */
let issued = 3_300_000;

/**
 * Papers may be added only in these two states. Typed as plain numbers so that `includes` takes
 * any state.
 */
const WAITING: number[] = [State.AWAITING_DOCUMENTS, State.DOCUMENT_RETURNED];
const isWaiting = ({ state }: KeptProposal) => WAITING.includes(state);

export const answers = [
  answer(documents.requestPendingDocuments, ({ bank, customer, body }) => {
    const proposal = track(bank, customer, body.numeroProposta);
    // Once the analysis has begun, optional documents that are missing are no longer requested.
    const all = papersOf(customer, proposal).filter((paper) => isWaiting(proposal) || !isOpen(paper));
    // For proposal 12 without a technical project, before anything is sent, this gives a total of
    // 2, 2 to send, 0 rejected and the grouping number 900,012. The dossier has the same number as
    // the proposal, and `requestDocumentFile` relies on that.
    return {
      listaDocumento: all.map(({ code, name, state, reason }) => ({
        codigoEspecieDocumento: code,
        nomeEspecieDocumento: name,
        codigoEstadoDocumento: state,
        textoMotivoDevolucao: state === DocumentState.RETURNED ? reason : undefined,
      })),
      quantidadeTotalDocumento: all.length,
      quantidadeDocumentoEnviar: all.filter(({ state }) => state === DocumentState.TO_SEND).length,
      quantidadeDocumentoRejeitado: all.filter(({ state }) => state === DocumentState.RETURNED).length,
      numeroProtocoloAgrupador: body.numeroProposta + 900_000,
      numeroDossieCredito: body.numeroProposta,
    };
  }),
  answer(documents.requestDocumentsToDownload, ({ bank, customer, body }) => {
    track(bank, customer, body.numeroProposta);
    // The sequence number must match the one in the `fields` of `requestDocumentFile` below.
    const budget = {
      numeroSequencialDocumento: 1,
      nomeEspecieDocumento: 'Orçamento do empreendimento',
      textoDescricaoAgrupadorDocumento: 'O que o financiamento paga em cada fase',
    };
    return { listaDocumento: [budget], quantidadeTotalDocumento: 1, numeroDossieCredito: body.numeroProposta };
  }),
  answer(
    documents.requestDocumentFile,
    async ({ bank, customer, body }) => {
      const proposal = track(bank, customer, body.numeroDossieCredito);
      const lines = budgetOf(proposal).map(({ name, total }) => `${name}: ${writeMoney(total)}`);
      // Read once, so that the date in the text and the one given to the PDF agree.
      const issuedAt = bank.clock.now();
      const blocks = [proposal.item.name, ...lines, `Emitido em ${wireDay(issuedAt)}`].map((text) => ({ text }));
      return { imagemBinarioDocumento: await drawPdf({ title: 'Orçamento do empreendimento', blocks, issuedAt }) };
    },
    { fields: { numeroSequencialDocumento: 1 } },
  ),
  answer(documents.requestSendToAnalysis, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta, ...WAITING);
    // An unsent environmental licence doesn't block this. It does hold back the automatic start,
    // so a customer without a licence has to come through here.
    const missing = papersOf(customer, proposal).find((paper) => isOpen(paper) && !paper.isOptional);
    if (missing) throw refuse(422, `Falta enviar: ${missing.name}`);
    beginAnalysis(bank, customer, proposal);
    return DONE;
  }),
  answer(documents.requestRepository, ({ body }) => ({
    listaOcorrencia: [{ codigoTipoDocumentoEntregue: body.codigoEspecieDocumento + 500 }],
  })),
  answer(documents.requestProtocol, () => ({ numeroProtocoloVinculado: ++issued }), {
    fields: { codigoTipoDocumentoEntregue: ANY },
  }),
  answer(
    documents.requestPublishFile,
    ({ customer, body }) => {
      // Only the front is stored, under its protocol number; a second file with that number takes
      // the place of the first.
      const { numeroBinarioFrenteArquivo: front = '', numeroProtocoloIdentificadorDocumentoDigital: protocol } = body;
      repositoryOf(customer).set(protocol, front);
      return DONE;
    },
    { fields: { numeroBinarioFrenteArquivo: ANY, numeroTamanhoArquivoFrente: ANY } },
  ),
  answer(
    documents.includeProtocolList,
    ({ bank, customer, body }) => {
      const proposal = findProposal(bank, customer, body.numeroProposta);
      const all = papersOf(customer, proposal);
      const paper = all.find(({ code }) => code === body.codigoEspecieDocumento);
      const protocol = body.numeroProtocoloVinculado;
      // The file has to be published first: a protocol number that was issued but has no file is
      // refused like an unknown document.
      if (!paper || !repositoryOf(customer).has(protocol)) throw refuse(404, 'Documento não encontrado');
      // Must come before the check of the states. After the first inclusion the paper is in
      // analysis, so a repeated request with the same number would otherwise be refused with 422.
      if (paper.protocol === protocol) return DONE;
      if (!isOpen(paper) || !isWaiting(proposal)) throw refuse(422, 'Este documento já está em análise');
      Object.assign(paper, { protocol, state: DocumentState.IN_ANALYSIS });
      // The analysis starts automatically after the last document.
      if (!all.some(isOpen)) beginAnalysis(bank, customer, proposal);
      return DONE;
    },
    { fields: { numeroProtocoloAgrupador: ANY, numeroDossieCredito: ANY } },
  ),
];
