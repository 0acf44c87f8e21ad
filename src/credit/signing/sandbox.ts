/*
 * Plays the bank's part in signing credit: it keeps the signatures that a customer still owes and
 * answers the requests about them. A new signature becomes an unsigned order, and its details are
 * filed under that order's number. Lookups go through both, so details whose order is no longer
 * unsigned count as ended. The costs told to the customer are noted in the session and compared
 * again on signing, so they have to be read first. The effects of a signature run from the order's
 * own callbacks.
 */
import { refuseEnded } from '@/base/security/pending-signature/sandbox';
import {
  ANY,
  answer,
  type Bank,
  type Customer,
  type CustomerVisit,
  callOffOrder,
  checkTold,
  dayText,
  drawPdf,
  type LoanTerms,
  leaveUnsigned,
  needsAnother,
  noteTold,
  quote,
  refuse,
  refuseForGood,
  tellGiver,
} from '@/sandbox';
import { figuresOf } from '../contracts/sandbox';
import {
  ASSINATURA_DOCUMENTO,
  FORMALIZACAO_OPERACOES,
  type OfPendency,
  type OfProposal,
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
} from './operations';

export interface CreditDocument {
  name: string;
  lines: string[];
}

/**
 * What the order itself doesn't hold. Whether `onSigned` is set matters beyond the call: without
 * it, the first due date isn't checked and no requirement is told.
 */
interface Signature extends OfProposal {
  operationType: OperationType;
  line: string;
  terms: LoanTerms;
  /** Set if the loan itself has already been signed. It costs what it did on that day. */
  loanSignedOn?: Date;
  documents: CreditDocument[];
  /** Told to the customer before signing, if the money isn't paid out at once. */
  requirement?: string;
  /** Set if the documents belong to a contract that has already been signed. */
  contract?: string;
  /** The effects of the signature. */
  onSigned?(): void;
  /** Throws for good if there is nothing left to sign. */
  check?(): void;
  /** Called if nobody can sign it any more. There is a reason if nobody has deleted it. */
  callOff?(reason?: string): void;
}

type Costing = Pick<Signature, 'numeroProposta' | 'terms' | 'loanSignedOn'>;

const HIRING_CREDIT = 3709563;
const DOCUMENT_SIGNATURE = 5381872;
/**
 * Nothing in this file deletes an entry when its order ends, so being in this map doesn't mean
 * that a signature is still pending. `find` compares it with the unsigned orders for that reason.
 */
const signaturesOf = ({ records }: Customer) => records('credit signatures', () => new Map<number, Signature>());

/** Adds the documents to the customer's pending signatures, and returns the number of the new entry. */
export function awaitSignature({ clock }: Bank, customer: Customer, signature: Signature): number {
  const { operationType, numeroProposta, line, terms, contract, loanSignedOn, onSigned, callOff, check } = signature;
  const isContract = operationType === FORMALIZACAO_OPERACOES;
  const { number } = leaveUnsigned(customer, {
    title: `${isContract ? 'Contratação de crédito' : 'Assinatura de documentos'}: ${line}`,
    amount: terms.amount,
    receiver: customer.mainHolder.name,
    lent: isContract ? terms : undefined,
    reference: contract ?? `proposal ${numeroProposta}`,
    // The documents belong to a contract that has already been signed.
    takesTwo: isContract ? undefined : false,
    since: clock.now(),
    // The instalments depend on the day, and both users have to sign the same.
    isForToday: isContract,
    // The signature's own check comes first. The due date is then compared with the start of
    // today, so an instalment that is due today can still be signed for: at 15:00 on the 10th, a
    // due date of the 10th at 00:00 isn't before midnight of the 10th, but one of the 9th is.
    check() {
      check?.();
      const now = clock.now();
      // A loan that has already been signed keeps the dates of that day, so its first instalment
      // can fall into the past. Otherwise the dates are counted from now.
      const [firstDue] = quote(terms, loanSignedOn ?? now).dues;
      if (onSigned && firstDue.getTime() < new Date(now).setHours(0, 0, 0, 0))
        throw refuseForGood('O dia da primeira parcela já passou', { providencia: 'Faça uma nova simulação.' });
    },
    credit: { codigoOperacao: isContract ? HIRING_CREDIT : DOCUMENT_SIGNATURE, numeroProposta },
    carryOut: () => onSigned?.(),
    callOff,
  });
  // The order has to exist first, because its number is the key. Without this entry, neither the
  // proposal nor the documents could be found from the order.
  signaturesOf(customer).set(number, signature);
  return number;
}

