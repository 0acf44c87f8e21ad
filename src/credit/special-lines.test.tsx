/*
 * Walks through the special credit lines as a customer would, from the first screen to the
 * contract, against a sandbox bank. A test enters as one of three sample customers, goes on with
 * the shared steps for amount, instalments and signature, and then looks at the customer's loans,
 * accounts and routes in the sandbox itself. Where a request has to fail or answer differently,
 * the gateway is told so before the press that sends it. Amounts are typed in reais but compared
 * in cents.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import '@/bundles/qel-central-credito-pf-qelapp';
import { AnalyticsCentral } from '@/core/analytics';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { FeatureFlag } from '@/core/features';
import { prepareStage, press, routes, see, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { type Customer, freeOf, type Loan, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { clausesOf } from './authorisation/sandbox';
import { includeProposal } from './contracting/back-end/operations';
import { listBanks } from './destination/operations';
import { consultarComprovantesFgtsTeto } from './fgts/operations';
import { getCreditLinesForClient } from './lines/operations';
import { getCompanyInfo, hire, simulateDeadlines } from './modalities/operations';
import { menu, SAMPLE_SELLER } from './modalities/sandbox';
import * as payroll from './payroll/operations';
import { consultPermissionShareData } from './shared/operations';
import { authorise, enterCredit, nameAccount, signContract } from './testing';

defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0, so this is 10 January 2027 at noon. The years expected in the FGTS tests
// depend on it.
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// The gateway belongs to one bank, so both are made anew together. Loans, signed clauses and
// replaced answers of one test don't reach the next.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

const AMOUNT = 'CentralCreditAccountHolderNewLoan';
/**
 * The login is handed over as a function, so it runs inside `enterCredit`. The result is the
 * sandbox's customer, whose loans and accounts the tests read afterwards.
 */
const enter = (who: 'marina' | 'bento' | 'rafael', route?: string, params?: object) =>
  enterCredit(() => sandbox.logIn(who), route, params);
/**
 * The cast hides that there may be no loan yet, so this is for use after a contract has been
 * concluded.
 */
const newest = ({ loans }: Customer) => loans.at(-1) as Loan;
/**
 * The last route is the one on top. Navigation takes a moment, which is why the name is waited
 * for.
 */
const isOn = (name: string) => waitFor(() => expect(routes().at(-1)?.name).toBe(name));

async function ask(amount: string) {
  await type('Valor do empréstimo', amount);
  await press('Simular');
}
/**
 * The start is anchored, so that a count of 8 can't match the row "48 x de".
 */
async function take(count: number) {
  await press(new RegExp(`^${count} x de`));
  await press('Continuar');
}
async function conclude() {
  await authorise();
  await signContract();
  await see('Empréstimo contratado');
}

