/*
 * Fills one sandbox bank with insurance, bonds, pension plans, a savings goal, a consortium and a
 * fund, lets about two years pass and then compares what was paid with what the contracts ask for.
 * `beforeAll` does the buying and the waiting once, and the tests look at the result through the
 * shared `bank`, `goal` and `problems`, so a test that spent money or moved the clock would
 * disturb the others. Property insurance is bought directly at the bank; the other orders go
 * through the application's operations as the customer who is logged in.
 */
import { beforeAll, expect, test } from 'vitest';
import { shift } from '@/core/date/shift';
import { insertAdhesion, validateAdhesion } from '@/credit/consortium/operations';
import { accidentQuotes } from '@/insurance/accident/operations';
import * as auto from '@/insurance/auto/operations';
import { incluirTituloPM } from '@/insurance/bonds/operations';
import { BUSINESS_CATALOGUE } from '@/insurance/business/catalogue/sandbox';
import { confirmProposal, listUnprotectedOperations, simulateProtection } from '@/insurance/credit-protection/operations';
import { DENTAL } from '@/insurance/dental/constants';
import { getClientDetais, listPlans, saveBeneficiary, saveProposal } from '@/insurance/dental/operations';
import { createProposal } from '@/insurance/dental/proposal/proposal';
import { LIFE_PLANS } from '@/insurance/life/catalogue/sandbox';
import { createLifeQuote, hireLife, sendHealthReplies } from '@/insurance/life/operations';
import { itemsQuotes } from '@/insurance/personal-items/quote/operations';
import { hireQuotation } from '@/insurance/property/answers/sandbox';
import type { Catalogue } from '@/insurance/property/register/sandbox';
import { openQuotation } from '@/insurance/property/register/sandbox';
import { includeInsuranceContract } from '@/insurance/protection/operations';
import { HOME_CATALOGUE } from '@/insurance/residential/catalogue/sandbox';
import { dayText, startSandbox } from '@/sandbox';
import { confirmFundRequest, validateInvestment } from '@/wealth/investments/funds/operations';
import { assetOf } from '@/wealth/investments/order/suitability';
import {
  type ContractKey,
  createGoalDraxel,
  createInvestmentDraxel,
  listarSaldosContratoAssessoriaInvestimento,
} from '@/wealth/investments/plan/contracts/operations';
import { createSimulation } from '@/wealth/investments/plan/operations';
import { getSimulationIndividualFutureIncome } from '@/wealth/pension/sale/individual/operations';
import { postSimulateJunior } from '@/wealth/pension/sale/junior/operations';
import { hirePensionPlanRequisition } from '@/wealth/pension/sale/operations';
import { ofAllHolders } from './asking';
import { audit, live } from './audit';
import type { Customer } from './customers';
import { addUp, reais, writeMoney } from './money';
import { type Dues, isStopped, paidDues } from './products/dues';

/**
 * `newUser` gives everyone the same passwords, so this one signs the orders of whoever is logged
 * in.
 */
const PASSWORD = '11223344';
const { bank, phone, logIn } = startSandbox();
const { marina, aurora } = bank.customers;
const everyone = Object.values(bank.customers);
/** What everybody has, also the second holders of joint accounts. */
const everything = () =>
  everyone.flatMap((customer) =>
    ofAllHolders(customer, ({ cards, loans, policies, bonds, pensionPlans, investments, dues }) => [
      { customer, cards, loans, policies, bonds, pensionPlans, investments, dues },
    ]),
  );
const now = () => bank.clock.now();

/** A second phone, which still shows the offer, orders the same again. The bank has to refuse that. */
async function once(order: () => Promise<unknown>) {
  // The first order has to succeed, or the test setup stops here. `order` is a function and not a
  // promise, because it has to send the request a second time.
  await order();
  await expect(order()).rejects.toThrow();
}

/** Buys with the answers to a quote, for customers who have already chosen everything. */
function buyProperty(customer: Customer, catalogue: Catalogue, instalments: number) {
  // Takes the customer as an argument instead of the one who is logged in, so that the company can
  // buy too while only Marina has a session.
  const quoted = openQuotation(customer, {
    planId: catalogue.plans[0].id,
    payer: { account: customer.accounts[0] },
    day: 8,
    instalments,
    phone: customer.phone,
    email: customer.email,
    address: 1,
    owners: [{ type: 1, name: customer.mainHolder.name }],
  });
  hireQuotation(catalogue, quoted, bank, customer);
}

