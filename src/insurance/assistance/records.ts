import type { ServedAction } from '../quote/served/actions';

/** How a question is answered: with typed fields, or by the positions of its options. */
export const FORM_TYPES = {
  FORM_TYPE_TEXT: 'TEXTO',
  FORM_TYPE_PICKER: 'LISTA',
  FORM_TYPE_TEXT_AND_PICKER: 'TEXTO_E_LISTA',
  FORM_TYPE_TEXT_NUMBER: 'TEXTO_E_NUMERO',
  FORM_TYPE_TEXT_ONLY_NUMBER: 'NUMERO',
  FORM_TYPE_MULTIPLE_CHOICES: 'OPCOES',
} as const;

export interface AssistanceOption {
  respostaId: number;
  descricaoResposta: string;
  ordemResposta: number;
  /** What this option makes the reason of the call. */
  razaoResposta?: string;
  /** Absent: the questionnaire is over. */
  proximaPerguntaId?: number;
}

export interface AssistanceQuestion {
  perguntaId: number;
  descricaoPergunta: string;
  tipoPergunta: (typeof FORM_TYPES)[keyof typeof FORM_TYPES];
  /** A typed answer has one, for its identifier and the question that follows. */
  respostas: AssistanceOption[];
  /** Of a typed answer. */
  campos?: { nome: string; rotulo: string; opcoes?: string[] }[];
  /** The insurer wants it on record, and the customer never sees it. */
  perguntaPreparacao?: boolean;
  multiplasRespostas?: boolean;
  /** The reason of the call, where several options may be chosen. */
  razaoPergunta?: string;
}

/** By the names of the fields, or the positions of the chosen options. */
export type Answer = Record<string, string> | number[];

export interface Result {
  questionId: number;
  answer: Answer;
}

export const ASSISTANCE_PRIORITY_TYPE = 'EMERGENCIAL';
export const ASSISTANCE_SCHEDULING_TYPE = 'AGENDAMENTO';
export type AttendanceType = typeof ASSISTANCE_PRIORITY_TYPE | typeof ASSISTANCE_SCHEDULING_TYPE;

export interface ServiceDetails {
  fluxo: {
    nome: string;
    descricao?: string;
    /** The model of the service, which says how it is asked for. */
    codigo: string;
  };
  questionario?: AssistanceQuestion[];
  /** Where a service that others provide sends the customer. */
  redirect?: ServedAction;
  /** Why it can't be asked for now. */
  errorCode?: string;
  saldoAssistenciaOutput?: { quantidadeUtilizada: number; quantidadeTotal?: number };
  /** How it can be attended to. */
  tiposAtendimento?: AttendanceType[];
  codObjetoSegurado: string;
  nome: string;
  cpfCnpj: string;
  endereco: string;
  apoliceId: number;
  numeroContrato: string;
}