/**
 * Goes from the proposal to its order by way of the map. Unsigned orders of other kinds have no
 * entry there and so never match. If a proposal had two, the first in the list would count.
 */
function pendingOf(customer: Customer, numeroProposta: number) {
  const signatures = signaturesOf(customer);
  return customer.unsigned.find(({ number }) => signatures.get(number)?.numeroProposta === numeroProposta);
}

/** What the first user of the company reads while another one still has to sign the proposal. */
export function tellSigner(customer: Customer, numeroProposta: number): string | undefined {
  const order = pendingOf(customer, numeroProposta);
  return order?.signedBy && tellGiver(order);
}

/**
 * Undefined if nothing is pending for the proposal. Callers either refuse that themselves or pass
 * it to `find`, which does.
 */
export const pendencyOf = (customer: Customer, numeroProposta: number) => pendingOf(customer, numeroProposta)?.number;

/** Removes the pending signature of a proposal that is no longer valid. */
export const withdrawSignature = (
  { bank, customer }: Pick<CustomerVisit<unknown>, 'bank' | 'customer'>,
  numeroProposta: number,
) => callOffOrder(bank.clock, customer, pendingOf(customer, numeroProposta));

/**
 * Every answer that needs a signature's details comes through here. It refuses a number that isn't
 * filed, one whose order is no longer the pending one of its proposal, and one of the other
 * operation type. Without a type, both kinds are accepted.
 */
function find(customer: Customer, number = 0, operationType?: OperationType) {
  const found = signaturesOf(customer).get(number);
  const pending = found && pendingOf(customer, found.numeroProposta);
  // Suppose order 7 of a proposal has ended and order 9 has replaced it: number 7 is still in the
  // map, but the pending order is 9, so 7 is refused.
  if (!found || pending?.number !== number || (operationType && operationType !== found.operationType)) {
    throw refuseEnded(customer, number);
  }
  // A shallow copy, with the live order beside it. Changing a field of the copy doesn't change
  // what is filed.
  return { ...found, number, pending };
}
/**
 * Without a pending order the number is undefined, which `find` turns into 0 and looks up like any
 * other.
 */
const ofProposal = ({ customer, body }: CustomerVisit<OfProposal>) => find(customer, pendencyOf(customer, body.numeroProposta));

type Asking = Pick<CustomerVisit<unknown>, 'bank' | 'customer' | 'user' | 'session'>;

/**
 * Telling and checking must use the same key, or the figures noted for a proposal wouldn't be
 * found when it is signed.
 */
const aboutCosts = (numeroProposta: number) => `costs of proposal ${numeroProposta}`;

/** What the customer reads before signing the loan. Its instalments depend on the day of the signature. */
export function tellCosts({ bank, session }: Asking, { numeroProposta, terms, loanSignedOn = bank.clock.now() }: Costing) {
  const figures = figuresOf(terms, loanSignedOn);
  noteTold(session, aboutCosts(numeroProposta), figures);
  return figures;
}

/**
 * Works out the figures again by the same rule as `tellCosts`. For a loan that isn't signed yet
 * they start from now, so a customer who read them yesterday may have read other instalments. The
 * comparison has to stand before `signOrder`, which is where the signature takes effect.
 */
export function takeSignature({ bank, customer, user, session }: Asking, number: number, operationType: OperationType): void {
  const { numeroProposta, terms, loanSignedOn = bank.clock.now(), pending } = find(customer, number, operationType);
  const figures = figuresOf(terms, loanSignedOn);
  checkTold(session, aboutCosts(numeroProposta), figures, 'As parcelas mudaram', 'Volte e leia as condições de hoje.');
  bank.signOrder(customer, pending, user);
}
/**
 * The operation type is fixed for each request, so a contract can't be signed through the request
 * for documents, nor the other way round. Of the password, the length is what counts here:
 * "123456" passes, "12345" is refused with 403.
 */
const signing = (operationType: OperationType) => (visit: CustomerVisit<OfPendency>) => {
  if (visit.password.length !== 6) throw refuse(403, 'Senha incorreta');
  takeSignature(visit, visit.body.numeroSequencialOperacaoPendente, operationType);
};

const listed = (documents: CreditDocument[]) => documents.map(({ name }) => ({ nomeDocumentoSistema: name }));

/**
 * The mark becomes a heading above the text. An undefined or empty mark adds no block at all.
 */
export const drawDocument = ({ name, lines }: CreditDocument, issuedAt: Date, mark?: string) =>
  drawPdf({ title: name, blocks: [...(mark ? [{ heading: mark }] : []), ...lines.map((text) => ({ text }))], issuedAt });

