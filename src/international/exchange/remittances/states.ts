import { KovError } from '@/core/errors';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { trackStates } from '@/journeys/tracker/states';

/** The exchange system's names for the states. Read them with `stateOf`. */
export const EstadoRemessa = {
  DISPONIVEL: 'Disponível',
  DEVOLVIDA: 'Devolvida',
  LIQUIDADA: 'Liquidada',
  RECUSADO: 'Recusado',
} as const;
export const UNDER_ANALYSIS = 'Em análise';
export const PENDING = 'Pendente';
/** The company's other user hasn't signed it yet, so the money is still there. */
export const AWAITS_SIGNATURE = 'Aguardando assinatura';

export const isRefused = (state = '') => state.toLowerCase().includes('recusado');
export const RECEIPT_REFUSED = 'O banco recusou esta operação. O dinheiro continua disponível.';
export const REMITTANCE_REFUSED = 'O banco recusou esta remessa. Nada saiu da sua conta.';

/** For the answer to the customer's confirmation. */
export const unlessRefused = (refusal: string) => ({
  check({ nomeEstadoDossie }: { nomeEstadoDossie?: string }) {
    if (isRefused(nomeEstadoDossie)) throw new KovError(refusal, { nothingDone: true });
  },
});

/** A refusal also says who has refused: "Recusado pela mesa de câmbio". */
export const stateOf = (name = ''): string => (isRefused(name) ? EstadoRemessa.RECUSADO : name);

const confirmed: string[] = [EstadoRemessa.LIQUIDADA, EstadoRemessa.RECUSADO, UNDER_ANALYSIS, PENDING, AWAITS_SIGNATURE];

/** Whether the bank has got the customer's confirmation. The list may also contain orders that have only been saved. */
export const isConfirmed = (state?: string) => confirmed.includes(stateOf(state));

const stateView = trackStates({
  [EstadoRemessa.DISPONIVEL]: { label: 'Disponível', tone: 'to do', text: 'O dinheiro chegou e espera a sua confirmação.' },
  [EstadoRemessa.DEVOLVIDA]: { label: 'Devolvida', tone: 'returned', text: 'O dinheiro voltou para quem enviou.' },
  [EstadoRemessa.LIQUIDADA]: { label: 'Liquidada', tone: 'done' },
  [EstadoRemessa.RECUSADO]: { label: 'Recusada', tone: 'returned' },
  [AWAITS_SIGNATURE]: {
    label: 'Falta uma assinatura',
    tone: 'waiting',
    // The exchange rate changes every day.
    text: 'A segunda pessoa da empresa precisa assinar ainda hoje em “Pendências”. Nada foi debitado até agora.',
  },
  [UNDER_ANALYSIS]: { label: 'Em análise', tone: 'waiting', text: 'O banco confere os dados. Acompanhe por aqui.' },
  [PENDING]: { label: 'Falta uma informação', tone: 'to do', text: 'O banco precisa de uma informação sua para continuar.' },
});

const closed: string[] = [EstadoRemessa.DEVOLVIDA, EstadoRemessa.LIQUIDADA, EstadoRemessa.RECUSADO, UNDER_ANALYSIS];

/** If the state of a payment order is missing or unknown, the bank decides. */
export const isReceivable = (state?: string) => !closed.includes(stateOf(state));

export const viewOfState = (state?: string) => stateView(stateOf(state), state && sentenceCase(state));
