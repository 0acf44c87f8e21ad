import { gateway } from '@/core/request';
import type { AssetKey } from '../order/operations';

const gpf = gateway('gpf');

export interface SimulatedProduct extends AssetKey {
  nomeAtivoFinanceiro: string;
  nomeClasse: string;
  nomeTipoRiscoAtivo: string;
  valorAplicacaoInicio: number;
  /** The expected value at the end of the period. */
  valorProjetado: number;
  /** The fund's code in the older system for redemptions. */
  codigoResgateLegado: number;
  dataInicioAplicacao: string;
}

/** Identifies a simulation, whose amount the bank knows. */
interface Basket {
  numeroSimulacaoAtivo: number;
  codigoCestaProduto: number;
  numeroVersaoCestaProduto: number;
}

export interface Suggestions extends Basket {
  /** Products that suit the customer's risk profile. */
  listaProdutoSugerido?: SimulatedProduct[];
  /** The most popular products among the bank's customers, whatever their risk. */
  listaProdutoPreferido?: SimulatedProduct[];
}

export const simulateProducts = gpf.post<{ valorAplicacaoInicio: number; quantidadeMes: number }, Suggestions>(
  'v1/simulador/ativos',
  {
    empty: 'Não foi possível simular agora. Tente de novo.',
  },
);

export const applyInvestment = gpf.post<Basket & { codigoAtivoFinanceiro: number }, object>('v1/simulador/aplicacao', {
  mayBeEmpty: true,
});

/** Tells the bank that a customer with a suitable profile has accepted its proposal. */
export const recordProposalAccepted = gpf.post<{ numeroSimulacaoPlano: number }, unknown>('v1/plano-investimento/aceite', {
  mayBeEmpty: true,
});