const proposal = { fields: { numeroProposta: ANY } };
const signed = { fields: { numeroProposta: ANY, numeroSequencialOperacaoPendente: ANY } };

export const answers = [
  answer(
    requestCreateDocumentSignPool,
    ({ customer, body }) => {
      const numeroOperacaoPendente = pendencyOf(customer, body.numeroProposta);
      if (!numeroOperacaoPendente) throw refuse(404, 'Não há contrato para assinar agora');
      return { numeroOperacaoPendente };
    },
    proposal,
  ),
  answer(requestProposalContextualization, ({ customer, body }) => {
    // Naming the type makes a pending loan contract fail here instead of being shown as a mere
    // signature of documents.
    const { numeroProposta, documents } = find(customer, body.numeroSequencialOperacaoPendente, ASSINATURA_DOCUMENTO);
    return { numeroProposta, documentosAssinatura: listed(documents) };
  }),
  answer(requestContextualizationDocuments, ({ customer, body }) => {
    const { numeroProposta, documents } = find(customer, body.numeroSequencialOperacaoPendente, FORMALIZACAO_OPERACOES);
    return { numeroPropostaPesquisado: numeroProposta, listaDocumentoExigivel: listed(documents) };
  }),
  answer(requestListPendingProposalDocuments, () => ({ listaDocumentoPendente: [] }), proposal),
  answer(
    requestRecruitmentRequirement,
    (visit) => {
      const { pending, onSigned, requirement, terms, loanSignedOn } = ofProposal(visit);
      // A signature without effects moves no money, so there is nothing to tell and the text stays
      // undefined.
      if (!onSigned) return {};
      if (loanSignedOn) {
        // The day named in the text is the last one that the order's check still accepts.
        const [firstDue] = quote(terms, loanSignedOn).dues;
        return {
          textoExigencia: `O dinheiro entra na conta assim que você assinar. Assine até ${dayText(firstDue)}, quando vence a primeira parcela: depois, este contrato não vale mais.`,
        };
      }
      // Here nobody has to sign after this user. If someone has signed before, the text begins
      // with the deadline, and a requirement of its own replaces just the sentence about the
      // money.
      if (!needsAnother(visit.customer, pending)) {
        const deadline = pending.signedBy ? 'Assine ainda hoje: amanhã, este contrato não vale mais. ' : '';
        return { textoExigencia: deadline + (requirement ?? 'O dinheiro entra na conta assim que você assinar.') };
      }
      const first = 'Depois de você, outra pessoa da empresa também precisa assinar, ainda hoje.';
      return { textoExigencia: `${first} ${requirement ?? 'O dinheiro entra em seguida.'}` };
    },
    proposal,
  ),
  answer(
    requestContractProposalStatement,
    (visit) => {
      const signature = ofProposal(visit);
      return { ...tellCosts(visit, signature), nomeLinhaCredito: signature.line };
    },
    proposal,
  ),
  answer(
    requestProposalDocumentsToSign,
    (visit) => {
      // The order's number serves as the dossier's number, which lets the request for a PDF find
      // the same signature again.
      const { number, documents } = ofProposal(visit);
      // The files carry no names, so the app has to match them by order. Their numbers start at 1:
      // the document at index 0 is number 1.
      const draft = { numeroVersaoDocumento: 1, exibirMarcaDagua: true, textoExibicaoMarcaDagua: 'MINUTA' };
      return {
        numeroDossieCredito: number,
        documentosDossie: documents.map((_, place) => ({ numeroSequencialDocumento: place + 1, ...draft })),
      };
    },
    proposal,
  ),
  answer(
    requestPDFDocumentSigning,
    async ({ customer, body, bank }) => {
      // Undoes the numbering of the dossier: number 2 is index 1. Number 0 gives index -1, which
      // holds nothing and ends in the 404 below. No type is passed, as both kinds of signature
      // have documents.
      const document = find(customer, body.numeroDossieCredito).documents[body.numeroSequencialDocumento - 1];
      if (!document) throw refuse(404, 'Documento não encontrado');
      // The request decides about the mark, with the values that the dossier gave to the app.
      const mark = body.incluiMarcaDagua ? body.textoMarcaDagua : undefined;
      return { imagemBinarioDocumento: await drawDocument(document, bank.clock.now(), mark) };
    },
    { fields: { numeroDossieCredito: ANY, numeroSequencialDocumento: ANY, numeroVersaoDocumento: ANY } },
  ),
  answer(requestDocumentSigning, signing(ASSINATURA_DOCUMENTO), signed),
  answer(requestSignContract, signing(FORMALIZACAO_OPERACOES), signed),
  answer(reprocessDocumentsList, () => {}, proposal),
];
