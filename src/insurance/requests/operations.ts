/*
 * Defines the calls to the insurer's policy system for history, tracking, visit times,
 * rescheduling and cancellation. Screens pass a `RequestKey`, and small helpers translate it into
 * the field names each endpoint expects. Assistance and claims have separate cancellation
 * endpoints with different bodies.
 */
import { KovError } from '@/core/errors';
import { telling } from '@/core/request';
import { policySystem } from '../kit/systems';
import type { Attendance, HistoryItem, Period, RequestKey, TrackingInfo, TrackingStep } from './records';

export const listHistory = policySystem.get<{ propostaId: number }, { historico?: HistoryItem[] }>('v1/central/historico');

/**
 * Tracking expects the request's number as `solicitacaoId`; the claim endpoints take the same
 * number as `sinistroId`, see `wireClaim`.
 */
const wireKey = ({ protocol, requestId, proposalId }: RequestKey) => ({
  numProtocolo: protocol,
  solicitacaoId: requestId,
  propostaId: proposalId,
});

export interface Tracking {
  steps: TrackingStep[];
  info: TrackingInfo;
}

/**
 * The server sends the steps and the request's data in one flat object. `read` separates them into
 * `steps` and `info`.
 */
export const fetchTracking = policySystem.get<
  ReturnType<typeof wireKey>,
  Tracking,
  Partial<TrackingInfo> & { etapas?: TrackingStep[] }
>('v1/central/acompanhamento', {
  // Missing steps become an empty list, so callers can read its length directly.
  read({ etapas = [], ...info }) {
    // An answer without a category is treated as a failure, because the screens choose their
    // content by it and the next line needs the text.
    if (!info.categoria) throw new KovError('Erro durante requisição para obter dados do status de acompanhamento.');
    // Lower case makes comparisons such as `categoria === 'vida'` work when the server sends
    // "VIDA".
    return { steps: etapas, info: { ...(info as TrackingInfo), categoria: info.categoria.toLowerCase() } };
  },
});
export const getTracking = (key: RequestKey) => fetchTracking(wireKey(key));

/** The first possible day, and the following days. */
export const fetchFirstAttendance = policySystem.get<{ codigoServico: string }, { data: string; periodos?: Period[] }>(
  'v1/assistencia/agenda/data-inicial',
  telling('data'),
);
export const fetchPeriods = policySystem.get<{ codigoServico: string; data: string }, { periodos?: Period[] }>(
  'v1/assistencia/agenda/periodos',
);

// In both requests, the data are sent as JSON text.
export const sendCancellation = policySystem.post<{ json: string }>('v1/assistencia/acionamento/cancelamento', {
  mayBeEmpty: true,
});
export const sendRescheduling = policySystem.post<{ json: string }, object>('v1/assistencia/acionamento/reagendamento', {
  mayBeEmpty: true,
});

/**
 * The body has a single field, `json`, whose value is itself serialised text. Passing the object
 * directly would not fit the type.
 */
export const cancelAssistance = (numeroProtocolo: string, codigoServico: string) =>
  sendCancellation({ json: JSON.stringify({ numeroProtocolo, codigoServico }) });
export const rescheduleAssistance = (numeroProtocolo: string, codigoServico: string, { data, periodo }: Attendance) =>
  sendRescheduling({ json: JSON.stringify({ numeroProtocolo, codigoServico, data, periodo }) });

/**
 * Shared by the query and the cancellation, so both address the same claim.
 */
const wireClaim = ({ protocol, requestId, proposalId }: RequestKey) => ({
  numProtocolo: protocol,
  sinistroId: requestId,
  propostaId: proposalId,
});
/**
 * Unwraps the answer to a plain boolean: true means that a cancellation is already in progress.
 */
export const fetchClaimCancellation = policySystem.get<ReturnType<typeof wireClaim>, boolean, { fluxoCancelamento: boolean }>(
  'router/v1/sinistro/consulta-cancelamento',
  { read: ({ fluxoCancelamento }) => fluxoCancelamento },
);
export const sendClaimCancellation = policySystem.post<ReturnType<typeof wireClaim>>(
  'router/v1/sinistro/solicitar-cancelamento',
  {
    mayBeEmpty: true,
  },
);
export const isInCancellation = (key: RequestKey) => fetchClaimCancellation(wireClaim(key));
export const cancelClaim = (key: RequestKey) => sendClaimCancellation(wireClaim(key));
