import { beforeAll, expect, test } from 'vitest';
import { shift } from '@/core/date/shift';
import {
  addUp,
  audit,
  type Customer,
  debtOf,
  isRunning,
  type Loan,
  quote,
  RURAL_LINE,
  reais,
  startSandbox,
  type Unsigned,
  wireDay,
} from '@/sandbox';
import { clausesOf } from './authorisation/sandbox';
import { insertAdhesion, validateAdhesion } from './consortium/operations';
import { contract } from './contracting/back-end/sandbox';
import { CreditLineCodes as Line, PayrollCovenants } from './lines/codes';
import { registerMPDGAuthorization } from './payroll/operations';
import { includeCreditAnalysis } from './real-estate/analysis/operations';
import { faseList, stateList } from './real-estate/constants';
import { listHomes } from './real-estate/homes/operations';
import { proposalsOf as homeProposalsOf, setPhase } from './real-estate/register/sandbox';
import { sendProposal } from './real-estate/sending/operations';
import { ProposalState } from './rural/codes';
import { premiumOf, ruralCreditOf, contract as signRural, termsOf, termsOfRelease } from './rural/register/sandbox';
import { requestCredit, requestSimulationCredit } from './rural/simulation/operations';
import { DisplayStep, InsuranceAction } from './rural-release/codes';
import { listarDespesasSolicitacaoLiberacao } from './rural-release/operations';
import { addRelease, FEE, openInstalments, signRelease, usualDestination } from './rural-release/register/sandbox';
import { requestContractProposalStatement } from './signing/operations';
import { ProposalStatus } from './vehicles/constants';
import { findProposal as findVehicleProposal } from './vehicles/follow-up/sandbox';
import { postContract, postProposal } from './vehicles/operations';
import * as giro from './working-capital/operations';

const { bank, logIn } = startSandbox();
const { marina, bento, sebastiao, aurora } = bank.customers;

/** Two years after each kind of credit has been contracted. */
const made: Record<string, Loan> = {};
const newest = ({ loans }: Customer) => loans[loans.length - 1];

async function borrow(name: string, customer: Customer, body: object) {
  await contract({ bank, customer, body: { valorSolicitado: 1_000, quantidadeParcela: 12, diaVencimento: 15, ...body } });
  made[name] = newest(customer);
}

async function buyHome() {
  const [proposal] = homeProposalsOf(marina);
  const { HIRING: _, CREDIT_ANALYSIS: __, ...others } = faseList;
  for (const phase of Object.values(others)) setPhase(proposal, phase, stateList.COMPLETED);
  const proposalNumber = String(proposal.number);
  await includeCreditAnalysis({ proposalNumber, simulation: '', day: 15, addExpenses: false, expenses: 0, otherBanks: false });
  bank.clock.advance(1);
  await sendProposal({ numeroProposta: proposalNumber });
  bank.clock.advance(1);
  bank.signOrder(marina, marina.unsigned[0], marina.users[0]);
  bank.clock.advance(1);
  made.home = newest(marina);
}

/** Signs a proposal with a financed insurance, and asks for the first part of the money, with an insurance of the debt. */
function farm() {
  const [proposal] = ruralCreditOf(bank, sebastiao).proposals;
  proposal.insurances = [
    { number: 1, code: 51, name: 'Seguro agrícola', part: 28, isFinanced: true },
    { number: 2, code: 61, name: 'Kov Seguro de Vida Produtor', part: 9, isFinanced: false },
  ];
  const operation = signRural(bank, sebastiao, proposal);
  const destinations = openInstalments(bank, operation).map((instalment) => ({
    instalment: instalment.number,
    destination: usualDestination(sebastiao, operation, instalment),
  }));
  const insurance = [InsuranceAction.RENEGOTIATION_REQUESTED_ACTION_VALUE];
  signRelease(bank, sebastiao, addRelease(bank, sebastiao, operation, { destinations, step: DisplayStep.SIGNATURE, insurance }));
  bank.clock.advance(1);
  made.rural = newest(sebastiao);
}

