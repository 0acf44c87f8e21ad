import { gateway, withMembers } from '@/core/request';
import type { AssetKey } from '../order/operations';

const gpf = gateway('gpf');

export interface SimulatedProduct extends AssetKey {
  nomeAtivoFinanceiro: string;
  nomeClasse: string;
  nomeTipoRiscoAtivo: string;
  valorAplicacaoInicio: number;
  /** The expected value at the end of the period. */
  valorProjetado?: number;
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

/** The bank may have other names for the two lists. */
const suggestionsIn: (answer: Suggestions) => Suggestions = withMembers({
  listaProdutoSugerido: /^lista.*suge/i,
  listaProdutoPreferido: /^lista.*(prefer|popular|procurad)/i,
});
export const simulateProducts = gpf.post<{ valorAplicacaoInicio: number; quantidadeMes: number }, Suggestions, Suggestions>(
  'v1/simulador/ativos',
  {
    read: suggestionsIn,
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
