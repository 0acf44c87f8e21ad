/*
 * Plays the bank for the credit journey, answering the requests of both back ends with the same
 * few functions. A request is joined with its bank, customer and session into an `Asking`, which
 * `termsOf` checks and turns into the terms of a loan. Simulations and plans note in the session
 * the instalments they tell, and `contract` compares these with a fresh calculation before it
 * lends. For the newer back end, `receive` stores the body under a number and later requests find
 * it with `received`. The general clauses must be accepted before either back end can create a
 * contract.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { flag } from '@/core/text';
import { insureWithLoan } from '@/insurance/policies/sandbox';
import {
  ANY,
  answer,
  type Customer,
  cents,
  checkArrears,
  checkCode,
  checkSalary,
  checkTold,
  currentAccountOf,
  drawPdf,
  fitsSalary,
  forAsker,
  type Loan,
  type NewLoan,
  newContract,
  noteTold,
  type Party,
  partOf,
  provingPhonesOf,
  quote,
  reais,
  receiverOf,
  refuse,
  sendCode,
  takeUp,
  wireDay,
} from '@/sandbox';
import { adhesionOf, clausesOf, debitsIn, ofDebits } from '../../authorisation/sandbox';
import { awaitDocuments, figuresOf, findContract, receiptOf } from '../../contracts/sandbox';
import { CollectionForm } from '../../lines/codes';
import { isOfFamily, traitsOf } from '../../lines/registry';
import {
  findLine,
  INTEREST_BACK,
  knownRefundOf,
  type Lending,
  leastOf,
  lendToAccount,
  limitLeft,
  recordOf,
} from '../../lines/sandbox';
import { featuredTerms } from '../../shared/figures';
import { aboutSubject } from '../../texts/sandbox';
import type { Contract } from '../draft';
import { fixedDue } from '../schedule/firstDue';
import * as older from './operations';
import { CreditCloudJourneyService as service } from './operations';
import type { ProposalKey } from './port';

/** A request about a loan that doesn't exist yet. */
type Asking = Omit<Lending, 'terms'>;

/**
 * `percent` is applied to the requested amount in `termsOf` to get the premium. `items` counts
 * entries from the start of `COVERAGES`, so a plan includes everything that a smaller one does.
 */
const PLANS = [
  { codigoPlanoSeguro: 1, nomePlano: 'Proteção Essencial', percent: 3.5, items: 3 },
  { codigoPlanoSeguro: 2, nomePlano: 'Proteção Completa', percent: 6, items: 5 },
];
/**
 * A constant because `insure` recognises this coverage by its name to give it a different amount.
 */
const LOST_INCOME = 'Perda de renda';
/**
 * The order matters, since plans take the first `items` entries. With 3 a plan has the three
 * coverages ("C") and no benefits; with 5 it also has both benefits ("B"). A new entry placed in
 * the middle would change what the smaller plan covers.
 */
const COVERAGES = [
  { tipoVantagem: 'C', titulo: 'Morte', descricao: 'O seguro quita o que falta do empréstimo.' },
  { tipoVantagem: 'C', titulo: 'Invalidez por acidente', descricao: 'O seguro quita o empréstimo se a invalidez for total.' },
  { tipoVantagem: 'C', titulo: LOST_INCOME, descricao: 'O seguro paga até quatro parcelas.' },
  { tipoVantagem: 'B', titulo: 'Sorteio mensal', descricao: 'Você concorre todo mês a R$ 5.000,00.' },
  { tipoVantagem: 'B', titulo: 'Desconto em farmácias', descricao: 'Até 30% em remédios da rede conveniada.' },
];

/**
 * Compares strictly, so the code must be a number. Without a matching code there is no plan, and
 * the loan gets no premium.
 */
const planOf = ({ codigoPlanoSeguro }: Asking['body']) => PLANS.find((plan) => plan.codigoPlanoSeguro === codigoPlanoSeguro);

