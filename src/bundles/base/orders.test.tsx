import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { requestBillSummary } from '@/cards/invoices/model/operations';
import { requestBillPaymentDebitAccount } from '@/cards/invoices/payment/operations';
import { payInvoice } from '@/cards/invoices/payment/pay';
import { KovNavigation, type Navigation, pressBack } from '@/core/navigation';
import { type Cents, Money } from '@/core/text';
import { KovUser, keepSecret } from '@/core/user';
import { insertAdhesion, validateAdhesion } from '@/credit/consortium/operations';
import { includeProposal } from '@/credit/contracting/back-end/operations';
import { hireWithPassword } from '@/credit/contracting/confirmation/hire';
import { borrowingOf as loanOf } from '@/credit/contracting/draft';
import { purposes } from '@/credit/real-estate/fgts/draft';
import { fgtsFlow } from '@/credit/real-estate/fgts/flow';
import { requestProposal } from '@/credit/real-estate/fgts/operations';
import { newRepayment } from '@/credit/repayment/draft';
import { payLoan } from '@/credit/repayment/operations';
import { pay } from '@/credit/repayment/pay';
import { simulationFlow } from '@/credit/rural/simulation/flow';
import { requestCredit } from '@/credit/rural/simulation/operations';
import { includeChooseDebitDayRequest } from '@/insurance/auto/operations';
import { autoSale } from '@/insurance/auto/product';
import { efetivarResgateParcial } from '@/insurance/bonds/operations';
import { hire } from '@/insurance/quote/hiring/hire';
import { confirmTransfer } from '@/international/accounts-abroad/transfers/confirmation/confirmTransfer';
import { confirmaTransferencia } from '@/international/accounts-abroad/transfers/operations';
import { sendFlow } from '@/international/exchange/send/flow';
import { confirmarDossieVenda, recuperarParametrosConfirmacao } from '@/international/exchange/send/operations';
import { press, pressLabel, pushScreen, see, type } from '@/journeys/flow/testing';
import { enterHome, prepareHome } from '@/journeys/flow/testing-bundles';
import { bankDay } from '@/journeys/source/bankDay';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { transferFlow } from '@/payments/transfers/flow';
import { makeTransfer } from '@/payments/transfers/operations';
import { pixFlow } from '@/pix/payment/flow';
import { remitPayment } from '@/pix/payment/operations';
import { consultIdentifier } from '@/pix/payment/payee/consultIdentifier';
import { redeemIntoPontara } from '@/services/rewards/company-points/operations';
import { sendOrder } from '@/templates/description/operations';
import { simulatorFlow } from '@/wealth/investments/advisory/flow';
import { applyInvestment } from '@/wealth/investments/advisory/operations';
import { confirmFundRequest } from '@/wealth/investments/funds/operations';
import { signRequest } from '@/wealth/investments/funds/signRequest';
import { redeemFromGoal } from '@/wealth/investments/goals/operations';
import { redemptionFlow } from '@/wealth/investments/goals/redeem/flow';
import { createGoalDraxel, createInvestmentDraxel } from '@/wealth/investments/plan/contracts/operations';
import { investInPlan } from '@/wealth/investments/plan/invest';
import { buySuggestion, getRadar } from '@/wealth/investments/stocks/radar/operations';
import { contributionFlow } from '@/wealth/pension/contribution/flow';
import { confirmExtraContribution } from '@/wealth/pension/contribution/operations';
import { withdrawalFlow } from '@/wealth/pension/withdrawal/flow';
import { confirmWithdrawnRequest } from '@/wealth/pension/withdrawal/operations';
import { everyScreen, openLast, PASSWORD, seeSent } from './testing';

prepareHome(undefined, everyScreen);

interface Order {
  who?: 'aurora' | 'helena' | 'sebastiao';
  /** The request whose answer gets lost. */
  by: { path: string };
  /** Does what customers do, up to the button that sends the order or asks for their password in a sheet. Don't wait for the result. */
  give(amount: Cents): unknown;
}