/** A used car whose documents have already been checked. */
async function buyCar() {
  const vehicle = { category: '1', yearManufacture: '2019', modelYear: '2019', manufacture: '1', model: '1', uf: '1' };
  const firstDueDate = wireDay(shift(bank.clock.now(), 40, 'd'));
  const wish = { isNewVehicle: false, vehicleValue: 50_000, financingValue: 30_000, firstDueDate, monthsJumps: [] };
  const debits = { usesOverdraft: false, paysOverdue: false };
  const asked = { ...wish, vehicle, debits, simulationNumber: 1, installmentAmount: 12 };
  const { proposalNumber } = await postProposal(asked, '11223344');
  const proposal = findVehicleProposal(marina, proposalNumber);
  proposal.details.statusProposal = ProposalStatus.READY;
  const { installment } = proposal.details;
  await postContract({ proposalNumber, installmentValue: installment.value }, '11223344');
  made.car = newest(marina);
}

async function fundCompany() {
  await logIn('aurora');
  const firstDue = wireDay(shift(bank.clock.now(), 45, 'd'));
  const schedule = { dataPrimeiroParcelaReposicao: firstDue, quantidadeParcelaReposicao: 12, codigoPeriodicidadeReposicao: 3 };
  const offer = await giro.getOffer({ codigoLinhaCredito: Line.CAPITAL_DE_GIRO });
  const { numeroProposta, numeroPropostaIntencao: numeroIntencaoNegocio, valorMinimo = 0 } = offer.accountHabilitation;
  const { numeroSimulacaoCredito } = await giro.simulateContracting({
    ...schedule,
    codigoSistemaReposicao: offer.businessCondition.listaCondicaoNegocial[0].codigoSistemaReposicao,
    codigoTipoTaxa: offer.businessCondition.listaTipoTaxa[0].codigoTipoTaxa,
    valorPretendido: valorMinimo,
    numeroSequencialSimulacaoGarantia: 0,
  });
  await giro.requestContractingExternalCannel({
    numeroIntencaoNegocio,
    numeroProposta,
    codigoSimulacaoCredito: numeroSimulacaoCredito,
    codigoLinhaCredito: Line.CAPITAL_DE_GIRO,
    codigoParceiroOrigem: 0,
    codigoInstituicaoFinanceira: 0,
    valorReferencia: valorMinimo,
    quantidadeCondicaoEspecial: 0,
    listaCondicaoEspecial: [],
  });
  await giro.acceptPreTerm();
  const { numeroOperacaoPendente } = await giro.listSignPendingNumber({ numeroProposta });
  await giro.confirmContracting({ numeroProposta, numeroOperacaoPendente }, '112233');
  made['working capital'] = newest(aurora);
}

async function joinConsortium() {
  const group = { codigoGrupo: 4112, codigoBem: 904 };
  const health = { indicadorSeguro: 'S', indicadorPortadorDoenca: 'N', indicadorTratamentoSaude: 'N' };
  const { valorParcelaInicio } = await validateAdhesion({ ...group, ...health });
  await insertAdhesion({ ...group, ...health, valorParcelaInicio }, '112233');
}

beforeAll(async () => {
  for (const customer of Object.values(bank.customers)) {
    for (const to of customer.accounts) {
      bank.move({ to, amount: 5_000_000_000, currency: to.currency, description: 'Depósito' });
    }
    clausesOf(customer).areSigned = true;
  }
  await logIn('marina');
  await registerMPDGAuthorization();
  await borrow('personal', marina, { codigoLinhaCredito: Line.CREDITO_AUTOMATICO });
  await borrow('of another day', bento, { codigoLinhaCredito: 2991, diaVencimento: 8 });
  const numeroConvenio = PayrollCovenants.CREDITO_CONSIGNADO_MPDG;
  await borrow('payroll', marina, { codigoLinhaCredito: Line.CREDITO_CONSIGNADO, numeroConvenio, valorSolicitado: 7_000 });
  await borrow('fgts', marina, { codigoLinhaCredito: Line.ANTECIPE, valorSolicitado: 1_000, quantidadeParcela: 2 });
  await borrow('tax refund', marina, { codigoLinhaCredito: Line.ANTECIPE_IRPF, quantidadeParcela: 1 });
  await borrow('solar energy', marina, { codigoLinhaCredito: Line.CREDITO_ENERGIA_RENOVAVEL });
  const listaOperacaoRenegociado = [{ numeroContratoOperacao: marina.loans[0].contract }];
  const valorSolicitado = debtOf(marina.loans[0], bank.clock.now()) / 100;
  await borrow('renewal', marina, { codigoLinhaCredito: Line.RENOVACAO, valorSolicitado, listaOperacaoRenegociado });
  await buyHome();
  await buyCar();
  await joinConsortium();
  farm();
  await fundCompany();
  bank.clock.advance(731);
});