describe('payroll', () => {
  const ofPayroll = { creditLineCodeToFilterOffers: 2882 };
  const CONSENT = 'Autorizo o Kov a consultar e reservar a minha margem.';

  test('without an account: consent to the INSS, an account elsewhere, and a code by SMS', async () => {
    const rafael = await enter('rafael', AMOUNT, { creditLineCodeToFilterOffers: 2880 });
    await ask('4.000,00');
    await see('Termo de autorização');
    await press('Continuar');
    await see('Precisamos acessar suas informações do INSS.');
    await press(/^OK$/i);
    await press('Autorizo o Kov a consultar os dados no INSS.');

    // Only the institute's own "no" is told as one.
    const refusals = [
      [answering(422), /Tente novamente mais tarde/],
      [answering(200, { indicadorSolicitacaoRegistradoInstNacSeguridadeSocial: 'N' }), /essa espécie de benefício/],
    ] as const;
    // Both answers leave the customer on the same step, so "Continuar" can be pressed again for
    // the next one. The 422 is told as a passing error, while a 200 with "N" is the institute's
    // refusal.
    for (const [answer, told] of refusals) {
      gateway.at(payroll.registerINSSAuthorizationNC, answer);
      await press('Continuar');
      await see(told);
      await press(/^OK$/i);
    }
    // Without an answer, the replacement is taken away and the sandbox replies itself again.
    gateway.at(payroll.registerINSSAuthorizationNC);
    await press('Continuar');
    await take(48);

    await see('Onde você quer receber?');
    await press('Continuar');
    await see('É necessário escolher um banco antes de continuar.');
    await press('Poupança');
    await nameAccount();
    // Choosing the kind of account and filling it in hasn't asked for the list of banks yet. The
    // bank's name is expected after the next press.
    expect(gateway.sent(listBanks)).toBe(0);
    await press('Aceitar e continuar');
    await see('ITAU UNIBANCO S.A.');
    await press(/^Contratar R\$/);
    await type(/^Código de validação/, '112233');
    await press(/^Confirmar$/i);
    await isOn('INSSResultNonAccountHolder');
    await see(/tenha mais chances de novos limites/);
    // 4.000,00 typed is 400_000 cents, and the count is the 48 instalments taken before.
    expect(newest(rafael)).toMatchObject({ amount: 400_000, count: 48 });
  });

  // The same steps with two declarations of health: the healthy customer goes on with the
  // insurance, and the ill one has to drop it and lands on another screen.
  test.each([
    ['Declaro que estou em boas condições de saúde', 'CentralCreditSimulateLoanMPDG'],
    [/^Tenho uma doença/, 'CentralCreditAccountHolderDebitAuthorizationCloud'],
  ])('a federal servant who says "%s" comes to %s', async (declaration, route) => {
    await enter('marina', AMOUNT, ofPayroll);
    await ask('8.000,00');
    await press('Consignado Servidor Federal');
    await press(CONSENT);
    await press('Continuar');
    await take(48);
    await press('Proteção Essencial');
    await press(declaration);
    await press('Continuar com seguro');
    // The declaration of an illness is the row written as a pattern, so its type tells the two
    // cases apart. A further row written as a pattern would take this branch as well.
    if (declaration instanceof RegExp) {
      await see('Não podemos incluir o seguro');
      await press('Continuar sem seguro');
    }
    await isOn(route);
  });

  test('the army is asked once and waited for, and insures no long term', async () => {
    await enter('bento', AMOUNT, ofPayroll);
    // Just the question whether the army has agreed fails. The request for the authorisation
    // itself still reaches the sandbox.
    gateway.at(payroll.consultCovenantAuthorization, answering(500));
    await ask('8.000,00');
    await press(CONSENT);
    await press('Continuar');
    await see(/ainda não confirmou a autorização/);
    gateway.at(payroll.consultCovenantAuthorization);
    await press('Verificar de novo');
    // With 84 instalments the next screen is the debit authorisation, with no offer of insurance
    // between. The federal servant above, with 48, is offered one.
    await take(84);
    await isOn('CentralCreditAccountHolderDebitAuthorization');
    // Checking again must repeat the question and not the registration, so one request is expected
    // after two checks.
    expect(gateway.sent(payroll.registerSCCAuthorization)).toBe(1);
  });
});

test('investments guarantee a loan once they cover it, and stay blocked while it runs', async () => {
  const marina = await enter('marina');
  await press('Crédito com garantia');
  await ask('5.000,00');
  await press('Ver parcelas');
  await take(24);
  await press('LCI Aplix');
  await press('Continuar');
  // The first investment alone doesn't cover the loan, so the customer is held on this step and
  // told how much is missing.
  await see(/^Faltam R\$.* de garantia$/);
  await press(/^Entendi$/i);
  await press('CDB Liquidez Diária');
  await press('Continuar');
  await conclude();
  await see('Ver contrato');

  const loan = newest(marina);
  // A function, because it is needed twice: while the loan runs and after it has been repaid.
  const blocked = () => marina.investments.map((investment) => investment.balance - freeOf(investment));
  // The guarantee has to cover what is financed, not the amount asked for. The first investment
  // gives 286_239 cents and the third the rest: if 510_000 were financed, that would be 223_761.
  // The second wasn't chosen and stays free.
  expect(blocked()).toEqual([286_239, 0, loan.financed - 286_239]);
  const [account] = marina.accounts;
  // The call is wrapped in a function, so that `toThrow` can catch the refusal. 100_000 cents are
  // asked for while the investment is blocked.
  expect(() => sandbox.bank.redeem({ account, product: marina.investments[0], amount: 100_000 })).toThrow(/garantia/);
  // Paying every instalment ends the loan, which must release all that was blocked.
  sandbox.bank.repay({ loan, numbers: loan.instalments.map(({ number }) => number) });
  expect(blocked()).toEqual([0, 0, 0]);
});

