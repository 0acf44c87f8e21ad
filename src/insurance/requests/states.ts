/*
 * Turns the insurer's state names into what customers read, and decides which changes to offer
 * them. `changesTo` goes by the steps if there are any, and otherwise by the state. In that case
 * `isOver` reads the tone from the table, so giving a state another tone can also change whether
 * its requests may be cancelled.
 */
import type { Navigation } from '@/core/navigation';
import { trackStates } from '@/journeys/tracker/states';
import type { Tracking } from './operations';
import type { RequestKey, TrackingStep } from './records';

/**
 * Handed to an action when it runs, so that the table itself holds no particular request.
 */
interface Context {
  navigation: Navigation;
  request: RequestKey;
}

export const stateView = trackStates<Context>({
  RECEBIDO: { label: 'Pedido recebido', tone: 'waiting', text: 'Estamos chamando quem vai atender você.' },
  AGENDADO: {
    label: 'Visita agendada',
    tone: 'waiting',
    icon: 'ui-calendar',
    text: 'Até a visita começar, você pode mudar o dia.',
  },
  A_CAMINHO: { label: 'Prestador a caminho', tone: 'waiting', text: 'Tenha em mãos um documento com foto.' },
  CONCLUIDO: { label: 'Atendimento concluído', tone: 'done' },
  REAGENDAMENTO_SOLICITADO: {
    label: 'Reagendamento solicitado',
    tone: 'waiting',
    text: 'A seguradora ainda vai confirmar a nova data.',
  },
  CANCELAMENTO_SOLICITADO: {
    label: 'Cancelamento solicitado',
    tone: 'waiting',
    text: 'A seguradora ainda vai confirmar o cancelamento.',
  },
  CANCELADO: { label: 'Cancelado', tone: 'ended', text: 'Se ainda precisar, é só fazer um novo pedido.' },

  FALTAM_DOCUMENTOS: {
    label: 'Faltam documentos',
    tone: 'to do',
    text: 'A análise começa quando os documentos chegarem.',
    action: {
      label: 'Enviar documentos',
      run: ({ navigation, request }) => navigation.navigate('ClaimDocumentsScreen', request),
    },
  },
  EM_ANALISE: { label: 'Em análise', tone: 'waiting', text: 'A seguradora está analisando o seu aviso.' },
  EM_VISTORIA: { label: 'Em vistoria', tone: 'waiting', text: 'Deixe tudo como está até a vistoria terminar.' },
  PAGO: { label: 'Indenização paga', tone: 'done' },
  SEM_INDENIZACAO: {
    label: 'Encerrado sem pagamento',
    tone: 'ended',
    text: 'No fim da análise, não havia nada a pagar por esta cobertura.',
  },

  ALTERADO: { label: 'Alteração feita', tone: 'done' },
});

/** A change has been requested, and the insurer hasn't confirmed it yet. */
const CHANGING = ['REAGENDAMENTO_SOLICITADO', 'CANCELAMENTO_SOLICITADO'];

const isAhead = ({ estado }: TrackingStep) => estado !== 'completed';

/**
 * What customers can still change. The insurer only sends the steps, not the customer's rights. If it leaves those out too, customers can
 * try until the request has ended.
 */
export function changesTo({ steps, info }: Tracking) {
  const hasSteps = steps.length > 0;
  const isOpen = hasSteps ? steps.some(isAhead) : !isOver(info.situacao);
  // A requested cancellation still has its final step ahead and would count as open, so the state
  // has to rule out a second change.
  const mayCancel = isOpen && !CHANGING.includes(info.situacao);
  const isVisitAhead = !hasSteps || steps.some((step) => step.tipo === 'provider' && isAhead(step));
  // If the provider's step is completed and a later one isn't, customers may cancel but not
  // reschedule. Without a known visit there is nothing to move, even if no steps were sent.
  return { mayCancel, mayReschedule: mayCancel && isVisitAhead && info.agendamento !== undefined };
}

/** Whether the request has ended. */
export const isOver = (state: string) => ['done', 'ended'].includes(stateView(state).tone);