function insure(carName: string, amount: Cents) {
  const payment = { method: { kind: 'account' }, plan: { item: {}, payments: [amount] } };
  void hire({ product: autoSale.product, draft: { carName, payment, debitDay: 1, cotacao: {} } } as never);
}

function borrow(nomeLinhaCredito: string, amount: Cents) {
  const line = { codigoLinhaCredito: 1, nomeLinhaCredito };
  const backEnd = { prepare: async () => (password: string) => includeProposal({} as never, password) };
  void hireWithPassword({ line, backEnd } as never, { title: loanOf({ line, amount }) });
}

const ORDERS: Record<string, Order> = {
  'a Pix': {
    by: remitPayment,
    async give(amount) {
      const draft = await consultIdentifier('paulo@exemplo.com.br', 'KEY');
      const source = { ...CURRENT_ACCOUNT, name: 'Conta corrente' };
      openLast('PixPaymentSummary', pixFlow, { ...draft, amount, source });
      await type(/^Senha/, PASSWORD);
      await press(/^Enviar/);
    },
  },
  'a transfer': {
    by: makeTransfer,
    async give(amount) {
      const beneficiary = { nomeFavorecido: 'Ana' };
      const checked = { amount, date: bankDay(), formParameters: {}, beneficiary, tokenTransacional: '1' };
      openLast('TransferConfirmation', transferFlow, { checked });
      await type(/^Senha/, PASSWORD);
      await press(/^Transferir/);
    },
  },
  'the payment of a card invoice': {
    by: requestBillPaymentDebitAccount,
    give(amount) {
      gateway.at(requestBillSummary, answering(200, { valorPagamentoFatura: 0 }));
      const bill = { nomeModalidade: 'Ouro', dataVencimentoFatura: '10/06/2026' };
      void payInvoice({ bill, summary: {}, amount, day: bankDay() } as never, keepSecret(PASSWORD));
    },
  },
  'a loan': { by: includeProposal, give: (amount) => borrow('Crédito Salário', amount) },
  'an extra payment on a loan': {
    by: payLoan,
    give: (amount) => void pay(newRepayment({ numberOperation: '1', codeLine: 1, amount })),
  },
  'FGTS for a home loan': {
    by: requestProposal,
    async give(amount) {
      const accountList = [{ financeValue: Money.decimal(amount) }];
      const operationData = { operationSystemNumber: '1' };
      openLast('RequestConfirmation', fgtsFlow, { option: purposes.AMORTIZE, accountList, operationData, registered: {} });
      await press(/^Usar/);
    },
  },
  'rural credit': {
    who: 'sebastiao',
    by: requestCredit,
    async give(amount) {
      const selectedFinanciableEnterprise = { textoDescricaoItem: 'Soja' };
      const conditions = { valorFinanciado: Money.reais(amount) };
      openLast('ConfirmInformationsScene', simulationFlow, { selectedFinanciableEnterprise, conditions, simulated: {} });
      await press('Pedir este crédito');
    },
  },
  'joining a consortium': {
    by: insertAdhesion,
    async give(amount) {
      gateway.at(validateAdhesion, answering(200, { valorParcelaInicio: Money.reais(amount) }));
      pushScreen('PlanSimulation', { customParam: { asset: { codigoBem: amount, textoBem: 'MOTO' }, plan: { codigoGrupo: 1 } } });
      await press('Regulamento do grupo');
      await see(/^Salvar ou compartilhar$/i);
      pressBack();
      await press(/^Li o regulamento/);
      await press('Contratar cota');
    },
  },
  'points for an employee': {
    who: 'aurora',
    by: redeemIntoPontara,
    async give(amount) {
      pushScreen('RedeemPoints', { programme: 'Pontara' });
      await press(amount === 10_000 ? /^1.000 pontos/ : /^3.000 pontos/);
      await press('Camila Rocha Pinto');
      await press('Enviar pontos');
    },
  },
  'a phone recharge': {
    by: sendOrder,
    async give(amount) {
      pushScreen('Ostrel', { partnerName: 'mobile-kov', serviceName: 'recarga-celular', entryPoint: 'menu' });
      await press('Brisa');
      await type('Celular com DDD', '61998765432');
      await press('Valor');
      await press('Outro valor');
      await type('Valor da recarga', String(amount));
      await press('Continuar');
      await press('Li e aceito as condições');
      await press(/^Pagar/);
    },
  },
  'an investment in a fund': {
    by: confirmFundRequest,
    give: (amount) => void signRequest({ does: 'invest', amount, payee: 'Fundo Azul' }, { numeroSolicitacao: 1 } as never),
  },
  'an investment from the simulator': {
    by: applyInvestment,
    async give(amount) {
      const product = { nomeAtivoFinanceiro: 'LCI', valorAplicacaoInicio: Money.reais(amount) };
      openLast('ContractingApplicationSimulatorFunc', simulatorFlow, { asked: { months: 12, suggestions: {} }, product });
      await press('Quero investir mesmo assim');
      await press(/^Investir/);
    },
  },
  'a purchase of suggested shares': {
    by: buySuggestion,
    async give(amount) {
      const [offer] = (await getRadar()).listaRecomendacoes ?? [];
      const buyDataRequest = { ...offer, numeroIdentificacao: offer.numeroRecomendacao };
      pushScreen('Buy', { buyDataRequest });
      await type('Quantidade de ações', String(amount / 100));
      await press(/^Comprar por/);
    },
  },
  'a new goal': {
    by: createInvestmentDraxel,
    give(amount) {
      gateway.at(createGoalDraxel, answering(200, { codigoContratoAssessoriaInvestimento: 1 }));
      const simulation = { investmentsTotal: Money.reais(amount), wish: {}, profile: {}, plan: { listaNivel: [] } };
      void investInPlan({ simulation, name: 'Viagem' } as never);
    },
  },
  'a redemption from a goal': {
    by: redeemFromGoal,
    async give(amount) {
      const redemptions = [{ valorResgate: Money.reais(amount), valorImposto: 0 }];
      openLast('RedeemInvestmentStepTwoScene', redemptionFlow, { goal: { nomePersonalizadoContrato: 'Viagem' }, redemptions });
      await press(/^Resgatar/);
    },
  },
  'a redemption from a bond': {
    by: efetivarResgateParcial,
    async give(amount) {
      pushScreen('ResgateParcial', { proposal: 700_101 });
      await type('Valor a resgatar', String(amount));
      await press('Crédito em conta corrente');
      await press('Continuar');
      await press('Resgatar');
    },
  },
  'a pension withdrawal': {
    by: confirmWithdrawnRequest,
    async give(amount) {
      const item = { textoMatricula: '1', textoNomePlano: 'Futuro' };
      openLast('WithdrawnConfirmation', withdrawalFlow, { item, amount, simulation: {} });
      await press(/^Resgatar/);
    },
  },
  'an extra pension contribution': {
    by: confirmExtraContribution,
    async give(amount) {
      const registration = { numeroMatricula: '1', textoNomePlano: 'Futuro' };
      openLast('ExtraContributionConfirmation', contributionFlow, { registration, amount });
      await press(/^Aportar/);
    },
  },
  'money sent abroad': {
    by: confirmarDossieVenda,
    async give(amount) {
      const terms = { valorTotalDebito: Money.reais(amount), nomeBeneficiario: 'Ana', dataPrevistaCredito: '' };
      gateway.at(recuperarParametrosConfirmacao, answering(200, terms));
      openLast('ConfirmarRemessa', sendFlow, { dossier: { numeroIdentificadorDossieCambio: amount } });
      await press(/^Enviar/);
    },
  },
  'a transfer from an account abroad': {
    who: 'helena',
    by: confirmaTransferencia,
    give(amount) {
      const transfer = { valorTotalTransferencia: Money.reais(amount), beneficiario: { nomeBeneficiario: 'Ana' } };
      void confirmTransfer(transfer as never, '112233', KovNavigation.navigation as Navigation);
    },
  },
  'car insurance': { by: includeChooseDebitDayRequest, give: (amount) => insure('Fiat Uno', amount) },
};