async function buyLife() {
  const quote = await createLifeQuote({
    codigoItemModalidade: 1237,
    codigoPlano: LIFE_PLANS[0].set,
    valorCapital: reais(LIFE_PLANS[0].least),
  });
  // The answers belong to one version of the quote, so they're sent with the same `key` that the
  // order then uses.
  const listaResposta = JSON.stringify([1, 2, 3].map((numeroQuestao) => ({ numeroQuestao, textoResposta: 'N' })));
  const key = { numeroCotacaoSeguro: quote.numeroCotacaoSeguro, numeroVersaoCotacao: quote.numeroVersaoCotacao };
  await sendHealthReplies({ ...key, numeroQuestionario: 31, listaResposta });
  // Hides the outer `everything` inside this function. The only beneficiary gets the whole 100
  // percent.
  const everything = {
    codigoParentesco: '2',
    codigoNivelParentescoBeneficiarioContrato: 'Filho(a)',
    percentualParticipacaoBeneficiarioContrato: 100,
  };
  // Not every month has a day 31, so this contract also tries out due dates in shorter months.
  const paymentType = { codeFormOfPayment: 1, codigoTipoParcelamento: 'P', descriptionFormOfPayment: '', diaDebito: 31 };
  // The account is Marina's first one, 1234-5 and 45678-9, written without the check digits.
  await once(() =>
    hireLife(
      {
        ...key,
        codigoProfissao: 1,
        telefone: { numeroDdd: 61, numeroTelefone: 991234567 },
        textoEmail: 'marina@exemplo.com.br',
        numeroSequencialEndereco: 1,
        listaBeneficiario: [{ nomeBeneficiarioContrato: 'Lia', ...everything }],
        paymentType: { ...paymentType, numberAgency: 1234, numberAccount: 45678 },
      },
      PASSWORD,
    ),
  );
}

async function insureCar() {
  // This key is written out, whereas the other purchases take theirs from the answer to an earlier
  // request.
  const key = { numeroSequencialCotacao: 1, numeroCotacaoSeguradora: '7300001' };
  await auto.includePreviousInsurance({ ...key, indicadorSeguroAnterior: 'N' });
  const hiring = { codigoPagamento: 1, quantidadeParcelaSelecionado: 10, indicadorEfetivacaoPendenciaBonus: 'N' };
  await once(() => auto.includeChooseDebitDayRequest({ ...key, ...hiring, diaDebito: 20, diaPreferencial: 20 }, PASSWORD));
}

async function insureTeeth() {
  const [plan] = await listPlans();
  const { quotation, people } = await createProposal({ plans: [plan], client: await getClientDetais() });
  const numeroCotacao = quotation?.numeroCotacao ?? 0;
  // The fields after the spread win over those of `responsible`, and `numeroCotacao` ties the
  // person to the proposal that was just created.
  await saveBeneficiary({
    numeroCotacao,
    ...people?.responsible,
    codigoTipoBeneficiario: 1,
    codigoEndereco: 1,
    numeroTelefone: 1,
  });
  // The price is the discounted one of the plan that was chosen above. In the order, these fields
  // come after `quotation` and replace whatever it says about them.
  const paying = { codigoFormaPagamentoCotacao: 1, diaDebitoCotacao: 28, valorPremio: plan.valorPremioDesconto };
  await once(() => saveProposal({ ...quotation, ...paying, codigoEstadoProposta: DENTAL.CONTRACT_STATE.COLD }, PASSWORD));
}

async function insureLoan() {
  // Takes the first loan without protection. If the list were empty, destructuring it would throw,
  // so the sample data has to contain such a loan.
  const [{ numeroOperacao }] = await listUnprotectedOperations();
  const { valorPremio } = await simulateProtection({ numeroOperacao });
  await once(() => confirmProposal({ numeroOperacao, codigoBeneficiario: '1', valorPremio }, PASSWORD));
}

/**
 * Accident and personal items insurance share these three steps. `metadata` from the first step
 * identifies the purchase in the other two, and the plan has to be the same in both.
 */
async function buyOnPlatform({ start, summarize, hire }: typeof accidentQuotes) {
  const { metadata } = await start({});
  await summarize({ ...metadata, plano: '2' });
  await once(() => hire({ ...metadata, plano: '2', idCartao: '' }, PASSWORD));
}

