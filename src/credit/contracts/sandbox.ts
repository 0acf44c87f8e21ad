/*
 * Answers the requests about credit contracts in the sandbox, from the customer's loans and the
 * proposals that still wait. A contract number is looked up by findContract, and the result
 * becomes a list entry, detailed figures or a receipt. Texts, PDF and PNG are all made from
 * receiptOf, so they agree with each other. Waiting proposals are kept in a record per customer,
 * which awaitDocuments adds to and removeProposal takes from.
 */
import { flag, formatCpf, inReais } from '@/core/text';
import {
  ANY,
  addUp,
  answer,
  type Bank,
  type BankDocument,
  CATEGORIES,
  type Customer,
  dayText,
  debtOf,
  drawPdf,
  drawPng,
  effectiveCostOf,
  endOf,
  isRunning,
  type Loan,
  type LoanTerms,
  lastDue,
  type NewLoan,
  notify,
  type Party,
  quote,
  reais,
  refuse,
  wireDay,
  yearlyRateOf,
} from '@/sandbox';
import { type Figures, financedFigures, mainFigures, rateFigures } from '../shared/figures';
import { convertNumberOperation } from '../shared/format';
import {
  type ContractKey,
  type CreditOperation,
  getOperationDetails,
  getReceiptPDF,
  getReceiptPNG,
  listContractingTexts,
  postListCreditOperations,
} from './operations';

/** All answers take the loan's figures from here: summaries, contracts and receipts. */
export function figuresOf(terms: LoanTerms, date: Date): Required<Figures> {
  // The quote and the cost both depend on the date, so signed contracts pass signedOn to get the
  // terms of that day.
  const { tax, financed, instalment, total, dues } = quote(terms, date);
  const cost = effectiveCostOf(terms, date);
  return {
    valorSolicitado: reais(terms.amount),
    valorImpostoSobreOprFinanceiras: reais(tax),
    valorSeguro: reais(terms.premium ?? 0),
    valorTotalFinanciado: reais(financed),
    quantidadeParcela: terms.count,
    valorParcela: reais(instalment),
    valorTotalSomatorioParcela: reais(total),
    percentualJuroMensal: terms.monthlyRate,
    percentualJuroAnual: yearlyRateOf(terms.monthlyRate),
    percentualCustoEfetivoTotalMensal: cost.monthly,
    percentualCustoEfetivoTotalAnual: cost.yearly,
    dataVencimentoPrimeiroParcela: wireDay(dues[0]),
    dataVencimentoUltimoParcela: wireDay(dues[dues.length - 1]),
  };
}

/** What the customer pays now. Instalments can be moved, lowered or paid early after the contract was signed. */
function currentFigures(loan: Loan): Partial<Figures> {
  const { instalments, prepaid = 0 } = loan;
  // Instalments marked isInterest don't count for the regular amount or the first due date, but
  // they do count in the total below.
  const regular = instalments.filter(({ isInterest }) => !isInterest);
  const [first] = regular;
  // The first unpaid instalment, or the very first once all are paid. The loan needs at least one
  // regular instalment.
  const next = regular.find(({ paidOn }) => !paidOn) ?? first;
  // What was paid replaces the planned amount, even if it was 0. With 5000 cents prepaid, an
  // instalment of 10000 settled for 9000 and another of 10000 still open, the total is 24000
  // cents.
  return {
    valorParcela: reais(next.amount),
    valorTotalSomatorioParcela: reais(prepaid + addUp(instalments.map(({ paid, amount }) => paid ?? amount))),
    dataVencimentoPrimeiroParcela: wireDay(first.due),
    dataVencimentoUltimoParcela: wireDay(lastDue(loan)),
  };
}

/** Signed, but the bank needs documents or other signatures before it pays out the money. */
interface WaitingProposal extends NewLoan {
  holder: Party;
  contract: string;
  signedOn: Date;
  release(): void;
}
/**
 * Callers push to this array and splice it in place, so each call for a customer has to return the
 * same one.
 */
export const waitingProposalsOf = ({ records }: Customer) => records('waiting credit proposals', (): WaitingProposal[] => []);