describe('limit transfer', () => {
  // Confirms with a password of eight digits, and waits for the success message so that the caller
  // can go on from there.
  async function transfer(amount: string) {
    await type('Valor a transferir', amount);
    await press('Transferir limite');
    await type(/^Senha de 8 dígitos/, '11223344');
    await press(/^Confirmar$/i);
    await see('Limite transferido');
  }

  test('comes after the general clauses, and the amount step then knows the higher limit', async () => {
    const marina = await enter('marina', AMOUNT, { creditLineCodeToFilterOffers: 2997 });
    await press(/^Aumentar limite$/i);
    await press('Aceitar e continuar');
    await transfer('600,00');
    gateway.at(consultPermissionShareData, answering(200, { indicadorPermissaoLinhaCredito: 'S' }));
    await press('Continuar a simulação');
    await press(/^Agora não$/i);
    await isOn(AMOUNT);
    // `\s` also matches the no-break space that currency formatting puts after "R$".
    await see(/a R\$\s12\.600,00$/);
    // One route means that the clauses and the transfer have left nothing behind to go back to.
    // The transfer of 600,00 leaves an overdraft of 400,00.
    expect([routes().length, marina.accounts[0].overdraft]).toEqual([1, 40_000]);
  });

  test('is offered by the centre to who has used up all lines', async () => {
    // The lines are asked for after the login, whose session they need. The copies differ from the
    // sandbox's lines just in the available limit, so nothing else can explain the offer.
    const { listaLinhaCredito = [] } = await sandbox.logIn('marina').then(() => getCreditLinesForClient());
    const usedUp = listaLinhaCredito.map((line) => ({ ...line, valorLimiteDisponivel: 0 }));
    gateway.at(getCreditLinesForClient, answering(200, { listaLinhaCredito: usedUp }));
    await enter('marina');
    await press(/^Aumentar limite$/i);
    await see('Você não tem limite disponível agora');
    await press(/^Aumentar limite$/i);
    await see('Cláusulas gerais do crédito');
  });

  test('a modality offers it only to who has agreed to them', async () => {
    const marina = await enter('marina', 'CdcModalitiesLine', { codeLine: 2309 });
    // Waits until the screen has loaded. Before that, the button would be missing anyway and the
    // next line would prove nothing.
    await see('Seu limite');
    expect(screen.queryByText(/^Aumentar limite$/i)).toBeNull();
    // Agrees to the clauses directly in the sandbox. The screen is then entered again, so that it
    // loads with the new state.
    clausesOf(marina).areSigned = true;
    await enter('marina', 'CdcModalitiesLine', { codeLine: 2309 });
    await press(/^Aumentar limite$/i);
    await transfer('1.000,00');
    await press('Continuar a simulação');
    await see(/^Valor do projeto, até R\$\s16\.000,00$/);
  });
});

describe('FGTS', () => {
  const FGTS = 'CentralCreditFGTSAnticipation';

  test('three years are anticipated, the fund pays them, and the ceiling takes the rest', async () => {
    // Set before the journey starts, as the error event is sent in the middle of it and checked
    // afterwards.
    const events = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEvent');
    const marina = await enter('marina', FGTS);
    await see('2029');
    await press('Continuar');
    await conclude();
    const first = newest(marina);
    // One instalment for each anticipated year, starting with the year of the fixed date.
    expect(first.instalments.map(({ due }) => due.getFullYear())).toEqual([2027, 2028, 2029]);

    await enter('marina', FGTS);
    // `see` gives back all matches. The contract's number stands once for each of the three years
    // that are already taken.
    expect(await see(first.contract)).toHaveLength(3);
    await press('Antecipar o máximo');
    await see('2036');
    await press('Continuar');
    await press('Autorizo o débito das parcelas na minha conta');
    await press('Autorizar e continuar');
    // The years 2027 to 2029 belong to the first loan, so the ceiling takes the seven from 2030 to
    // 2036.
    await see('2030 a 2036');
    await signContract();
    // The missing receipt must be told to the customer and also reported as an event. The contract
    // has been signed by then.
    gateway.at(consultarComprovantesFgtsTeto, answering(422));
    await press('Acompanhar proposta');
    await see(/Tente novamente mais tarde/);
    expect(events).toHaveBeenCalledWith('CDC_FGTS', expect.stringMatching(/^Erro ao recuperar comprovante: /), 'ON_ERROR');

    // Moves the bank's clock past the first due date, so that the instalment is settled without
    // any action of the customer.
    sandbox.bank.clock.advance(150);
    // Takes the last two entries about the FGTS, the later one first.
    const [paid, withdrawn] = marina.accounts[0].entries
      .filter(({ description }) => /FGTS/.test(description))
      .slice(-2)
      .reverse();
    // The two amounts cancel each other out: what the fund pays in goes out again for the
    // instalment, so the customer's own money isn't touched.
    expect([first.instalments[0].paid, paid.amount + withdrawn.amount]).toEqual([first.instalment, 0]);
  });

  test("tells the fund's obstacle, and stops those without an account", async () => {
    await enter('bento', FGTS);
    await see('Escolha o saque aniversário');
    await enter('rafael', FGTS);
    await press('Continuar');
    await see('Fluxo não correntista ainda não foi implementado.');
    // Still a single route: the customer without an account was stopped before the next screen.
    expect(routes()).toHaveLength(1);
  });
});