/** The insurance that the customer has chosen with the loan. Its premium is part of the loan. */
function insure({ bank, body }: Asking, loan: Loan) {
  const plan = planOf(body);
  // No plan, or a premium of zero, means that no policy is made.
  if (!plan || !loan.premium) return;
  const parts = COVERAGES.slice(0, plan.items);
  // Lost income pays up to four instalments, so an instalment of 20,000 cents gives an amount of
  // 80,000. The other coverages are worth the loan's whole total.
  const coverages = parts
    .filter(({ tipoVantagem }) => tipoVantagem === 'C')
    .map(({ titulo: name }) => ({ name, amount: name === LOST_INCOME ? 4 * loan.instalment : loan.total }));
  const assistances = parts.filter(({ tipoVantagem }) => tipoVantagem === 'B').map(({ titulo }) => titulo);
  insureWithLoan(bank, loan, { plan: plan.nomePlano, premiums: [loan.premium], coverages, assistances });
}

/**
 * Returns the chosen first due date if the line allows it, or works one out from the day of the
 * month. The day is used if no date was sent, or if the line's `codigoTipoCarencia` is 1, which
 * makes a sent date irrelevant.
 */
function firstDueOf({ bank, customer, body }: Asking): Date {
  const today = bank.clock.now();
  // Dates arrive with or without dots: "05032030" becomes "05.03.2030", and a date that already
  // has dots doesn't match and stays as it is.
  const written = String(body.dataPrimeiroParcela ?? '').replace(/^(\d\d)(\d\d)(\d{4})$/, '$1.$2.$3');
  const line = recordOf(findLine(customer, today, body), customer, today);
  if (!written || line.codigoTipoCarencia === 1) {
    // A missing or unreadable day counts as 1. If the resulting date isn't after the present
    // moment, it moves one month on, so the first instalment is never already due.
    const due = fixedDue(Number(body.diaVencimento) || 1, today);
    return due > today ? due : shift(due, 1, 'M');
  }
  const due = DateUtil.newDate(written);
  // A bound that the line doesn't give is replaced by the chosen date itself, which then passes on
  // that side.
  const [first, last] = [line.dataMinimoPrimeiroParcela, line.dataMaximoPrimeiroParcela].map((day) =>
    DateUtil.newDate(day ?? written),
  );
  // Written as a negation so that an invalid date is refused too: its comparisons are all false.
  if (!(due >= first && due <= last))
    throw refuse(422, 'Data da primeira parcela fora do período permitido', { providencia: 'Volte e escolha outra data.' });
  return due;
}

/** Reads a request of either back end, and refuses what the credit line doesn't allow. */
export function termsOf(asking: Asking, count = Number(asking.body.quantidadeParcela)): NewLoan {
  // `count` is a parameter because a simulation has no chosen number of instalments yet:
  // `simulate` passes the line's longest. Other callers use the one in the body.
  const { bank, customer, body } = asking;
  checkArrears(customer, bank.clock.now());
  const line = findLine(customer, bank.clock.now(), body);
  const amount = cents(body.valorSolicitado);
  if (amount < leastOf(line)) throw refuse(422, 'Valor abaixo do mínimo da linha');
  if (amount > limitLeft(line, customer, bank.clock.now())) throw refuse(422, 'Valor acima do seu limite');
  // The negation also refuses a missing count, which `Number` turns into NaN.
  if (!(count >= line.counts[0] && count <= line.counts[1])) throw refuse(422, 'Prazo indisponível para esta linha');
  const plan = planOf(body);
  // Contracts to be paid off by the new loan. The numbers are matched further down against the
  // customer's own loans, so another customer's contract can't be replaced.
  const renewed = (body.listaOperacaoRenegociado ?? []).map(
    (each: { numeroContratoOperacao: string }) => each.numeroContratoOperacao,
  );
  const skipped = (body.listaMesSemParcela ?? []).map(({ mesSemParcela }: { mesSemParcela: number }) => mesSemParcela);
  // The seller of an accessibility product has an account of their own.
  const { bankData } = body;
  if (bankData && traitsOf(body).family !== 'accessibility')
    receiverOf(customer, { bank: bankData.banco.codigoBanco, branch: bankData.agencia, number: bankData.conta });
  if (skipped.length > 2) throw refuse(422, 'Escolha no máximo dois meses sem parcela');
  // A line with a deduction gets no account, and `summarise` relies on this to tell how
  // instalments are collected. A rate agreed with the partner in `numeroConvenio` goes before the
  // line's own. Without a plan, `premium` stays undefined.
  const terms: NewLoan = {
    owner: customer,
    ...(line.deduction ? { deduction: line.deduction } : { account: currentAccountOf(customer) }),
    line: { code: line.code, name: line.name },
    amount,
    count,
    monthlyRate: line.partnerRates?.[body.numeroConvenio] ?? line.monthlyRate,
    every: line.every,
    firstDue: firstDueOf(asking),
    skipped,
    interestBack: line.hasCashback ? INTEREST_BACK : undefined,
    replaces: customer.loans.filter(({ contract }) => renewed.includes(contract)),
    isTaxed: true,
    premium: plan && partOf(amount, plan.percent, 100),
    debits: debitsIn(body),
  };
  // Comes last because it needs the finished terms, including the premium, the count and the loans
  // being replaced.
  checkSalary(terms, bank.clock.now());
  return terms;
}

