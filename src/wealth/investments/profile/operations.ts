import { KovError } from '@/core/errors';
import { gateway, listIn, service, withMembers } from '@/core/request';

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

export const getProfile = service('ServicoPerfilInvestidor').post<
  void,
  Partial<InvestorProfile>,
  Partial<InvestorProfile> & { perfilInvestidor?: InvestorProfile }
>('consultarPerfilInvestidor', {
  read: (answer) => answer.perfilInvestidor ?? answer,
});

export interface Question {
  codigoPergunta: number;
  textoPergunta: string;
  listaResposta: { codigoResposta: number; textoResposta: string }[];
}

export interface Reply {
  codigoPergunta: number;
  codigoResposta: number;
}

const isText = /^(texto|nome|descricao)/i;
const replyIn = withMembers({ codigoResposta: /^(codigo|numero)(?!tipo|pergunta|quest)/i, textoResposta: isText });
/** The bank may call its questions and answers something else. The answers are the only list in a question. */
const questionIn = (question: object): Question => ({
  ...withMembers({ codigoPergunta: /^(codigo|numero)(?!tipo|questionario|perfil)/i, textoPergunta: isText })(question),
  listaResposta: listIn(question as Record<string, object[]>).map(replyIn),
});

const NO_QUESTIONS = 'O questionário não está disponível agora.';

/** Here, "API" stands for "análise do perfil do investidor", the questionnaire about the investor's profile. */
export const getClientApi = service('ServicoPerfilInvestidor').post<void, Question[], Record<string, object[]>>(
  'consultarAPICliente',
  {
    empty: NO_QUESTIONS,
    read(answer) {
      const questions = listIn(answer);
      if (questions.length === 0) throw new KovError(NO_QUESTIONS);
      return questions.map(questionIn);
    },
  },
);

const gpf = gateway('gpf');
const saving = { mayBeEmpty: true };

/** Afterwards, `getProfile` returns the new profile. */
export const saveAnswers = gpf.post<{ listaResposta: Reply[] }>('v2/perfil-investidor/responder', saving);

export const saveRefusal = gpf.post('v2/perfil-investidor/recusar', saving);
