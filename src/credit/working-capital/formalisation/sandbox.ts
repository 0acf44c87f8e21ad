/*
 * Plays the bank's part in contracting working capital, from the request to the signed loan, with
 * state kept per customer. A covered request becomes a proposal with its documents, which waits
 * for signature once the customer has authorised signing in the app. Signing creates the contract,
 * and the money moves at once or, if guarantees need their own document, after that second
 * signature. The answers at the end find their proposal by numeroProposta, so the request has to
 * come before the other proposal calls.
 */
import { countOf, flag } from '@/core/text';
import { writePercent } from '@/journeys/amounts/writePercent';
import {
  ANY,
  answer,
  askingUser,
  CATEGORIES,
  type Customer,
  type CustomerVisit,
  cents,
  dayText,
  type Loan,
  type MenuEntry,
  newContract,
  notify,
  refuse,
  refuseForGood,
  writeMoney,
} from '@/sandbox';
import { removeProposal, waitingProposalsOf } from '../../contracts/sandbox';
import { ASSINATURA_DOCUMENTO, FORMALIZACAO_OPERACOES } from '../../signing/operations';
import {
  awaitSignature,
  type CreditDocument,
  drawDocument,
  pendencyOf,
  takeSignature,
  tellCosts,
  tellSigner,
  withdrawSignature,
} from '../../signing/sandbox';
import { PERSONAL_GUARANTEE_CODE } from '../guarantees';
import {
  acceptPreTerm,
  type Contracted,
  type ContractingRequest,
  cancelContracting,
  checkPendingSign,
  confirmContracting,
  GIRO_CODE,
  getClientActiveAutorization,
  getContractingInfos,
  getDocumentPDF,
  getDocumentsPDFList,
  getGuaranteesContracting,
  getPreTerm,
  listRequiredDocs,
  listSignPendingNumber,
  requestContractingExternalCannel,
} from '../operations';
import { availableTo, findSimulation, guaranteesOf, OVERDRAFT, OVERDUE, type Simulated } from '../simulation/sandbox';

export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    place: 5,
    text: 'Capital de giro',
    description: 'Crédito para o dia a dia da empresa',
    screen: 'CdcRootGiro',
    kinds: ['PJ'],
  },
];

const LINE = { code: GIRO_CODE, name: 'Capital de giro' };

interface Proposal extends Simulated {
  documents: CreditDocument[];
  contracted?: Contracted;
  /** Adds the proposal to the pending signatures. */
  offerForSigning(): void;
}
/**
 * The record starts as not authorised and without proposals. The authorisation belongs to the
 * customer, so later proposals don't need it again.
 */
const deskOf = ({ records }: Customer) =>
  records('working capital proposals', () => ({ isAuthorised: false, proposals: new Map<number, Proposal>() }));

function find({ customer, body }: CustomerVisit<{ numeroProposta: number }>): Proposal {
  const found = deskOf(customer).proposals.get(body.numeroProposta);
  if (!found) throw refuse(404, 'Proposta não encontrada');
  return found;
}

/** "Garantem o pagamento: Tiago Ferreira Lopes (aval) e Recebíveis de cartão." */
function guaranteesIn(customer: Customer, kinds: Simulated['kinds']): string[] {
  // A guarantee with a guarantor is named after that person, and others by the guarantee's own
  // name.
  const names = guaranteesOf(customer, kinds).map(({ nomeGarantidor, nomeGarantia }) =>
    nomeGarantidor ? `${nomeGarantidor} (aval)` : nomeGarantia,
  );
  // An empty array instead of an empty sentence, so that spreading it into the document adds no
  // line.
  return names.length > 0 ? [`Garantem o pagamento: ${new Intl.ListFormat('pt-BR').format(names)}.`] : [];
}

/** What the first user has allowed for days without enough money. Whoever signs later agrees to it too. */
const debitClauses = ({ usesOverdraft, paysOverdue }: NonNullable<Loan['debits']>) => [
  ...(usesOverdraft ? ['Se faltar saldo, a parcela usa o limite do cheque especial.'] : []),
  ...(paysOverdue ? ['Parcelas vencidas são debitadas assim que houver saldo.'] : []),
];

