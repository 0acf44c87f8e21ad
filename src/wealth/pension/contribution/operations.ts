import { mayFindNothing, needed } from '@/core/request';
import type { Allocation } from '../distribution/distribution';
import { checkCount, pension } from '../shared/answers';
import type { OfPlan } from '../shared/operations';

export const COD_DEBIT_ONLINE = 2;
export const COD_PIX = 3;

interface Projecting extends OfPlan {
  valorSaldoInicial: number;
  valorContribuicaoMensal: number;
  valorContribuicaoAdicional: 0;
  dataSaida: string;
}

/** Year by year, until the plan's end. */
export type Projection = { valorSaldoProjetado: number }[];

export const simulateDetailedFutureBalanceRequest = pension.post<
  Projecting,
  Projection,
  { respostaConsultar: { listaSimulacaoSaldo?: Projection } }
>('v1/matriculas/{matricula}/saldo-futuro', {
  check: checkCount,
  read: (answer) => answer.respostaConsultar.listaSimulacaoSaldo ?? [],
});

interface Contributing extends OfPlan {
  valorAporte: number;
  codigoFormaPagamento: number;
  /** By default, the money is divided like the plan's other contributions. */
  listaInvestimento?: Allocation[];
  textoOrigemRecurso?: string;
}

/** Any of these proves that the company has accepted the contribution. */
export interface Contributed {
  numeroSolicitacao?: number;
  numeroAutenticacao?: string;
  /** Only for contributions by Pix. */
  textoChavePagamento?: string;
}

export const confirmExtraContribution = pension.post<Contributing, Contributed>('v1/matriculas/{matricula}/aporte', {
  signed: true,
  read(answer) {
    needed(answer.numeroSolicitacao || answer.numeroAutenticacao || answer.textoChavePagamento);
    return answer;
  },
});

/** Both fields contain JSON. */
export const getClientOffers = pension.get<void, { textoOferta?: string; textoParametroOferta?: string }>(
  'v1/cliente/ofertas',
  mayFindNothing,
);