/** Identifies a request whose instalments the customer reads. */
const requestIn = ({ body }: Asking, { line, amount, count, monthlyRate, skipped, premium }: NewLoan) => {
  // Keeps only digits, so that "05.03.2030" and "05032030" give the same key. Otherwise a contract
  // that writes the date differently from its simulation would not find the instalments that were
  // told.
  const firstDue = String(body.dataPrimeiroParcela ?? '').replace(/\D/g, '');
  return JSON.stringify([line, amount, count, monthlyRate, skipped, premium, firstDue, body.diaVencimento]);
};

/** Instalments depend on the day. */
function instalmentsOf({ bank }: Asking, terms: NewLoan) {
  // Holds the first due date beside the amount, so `contract` compares both with what the customer
  // was told.
  const { instalment, dues } = quote(terms, bank.clock.now());
  return { instalment, from: wireDay(dues[0]) };
}

/**
 * Gives the instalment in reais and notes it in the session under the key of `requestIn`, where
 * `contract` looks for it. Whatever shows an instalment for signing should get it here. Without a
 * session nothing is noted.
 */
function tellInstalment(asking: Asking, terms: NewLoan): number {
  const instalments = instalmentsOf(asking, terms);
  if (asking.session) noteTold(asking.session, requestIn(asking, terms), instalments);
  return reais(instalments.instalment);
}

/**
 * Checks the request once, with the longest term, and then offers each count that fits the salary.
 * A refusal by `termsOf` ends the whole simulation.
 */
export function simulate(asking: Asking) {
  const today = asking.bank.clock.now();
  const [fewest, most] = findLine(asking.customer, today, asking.body).counts;
  const terms = termsOf(asking, most);
  // Counts run from longest to shortest, both ends included: a line with 2 to 5 instalments gives
  // 5 − 2 + 1 = 4 entries, namely 5, 4, 3 and 2.
  const all = Array.from({ length: most - fewest + 1 }, (_, shorter) => ({ quantidadeParcela: most - shorter })).filter(
    ({ quantidadeParcela: count }) => fitsSalary({ ...terms, count }, today),
  );
  // The short simulation keeps only the featured terms. Instalments are noted just for the terms
  // in the answer, so one that was left out has not been told.
  const listaPrazo = (asking.body.indicadorSimulacaoResumido === 'S' ? featuredTerms(all) : all).map(({ quantidadeParcela }) => ({
    quantidadeParcela,
    valorParcela: tellInstalment(asking, { ...terms, count: quantidadeParcela }),
    percentualJuroMensal: terms.monthlyRate,
  }));
  // The token comes back in the body of the contract request, where `contract` passes it to
  // `takeUp`. The amount is never recalculated here, hence "N".
  return { listaPrazo, indicadorRecalculoValorFinanciado: 'N', token: `S${crypto.randomUUID()}` };
}

/**
 * Calculates each plan as if the customer had chosen it, so `valorParcela` already includes the
 * premium. As the premium is part of the key in `requestIn`, each plan's instalment is noted
 * separately from that of the loan without insurance.
 */
