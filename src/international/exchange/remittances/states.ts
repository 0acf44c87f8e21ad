import { trackStates } from '@/journeys/tracker/states';

/** The exchange system's names for the states. */
export const EstadoRemessa = {
  DISPONIVEL: 'Disponível',
  DEVOLVIDA: 'Devolvida',
  LIQUIDADA: 'Liquidada',
  RECUSADO: 'Recusado',
} as const;
export const UNDER_ANALYSIS = 'Em análise';
export const PENDING = 'Pendente';
export const AWAITS_SIGNATURE = 'Aguardando assinatura';

/** The company's other user hasn't signed it yet, so the money is still there. */
export const isUnsigned = (state = '') => /assinatura/i.test(state);

export const isRefused = (state = '') => state.toLowerCase().includes('recusado');

const confirmed: string[] = [EstadoRemessa.LIQUIDADA, UNDER_ANALYSIS, PENDING];

/** Whether the bank has got the customer's confirmation. The list may also contain orders that have only been saved. */
export const isConfirmed = (state = '') => confirmed.includes(state) || isRefused(state) || isUnsigned(state);

const stateView = trackStates({
  [EstadoRemessa.DISPONIVEL]: { label: 'Disponível', tone: 'to do', text: 'O dinheiro chegou e espera a sua confirmação.' },
  [EstadoRemessa.DEVOLVIDA]: { label: 'Devolvida', tone: 'returned', text: 'O dinheiro voltou para quem enviou.' },
  [EstadoRemessa.LIQUIDADA]: { label: 'Liquidada', tone: 'done' },
  [EstadoRemessa.RECUSADO]: { label: 'Recusada', tone: 'returned' },
  [AWAITS_SIGNATURE]: {
    label: 'Falta uma assinatura',
    tone: 'waiting',
    text: 'Outra pessoa da empresa precisa assinar em “Pendências”. Nada foi debitado até agora.',
  },
  [UNDER_ANALYSIS]: { label: 'Em análise', tone: 'waiting', text: 'O banco confere os dados. Acompanhe por aqui.' },
  [PENDING]: { label: 'Falta uma informação', tone: 'to do', text: 'O banco precisa de uma informação sua para continuar.' },
});

const closed: string[] = [EstadoRemessa.DEVOLVIDA, EstadoRemessa.LIQUIDADA, UNDER_ANALYSIS];

/** If the state of a payment order is missing or unknown, the bank decides. */
export const isReceivable = (state = '') => !closed.includes(state) && !isRefused(state);

/** Some states have a longer name, for example "Recusado pelo analista". */
export const viewOfState = (state?: string) =>
  stateView(isRefused(state) ? EstadoRemessa.RECUSADO : isUnsigned(state) ? AWAITS_SIGNATURE : state);