const debitsOf = ({ contract: reference, owner }: Loan) =>
  owner.accounts.flatMap(({ entries }) => entries).filter((entry) => entry.reference === reference && entry.amount < 0);

test('the books agree', () => expect(audit(bank)).toEqual([]));

const hasCome = (day: Date) => day <= bank.clock.now();

test('every contract is paid by its terms, on its days and until it ends', () => {
  const all = Object.values(bank.customers).flatMap(({ loans }) => loans);
  expect(all).toEqual(expect.arrayContaining(Object.values(made)));
  for (const loan of all) {
    if (loan.endedAs) continue;
    const { dues, instalment } = quote(loan, loan.date);
    const due = dues.filter(hasCome);
    const isDebited = loan.account && !loan.deduction;
    const debited = debitsOf(loan).map(({ date, amount }) => `${date.toDateString()} ${amount}`);
    const wanted = isDebited ? due.map((day) => `${day.toDateString()} ${-instalment}`) : [];
    expect([loan.line.name, debited]).toEqual([loan.line.name, wanted]);
    if (!isDebited && !loan.deduction) continue;
    expect([loan.line.name, isRunning(loan)]).toEqual([loan.line.name, due.length < loan.count]);
  }
});

test('what an employer deducts for a loan is missing from the salaries', () => {
  const salaries = marina.accounts[0].entries.filter(
    ({ description, date }) => description === 'Salário' && date > bank.startedOn,
  );
  const paid = addUp(made.payroll.instalments.map(({ paid = 0 }) => paid));
  expect([paid > 700_000, addUp(salaries.map(({ amount }) => 842_000 - amount))]).toEqual([true, paid]);
});

test('what was signed is what is owed: the day, the rate, the insurance and the home', () => {
  const days = made.home.instalments.map(({ due }) => due.getDate());
  expect(new Set(days)).toEqual(new Set([15]));
  const [proposal] = homeProposalsOf(marina);
  expect(made.home.purchase?.value).toBe(proposal.simulation.propertyValue);
  const { loan, insurances = [], item, size } = ruralCreditOf(bank, sebastiao).operations[0];
  // The crop is insured, and so is the debt.
  const [cover] = sebastiao.policies.filter(({ protects }) => protects === made.rural);
  expect(made.rural).toMatchObject({ ...loan, premium: premiumOf({ item, size }, insurances[0]) + cover.premiums[0] });
  const crop = sebastiao.policies.find(({ plan }) => plan.startsWith(insurances[0].name));
  expect(crop?.coverages.map(({ name }) => name)).toEqual(['Seca, granizo e geada', 'Replantio']);
  const life = sebastiao.policies.find(({ plan }) => plan === insurances[1].name);
  expect([crop?.group, life?.group, life?.beneficiaries]).toEqual(['rural', 'vida', [expect.anything()]]);
  expect(Number(crop?.ends)).toBeGreaterThanOrEqual(Number(made.rural.instalments.at(-1)?.due));
});