function plans(asking: Asking) {
  const listaPlano = PLANS.map(({ codigoPlanoSeguro, nomePlano, items }) => {
    const terms = termsOf({ ...asking, body: { ...asking.body, codigoPlanoSeguro } });
    const valorParcela = tellInstalment(asking, terms);
    const coberturaVantagem = { coberturasEVantagens: COVERAGES.slice(0, items) };
    return { codigoPlanoSeguro, nomePlano, valorSeguro: reais(terms.premium ?? 0), valorParcela, coberturaVantagem };
  });
  return { listaPlano };
}

export function summarise(asking: Asking) {
  const terms = termsOf(asking);
  const account = currentAccountOf(asking.customer);
  // The money goes to the seller for accessibility products and for requests with a `cnpj`, so the
  // customer's account must not be shown as its destination.
  const paysSeller = traitsOf(asking.body).family === 'accessibility' || asking.body.cnpj;
  // The bank doesn't repeat what the customer has chosen.
  const { valorSolicitado, quantidadeParcela, valorParcela, ...costs } = figuresOf(terms, asking.bank.clock.now());
  return {
    ...costs,
    textoFormaLiberacao: account && !paysSeller ? `Conta ${account.number}` : undefined,
    textoFormaCobranca: terms.deduction ?? (terms.account ? 'Débito em conta' : 'Boleto'),
  };
}

/** A proposal that the newer back end has received. */
interface Proposal {
  body: Asking['body'];
}

/** Creates the requested contract. With `waitsForDocuments` it remains a proposal until the documents arrive. */
export async function contract(asking: Asking, waitsForDocuments = false, proposal?: Proposal): Promise<Contract> {
  const { bank, customer, body } = asking;
  // Checked before the offer is taken up, so a customer who still has to accept the clauses can
  // use the same offer afterwards.
  if (!clausesOf(customer).areSigned) throw refuse(422, 'Aceite as cláusulas gerais antes de contratar');
  // Recalculates everything at the moment of signing. If the instalments or the first due date
  // differ from those told in this session, `checkTold` gets the message that sends the customer
  // back to simulate.
  function make() {
    const { lend = lendToAccount } = findLine(customer, bank.clock.now(), body);
    const signedOn = bank.clock.now();
    const wanted = termsOf(asking);
    const instalments = instalmentsOf(asking, wanted);
    checkTold(asking.session, requestIn(asking, wanted), instalments, 'As parcelas mudaram', 'Volte e simule de novo.');
    const terms = { ...wanted, holder: bank.signerOf(customer), contract: newContract(), signedOn };
    // Lending and insuring are kept together in one function because they may have to wait: with
    // documents outstanding, neither happens until `release` is called.
    const release = () => {
      const loan = lend({ ...asking, terms });
      insure(asking, loan);
      return loan;
    };
    if (!waitsForDocuments) return release();
    awaitDocuments(bank, customer, { ...terms, release: forAsker(release) });
    return findContract(customer, terms.contract);
  }
  // A stored proposal goes before a token as the offer to take up, and its label changes with it.
  // A request that has neither makes the contract directly.
  const offer = proposal ?? body.token;
  const made = offer ? takeUp(customer, proposal ? 'proposta' : 'simulação', offer, make) : make();
  return {
    // The newer back end doesn't tell the contract's number.
    numeroContratoOperacao: proposal ? undefined : made.contract,
    valorTotalSomatorioParcela: reais(quote(made, made.signedOn).total),
    base64Comprovante: await drawPdf(receiptOf(made)),
  };
}

/**
 * The list belongs to one customer, so the same number can exist for two customers and finds only
 * the asker's own proposal.
 */
const proposalsOf = ({ interim }: Customer) => interim('cloud proposals', (): Proposal[] => []);
/**
 * Number of a customer's first proposal. `receive` adds the position in the list and `received`
 * subtracts this again, so both must use the same value.
 */
const FIRST_PROPOSAL = 51_000;

/** The newer back end stores received proposals under a number. */
export function receive(asking: Asking): ProposalKey {
  // The terms are discarded: the call is there to refuse a bad request before it is stored.
  termsOf(asking);
  // `push` returns the new length, so the first proposal gets 51,000 + 1 − 1 = 51,000 and the
  // protocol 751,000. The body is copied because the debit answers are later written into the
  // stored one.
  const number = FIRST_PROPOSAL + proposalsOf(asking.customer).push({ body: { ...asking.body } }) - 1;
  return { numeroPropostaContratoCredito: number, numeroProtocoloAtendimento: number + 700_000 };
}

