/*
 * Checks that the sandbox bank refuses an order once its amount differs from what the customer
 * last read, and accepts it after a second look. The set-up gives one shared bank the policy, loan
 * and investments that rows of the table use later. A row reads, lets days pass, orders in vain,
 * reads again and orders. The clock only moves forward, so a row starts on the day on which the
 * previous one ended, and their sequence matters.
 */
import { expect, test } from 'vitest';
import { shift } from '@/core/date/shift';
import { Money } from '@/core/text';
import { contractAdvance, simulateAdvance } from '@/credit/custody/operations';
import { includeIntention, simulatePortability } from '@/credit/portability/operations';
import { FORMALIZACAO_OPERACOES, requestContractProposalStatement, requestSignContract } from '@/credit/signing/operations';
import { awaitSignature } from '@/credit/signing/sandbox';
import { efetivarResgateParcial, efetivarResgateTotal, getRedeemData } from '@/insurance/bonds/operations';
import { redemptionRequest } from '@/insurance/bonds/titles/redemption';
import { fetchEndorsementTexts, includeEndorsement } from '@/insurance/endorsements/cancellation/operations';
import { listPeriodicities, updatePaymentPeriodicity } from '@/insurance/endorsements/operations';
import { issuePolicy } from '@/insurance/policies/sandbox';
import { bonds, type Investment, investing, startSandbox } from '@/sandbox';
import { findRequest, payOffRequest } from '@/services/employee-assistance/operations';
import { confirmFundRequest, validateRedemptionFund } from '@/wealth/investments/funds/operations';
import { checkGoalRedemption, redeemFromGoal } from '@/wealth/investments/goals/operations';

const PASSWORD = '11223344';
const { bank, logIn } = startSandbox();
const { marina } = bank.customers;
const [account] = marina.accounts;

const bond = { proposal: 700_101, cpf: marina.mainHolder.document };
// Redeeming a bond costs nothing in its first week.
const { id: newProposal } = bank.openBond({ owner: marina, plan: bonds.findPlan(122), payer: { account } });
/**
 * Its row reads the terms after 1 + 1 days, still within the free week, and orders 7 days later,
 * on day 9. A longer row before it would use up that week.
 */
const newBond = { ...bond, proposal: newProposal };
const creditAccount = {
  tipoConta: '1',
  contaSelecionada: { agencia: account.branch.slice(0, -2), conta: account.number.slice(0, -2), titularidade: '1' },
};
const advance = { codigoMatriculaFuncionarioTitular: '8140275', numeroSequencialAssistenciaSocial: 3001 };
const cover = { group: 'vida', plan: 'Família', coverages: [], assistances: [], premiums: Array(12).fill(3290) };
/**
 * Two rows share this policy: one changes how often it's paid, the last one cancels it. So the
 * cancellation has to stay behind the other.
 */
const { id: proposalId } = issuePolicy(bank, marina, { ...cover, payer: { account } });
const proposal = { numeroProposta: 1 };
/**
 * The loan is only signed after 1 + 1 + 7 + 4 × 31 = 133 days. Nine months keep the first
 * instalment later than that.
 */
const terms = { amount: 500_000, count: 12, monthlyRate: 2, firstDue: shift(bank.clock.now(), 9, 'M') };
const numeroSequencialOperacaoPendente = awaitSignature(bank, marina, {
  ...proposal,
  operationType: FORMALIZACAO_OPERACOES,
  line: 'Crédito pessoal',
  documents: [],
  terms,
});
// Has to be owned before the row that redeems 1000 of it, where `codigoFundo` is the same code as
// a number.
bank.invest({ product: investing.findProduct('3020'), account, amount: 200_000 });
const foreignLoan = {
  codigoInstituicao: '212',
  codigoLinhaCredito: 2991,
  numeroConvenio: 0,
  numeroContratoOrigem: 'AB-99',
  codigoTipoContrato: '0203',
  quantidadeParcela: 10,
  valorParcelaInstituicaoFinanceira: 350,
  valorSaldoDevedor: 3000,
};
/**
 * Only the order sends these, the simulation gets the loan alone. `as const` keeps the type 'N',
 * which would otherwise widen to string.
 */