test('nothing belongs to two customers', async () => {
  const owned: string[] = [];
  for (const name of ['marina', 'bento', 'otavio', 'rafael'] as const) {
    const { loans } = await logIn(name);
    const { listaImoveis = [] } = await listHomes();
    owned.push(
      ...loans.map(({ contract: number }) => number),
      ...listaImoveis.map(({ nomeEmpreendimento }) => nomeEmpreendimento),
    );
  }
  expect(owned.length).toBeGreaterThan(10);
  expect(new Set(owned).size).toBe(owned.length);
});

test('a consortium is paid monthly, at the price of its contract', () => {
  const [payments] = marina.quotas.filter(({ group }) => group === 4112).map((quota) => quota.payments);
  const paid = marina.accounts[0].entries.filter(({ reference }) => reference === payments.reference);
  expect(paid.map(({ amount }) => -amount)).toEqual(payments.list.slice(0, 25).map(({ amount }) => amount));
});

test('whoever pays the interest before the first instalment of a rural loan owes what was simulated', async () => {
  const { bank: other, logIn } = startSandbox();
  const farmer = await logIn('dalva');
  const { clock } = other;
  const conditions = {
    codigoDestinacaoCredito: 1,
    codigoItemFinanciavel: 101,
    numeroSequencialEmpreendimento: 1,
    codigoEspecieGarantia: 1,
    codigoEstadoObjeto: 1,
    valorItemFinanciavel: 60_000,
    codigoMunicipioIBGE: 5_218_805,
    codigoMunicipioKov: 9571,
    codigoLinhaCredito: 11,
    valorFinanciado: 60_000,
    codigoPeriodicidadeReposicao: 3,
    indicadorPagamentoEncargoCarencia: 'S' as const,
    quantidadeParcelaReposicao: 2,
    dataPrimeiraParcela: wireDay(shift(clock.now(), 12, 'M')),
  };
  const { valorParcela, valorEncargoCarencia, valorTotal } = await requestSimulationCredit(conditions);
  await requestCredit({ ...conditions, telefoneContato: farmer.phone });
  const [proposal] = ruralCreditOf(other, farmer).proposals;
  const line = { code: RURAL_LINE, name: 'Custeio' };
  const { instalments } = other.lend({ ...termsOf(proposal, clock.now()), owner: farmer, account: farmer.accounts[0], line });
  const amounts = instalments.map(({ amount }) => reais(amount));
  expect(amounts).toEqual([valorEncargoCarencia, valorParcela, valorParcela]);
  expect(reais(instalments.reduce((sum, { amount }) => sum + amount, 0))).toBe(valorTotal);
  expect(valorEncargoCarencia).toBeGreaterThan(4_000);
});

test('the interest before the first instalment of a rural contract is only paid apart until then', async () => {
  const { bank: other, logIn } = startSandbox();
  const farmer = await logIn('sebastiao');
  const today = other.clock.now();
  const [proposal] = ruralCreditOf(other, farmer).proposals;
  const loan = { count: 2, every: 12, monthlyRate: 1, paysGrace: true };
  const operation = signRural(other, farmer, Object.assign(proposal, { due: shift(today, 12, 'M'), loan }));
  const graceAfter = (months: number) => {
    const day = shift(today, months, 'M');
    return quote(termsOfRelease(operation, 1_000_000, day), day).grace !== undefined;
  };
  expect([graceAfter(1), graceAfter(14)]).toEqual([true, false]);
});

test('an insurance that is not part of a rural loan is one of its expenses, and begins once there is money for it', async () => {
  const { bank: other, logIn } = startSandbox();
  const farmer = await logIn('sebastiao');
  const [account] = farmer.accounts;
  const [proposal] = ruralCreditOf(other, farmer).proposals;
  proposal.insurances = [{ number: 3, code: 51, name: 'Seguro agrícola', part: 1_200, isFinanced: false }];
  const operation = signRural(other, farmer, proposal);
  const [instalment] = openInstalments(other, operation);
  const destinations = [{ instalment: instalment.number, destination: usualDestination(farmer, operation, instalment) }];
  const release = addRelease(other, farmer, operation, { destinations, step: DisplayStep.SIGNATURE });
  const expenses = async () =>
    (await listarDespesasSolicitacaoLiberacao({ numeroSolicitacaoLiberacao: release.number }))?.despesasSolicitacaoLiberacao;
  const before = await expenses();
  expect(JSON.stringify(before)).toContain('Seguro agrícola');
  signRelease(other, farmer, release);
  expect(await expenses()).toEqual(before);
  const covers = () => farmer.policies.filter(({ plan }) => plan === 'Seguro agrícola, milho').length;
  other.clock.advance(3);
  expect(covers()).toBe(0);
  other.move({ to: account, amount: 50_000_000, description: 'Depósito' });
  other.clock.advance(3);
  expect([covers(), account.entries.filter(({ description }) => description === 'Seguro agrícola').length]).toEqual([1, 1]);
});