/** The phone's storage outlives it. */
async function restart(who: NonNullable<Order['who']> | 'marina') {
  KovUser.clear();
  await enterHome(() => sandbox.logIn(who));
}

async function seeUnknown() {
  await see(/^Ainda não sabemos se (“.+” deu certo|o Pix saiu)/);
  // A Pix has a screen that says so, everything else an alert.
  if (screen.queryByText(/^ok$/i)) await press(/^ok$/i);
}

test.each(Object.entries(ORDERS))('after a lost answer, %s is only sent again if the customer agrees', async (_, order) => {
  const { who = 'marina', by, give } = order;
  await enterHome(() => sandbox.logIn(who));
  gateway.at(by, answering(504));
  await give(Money.cents(100));
  await seeSent(by, 1);
  await seeUnknown();

  await give(Money.cents(100));
  await see('Isso talvez já tenha sido feito');
  await pressLabel('Fechar');
  await restart(who);
  await give(Money.cents(200));
  await see('Você já confirmou algo parecido');
  expect(gateway.sent(by)).toBe(1);
  await press(/mesmo assim$/);
  await seeSent(by, 2);
});

test('whoever loses a Pix and transfers to the same person is asked first, also after a restart', async () => {
  await enterHome(() => sandbox.logIn('marina'));
  gateway.at(remitPayment, answering(504));
  await ORDERS['a Pix'].give(Money.cents(100));
  await seeSent(remitPayment, 1);
  await seeUnknown();
  await restart('marina');
  // An account can have another name than a Pix key.
  await ORDERS['a transfer'].give(Money.cents(100));
  await see('Você já confirmou algo parecido');
  await press('Não fazer de novo');
  expect(gateway.sent(makeTransfer)).toBe(0);
});

