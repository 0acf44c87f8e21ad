/*
 * Describes the requests of a reallocation and the shapes of their answers. The list of plans
 * tells whether one is under way, the suggestion and the comparison prepare a new one, and the
 * confirmation creates it. The `read` functions settle what an incomplete answer means, so that
 * callers get either a usable value or an error.
 */
import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { mayFindNothing, needed } from '@/core/request';
import { isNo } from '@/core/text';
import type { Allocation } from '../distribution/distribution';
import { pension } from '../shared/answers';
import type { OfPlan } from '../shared/operations';
import type { OfPerson } from '../shared/withCpf';

export interface RelocationPlan {
  numeroMatricula: string;
  nomeProdutoPlano: string;
  nomeParticipante: string;
  /** "N" if no reallocation is under way. */
  textoIndicadorSolicitacaoAtendimento: string;
  /** Of the reallocation that is under way. */
  numeroSolicitacao?: number;
}

/**
 * Any value that `isNo` doesn't accept counts as under way. An unexpected indicator therefore
 * leads to the existing reallocation instead of a second one.
 */
export const isReallocating = (plan: RelocationPlan) => !isNo(plan.textoIndicadorSolicitacaoAtendimento);

export interface Suggestion {
  dataPrevistaReaplicacao: string;
  listaInvestimentos: {
    codigoIdentificadorInvestimento: number;
    nomeProduto: string;
    percentualDirecionamento: number;
    valorSaldo: number;
  }[];
}

/**
 * The wallet's fields are partial here, because a request can be known by its number without them.
 */
interface RelocationRequest extends Partial<Suggestion> {
  numeroSolicitacao: number;
  dataSolicitacao: string;
  indicadorConcluida: string;
}

/**
 * Each wallet is optional on its own, so a reader needs figures to fall back on for either of
 * them.
 */
export type Comparison = {
  [wallet in 'carteiraAtual' | 'carteiraSugerida']?: { valorRentabilidade: number; valorTarifa: number };
};

type WithProfile = OfPlan & { codigoPerfil: number };

export const planListRequest = pension.get<
  OfPerson,
  RelocationPlan[],
  { respostaConsultar: { listaMatricula?: RelocationPlan[] } }
>('v1/realocacao/matriculas', {
  // A missing list means that there are no plans, not that the request failed, so the caller can
  // show its empty state.
  read: (answer) => answer.respostaConsultar.listaMatricula ?? [],
});

export const suggestedWalletRequest = pension.get<WithProfile, Suggestion, { respostaConsultar?: Partial<Suggestion> }>(
  'v1/matriculas/{matricula}/carteira-sugerida',
  {
    // A suggestion without funds can't be shown or signed, so it's an error and not an empty
    // wallet. Just the list is checked: the cast says nothing about the other fields, and the
    // screen leaves the day out if it's missing.
    read(answer) {
      const suggestion = answer.respostaConsultar;
      if (!suggestion?.listaInvestimentos?.length) throw new KovError(GENERAL_ERROR_MESSAGE);
      return suggestion as Suggestion;
    },
  },
);

export const comparativeWalletRequest = pension.get<OfPerson & WithProfile, Comparison>(
  'v1/matriculas/{matricula}/comparativo',
  mayFindNothing,
);

export const getQueryRequestDataRequest = pension.get<{ numero: number }, Partial<RelocationRequest>>(
  'v1/realocacao/solicitacoes/{numero}',
  mayFindNothing,
);

/** Either of the two proves that the company has accepted the reallocation. */
type Accepted = Partial<Pick<RelocationRequest, 'numeroSolicitacao'>> & { numeroAutenticacao?: string };

export const confirmRelocation = pension.post<OfPlan & { listaInvestimento: Allocation[] }, Accepted>(
  'v1/matriculas/{matricula}/realocacao',
  {
    signed: true,
    // The request number is looked at first. If it's missing or 0, the authentication has to be
    // there instead, so a caller can't count on `numeroSolicitacao`.
    read(answer) {
      needed(answer.numeroSolicitacao || answer.numeroAutenticacao);
      return answer;
    },
  },
);