/**
 * The order matters, because the PDF list numbers documents by their place: the first is number 1,
 * and the download takes 1 away to find it again.
 */
const documentsOf = (customer: Customer, { terms, kinds }: Simulated, debits: NonNullable<Loan['debits']>): CreditDocument[] => [
  {
    name: 'Cédula de Crédito Bancário',
    lines: [
      `${customer.mainHolder.name} pagará ao Kovara ${writeMoney(terms.amount)}, com IOF e juros de ${writePercent(terms.monthlyRate)} ao mês, em ${countOf(terms.count, 'parcela')}. A primeira vence em ${dayText(terms.firstDue)}.`,
      ...guaranteesIn(customer, kinds),
      'As parcelas são debitadas na conta da empresa. Em caso de atraso há multa de 2% e juros de 1% ao mês.',
      ...debitClauses(debits),
      'A empresa pode pagar antes do vencimento, com desconto dos juros.',
    ],
  },
  {
    name: 'Declaração de Uso dos Recursos',
    lines: [
      'A empresa declara que usará o crédito na sua própria atividade.',
      'Declara também que seus dados estão atualizados.',
    ],
  },
];

/** Once the company has agreed to signing in the app, the proposal is also added to its pending signatures. */
function createProposal(visit: CustomerVisit<ContractingRequest>, simulated: Simulated) {
  const { customer, account, bank, body } = visit;
  const { numeroProposta, listaCondicaoEspecial } = body;
  const { terms, kinds } = simulated;
  // The code must be in the list and its answer must be "S". A condition that was offered but not
  // chosen is sent too, and counts as a no.
  const allows = (code: number) =>
    listaCondicaoEspecial.some((each) => each.codigoCondicaoEspecial === code && each.textoRespostaCondicaoEspecial === 'S');
  const signature = { numeroProposta, line: LINE.name, terms };
  // Personal guarantees need no separate document here. The others each get one after the contract
  // is signed.
  const securities = kinds.filter(({ parent }) => parent !== PERSONAL_GUARANTEE_CODE);
  const debits = { usesOverdraft: allows(OVERDRAFT), paysOverdue: allows(OVERDUE) };
  // The function is hoisted, so it can be stored here before its declaration. It reads the
  // proposal's documents only when it's called, and by then the constant is set.
  const proposal: Proposal = { ...simulated, documents: documentsOf(customer, simulated, debits), offerForSigning };
  const loan = { ...terms, owner: customer, account, line: LINE, debits, guarantees: kinds.map(({ name }) => name) };

  // Records the loan and pays the amount into the account under the same contract number. It must
  // run once per contract, or the company would get the money twice.
  function release(contract: string, signedOn: Date) {
    bank.lend({ ...loan, contract, signedOn });
    bank.move({ to: account, amount: terms.amount, description: LINE.name, reference: contract });
  }

  /** The money comes when everything is signed that secures the loan. Until then the loan is a proposal, which can be cancelled. */
  function onSigned() {
    const contract = newContract();
    const signedOn = bank.clock.now();
    const documents = securities.map(({ name, text }) => ({
      name: `Termo de garantia: ${name}`,
      lines: [`Garante o contrato ${contract}. ${text}`],
    }));
    // Without guarantee documents nothing is left to sign, so the money comes right away.
    if (documents.length === 0) release(contract, signedOn);
    else {
      const waiting = waitingProposalsOf(customer);
      // This one object stands for the waiting loan. It's put in the list, looked up there and
      // removed again, so a copy wouldn't be recognised.
      const proposed = {
        ...loan,
        contract,
        holder: customer.mainHolder,
        signedOn,
        // Lets whoever holds the waiting proposal pay out the loan with the contract number and
        // signing date fixed above.
        release: () => release(contract, signedOn),
      };
      const withdraw = () => removeProposal(customer, proposed);
      waiting.push(proposed);
      awaitSignature(bank, customer, {
        ...signature,
        contract,
        loanSignedOn: signedOn,
        operationType: ASSINATURA_DOCUMENTO,
        documents,
        // The second signature pays out the loan and then takes it off the waiting proposals, as
        // it's now a real loan.
        onSigned() {
          release(contract, signedOn);
          withdraw();
        },
        // The proposal can also be removed from the list by other means. A guarantee document must
        // not be signed for a loan that no longer waits.
        check() {
          if (!waiting.includes(proposed)) throw refuseForGood('Esta proposta foi cancelada');
        },
        // Deleting the guarantee document ends the proposal too, since the money can't come
        // without it.
        callOff(reason) {
          withdraw();
          // If there is a reason, the bank tells the company by itself.
          if (!reason)
            notify(bank, customer, {
              ...CATEGORIES.notice,
              titulo: 'Capital de giro cancelado',
              mensagem: `${askingUser(customer)?.name} excluiu o termo de garantia, então os ${writeMoney(terms.amount)} não entram na conta. Nada será cobrado.`,
              opens: { opr: 'CdcRootGiro' },
            });
        },
      });
    }
    // Set in both cases, because the contract exists either way. The flag tells whether guarantees
    // are still unsigned: with two guarantee documents it's a yes, with none a no.
    proposal.contracted = { numeroContrato: contract, indicadorAssinaturaPendente: flag(documents.length > 0) };
  }

  function offerForSigning() {
    const { documents } = proposal;
    awaitSignature(bank, customer, {
      ...signature,
      operationType: FORMALIZACAO_OPERACOES,
      documents,
      requirement: securities.length > 0 ? 'Depois falta assinar o termo de garantia, e o dinheiro entra em seguida.' : undefined,
      // Another loan may have been signed meanwhile.
      check() {
        // Compares with the limit at the time of the check. If 80,000 was free at the request and
        // another loan has since used 50,000, a loan of 40,000 is refused.
        if (terms.amount > availableTo(customer, kinds, bank.clock.now()))
          throw refuseForGood('O valor passa do limite da empresa', { providencia: 'Faça uma nova simulação.' });
      },
      onSigned,
    });
  }

  // A repeated request for the same number replaces the proposal, so the old pending signature
  // goes first. Otherwise the company could sign outdated terms.
  withdrawSignature(visit, numeroProposta);
  deskOf(customer).proposals.set(numeroProposta, proposal);
  // Without the authorisation the proposal is only stored, and accepting the preliminary term
  // offers it for signing later.
  if (deskOf(customer).isAuthorised) offerForSigning();
}