/**
 * Turns a number back into a position: 51,002 is the third proposal. Only the proposal number is
 * used, not the protocol, and an unknown one is refused with 404.
 */
export function received({ customer, body }: { customer: Customer; body: Pick<ProposalKey, 'numeroPropostaContratoCredito'> }) {
  const proposal = proposalsOf(customer)[body.numeroPropostaContratoCredito - FIRST_PROPOSAL];
  if (!proposal) throw refuse(404, 'Proposta não encontrada');
  return proposal;
}

/**
 * Takes the body separately, since for the newer back end it is the stored proposal's and not that
 * of the current request.
 */
const asking = ({ bank, customer, session }: Omit<Asking, 'body'>, body: Asking['body']): Asking => ({
  bank,
  customer,
  session,
  body,
});
/** A code by SMS replaces the password. */
const purposeOf = ({ mci }: Party) => `the loans of ${mci}`;
/**
 * Accessibility products always need documents. A tax refund needs them only if the operation is
 * marked as unconfirmed ("N") and the amount is above the refund that the bank knows of. This
 * applies to the older back end's contracts; the newer one's never wait.
 */
function needsDocuments({ bank, customer, body }: Asking) {
  const { family } = traitsOf(body);
  const isUnknown = body.valorSolicitado > knownRefundOf(customer, bank.clock.now());
  return family === 'accessibility' || (family === 'tax refund' && body.indicadorConfirmacaoOperacao === 'N' && isUnknown);
}

/**
 * For requests that carry both proposal numbers. Some answers spread its fields and add their own.
 */
const keyed = { fields: { numeroPropostaContratoCredito: ANY, numeroProtocoloAtendimento: ANY } };
/**
 * Shared by the contracts signed with the password and with the SMS code, so both ways expect the
 * same fields.
 */
const included = {
  fields: {
    indicadorContratacaoTelefone: 'N',
    indicadorTaxaInformado: ANY,
    indicadorImpostoSobreOprFinanceirasInformado: 'N',
    indicadorConfirmacaoOperacao: ANY,
    token: ANY,
    siglaSistemaOrigem: 'SOL',
    codigoFormaCobranca: ANY,
    codigoFormaLiberacao: ANY,
  },
};

/**
 * Where the back ends meet: operations of both lead to the same functions, and differ in whether
 * the body comes from the request or from `received`.
 */