test('while an instalment of a rural contract is overdue, nothing more of it is released', async () => {
  const { bank: other, logIn } = startSandbox();
  const farmer = await logIn('sebastiao');
  const [from] = farmer.accounts;
  const [proposal] = ruralCreditOf(other, farmer).proposals;
  const { now } = other.clock;
  const operation = signRural(
    other,
    farmer,
    Object.assign(proposal, { due: shift(now(), 1, 'M'), loan: { count: 3, every: 6, monthlyRate: 1 } }),
  );
  const release = () => {
    const [instalment] = openInstalments(other, operation);
    const destinations = [{ instalment: instalment.number, destination: usualDestination(farmer, operation, instalment) }];
    signRelease(other, farmer, addRelease(other, farmer, operation, { destinations, step: DisplayStep.SIGNATURE }));
    other.clock.advance(1);
  };
  release();
  // The farmer hasn't earned it.
  expect(from.entries.at(-2)).toMatchObject({ description: 'Crédito rural', meaning: 'loan' });
  for (const { to, cancel } of [...from.scheduled]) if (to === from) cancel();
  other.move({ from, amount: from.balance, description: 'Trator' });
  other.clock.advance(35);
  expect(release).toThrow('tem uma parcela vencida');
  other.move({ to: from, amount: 10_000_000, description: 'Depósito' });
  other.clock.advance(1);
  release();
});

test('a rural contract that is signed weeks after the bank has offered it is due on the day that it names', async () => {
  const { bank: other, logIn } = startSandbox();
  const farmer = await logIn('sebastiao');
  const { proposals, operations } = ruralCreditOf(other, farmer);
  const { number: numeroProposta } = proposals.find(({ state }) => state === ProposalState.CONTRACT_READY) ?? proposals[0];
  other.clock.advance(60);
  const { dataVencimentoPrimeiroParcela } = await requestContractProposalStatement({ numeroProposta });
  const order = farmer.unsigned.find(({ credit }) => credit?.numeroProposta === numeroProposta) as Unsigned;
  other.signOrder(farmer, order, farmer.users[0]);
  expect(wireDay(operations[0].due)).toBe(dataVencimentoPrimeiroParcela);
});

test('farmers without money can get all of a rural instalment, also the last few reais', async () => {
  const { bank: other, logIn } = startSandbox();
  const farmer = await logIn('sebastiao');
  const [operation] = ruralCreditOf(other, farmer).operations;
  const [from] = farmer.accounts;
  other.move({ from, amount: from.balance + from.overdraft, description: 'Trator' });
  const left = () => openInstalments(other, operation).map(({ amount, released }) => amount - released);
  const release = (change: (amount: number) => number) => {
    const [instalment] = openInstalments(other, operation);
    const usual = usualDestination(farmer, operation, instalment);
    const destination = { ...usual, valorDestinacaoCredito: change(usual.valorDestinacaoCredito) };
    const asked = { destinations: [{ instalment: instalment.number, destination }], step: DisplayStep.SIGNATURE };
    signRelease(other, farmer, addRelease(other, farmer, operation, asked));
    other.clock.advance(1);
  };
  release((amount) => amount - 50);
  expect(left()).toEqual([5_000]);
  release((amount) => amount);
  expect(left()).toEqual([]);
  expect(from.entries.filter(({ amount }) => amount === -FEE)).toHaveLength(2);
});
