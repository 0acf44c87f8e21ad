/** What customers can request under a policy. */
export const RequestType = { CLAIM: 'SINISTRO', SERVICE: 'ASSISTENCIA' } as const;
export type RequestKind = (typeof RequestType)[keyof typeof RequestType];

export const HistoryItemType = { service: 'ASSISTENCIA', claim: 'SINISTRO', endorsementLife: 'ENDOSSO' } as const;

/** The insurer's codes for products whose requests can be followed in the app. */
export enum ShowTracker {
  Residential = 1,
  Life = 2,
  Rural = 3,
  ProtectedCard = 6,
  Business = 7,
}

const TRACKED: Record<string, ShowTracker> = {
  residencial: ShowTracker.Residential,
  vida: ShowTracker.Life,
  rural: ShowTracker.Rural,
  protecao: ShowTracker.ProtectedCard,
  cartaoProtegido: ShowTracker.ProtectedCard,
  empresarial: ShowTracker.Business,
};
/** Products are named by their tab of the insurance centre, because requests don't say which product they belong to. */
export const isTracked = (product: string) => product in TRACKED;

/** Identifies a request. */
export interface RequestKey {
  type: RequestKind;
  protocol: string;
  requestId: number;
  proposalId: number;
}

export interface HistoryItem {
  /** One of the `HistoryItemType`, but the insurer may have others. */
  tipo: string;
  id: number;
  numeroProtocolo: string;
  titulo: string;
  /** "DD/MM/YYYY" */
  data: string;
  /** One of the codes in `states.ts`. */
  situacao: string;
  /** What came of it, for example how much was paid and what the insurer has deducted. */
  resultado?: string;
}

/** A possible time for a visit, for example "08:00" to "12:00". */
export interface Period {
  inicio: string;
  fim: string;
}

/** The agreed time for a visit. */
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
  detalhe?: { tipo?: keyof typeof TrackingDetailKind; nome?: string; telefone?: string };
}

/** The people who work on a request, with the names shown to the customer. */
export const TrackingDetailKind = { VISTORIADOR: 'Vistoriador', PRESTADOR: 'Prestador' };

export interface InfoCard {
  posicao: 'header' | 'footer';
  icone: string;
  titulo: string;
  descricao: string;
}

export interface TrackingInfo {
  /** The insured product in lower case, for example "residencial". */
  categoria: string;
  produto: string;
  titulo: string;
  /** One of the codes in `states.ts`. */
  situacao: string;
  protocols: { numeroProtocolo: string }[];
  cartoes?: InfoCard[];
  codigoServico?: string;
  agendamento?: Partial<Attendance>;
}
