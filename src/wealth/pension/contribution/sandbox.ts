/*
 * Sandbox answers for the three operations of extra contributions: the projection, the
 * contribution itself and the offer. They work on the sandbox bank's state, so a contribution
 * really changes the plan there. A debit does so at once, a Pix only when its charge is paid.
 */
import { codeOf, issue } from '@/pix/charges/record/sandbox';
import type { Person } from '@/pix/shared/sandbox';
import { answer, businesses, cents, numberFor, reais } from '@/sandbox';
import { contribute, directionOf, isExposed, LEAST_CONTRIBUTION, planIn, refusal, YEARLY_GROWTH } from '../shared/sandbox';
import { COD_PIX, confirmExtraContribution, getClientOffers, simulateDetailedFutureBalanceRequest } from './operations';

const COMPANY: Person = {
  ...businesses.pensionFund,
  bank: 'BANCO SERRA AZUL',
  ispb: '61207745',
  keys: [businesses.pensionFund.document],
  branch: '0007-2',
  number: '70170-3',
};

export const answers = [
  answer(
    simulateDetailedFutureBalanceRequest,
    ({ body, bank }) => {
      const first = bank.clock.now().getFullYear();
      let balance: number = cents(body.valorSaldoInicial);
      // One entry per calendar year, both ends included: from 2030 to an exit date ending in 2034
      // gives 5. If the exit year has passed, the length is 0 or less and the list is empty.
      const listaSimulacaoSaldo = Array.from({ length: Number(body.dataSaida.slice(-4)) - first + 1 }, (_, years) => {
        // The first entry is the starting balance unchanged. Each later year grows the previous
        // balance, rounds it to whole cents and then adds twelve monthly contributions: 100 reais
        // a month adds 120000 cents, without growth in that year.
        if (years > 0) balance = Math.round(balance * YEARLY_GROWTH) + 12 * cents(body.valorContribuicaoMensal);
        return { valorSaldoProjetado: reais(balance) };
      });
      return { quantidadeOcorrenciaErro: 0, respostaConsultar: { listaSimulacaoSaldo } };
    },
    { fields: { valorContribuicaoAdicional: 0 } },
  ),
  answer(confirmExtraContribution, (visit) => {
    const { body, bank, customer, account } = visit;
    const plan = planIn(visit);
    const amount = cents(body.valorAporte);
    const direction = body.listaInvestimento && directionOf(body.listaInvestimento);
    // Both refusals come before a request number is taken or money is moved, so a refused
    // contribution leaves no trace in the bank.
    if (amount < LEAST_CONTRIBUTION) return refusal('O valor é menor que o aporte mínimo.');
    if (isExposed(customer) && !body.textoOrigemRecurso) return refusal('Declare a origem dos recursos.');
    const numeroSolicitacao = numberFor(bank, 'pension contribution', 610_000);
    if (body.codigoFormaPagamento === COD_PIX) {
      // Runs when the charge is paid, so the plan gets the money with the date of the payment and
      // not of the request. Until then the customer has only the code.
      const onPaid = () => contribute(plan, amount, 'Aporte extra', bank.clock.now(), direction);
      const charge = issue(bank, { payee: COMPANY, amount, name: `Aporte no ${plan.name}`, onPaid });
      return { numeroSolicitacao, textoChavePagamento: codeOf(charge) };
    }
    // Debit takes the money from the account before the plan is credited with the same amount.
    bank.move({
      from: account,
      amount,
      description: 'Aporte em previdência',
      counterpart: plan.name,
      reference: plan.number,
      meaning: 'saved',
      sparesOverdraft: true,
    });
    contribute(plan, amount, 'Aporte extra', bank.clock.now(), direction);
    return { numeroSolicitacao };
  }),
  answer(getClientOffers, ({ customer }) => {
    // The offer is for the first PGBL plan; a customer without one gets no suggestion.
    const plan = customer.pensionPlans.find(({ modality }) => modality === 'PGBL');
    if (!plan) return { textoOferta: '' };
    // Both fields are JSON inside strings, as `getOffers` parses them. The value is written with a
    // thousands point and a decimal comma, and has centavos, so it also exercises the conversion
    // to whole reais.
    return {
      textoOferta: JSON.stringify({ valor: '1.500,75', contrato: plan.number }),
      textoParametroOferta: JSON.stringify({ grupo: 'oferta', parametros: [{ parametro: 'txtOferta' }] }),
    };
  }),
];
