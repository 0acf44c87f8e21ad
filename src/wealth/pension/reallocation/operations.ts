import { KovError } from '@/core/errors';
import { having } from '@/core/request';
import { isYes } from '@/core/text';
import type { Allocation } from '../distribution/distribution';
import { DEFAULT_ERROR_MESSAGE, pension } from '../shared/answers';
import type { OfPlan } from '../shared/operations';
import type { OfPerson } from '../shared/withCpf';

export interface RelocationPlan {
  numeroMatricula: string;
  nomeProdutoPlano: string;
  nomeParticipante: string;
  textoIndicadorSolicitacaoAtendimento: string;
  /** Only if a reallocation is under way. */
  numeroSolicitacao?: number;
}

/** Only a yes of the bank stops another reallocation. */
export const isReallocating = (plan: RelocationPlan): plan is RelocationPlan & { numeroSolicitacao: number } =>
  isYes(plan.textoIndicadorSolicitacaoAtendimento);

export interface Suggestion {
  dataPrevistaReaplicacao: string;
  listaInvestimentos: {
    codigoIdentificadorInvestimento: number;
    nomeProduto: string;
    percentualDirecionamento: number;
    valorSaldo: number;
  }[];
}

interface RelocationRequest extends Suggestion {
  numeroSolicitacao: number;
  dataSolicitacao: string;
  indicadorConcluida: string;
}

export type Comparison = {
  [wallet in 'carteiraAtual' | 'carteiraSugerida']?: { valorRentabilidade: number; valorTarifa: number };
};

type WithProfile = OfPlan & { codigoPerfil: number };

export const planListRequest = pension.get<
  OfPerson,
  RelocationPlan[],
  { respostaConsultar: { listaMatricula?: RelocationPlan[] } }
>('v1/realocacao/matriculas', {
  read: (answer) => answer.respostaConsultar.listaMatricula ?? [],
});

export const suggestedWalletRequest = pension.get<WithProfile, Suggestion, { respostaConsultar?: Partial<Suggestion> }>(
  'v1/matriculas/{matricula}/carteira-sugerida',
  {
    read(answer) {
      const suggestion = answer.respostaConsultar;
      if (!suggestion?.listaInvestimentos?.length) throw new KovError(DEFAULT_ERROR_MESSAGE);
      return suggestion as Suggestion;
    },
  },
);

export const comparativeWalletRequest = pension.get<OfPerson & WithProfile, Comparison>('v1/matriculas/{matricula}/comparativo');

export const getQueryRequestDataRequest = pension.get<{ numero: number }, RelocationRequest>(
  'v1/realocacao/solicitacoes/{numero}',
);

export const confirmRelocation = pension.post<OfPlan & { listaInvestimento: Allocation[] }, RelocationRequest>(
  'v1/matriculas/{matricula}/realocacao',
  { signed: true, ...having('numeroSolicitacao') },
);