/** Once the loan has been paid out, or the proposal was cancelled. */
export function removeProposal(customer: Customer, proposal: WaitingProposal): void {
  const waiting = waitingProposalsOf(customer);
  // Without the check, removing a proposal twice would get -1 from indexOf, and splice would then
  // take out the last one in the list.
  if (waiting.includes(proposal)) waiting.splice(waiting.indexOf(proposal), 1);
}

/** If the documents haven't arrived by the day of the first instalment, the bank can no longer lend on the signed terms. */
export function awaitDocuments(bank: Bank, customer: Customer, proposal: WaitingProposal): void {
  waitingProposalsOf(customer).push(proposal);
  const [firstDue] = quote(proposal, proposal.signedOn).dues;
  // Hour 24 is the midnight that ends the due day: with a first instalment on 10 March, the check
  // runs at 0:00 on 11 March. The inner copy keeps setHours from changing the quoted date.
  bank.clock.at(new Date(new Date(firstDue).setHours(24, 0, 0, 0)), () => {
    // The proposal may have been paid out or cancelled in the meantime, and then the customer must
    // not get this notice.
    if (!waitingProposalsOf(customer).includes(proposal)) return;
    removeProposal(customer, proposal);
    const mensagem = `Faltaram documentos para a proposta de ${proposal.line.name}. Se ainda precisar do dinheiro, faça uma nova simulação.`;
    notify(bank, customer, {
      ...CATEGORIES.notice,
      titulo: 'Proposta cancelada',
      mensagem,
      opens: { opr: 'CentralCreditAccountHolderLoanOptions' },
    });
  });
}

type Contract = Loan | WaitingProposal;
/**
 * TypeScript infers a type guard from this check, and findLoan and operationOf need it to read the
 * fields of a loan. A proposal must therefore never get a field named instalments.
 */
export const isLoan = (contract: Contract) => 'instalments' in contract;

export function findContract(customer: Customer, number: string | number): Contract {
  // The number is compared as text, so 3103 and "3103" find the same contract. Proposals are found
  // too; findLoan refuses them.
  const found = [...customer.loans, ...waitingProposalsOf(customer)].find(({ contract }) => contract === String(number));
  if (!found) throw refuse(404, 'Operação não encontrada');
  return found;
}

/** Finds the loan in a request. Proposals have no instalments yet. */
export function findLoan({ customer, body }: { customer: Customer; body: ContractKey }): Loan {
  const found = findContract(customer, body.numeroContratoOperacao);
  if (!isLoan(found)) throw refuse(422, 'Esta proposta ainda não foi liberada');
  return found;
}

/**
 * These have to fit hasEnded, which counts 8 and 2 as valid states but not 5.
 */
const STATES = { proposed: 8, running: 2, ended: 5 };

/**
 * Loans report the instalments they really have, which may differ from the agreed count. Proposals
 * have only that count.
 */
export const operationOf = (contract: Contract): CreditOperation => ({
  numeroContratoOperacao: contract.contract,
  numeroDocumentoOperacao: contract.contract,
  codigoLinhaCredito: contract.line.code,
  textoLinhaCredito: contract.line.name,
  valorTotalFinanciadoContrato: reais(quote(contract, contract.signedOn).financed),
  quantidadeParcelaContrato: isLoan(contract) ? contract.instalments.length : contract.count,
  codigoEstadoAtualContrato: !isLoan(contract) ? STATES.proposed : isRunning(contract) ? STATES.running : STATES.ended,
  indicadorProposta: flag(!isLoan(contract)),
});

const ENDINGS = { cancelled: 'Cancelado', renewed: 'Quitado por renovação', paid: 'Quitado' };

/** "Quitado em 15/01/2027", once nothing is owed any more. */
export function endingOf(loan: Loan): string | undefined {
  // A loan without an end date gives undefined, and one that ended without endedAs counts as paid.
  const date = endOf(loan);
  return date && `${ENDINGS[loan.endedAs ?? 'paid']} em ${dayText(date)}`;
}

