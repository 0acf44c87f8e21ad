import { trackStates } from '@/journeys/tracker/states';

/** `codigoEstadoAssistenciaSocial` */
export enum RequestState {
  InAnalysis = 1,
  BeingPaid = 2,
  PaidOff = 3,
  Cancelled = 4,
  Refused = 5,
}

export const stateView = trackStates({
  [RequestState.InAnalysis]: {
    label: 'Em análise',
    tone: 'waiting',
    text: 'O dinheiro cai na sua conta assim que o pedido for aprovado.',
  },
  [RequestState.BeingPaid]: {
    label: 'Em pagamento',
    tone: 'to do',
    text: 'As parcelas saem do seu salário, no dia do pagamento.',
  },
  [RequestState.PaidOff]: { label: 'Liquidado', tone: 'done' },
  [RequestState.Cancelled]: { label: 'Cancelado', tone: 'ended' },
  [RequestState.Refused]: { label: 'Recusado', tone: 'returned' },
});