async function buyPension() {
  // The simulation's number is all that links the order to the amounts: the order itself only adds
  // the tax type, the day and the answers.
  const { numeroSimulacao = 0 } = await getSimulationIndividualFutureIncome({
    numeroCartao: 1,
    numeroIdadeSaida: 37,
    numeroPrazoRenda: 10,
    valorContribuicaoMensal: 200,
  });
  const terms = { textoTipoPlano: 'PGBL', numeroTipoTributacao: 2, numeroDiaDebito: 12, listaRisco: [], listaRespostaSaude: [] };
  await once(() => hirePensionPlanRequisition({ numeroSimulacao, ...terms }, PASSWORD));
}

/** The child turns 21 in a year and a half, when the contributions end. */
async function saveForChild() {
  // 18 - 12 * 21 is -234 months, so the child is 19 and a half now. The setup lives through about
  // 24 months, which takes the plan past its end after 18.
  const child = {
    nome: 'Lia Duarte Alves',
    cpf: bank.customers.lia.mainHolder.document,
    dataNascimento: dayText(shift(now(), 18 - 12 * 21, 'M')),
  };
  const { numeroIdentificarSimulacao: id = 0 } = await postSimulateJunior({
    numeroIdentificarSimulacao: 0,
    valorContribuicaoMensal: 120,
    valorContribuicaoExtraInicio: 300,
    valorReservaProjetado: 0,
    textoFuncionario: 'N',
    textoTipoPlano: 'VGBL',
    dataNascimentoJunior: child.dataNascimento,
    dadoProponente: { numeroSexo: 2, dataNascimento: '14/03/1991' },
  });
  // Day 31 again, here for contributions that also have an end.
  const terms = { textoTipoPlano: 'VGBL', numeroTipoTributacao: 2, numeroDiaDebito: 31, listaRisco: [], listaRespostaSaude: [] };
  await once(() => hirePensionPlanRequisition({ numeroSimulacao: id, dadoJunior: child, ...terms }, PASSWORD));
}

async function saveForGoal() {
  const wish = { codigoObjetivoPlanoInvestimento: 3, quantidadeMes: 18, valorObjetivoContrato: 8000 };
  const amounts = { valorAplicacaoInicioInvestimento: 1000, valorAdicionalInvestimento: 200 };
  // `numbers` is whatever the simulation returned apart from the three members named here. Both
  // following orders send it back, and the risk list is taken out because neither of them should
  // contain it.
  const {
    listaNivel = [],
    listaRiscoPlano: _,
    numeroSimulacaoPlanoInvestimento,
    ...numbers
  } = await createSimulation({
    ...wish,
    ...amounts,
  });
  // The contract comes first, since the investment below needs its key. The simulation assumed 200
  // more every month, but the contract is made with an additional amount of 0, so the 1,000 at the
  // start remain the only money invested.
  const contract = await createGoalDraxel(
    {
      ...numbers,
      numeroSimulacaoPlanoInvestimento,
      codigoObjetivoContrato: 3,
      codigoPerfilRiscoContrato: 1,
      codigoTipoPerfilCliente: 1,
      diaSelecionadoAplicacao: 12,
      nomePersonalizadoContrato: 'Viagem',
      quantidadeMesObjetivoContrato: 18,
      valorAplicacaoInicioContrato: 1000,
      valorAdicionalAplicacao: 0,
      valorObjetivoRentabilidadeContrato: 0,
    },
    PASSWORD,
  );
  // Only levels with a real asset code can be bought. Each one gets the amount that the simulation
  // suggested for it.
  const listaAtivo = listaNivel
    .filter(({ codigoAtivoFinanceiro }) => codigoAtivoFinanceiro > 0)
    .map((level) => assetOf(level, level.valorSugestaoAplicacaoAtivo));
  const simulation = { numeroSimulacaoPlano: numeroSimulacaoPlanoInvestimento, numeroQuantidadeAtivo: listaAtivo.length };
  await createInvestmentDraxel({ ...numbers, ...contract, ...simulation, listaAtivo, codigoAcionamento: 2 }, PASSWORD);
  return contract;
}

/**
 * One number serves as plan, item and title code. The amount is in reais, as in the other
 * requests, while the bank counts in cents.
 */
const bond = (codigoPlano: number, valorParcela: number, dia: number) =>
  incluirTituloPM(
    {
      codigoPlano,
      codigoItemComercializacao: codigoPlano,
      codigoIdentificacaoTitulo: codigoPlano,
      valorParcela,
      numeroCpfCadastroNacPessoasJuridicas: marina.mainHolder.document,
      codigoFormaPagamento: 3,
      dataDebito: { dia, dataFormatada: '' },
    },
    PASSWORD,
  );