/** Once the loan has ended, this is also the proof of it. */
export function receiptOf(contract: Contract): BankDocument {
  const figures = figuresOf(contract, contract.signedOn);
  const ending = isLoan(contract) && endingOf(contract);
  // Seller, guarantees and ending appear only where they exist, with one line for each guarantee.
  const parties = [
    { label: 'Contrato', value: convertNumberOperation(contract.contract) },
    { label: 'Cliente', value: contract.holder.name },
    { label: 'Linha', value: contract.line.name },
    ...(contract.seller ? [{ label: 'Pago ao vendedor', value: contract.seller }] : []),
    ...(contract.guarantees ?? []).map((value) => ({ label: 'Garantia', value })),
    ...(ending ? [{ label: 'Situação', value: ending }] : []),
  ];
  return {
    title: isLoan(contract) ? 'Comprovante de empréstimo' : 'Proposta de empréstimo',
    amount: inReais(figures.valorSolicitado),
    blocks: [
      { facts: [...parties, ...mainFigures(figures)] },
      { heading: 'Custos' },
      { facts: [...financedFigures(figures), ...rateFigures(figures)] },
    ],
    issuedAt: (isLoan(contract) && endOf(contract)) || contract.signedOn,
  };
}

/**
 * Turns a receipt into lines of text. The fact "Linha" with the value "Capital de giro" becomes
 * "Linha: Capital de giro", and a heading or a text gets an empty line before it.
 */
const linesOfDocument = ({ title, amount, blocks }: BankDocument): string[] => [
  title,
  ...(amount ? [amount] : []),
  '',
  ...blocks.flatMap((block) => {
    if ('facts' in block) return block.facts.map(({ label, value }) => `${label}: ${value}`);
    return 'heading' in block ? ['', block.heading] : 'text' in block ? ['', block.text] : [];
  }),
];
const textsOf = (contract: Contract) => ({
  listaTextoComprovante: linesOfDocument(receiptOf(contract)).map((textoComprovante) => ({ textoComprovante })),
});

export async function summaryOfContract(customer: Customer, { numeroContratoOperacao }: ContractKey) {
  const contract = findContract(customer, numeroContratoOperacao);
  return { ...textsOf(contract), base64Comprovante: await drawPdf(receiptOf(contract)) };
}

export const ofContract = { fields: { numeroContratoOperacao: ANY } };

export const answers = [
  answer(
    postListCreditOperations,
    ({ customer }) => {
      // Ended loans are listed too, so code that wants only open ones has to filter with hasEnded.
      const listaOperacao = [...customer.loans, ...waitingProposalsOf(customer)].map(operationOf);
      return { quantidadeOperacao: listaOperacao.length, listaOperacao };
    },
    { fields: { numeroContratoOperacao: ANY, indicadorListarProposta: ANY } },
  ),
  answer(
    getOperationDetails,
    ({ body, customer, bank }) => {
      const contract = findContract(customer, body.numeroContratoOperacao);
      // The order of the spreads matters: the current figures of a loan must come after the signed
      // ones to replace the instalment, the total and the due dates. The financed amount and the
      // rates stay as signed.
      return {
        ...operationOf(contract),
        ...figuresOf(contract, contract.signedOn),
        ...(isLoan(contract) && currentFigures(contract)),
        nomeCliente: contract.holder.name,
        textoCpf: customer.mode === 'PJ' ? undefined : formatCpf(contract.holder.document),
        dataContratacao: wireDay(contract.signedOn),
        valorSaldoDevedor: isLoan(contract) ? reais(debtOf(contract, bank.clock.now())) : 0,
      };
    },
    ofContract,
  ),
  answer(listContractingTexts, ({ body, customer }) => textsOf(findContract(customer, body.numeroContratoOperacao)), ofContract),
  ...[[getReceiptPDF, drawPdf] as const, [getReceiptPNG, drawPng] as const].map(([operation, draw]) =>
    answer(
      operation,
      async ({ body, customer }) => ({
        base64Comprovante: await draw(receiptOf(findContract(customer, body.numeroContratoOperacao))),
      }),
      ofContract,
    ),
  ),
];
