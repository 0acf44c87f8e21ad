import type { ServedAction } from '../quote/served/actions';

/** How a question is answered. Answers are either typed into fields or chosen from a list. */
export type FormType =
  | 'FORM_TYPE_TEXT'
  | 'FORM_TYPE_PICKER'
  | 'FORM_TYPE_TEXT_AND_PICKER'
  | 'FORM_TYPE_TEXT_NUMBER'
  | 'FORM_TYPE_TEXT_ONLY_NUMBER'
  | 'FORM_TYPE_MULTIPLE_CHOICES';

export interface AssistanceOption {
  respostaId: number;
  descricaoResposta: string;
  ordemResposta: number;
  /** The reason for the request if this option is chosen. */
  razaoResposta?: string;
  /** Undefined after the last question. */
  proximaPerguntaId?: number;
}

export interface AssistanceQuestion {
  perguntaId: number;
  descricaoPergunta: string;
  tipoPergunta: FormType;
  /** For typed answers, the list has one entry, with the id and the next question. */
  respostas: AssistanceOption[];
  /** Only for typed answers. Without them, the customer gets a single field. */
  campos?: { nome: string; rotulo: string; opcoes?: string[] }[];
  /** The insurer needs the answer, but the customer never sees the question. */
  perguntaPreparacao?: boolean;
  multiplasRespostas?: boolean;
  /** The reason for the request, if several options can be chosen. */
  razaoPergunta?: string;
}

/** Texts by field name, or the positions of the chosen options. */
export type Answer = Record<string, string> | number[];

export interface AnsweredQuestion {
  questionId: number;
  answer: Answer;
}

/** The insurer's code for a time at which nobody can attend to the customer. */
export const FORA_PERIODO_PERMITIDO = 'FORA_PERIODO_PERMITIDO';

export const ASSISTANCE_PRIORITY_TYPE = 'EMERGENCIAL';
export const ASSISTANCE_SCHEDULING_TYPE = 'AGENDAMENTO';
export type AttendanceType = typeof ASSISTANCE_PRIORITY_TYPE | typeof ASSISTANCE_SCHEDULING_TYPE;

export interface ServiceDetails {
  fluxo: {
    nome: string;
    descricao: string;
    /** The service's model, see `models.ts`. */
    codigo?: string;
  };
  questionario?: AssistanceQuestion[];
  /** For services of other providers: the page to open. */
  redirect?: ServedAction;
  /** The reason why it can't be requested right now. */
  errorCode?: string;
  saldoAssistenciaOutput?: { quantidadeUtilizada: number; quantidadeTotal: number };
  codObjetoSegurado: string;
  nome: string;
  cpfCnpj: string;
  endereco: string;
  apoliceId: number;
  numeroContrato: string;
}
