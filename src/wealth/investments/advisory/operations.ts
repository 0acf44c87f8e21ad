import { gateway } from '@/core/request';
import type { AssetKey } from '../order/operations';

const gpf = gateway('gpf');

export interface SimulatedProduct extends AssetKey {
  nomeAtivoFinanceiro: string;
  nomeClasse: string;
  nomeTipoRiscoAtivo: string;
  valorAplicacaoInicio: number;
  /** What it should come to by the end of the period. */
  valorProjetado: number;
  /** A fund's code in the older redemption system. */
  codigoResgateLegado: number;
  dataInicioAplicacao: string;
}

/** Names a simulation. The bank knows its amount. */
interface Basket {
  numeroSimulacaoAtivo: number;
  codigoCestaProduto: number;
  numeroVersaoCestaProduto: number;
}

export interface Suggestions extends Basket {
  /** Those that suit the customer's profile. */
  listaProdutoSugerido?: SimulatedProduct[];
  /** Those that the bank's customers choose most, whatever their risk. */
  listaProdutoPreferido?: SimulatedProduct[];
}

export const simulateProducts = gpf.post<{ valorAplicacaoInicio: number; quantidadeMes: number }, Suggestions>(
  'v1/simulador/ativos',
  {
    empty: 'Não foi possível simular agora. Tente de novo.',
  },
);

export const applyInvestment = gpf.post<Basket & { codigoAtivoFinanceiro: number }, { numeroAplicacao: number }>(
  'v1/simulador/aplicacao',
  { changes: true },
);

/** Tells the bank that its proposal was taken by somebody whom it suits. */
export const recordProposalAccepted = gpf.post<{ numeroSimulacaoPlano: number }, unknown>('v1/plano-investimento/aceite', {
  mayBeEmpty: true,
});