describe('modalities', () => {
  // Ends with the search and doesn't wait for its result, since the tests expect different ones.
  async function describeProject(line: string, cnpj: string) {
    await press(line);
    await press('Simular');
    await type('Valor do projeto', '10.000,00');
    await type(/^CNPJ do vendedor/, cnpj);
    await press('Buscar vendedor');
  }

  // The same journey for both ways of contracting. Each row names the operation that must have
  // been sent, which proves that the feature flag decides between them.
  test.each([
    [false, hire],
    [true, includeProposal],
  ])("renewable energy at the seller's rate, unified: %s", async (isUnified, operation) => {
    const marina = await enter('marina', 'CdcModalities');
    // Every other flag answers false, so the rows differ in this one alone.
    vi.spyOn(FeatureFlag, 'isFeatureEnabledRuleException').mockImplementation(
      (name) => isUnified && name === 'CDC_ENERGIAS_EFETIVAR_CONTRATACAO',
    );
    const before = marina.accounts[0].balance;
    await describeProject('Energia Renovável', SAMPLE_SELLER.cnpj);
    await see(SAMPLE_SELLER.name);
    await press('Ver prazos');
    await isOn('DeadlinesInsertCNPJ');
    await take(48);
    await conclude();
    await see(/todas as vantagens do Open Banking/);
    await press(/^Agora não$/i);
    await isOn('RenewableEnergySuccess');
    // The balance is the same as before the contract, so the money of this line doesn't land in
    // the customer's account. The seller's rate and a single request are checked with it.
    expect([newest(marina).monthlyRate, marina.accounts[0].balance, gateway.sent(operation)]).toEqual([1.09, before, 1]);
  });

  test("a seller who has sent the customer isn't typed, and has terms of its own", async () => {
    // The menu's first entry already carries the seller in its parameters, so no CNPJ is typed
    // before the search.
    const [{ screen, params }] = menu;
    await enter('marina', screen, params);
    await press('Simular');
    await type('Valor do projeto', '10.000,00');
    await press('Buscar vendedor');
    await press('Ver prazos');
    await isOn('DeadlinesWithCNPJ');
    await see('1,09% a.m.');
  });

  test('another CNPJ is looked up anew, and who goes on without one keeps the amount', async () => {
    await enter('marina', 'CdcModalities');
    await describeProject('Energia Renovável', SAMPLE_SELLER.cnpj);
    await see(SAMPLE_SELLER.name);
    await type(/^CNPJ do vendedor/, '11222333000181');
    await press('Buscar vendedor');
    await see(/não tem convênio/);
    // A seller without an agreement must stop the journey before any terms are simulated, even
    // though an earlier search had found one.
    expect(gateway.sent(simulateDeadlines)).toBe(0);
    await press('Simular sem CNPJ');
    await press('Ver prazos');
    await isOn('DeadlinesWithoutCNPJ');
    await see(/^R\$\s10\.000,00 ·/);
    // Without a seller the rate is 1,39% a month, not the 1,09% that the seller's terms give in
    // the test above. The amount typed at the start is kept.
    await see('1,39% a.m.');
  });

  test("a newer line goes on without the company's name", async () => {
    const marina = await enter('marina', 'CdcModalities');
    // A success without a body: the request itself works, but there is no company name in it. The
    // customer reads the error and goes on with the name from the agreement.
    gateway.at(getCompanyInfo, answering(200));
    await describeProject('Crédito Reforma', SAMPLE_SELLER.cnpj);
    await see(/Erro ao consultar atributos da empresa/);
    await press(/^OK$/i);
    await see(SAMPLE_SELLER.nomeConvenio);
    await press('Ver prazos');
    await take(36);
    await conclude();
    expect(newest(marina)).toMatchObject({ line: { code: 2311 }, monthlyRate: 1.59 });
  });
});

test('the calculator tells what a debt would cost here', async () => {
  await enter('rafael', 'CdcCalculator');
  await type(/^Saldo devedor/, '1.000,00');
  // Zero is just below the allowed range and must be refused with a message. The next try uses 1,
  // the smallest count allowed.
  await type(/^Quantidade de parcelas/, '0');
  await press('Calcular');
  await see('Escolha de 1 a 96 parcelas.');
  await type(/^Quantidade de parcelas/, '1');
  await press('Calcular');
  // For 1.000,00 over one instalment the cost is 18,90, which is 1,89%.
  await see(/^1 x de R\$\s1\.018,90$/);
});