const AMOUNT = Money.cents(100);

test("a second car isn't taken for the first, but the same amount from another loan is", async () => {
  await enterHome(() => sandbox.logIn('marina'));
  for (const by of [includeChooseDebitDayRequest, includeProposal]) gateway.at(by, answering(504));
  void insure('Fiat Uno', AMOUNT);
  await seeSent(includeChooseDebitDayRequest, 1);
  await seeUnknown();
  void insure('Fiat Palio', AMOUNT);
  await seeSent(includeChooseDebitDayRequest, 2);
  await seeUnknown();

  void borrow('Crédito Automático', AMOUNT);
  await seeSent(includeProposal, 1);
  await seeUnknown();
  void borrow('Crédito Salário', AMOUNT);
  await see('Você já confirmou algo parecido');
  expect(gateway.sent(includeProposal)).toBe(1);
});

test('whoever loses a pension contribution by debit is asked before they pay it by Pix instead', async () => {
  const byPix = async () => {
    const registration = { numeroMatricula: '1', textoNomePlano: 'Futuro' };
    openLast('ExtraContributionConfirmation', contributionFlow, { registration, amount: AMOUNT });
    await press('Pix');
    await press(/^Gerar Pix/);
  };
  await enterHome(() => sandbox.logIn('marina'));
  gateway.at(confirmExtraContribution, answering(504));
  await ORDERS['an extra pension contribution'].give(AMOUNT);
  await seeSent(confirmExtraContribution, 1);
  await seeUnknown();
  await byPix();
  await see('Você já confirmou algo parecido');
  expect(gateway.sent(confirmExtraContribution)).toBe(1);
});
