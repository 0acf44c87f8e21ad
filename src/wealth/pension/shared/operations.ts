import { mayFindNothing } from '@/core/request';
import { checkCount, pension } from './answers';
import type { ServerText } from './texts';
import type { OfPerson } from './withCpf';

export interface Plan {
  textoMatricula: string;
  textoNomePlano: string;
  nomeApelidoPlano: string;
  nomeParticipante: string;
  total: number;
}

export interface EnrolmentDetail {
  textoDataSaida: string;
  dataInscricao: string;
  numeroProposta: number;
  textoModalidade: string;
  numeroTipoTributacao: number;
  valorContribuicaoMensal: number;
  valorMinimoAporte: number;
  indicadorMultiploFundo: boolean;
  /** `numeroCarencia` is the fund's grace period for withdrawals, in days. */
  funds?: { textoNome: string; numeroCarencia: number }[];
}

export const REGRESSIVE_TAX = 2;
export const PROGRESSIVE_TAX = 1;
/** Other codes have no name here: the customer may not have chosen yet. */
export const TAXATIONS: Record<number, string | undefined> = { [REGRESSIVE_TAX]: 'Regressiva', [PROGRESSIVE_TAX]: 'Progressiva' };

export interface Position {
  id: number;
  nome: string;
  /** In reais, like the next one. Both may be texts. */
  lancamentosParticipante?: number | string;
  lancamentosEmpresa?: number | string;
}

export interface PensionFund {
  id: number;
  textoNomeInvestimento: string;
  /** The management fee, in per cent per year. */
  numeroTarifa?: number;
  textoGravacaoRisco?: string;
  valorRentabilidadeDozeMeses?: number;
  /** The fund's share of new contributions, in per cent. */
  percentualDirecionamento?: number;
}

export interface OfPlan {
  matricula: string;
}

interface ListedPlan extends Pick<Plan, 'nomeApelidoPlano' | 'nomeParticipante'> {
  numeroMatricula: string;
  nomeProdutoPlano: string;
  valorSaldo: number;
}

export const enrollmentRequest = pension.get<void, Plan[], { respostaConsultar: { listaMatriculas?: ListedPlan[] } }>(
  'v1/matriculas',
  {
    read: (answer) =>
      (answer.respostaConsultar.listaMatriculas ?? []).map(({ numeroMatricula, nomeProdutoPlano, valorSaldo, ...plan }) => ({
        ...plan,
        textoMatricula: numeroMatricula,
        textoNomePlano: nomeProdutoPlano,
        total: valorSaldo,
      })),
  },
);

type DetailAnswer = { textoRespostaConsultar: EnrolmentDetail };
export const detailEnrollmentRequest = pension.get<OfPlan, EnrolmentDetail, DetailAnswer>('v1/matriculas/{matricula}/detalhe', {
  check: checkCount,
  read: (answer) => answer.textoRespostaConsultar,
});

export const planBalanceRequest = pension.get<
  OfPlan & { dataInicio: string; dataFim: string },
  Position[],
  { investimentos?: Position[] }
>('v1/matriculas/{matricula}/saldo', {
  ...mayFindNothing,
  read: (answer) => answer.investimentos ?? [],
});

const fundsAt = (path: string) =>
  pension.get<OfPerson & OfPlan & { dataInscricao: string }, PensionFund[], { listaInvestimento?: PensionFund[] }>(path, {
    read: (answer) => answer.listaInvestimento ?? [],
  });
export const consultContractInvestmentRequest = fundsAt('v1/matriculas/{matricula}/investimentos-contratados');
export const consultAvailableInvestmentRequest = fundsAt('v1/matriculas/{matricula}/investimentos-disponiveis');

export const getScreenTexts = pension.get<
  { grupo: string; parametro?: string },
  ServerText[],
  { retornoConsultar?: { listaConteudo?: ServerText[] } }
>('v1/textos', { read: (answer) => answer.retornoConsultar?.listaConteudo ?? [] });

export const consultPepCustomer = pension.get<void, { textoPessoaPoliticoExposicao: string }>('v1/cliente/exposicao-politica');

/** Reports the customer's progress to the bank's monitoring. */
export const doPostQuessel = pension.post<{ status: string; codigoOperacao: number; codigoTela: number; codigoJornada?: number }>(
  'v1/quessel',
);
