/** What a customer asks of the insurer under a policy. */
export const RequestType = { CLAIM: 'SINISTRO', SERVICE: 'ASSISTENCIA' } as const;
export type RequestKind = (typeof RequestType)[keyof typeof RequestType];

export const HistoryItemType = { service: 'ASSISTENCIA', claim: 'SINISTRO', endorsementLife: 'ENDOSSO' } as const;

/** The insurer's codes of the products whose requests can be followed step by step. */
export enum ShowTracker {
  Residential = 1,
  Life = 2,
  Rural = 3,
  ProtectedCard = 6,
  Business = 7,
}

/** What names a request to the insurer. */
export interface RequestKey {
  protocol: string;
  requestId: number;
  proposalId: number;
}

export interface HistoryItem {
  tipo: (typeof HistoryItemType)[keyof typeof HistoryItemType];
  id: number;
  numeroProtocolo: string;
  titulo: string;
  /** "DD/MM/YYYY" */
  data: string;
  /** A code of `states.ts`. */
  situacao: string;
  codigoProduto: number;
}

/** A part of a day in which somebody can come: "08:00" to "12:00". */
export interface Period {
  inicio: string;
  fim: string;
}

/** When somebody is to come. */
export interface Attendance {
  /** "DD/MM/YYYY" */
  data: string;
  periodo: Period;
}

export interface TrackingStep {
  tipo: 'event' | 'provider' | 'inspected' | 'final';
  estado: 'disabled' | 'waiting' | 'pending' | 'completed';
  titulo: string;
  data?: string;
  detalhe?: { tipo: keyof typeof TrackingDetailKind; nome: string; telefone: string };
}

/** Who acts on a request, as the customer calls them. */
export const TrackingDetailKind = { VISTORIADOR: 'Vistoriador', PRESTADOR: 'Prestador' };

export interface InfoCard {
  posicao: 'header' | 'footer';
  icone: string;
  titulo: string;
  descricao: string;
}

export interface TrackingInfo {
  /** Of the insured product, in lower case: "residencial". */
  categoria: string;
  produto: string;
  tipo: RequestKind;
  titulo: string;
  /** A code of `states.ts`. */
  situacao: string;
  protocols: { numeroProtocolo: string }[];
  cartoes?: InfoCard[];
  codigoServico?: string;
  agendamento?: Attendance;
  permiteCancelar?: boolean;
  permiteReagendar?: boolean;
}
