/*
 * Plays the bank for the investment simulator. Simulating stores the amount in the customer's
 * interim data and hands back a number with the products on offer. Applying sends that number and
 * a product code but no amount, so the amount is looked up here before applyAll places the order.
 * A simulation must therefore come before its application.
 */
import {
  ANY,
  answer,
  type Customer,
  cents,
  type InvestmentProduct,
  investing,
  type MenuEntry,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { applyAll, assetKeyOf } from '../order/sandbox';
import { findSimulation, grown } from '../plan/sandbox';
import { toleranceOf } from '../profile/sandbox';
import { RiskLevelLabels } from '../shared/products';
import { applyInvestment, recordProposalAccepted, type SimulatedProduct, simulateProducts } from './operations';

export const menu: MenuEntry[] = [
  { group: 'Investimentos', place: 35, text: 'Simulador de investimentos', screen: 'AmountPeriodEntryScreen' },
];

const BASKET = { codigoCestaProduto: 7, numeroVersaoCestaProduto: 2 };
/**
 * Product codes, compared as strings. The popular list comes out ordered by rate, not in this
 * order, and may repeat products from the suggested one.
 */
const FAVOURITES = ['3002', '5502', '3020', '3030'];

/** In cents. The simulation's number is its position, starting at 1. */
const simulatedAmountsOf = ({ interim }: Customer) => interim('simulated amounts', (): number[] => []);

export const answers = [
  answer(simulateProducts, ({ body, customer, bank }) => {
    const now = bank.clock.now();
    const tolerance = toleranceOf(customer, bank);
    const amount = cents(body.valorAplicacaoInicio);
    // The filter makes a new array, so sorting it leaves the shared PRODUCTS in their own order.
    const affordable = investing.PRODUCTS.filter(({ least }) => least <= amount).sort((one, other) => other.rate - one.rate);
    const simulated = (product: InvestmentProduct): SimulatedProduct => ({
      ...assetKeyOf(product, customer, now),
      nomeAtivoFinanceiro: product.name,
      nomeClasse: product.assetClass.name,
      nomeTipoRiscoAtivo: RiskLevelLabels[product.risk] ?? '',
      valorAplicacaoInicio: reais(amount),
      valorProjetado: reais(grown(amount, 0, product.rate, body.quantidadeMes)),
      codigoResgateLegado: Number(product.code),
      dataInicioAplicacao: wireDay(now),
    });
    // The push returns the new length, which serves as the simulation's number: the first amount
    // gets 1 and is later read back at index 0.
    return {
      ...BASKET,
      numeroSimulacaoAtivo: simulatedAmountsOf(customer).push(amount),
      listaProdutoSugerido: affordable.filter(({ risk }) => risk <= tolerance).map(simulated),
      listaProdutoPreferido: affordable.filter(({ code }) => FAVOURITES.includes(code)).map(simulated),
    };
  }),
  answer(
    applyInvestment,
    ({ body, customer, account, bank }) => {
      const amount = simulatedAmountsOf(customer)[body.numeroSimulacaoAtivo - 1];
      // Refuses a number without a simulation, and also a stored amount of 0.
      if (!amount) throw refuse(404, 'Simulação não encontrada');
      applyAll(bank, account, [{ product: investing.findProduct(body.codigoAtivoFinanceiro), amount }]);
      return {};
    },
    { fields: { ...BASKET, numeroSimulacaoAtivo: ANY } },
  ),
  answer(recordProposalAccepted, ({ body, customer }) => void findSimulation(customer, body.numeroSimulacaoPlano)),
];
