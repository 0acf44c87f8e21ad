import { expect, test } from 'vitest';
import { shift } from '@/core/date/shift';
import { FORMALIZACAO_OPERACOES, requestContractProposalStatement, requestSignContract } from '@/credit/signing/operations';
import { awaitSignature } from '@/credit/signing/sandbox';
import { efetivarResgateTotal, getRedeemData } from '@/insurance/bonds/operations';
import { redemptionRequest } from '@/insurance/bonds/titles/redemption';
import { fetchEndorsementTexts, includeEndorsement } from '@/insurance/endorsements/cancellation/operations';
import { listPeriodicities, updatePaymentPeriodicity } from '@/insurance/endorsements/operations';
import { issuePolicy } from '@/insurance/policies/sandbox';
import { type Investment, investing, startSandbox } from '@/sandbox';
import { findRequest, payOffRequest } from '@/services/employee-assistance/operations';
import { confirmFundRequest, validateRedemptionFund } from '@/wealth/investments/funds/operations';
import { checkGoalRedemption, redeemFromGoal } from '@/wealth/investments/goals/operations';

const PASSWORD = '11223344';
const { bank, logIn } = startSandbox();
const { marina } = bank.customers;
const [account] = marina.accounts;

const bond = { proposal: 700_101, cpf: marina.mainHolder.document };
const creditAccount = {
  tipoConta: '1',
  contaSelecionada: { agencia: account.branch.slice(0, -2), conta: account.number.slice(0, -2), titularidade: '1' },
};
const advance = { codigoMatriculaFuncionarioTitular: '8140275', numeroSequencialAssistenciaSocial: 3001 };
const cover = { group: 'vida', plan: 'Família', coverages: [], assistances: [], premiums: Array(12).fill(3290) };
const { id: proposalId } = issuePolicy(bank, marina, { ...cover, payer: { account } });
const proposal = { numeroProposta: 1 };
const terms = { amount: 500_000, count: 12, monthlyRate: 2, firstDue: shift(bank.clock.now(), 9, 'M') };
const numeroSequencialOperacaoPendente = awaitSignature(bank, marina, {
  ...proposal,
  operationType: FORMALIZACAO_OPERACOES,
  line: 'Crédito pessoal',
  documents: [],
  terms,
});
bank.invest({ product: investing.findProduct('3020'), account, amount: 200_000 });
const goal = { codigoContratoAssessoriaInvestimento: 81_002 };
const saved = marina.investments.find(({ name }) => name === 'CDB Liquidez Diária') as Investment;
investing.setAside(marina, saved, 'goal 81002');
const sale = { codigoAtivoFinanceiro: Number(saved.code), valorResgate: 1000 };
const cancellation = { proposalId, code: 'CANCELAMENTO' };

// The requests for these orders don't say how much they cost or bring.
test.each<[string, 'marina' | 'teresa', () => Promise<any>, (answer: any) => Promise<unknown>]>([
  [
    'redeems a bond',
    'marina',
    () => getRedeemData({ ...bond, kind: 'total' }),
    () => efetivarResgateTotal(redemptionRequest(bond, creditAccount), PASSWORD),
  ],
  ['pays off an advance', 'teresa', () => findRequest(advance), () => payOffRequest(advance, PASSWORD)],
  [
    'pays the rest of a premium at once',
    'marina',
    () => listPeriodicities({ proposalId }),
    () => updatePaymentPeriodicity({ proposalId, codigoTipoPeriodicidadePagamentoNovo: 2 }, PASSWORD),
  ],
  [
    'signs a loan',
    'marina',
    () => requestContractProposalStatement(proposal),
    () => requestSignContract({ ...proposal, numeroSequencialOperacaoPendente }, '112233'),
  ],
  [
    'redeems a part of a fund',
    'marina',
    () => validateRedemptionFund({ codigoFundo: 3020, valor: 1000, indicadorResgateTotal: 'N' }),
    ({ numeroSolicitacao }) => confirmFundRequest({ numeroSolicitacao }, PASSWORD),
  ],
  [
    'redeems a part of a goal',
    'marina',
    () => checkGoalRedemption({ ...goal, listaAtivo: [{ ...sale, indicadorResgateTotal: 'N' }] }),
    () => redeemFromGoal({ ...goal, listaAtivo: [sale] }, PASSWORD),
  ],
  ['cancels an insurance', 'marina', () => fetchEndorsementTexts(cancellation), () => includeEndorsement(cancellation)],
])('whoever %s after the amount has changed is refused until they have read the new one', async (_, name, read, order) => {
  await logIn(name);
  const before = await read();
  bank.clock.advance(31);
  await expect(order(before)).rejects.toThrow(/mud(ou|aram)/);
  await order(await read());
});