async function joinConsortium() {
  // The first instalment isn't written out here: `validateAdhesion` calculates it for exactly
  // these answers, and the order repeats it.
  const health = { indicadorSeguro: 'S', indicadorPortadorDoenca: 'N', indicadorTratamentoSaude: 'N' };
  const asked = { codigoGrupo: 4112, codigoBem: 904, ...health };
  await insertAdhesion({ ...asked, valorParcelaInicio: (await validateAdhesion(asked)).valorParcelaInicio }, PASSWORD);
}

let goal: ContractKey;
/**
 * Collected instead of thrown, so that the setup gets to its end and one test can show the whole
 * list.
 */
const problems: string[] = [];
beforeAll(async () => {
  // 50 million in each account's own currency, so that no payment fails for lack of money in these
  // two years.
  for (const to of everyone.flatMap(({ accounts }) => accounts)) {
    bank.move({ to, amount: 5_000_000_000, currency: to.currency, description: 'Depósito', counterpart: 'Outro banco' });
  }
  // Cards belong to one holder each, so they're reached through `everything`. These are the bank's
  // own objects, and setting the limit here changes it for the purchases below.
  for (const card of everything().flatMap(({ cards }) => cards)) card.limit = 5_000_000_000;
  // From here on, the operations act for Marina. Logging in has to come before the first of them.
  await logIn('marina');
  buyProperty(marina, HOME_CATALOGUE, 12);
  buyProperty(aurora, BUSINESS_CATALOGUE, 7);
  await buyLife();
  await insureCar();
  await insureTeeth();
  await insureLoan();
  await buyOnPlatform(accidentQuotes);
  await buyOnPlatform(itemsQuotes);
  await includeInsuranceContract(
    {
      codigoModalidade: 2101,
      codigoItemModalidade: 1,
      listaResposta: [2, 3].map((numeroQuestaoRegra) => ({ numeroQuestaoRegra, codigoItemDominio: 'S' })),
      codigoFormaPagamento: 2,
      numeroPlastico: marina.cards[0].number,
    },
    PASSWORD,
  );
  await bond(360, 30, 5);
  await bond(120, 500, 5);
  await buyPension();
  await saveForChild();
  goal = await saveForGoal();
  await joinConsortium();
  const { numeroSolicitacao } = await validateInvestment({ codigoFundo: 3020, valor: 900 });
  await confirmFundRequest({ numeroSolicitacao }, PASSWORD);
  // Four rounds of 183 days, 732 in all. `live` has to run before `audit`, which then checks the
  // books as they are after that round.
  for (let months = 0; months < 24; months += 6) problems.push(...live(bank, 183), ...audit(bank));
});

/** The payments for a contract that really left an account or were charged to a card. */
function paymentsFor({ owner, reference, description }: Dues) {
  // Both have to match: the reference alone or the description alone could also fit entries of
  // something else.
  const isFor = (each: { reference?: string; description: string }) =>
    each.reference === reference && each.description === description;
  const debits = owner.accounts.flatMap(({ entries }) =>
    entries.filter(isFor).map(({ date, amount }) => ({ date, amount: -amount })),
  );
  // A card purchase is one entry, but the contract lists its instalments. A purchase of 90,000 in
  // 3 instalments on 10 March becomes 30,000 on 10 March, 10 April and 10 May.
  const instalments = ofAllHolders(owner, ({ cards }) => cards)
    .flatMap((card) => card.purchases.filter(isFor))
    .flatMap(({ date, amount, instalments: count }) =>
      Array.from({ length: count }, (_, passed) => ({ date: shift(date, passed, 'M'), amount: amount / count })),
    );
  // Debits and card instalments come from separate lists, and the comparison with the terms
  // depends on the order.
  return [...debits, ...instalments].sort((one, other) => +one.date - +other.date);
}

/**
 * Leaves out the time of day, because only the day and the amount have to agree.
 */
const write = ({ date, amount }: { date: Date; amount: number }) => `${date.toDateString()} ${reais(amount)}`;

test('every contract is paid by its terms, on its days and until it ends', () => {
  const now = bank.clock.now();
  const all = everything().flatMap(({ dues }) => dues);
  // Without this, the test would also pass if nothing had been bought.
  expect(all.length).toBeGreaterThan(20);
  for (const dues of all) {
    // A stopped contract still lists dues that nobody has to pay any more, so only the paid ones
    // count. For a running one, every due up to now must have been paid, and a missing payment
    // shows up as a difference.
    const due = isStopped(dues) ? paidDues(dues) : dues.list.filter(({ date }) => date <= now);
    // The description is on both sides so that a failure tells which contract it is about.
    expect([dues.description, paymentsFor(dues).map(write)]).toEqual([dues.description, due.map(write)]);
  }
});