const request = {
  identificadorSolicitacao: 'P1',
  codigoTipoParticularidadePessoa: 0,
  telefone: '61999990000',
  indicadorUtilizacaoChequeEspecial: 'N' as const,
  indicadorDebitoParcelaAtraso: 'N' as const,
  indicadorDebitoParcialParcela: 'N' as const,
};
const goal = { codigoContratoAssessoriaInvestimento: 81_002 };
/**
 * The cast only satisfies the compiler. Without an investment of this name, the file would fail
 * while loading, at `saved.code` at the latest, and no row would run.
 */
const saved = marina.investments.find(({ name }) => name === 'CDB Liquidez Diária') as Investment;
investing.setAside(marina, saved, 'goal 81002');
const sale = { codigoAtivoFinanceiro: Number(saved.code), valorResgate: 1000 };
const cancellation = { proposalId, code: 'CANCELAMENTO' };

// The requests for these orders don't say how much they cost or bring.
test.each<[string, 'marina' | 'teresa' | 'aurora', number, () => Promise<any>, (answer: any) => Promise<unknown>]>([
  [
    'is paid early for an order',
    'aurora',
    1,
    () => simulateAdvance({ numeroOrdem: 3103 }),
    ({ valorSolicitado }) => contractAdvance({ numeroOrdem: 3103, valorSolicitado }, '112233'),
  ],
  [
    'brings a loan from another bank',
    'marina',
    1,
    () => simulatePortability(foreignLoan),
    () => includeIntention({ ...foreignLoan, ...request }, PASSWORD),
  ],
  [
    'redeems a part of a bond',
    'marina',
    7,
    () => getRedeemData({ ...newBond, kind: 'parcial' }),
    () => efetivarResgateParcial(redemptionRequest(newBond, creditAccount, Money.cents(80)), PASSWORD),
  ],
  [
    'redeems a bond',
    'marina',
    31,
    () => getRedeemData({ ...bond, kind: 'total' }),
    () => efetivarResgateTotal(redemptionRequest(bond, creditAccount), PASSWORD),
  ],
  ['pays off an advance', 'teresa', 31, () => findRequest(advance), () => payOffRequest(advance, PASSWORD)],
  [
    'pays the rest of a premium at once',
    'marina',
    31,
    () => listPeriodicities({ proposalId }),
    () => updatePaymentPeriodicity({ proposalId, codigoTipoPeriodicidadePagamentoNovo: 2 }, PASSWORD),
  ],
  [
    'signs a loan',
    'marina',
    31,
    () => requestContractProposalStatement(proposal),
    () => requestSignContract({ ...proposal, numeroSequencialOperacaoPendente }, '112233'),
  ],
  [
    'redeems a part of a fund',
    'marina',
    31,
    () => validateRedemptionFund({ codigoFundo: 3020, valor: 1000, indicadorResgateTotal: 'N' }),
    ({ numeroSolicitacao }) => confirmFundRequest({ numeroSolicitacao }, PASSWORD),
  ],
  [
    'redeems a part of a goal',
    'marina',
    31,
    () => checkGoalRedemption({ ...goal, listaAtivo: [{ ...sale, indicadorResgateTotal: 'N' }] }),
    () => redeemFromGoal({ ...goal, listaAtivo: [sale] }, PASSWORD),
  ],
  ['cancels an insurance', 'marina', 31, () => fetchEndorsementTexts(cancellation), () => includeEndorsement(cancellation)],
])('whoever %s after the amount has changed is refused until they have read the new one', async (_, name, days, read, order) => {
  await logIn(name);
  // `checkTold` lets an order pass if nothing about it was read in the session, so the refusal
  // below depends on this call. Some orders also need a number from the answer, such as
  // `numeroSolicitacao`.
  const before = await read();
  bank.clock.advance(days);
  // Fits both “mudou” and “mudaram”. A refusal for another reason, such as missing money, fails
  // the test.
  await expect(order(before)).rejects.toThrow(/mud(ou|aram)/);
  // The clock stands still between these two calls, so the terms just read are still the current
  // ones.
  await order(await read());
});