/**
 * Gives the number of the pending signature and refuses if there's none or the proposal is already
 * contracted. Several answers use it as their check that the proposal can still be signed or
 * cancelled.
 */
function waiting(visit: CustomerVisit<{ numeroProposta: number }>): number {
  const number = pendencyOf(visit.customer, visit.body.numeroProposta);
  if (find(visit).contracted || !number) throw refuse(422, 'Esta proposta não aguarda mais assinatura');
  return number;
}

/** Without a number, the contract still needs the signature of another user. */
function contractedBy(visit: CustomerVisit<{ numeroProposta: number }>): Contracted | undefined {
  const mensagemCliente = tellSigner(visit.customer, visit.body.numeroProposta);
  // A finished contract comes first. Otherwise a message about the next signer means that someone
  // else must sign, and with neither the result is undefined: nobody has signed yet.
  return find(visit).contracted ?? (mensagemCliente ? { indicadorAssinaturaPendente: flag(true), mensagemCliente } : undefined);
}

/** Imitates the bank's older system, which sends capitals without accents. */
const inCapitals = (name: string) => name.replaceAll('é', 'e').replaceAll('á', 'a').toUpperCase();

export const answers = [
  answer(
    requestContractingExternalCannel,
    (visit) => {
      const { customer, body, bank } = visit;
      const simulated = findSimulation(customer, body.codigoSimulacaoCredito);
      const { terms, kinds } = simulated;
      // What the company has asked for. It may have accepted less.
      if (cents(body.valorReferencia) < terms.amount) throw refuse(422, 'O valor não é o da simulação');
      // A contracted proposal must not be replaced, because its documents and contract number are
      // still asked for after signing.
      if (deskOf(customer).proposals.get(body.numeroProposta)?.contracted) throw refuse(422, 'Esta proposta já foi contratada');
      const isCovered = terms.amount <= availableTo(customer, kinds, bank.clock.now());
      // A loan above the available limit stores nothing. With 50,000 available, terms of 60,000
      // answer 8 and leave no proposal, while terms of 50,000 are covered and answer 2.
      if (isCovered) createProposal(visit, simulated);
      return { codigoProximoProcedimento: isCovered ? 2 : 8, numeroPropostaAnalisado: body.numeroProposta };
    },
    {
      fields: {
        numeroIntencaoNegocio: ANY,
        numeroProposta: ANY,
        codigoLinhaCredito: GIRO_CODE,
        codigoParceiroOrigem: 0,
        codigoInstituicaoFinanceira: 0,
      },
    },
  ),
  answer(getClientActiveAutorization, ({ customer }) => ({ indicadorAutorizado: flag(deskOf(customer).isAuthorised) })),
  answer(getPreTerm, ({ asker }) => ({
    textoPreTermo: `${asker.name} autoriza o Kovara a consultar suas informações de crédito no Banco Central.\nTambém reconhece como suas as assinaturas feitas com senha neste aplicativo.`,
  })),
  answer(acceptPreTerm, ({ customer }) => {
    const desk = deskOf(customer);
    // Must come before the flag is set, since the flag tells whether the proposal was already
    // offered. A second acceptance therefore adds no second pending signature, and a customer
    // without proposals is simply authorised.
    if (!desk.isAuthorised) [...desk.proposals.values()].at(-1)?.offerForSigning();
    desk.isAuthorised = true;
  }),
  answer(checkPendingSign, (visit) => void waiting(visit)),
  answer(listSignPendingNumber, (visit) => ({ numeroOperacaoPendente: waiting(visit) })),
  answer(listRequiredDocs, (visit) =>
    find(visit).documents.map(({ name, lines }) => ({
      nomeDocumentoSistema: inCapitals(name),
      textoDocumentoSistema: lines.join('\n'),
    })),
  ),
  answer(getContractingInfos, (visit) => {
    // The bank doesn't repeat what the company has chosen.
    const { valorSolicitado, quantidadeParcela, ...costs } = tellCosts(visit, { ...visit.body, terms: find(visit).terms });
    // The contracting is undefined until somebody has signed, which lets the app find out whether
    // a signature arrived.
    return { ...costs, contratacao: contractedBy(visit) };
  }),
  answer(getGuaranteesContracting, (visit) => ({ listaDetalheGarantia: guaranteesOf(visit.customer, find(visit).kinds) })),
  answer(confirmContracting, (visit) => {
    const { body } = visit;
    // The signature has to be taken before the result is read, because contractedBy depends on
    // what it changes: a contract if that was the last signature, or a message about the next
    // signer.
    takeSignature(visit, body.numeroOperacaoPendente, FORMALIZACAO_OPERACOES);
    return contractedBy(visit) as Contracted;
  }),
  answer(cancelContracting, (visit) => {
    // Called for its refusal, not its number: a proposal that's contracted or no longer waiting
    // can't be cancelled here.
    waiting(visit);
    withdrawSignature(visit, visit.body.numeroProposta);
  }),
  answer(getDocumentsPDFList, (visit) =>
    find(visit).documents.map(({ name }, place) => ({
      numeroDocumento: place + 1,
      nomeDocumento: inCapitals(name),
    })),
  ),
  answer(getDocumentPDF, async (visit) => ({
    base64Documento: await drawDocument(find(visit).documents[visit.body.numeroDocumento - 1], visit.bank.clock.now()),
  })),
];