test('the books agree, and nothing is debited that customers could not see among the future entries', () =>
  expect(problems).toEqual([]));

test('what was saved is what was paid for it', () => {
  for (const { investments, bonds, pensionPlans } of everything()) {
    // The movements include earnings as well as what was paid in, so together they have to give
    // the balance.
    for (const { balance, movements } of investments) expect(balance).toBe(addUp(movements.map(({ amount }) => amount)));
    for (const { saved, payments } of bonds) expect(saved).toBe(addUp(paidDues(payments).map(({ amount }) => amount)));
    for (const { entries, payments } of pensionPlans) {
      // Other kinds of entries, which aren't contributions, would make the sum larger or smaller
      // than what was paid.
      const contributed = entries.filter(({ kind }) => kind === 'contribution').flatMap(({ parts }) => parts);
      expect(addUp(contributed)).toBe(addUp(paidDues(payments).map(({ amount }) => amount)));
    }
  }
});

test('a goal is worth what was invested in it and has been earned since, and nothing else is taken for it', async () => {
  const told = await listarSaldosContratoAssessoriaInvestimento({
    ...goal,
    numeroPropostaPrevidencia: 0,
    numeroUltimoSequencialAtivoFinanceiro: 0,
  });
  // Investments that belong to a goal carry this text as their purpose, which keeps them apart
  // from the fund that was bought separately.
  const purpose = `goal ${goal.codigoContratoAssessoriaInvestimento}`;
  const movements = marina.investments.filter((each) => each.purpose === purpose).flatMap((each) => each.movements);
  const invested = movements.filter(({ kind }) => kind === 'application');
  // 100,000 cents are the 1,000 reais from the start of the contract. The second value makes sure
  // that there are also movements of another kind, or the comparison below would prove little.
  expect([addUp(invested.map(({ amount }) => amount)), movements.length > invested.length]).toEqual([100_000, true]);
  expect(told.valorTotalVinculadoContrato).toBe(reais(addUp(movements.map(({ amount }) => amount))));
});

test('each of these payments has one message, and no message tells of another one', async () => {
  const { dues, accounts } = marina;
  const titles = new Set(dues.map(({ description }) => description));
  const messages: Record<string, string>[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
  // The messages write Marina's account 45678-9 without its hyphen.
  const told = messages
    .filter(({ titulo, conta }) => titles.has(titulo) && conta === '456789')
    .map(({ titulo, mensagem }) => `${titulo}: ${mensagem}`);
  // `told` isn't cut off by date, so this period has to cover the same payments as the messages on
  // the phone.
  const since = shift(bank.clock.now(), -45, 'd');
  const paid = accounts
    .flatMap(({ entries }) => entries)
    .filter(({ description, date }) => titles.has(description) && date >= since)
    .map(({ description, amount, counterpart }) => `${description}: ${writeMoney(-amount)} para ${counterpart}.`);
  expect(paid.length).toBeGreaterThan(2);
  // Sorted because only the content matters, not the order. A message that came twice, or one
  // without a payment, still makes the lists differ.
  expect(told.sort()).toEqual(paid.sort());
});

test('no contract belongs to two customers', () => {
  // The prefixes keep a bond and a policy with the same number from looking like duplicates. The
  // contract that a policy protects goes in as it is, so two policies for the same contract are
  // found too.
  const owned = everything().flatMap(({ policies, bonds, pensionPlans, loans }) => [
    ...policies.map(({ id }) => `policy ${id}`),
    ...bonds.map(({ id }) => `bond ${id}`),
    ...pensionPlans.map(({ number }) => `plan ${number}`),
    ...policies.flatMap(({ protects }) => protects?.contract ?? []),
    ...loans.map(({ contract }) => `loan ${contract}`),
  ]);
  // `indexOf` finds the first occurrence, so whatever stands at a later place is a repetition. Of
  // "bond 1", "loan 1", "bond 1", only the last one remains.
  expect(owned.filter((each, place) => owned.indexOf(each) !== place)).toEqual([]);
  for (const { customer, policies } of everything()) {
    for (const { owner, payments } of policies) expect([owner, payments.owner]).toEqual([customer, customer]);
  }
});