export const answers = [
  answer(service.validatesTargetPublicV2, () => ({ indicadorPublicoAlvo: 'S' }), { fields: { codigoLinhaCredito: ANY } }),
  answer(service.simulateOfferV2, (visit) => simulate(asking(visit, visit.body)), {
    fields: { indicadorSimulacaoResumido: ANY },
  }),
  answer(service.consultOperationAntecipate, (visit) => simulate(asking(visit, visit.body))),
  answer(service.listInsurancePlansV2, (visit) => plans(asking(visit, visit.body))),
  answer(service.acceptProposalV3, (visit) => receive(asking(visit, visit.body))),
  answer(service.acceptProposal13, (visit) => receive(asking(visit, visit.body)), { fields: { dataVencimento: ANY } }),
  answer(
    service.listPendingAcceptProposal,
    ({ account }) => ({ indicadorExibicaoTelaPoupanca: flag(Boolean(account.variation)) }),
    keyed,
  ),
  answer(
    service.effectiveBacenV2,
    (visit) => {
      // Merges the debit answers into the stored proposal. `termsOf` reads them from there with
      // `debitsIn` at signing, so this request must come before the one that makes the proposal
      // effective.
      Object.assign(received(visit).body, visit.body);
      return { indicadorEfetivacaoTransacao: 'S' };
    },
    { fields: { ...keyed.fields, ...ofDebits, indicadorDebitoParcela: 'S' } },
  ),
  answer(service.getAdhesionContractStatus, ({ customer }) => adhesionOf(customer)),
  answer(service.adhereContractClausules, ({ customer }) => {
    // The flag that `contract` requires.
    clausesOf(customer).areSigned = true;
    return adhesionOf(customer);
  }),
  answer(service.resumeV3, (visit) => summarise(asking(visit, received(visit).body)), {
    fields: { ...keyed.fields, codigoLinhaCredito: ANY },
  }),
  answer(
    service.listComplementaryInformationV2,
    () => aboutSubject('Atraso', 'Se você atrasar', ['Há multa de 2% e juros de 1% ao mês sobre a parcela vencida.']),
    keyed,
  ),
  answer(
    service.effectiveReceptionProposalV3,
    (visit) => {
      // The proposal is passed twice: its body gives the terms, and the object itself is the offer
      // to take up.
      const proposal = received(visit);
      return contract(asking(visit, proposal.body), false, proposal);
    },
    keyed,
  ),

  answer(older.getSimulateCreditLineOffer, (visit) => simulate(asking(visit, visit.body))),
  answer(older.getPlansIIB, (visit) => plans(asking(visit, visit.body))),
  answer(
    older.listLiberationWaysPromise,
    ({ body: { codigoLinhaCredito, numeroConvenio }, asker, customer }) => ({
      listaLiberacao: [{ codigoTipoLiberacao: currentAccountOf(customer) ? 1 : 2 }],
      listaCobranca: [
        {
          codigoTipoCobranca: isOfFamily({ codigoLinhaCredito, numeroConvenio }, 'payroll')
            ? CollectionForm.CONSIGNACAO
            : CollectionForm.DEBITO_EM_CONTA,
        },
      ],
      numeroCpf: Number(asker.document),
    }),
    { fields: { valorSolicitado: ANY, codigoLinhaCredito: ANY, dataPrimeiraParcela: ANY, numeroCpf: 0, diaVencimento: ANY } },
  ),
  answer(older.consultarResumoPropostaContratacaoV2, (visit) => summarise(asking(visit, visit.body))),
  ...[older.includeProposal, older.includeProposalV9].map((operation) =>
    answer(
      operation,
      ({ bank, customer, session, body }) => {
        const asked = asking({ bank, customer, session }, body);
        return contract(asked, needsDocuments(asked));
      },
      included,
    ),
  ),
  answer(older.confirmOperationSmsCodeStep1, ({ bank, customer }) => ({
    info: { telefones: provingPhonesOf(bank.clock, customer).map((telefone) => ({ telefone })) },
  })),
  answer(
    older.confirmOperationSmsCodeStep2,
    ({ bank, customer, asker, body }) => {
      // The phone comes from the request, so it is compared with the customer's own list before a
      // code goes out.
      if (!provingPhonesOf(bank.clock, customer).includes(body.telefone))
        throw refuse(422, 'Este celular não está no seu cadastro');
      sendCode(bank, purposeOf(asker));
      return { indicadorEnvio: 'S' };
    },
    { fields: { telefone: ANY } },
  ),
  answer(
    older.confirmOperationSmsCodeStep3,
    ({ bank, customer, asker, session, body }) => {
      // Must use the same purpose as the sending in step 2, or the code would not match. It comes
      // first, so a wrong code leaves no contract behind.
      checkCode(bank, purposeOf(asker), body.codigoValidacao);
      const asked = asking({ bank, customer, session }, body);
      return contract(asked, needsDocuments(asked));
    },
    included,
  ),

  answer(older.consultEnviroment, () => ({ environment: 'P' })),
  // Vulnerable customers are those who once received emergency aid.
  answer(older.checkVulnerableAudience, ({ customer }) => ({
    indicadorVulnerabilidade: flag(customer.accounts.some(({ variation }) => variation === '73')),
  })),
  answer(older.getBasicData, ({ asker }) => ({ cpfCgc: Number(asker.document) }), { fields: { codigoCliente: ANY } }),
  answer(older.getINSSConfirmationData, (visit) =>
    aboutSubject('Beneficio', 'Seu benefício do INSS', [
      `As parcelas são descontadas do benefício ${received(visit).body.numeroBeneficio}.`,
    ]),
  ),
];
