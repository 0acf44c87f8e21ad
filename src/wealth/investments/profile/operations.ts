import { gateway, service } from '@/core/request';

export interface InvestorProfile {
  /** 0 means that there is no profile. */
  codigoPerfilInvestidor: number;
  /** From 1 (conservative) to 4 (aggressive). */
  codigoPerfil: number;
  /** 1 for a person, 2 for a company. */
  codigoTipoPerfil: number;
  textoDescricaoPerfil: string;
  textoExplicacaoPerfil?: string;
  /** "VIGENTE", "VENCIDO" or "NAO CADSTRADO". */
  textoEstadoQuestionarioCliente: string;
  indicadorRecusaRespostaQuestionario: string;
  dataValidadePerfil?: string;
}

export const getProfile = service('ServicoPerfilInvestidor').post<void, InvestorProfile, { perfilInvestidor: InvestorProfile }>(
  'consultarPerfilInvestidor',
  { read: ({ perfilInvestidor }) => perfilInvestidor },
);

export interface InvestorQuestion {
  codigoPergunta: number;
  textoPergunta: string;
  listaResposta: { codigoResposta: number; textoResposta: string }[];
}

export interface Reply {
  codigoPergunta: number;
  codigoResposta: number;
}

/** Here, "API" stands for "análise do perfil do investidor", the questionnaire about the investor's profile. */
export const getClientApi = service('ServicoPerfilInvestidor').post<void, InvestorQuestion[], { perguntas?: InvestorQuestion[] }>(
  'consultarAPICliente',
  { empty: 'O questionário não está disponível agora.', read: ({ perguntas = [] }) => perguntas },
);

const gpf = gateway('gpf');
const saving = { mayBeEmpty: true };

/** Afterwards, `getProfile` returns the new profile. */
export const saveAnswers = gpf.post<{ listaResposta: Reply[] }>('v2/perfil-investidor/responder', saving);

export const saveRefusal = gpf.post('v2/perfil-investidor/recusar', saving);
