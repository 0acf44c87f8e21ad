/*
 * Plays the insurer for credit protection in the sandbox, on top of the bank's loans and policies.
 * Listing, simulating and confirming all start from `insurableLoansOf`, so a loan that can't be
 * insured is refused at each stage. Confirming issues a policy that points to the loan, and
 * reading the contract later goes from that policy back to the loan. The bank's own amounts are
 * converted with `reais` only when they go into an answer or are compared with a request.
 */
import {
  ANY,
  type Answer,
  answer,
  type CustomerVisit,
  debtOf,
  drawPdf,
  type MenuEntry,
  monthsLeft,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { INSURER } from '../channels/sandbox';
import { findPolicy, insurableLoansOf, issuePolicy } from '../policies/sandbox';
import {
  confirmProposal,
  getBeneficiaryQuestion,
  getContacts,
  getContractDetail,
  getHelpText,
  HELP_TEXTS,
  listUnprotectedOperations,
  simulateProtection,
} from './operations';

/**
 * The codes have spaces around them, as the reader must be able to trim them.
 */
const BENEFICIARIES = [
  { codigoItemDominio: ' 1 ', textoItemDominio: 'Meus herdeiros legais' },
  { codigoItemDominio: ' 2 ', textoItemDominio: 'Meu cônjuge' },
];

/** The monthly premium for each million of debt. */
const RATE = 950;

/**
 * Works out the offer from the loan's current state, both for the simulation and for the proposal,
 * so the two agree as long as the debt stays the same. A debt of 2,000,000 gives 2,000,000 × 950 /
 * 1,000,000 = 1,900 a month; one of 1,234,567 gives 1,172.84, rounded to 1,173.
 */
function offerFor(visit: CustomerVisit<{ numeroOperacao: number }>) {
  // The contract is a text in the bank and a number in the request, so it is converted before
  // comparing.
  const loan = insurableLoansOf(visit.bank, visit.customer).find(
    ({ contract }) => Number(contract) === visit.body.numeroOperacao,
  );
  // Also reached for a loan of the customer that exists but is already insured.
  if (!loan) throw refuse(404, 'Empréstimo não encontrado');
  const months = monthsLeft(loan, visit.bank.clock.now());
  const cover = debtOf(loan, visit.bank.clock.now());
  return { loan, months, cover, premium: Math.round((cover * RATE) / 1_000_000) };
}

const CHANNELS = {
  titulo: 'Precisa de ajuda?',
  contatos: INSURER.contacts,
};

export const answers: Answer[] = [
  answer(listUnprotectedOperations, (visit) => {
    const loans = insurableLoansOf(visit.bank, visit.customer);
    // The count always matches the list, so 0 comes with an empty list.
    return {
      quantidadeDado: loans.length,
      listaDadosOperacao: loans.map((loan) => ({
        textoLinhaCredito: loan.line.name,
        valorSaldoDevedor: reais(debtOf(loan, visit.bank.clock.now())),
        numeroOperacao: Number(loan.contract),
      })),
    };
  }),
  answer(getHelpText, async ({ body, bank }) => {
    if (body.codigoIdentificadorAjuda === HELP_TEXTS.OPERATIONS)
      return { textoAjuda: 'Em caso de morte ou invalidez, o seguro quita o que falta pagar do empréstimo.' };
    // Only two help texts exist; the rest of this answer is about the terms.
    if (body.codigoIdentificadorAjuda !== HELP_TEXTS.TERMS) throw refuse(404, 'Texto de ajuda não encontrado');
    const text =
      'O seguro vale do dia da contratação até a última parcela do empréstimo, e termina se ele for quitado antes. ' +
      'Se depois você ganhar mais prazo para pagar, os meses a mais não estão incluídos.';
    // Drawn anew for each request and dated by the bank's clock, which tests can move.
    return {
      textoAjuda: await drawPdf({
        title: 'Termos e condições: crédito protegido',
        issuedAt: bank.clock.now(),
        blocks: [{ text }],
      }),
    };
  }),
  answer(getBeneficiaryQuestion, () => ({
    listaQuestao: [
      { textoNomeQuestao: 'O seguro primeiro quita o empréstimo.' },
      { textoNomeQuestao: 'Quem fica com o valor que sobrar?' },
    ],
    listaDominio: BENEFICIARIES,
  })),
  answer(simulateProtection, (visit) => {
    // Nothing is stored here: the offer is worked out again when the proposal arrives.
    const { months, cover, premium } = offerFor(visit);
    const { branch, number } = visit.account;
    return {
      valorPremio: reais(premium),
      valorCobertura: reais(cover),
      quantidadeMeses: months,
      textoContaDebito: `${branch} / ${number}`,
    };
  }),
  answer(
    confirmProposal,
    (visit) => {
      const { bank, customer, account, body } = visit;
      // Refuses a second proposal for the same loan, because the first one's policy removes it
      // from the insurable loans.
      const { loan, months, cover, premium } = offerFor(visit);
      // Compares without spaces, as the page sends ' 1 ' as '1'. An empty code matches nobody and
      // is refused.
      const beneficiary = BENEFICIARIES.find(({ codigoItemDominio }) => codigoItemDominio.trim() === body.codigoBeneficiario);
      if (!beneficiary) throw refuse(422, 'Beneficiário inválido');
      // Both sides went through the same conversion, so an unchanged offer matches exactly. A debt
      // that has changed since the simulation can give another premium, and then nothing is
      // issued.
      if (body.valorPremio !== reais(premium)) throw refuse(422, 'O valor do seguro mudou. Faça uma nova simulação.');
      // The premium is the same for each month: three months at 1,900 give three premiums of
      // 1,900. `protects` ties the policy to the loan, which the contract's details need, and the
      // beneficiary gets the full 100 percent.
      const { id } = issuePolicy(bank, customer, {
        group: 'credito',
        plan: `da operação ${loan.contract}`,
        coverages: [{ name: 'Morte ou invalidez', amount: cover }],
        assistances: [],
        premiums: Array(months).fill(premium),
        payer: { account },
        protects: loan,
        beneficiaries: [
          {
            nomeBeneficiarioContrato: beneficiary.textoItemDominio,
            codigoNivelParentescoBeneficiarioContrato: '',
            percentualParticipacaoBeneficiarioContrato: 100,
          },
        ],
      });
      // The policy's id is the contract number by which the app later asks for the details.
      return { numeroContrato: id };
    },
    { fields: { numeroOperacao: ANY } },
  ),
  answer(getContractDetail, ({ bank, customer, body }) => {
    const policy = findPolicy(bank, customer, body.numeroContrato);
    const { starts, ends, months = 12, premiums, coverages, beneficiaries = [], protects: loan } = policy;
    // The customer's other policies can be found by number too, but those without a loan have no
    // place here.
    if (!loan) throw refuse(404, 'Contrato não encontrado');
    return {
      textoLinhaCredito: loan.line.name,
      numeroOperacao: Number(loan.contract),
      valorSaldoDevedor: reais(debtOf(loan, bank.clock.now())),
      valorPremio: reais(premiums[0]),
      valorCobertura: reais(coverages[0].amount),
      quantidadeMeses: months,
      dataInicioVigencia: wireDay(starts),
      dataFimVigencia: wireDay(ends),
      textoBeneficiario: beneficiaries[0].nomeBeneficiarioContrato,
    };
  }),
  answer(getContacts, () => ({ textoModelo: JSON.stringify(CHANNELS) })),
];

/**
 * Opens the quote at the same screen name that the tests enter.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 50,
    text: 'Crédito protegido',
    description: 'Seguro para os seus empréstimos',
    screen: 'CreditProtectionQuote',
    kinds: ['PF'],
  },
];
