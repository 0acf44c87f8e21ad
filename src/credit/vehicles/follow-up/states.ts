/*
 * Maps each known state of a vehicle proposal to the label, tone, text and action that the
 * customer sees. An action's `run` receives the proposal's data together with the navigation and
 * opens the screen where the next step is done. A status without an entry gets the general view at
 * the end, whose action works out the step from the data instead of the code.
 */
import type { Navigation } from '@/core/navigation';
import { trackStates, UNKNOWN_STATE } from '@/journeys/tracker/states';
import { resetToMyLoans } from '../../contracts/queries';
import { trackingOf } from '../../shared/events';
import { updateState } from '../../shared/updateState';
import { ProposalStatus as Status } from '../constants';
import { trackingFor } from '../figures';
import { openPapers } from '../papers/routes';
import type { ProposalData } from '../records';

interface Context extends ProposalData {
  navigation: Navigation;
}

const simulate = {
  label: 'Fazer nova simulação',
  // Only tracking is passed, so the new simulation takes nothing over from the proposal that
  // ended.
  run: ({ navigation }: Context) => navigation.navigate('VehicleFinancing', trackingOf()),
};
/**
 * Serves both the first sending and a return. What differs is in the details, which carry the
 * requested documents and the reason.
 */
const sendPapers = ({ navigation, details }: Context) => openPapers(details, navigation);
/**
 * The screen is fixed when the table is built, the proposal only when the customer presses.
 * `seller` goes along so that the seller's form can start from it, and is undefined until one has
 * been given.
 */
const opening =
  (screen: 'VehicleCreditSeller' | 'VehicleCreditContract') =>
  ({ navigation, details, seller }: Context) =>
    navigation.navigate(screen, { proposal: details, seller, ...trackingFor(details) });

/** For a status that we don't know. What the proposal still lacks decides where it continues. */
const goOn = {
  label: 'Continuar proposta',
  // The order of the checks matters. Without a seller, the customer goes to the seller's form even
  // if documents are requested as well. With a seller and a request such as `CRV`, the papers come
  // next, and with nothing left to hand in, the contract.
  run(context: Context) {
    if (!context.seller) opening('VehicleCreditSeller')(context);
    else if (context.details.documentResend) sendPapers(context);
    else opening('VehicleCreditContract')(context);
  },
};

/**
 * The two returned states and the refusal have no `text`, because a fixed sentence couldn't say
 * what was wrong with this proposal; that is in its `reason`.
 */
export const stateView = trackStates<Context>(
  {
    [Status.CREDIT_ANALYSIS]: {
      label: 'Em análise',
      tone: 'waiting',
      text: 'Estamos analisando seu crédito.',
      action: updateState,
    },
    [Status.APPROVED]: {
      label: 'Crédito aprovado',
      tone: 'approved',
      text: 'Agora diga quem vende o veículo e em que conta recebe.',
      action: { label: 'Informar vendedor', run: opening('VehicleCreditSeller') },
    },
    [Status.AWAITING_DOCUMENTS]: {
      label: 'Faltam documentos',
      tone: 'to do',
      text: 'Envie os documentos da compra para a proposta seguir.',
      action: { label: 'Enviar documentos', run: sendPapers },
    },
    [Status.DOCUMENTS_ANALYSIS]: {
      label: 'Em conferência',
      tone: 'waiting',
      text: 'Estamos conferindo os documentos e os dados do vendedor.',
      action: updateState,
    },
    [Status.DOCUMENT_RETURNED]: {
      label: 'Documento devolvido',
      tone: 'returned',
      action: { label: 'Reenviar documentos', run: sendPapers },
    },
    [Status.SELLER_RETURNED]: {
      label: 'Vendedor a corrigir',
      tone: 'returned',
      action: { label: 'Corrigir dados do vendedor', run: opening('VehicleCreditSeller') },
    },
    [Status.READY]: {
      label: 'Pronta para assinar',
      tone: 'to do',
      text: 'Está tudo certo. Assine o contrato e nós pagamos o vendedor.',
      action: { label: 'Ler e assinar', run: opening('VehicleCreditContract') },
    },
    [Status.CONTRACTED]: {
      label: 'Contratada',
      tone: 'done',
      text: 'O vendedor foi pago. As fotos do veículo são enviadas em Vistoria de veículos, no menu.',
      action: { label: 'Ver meus empréstimos', run: ({ navigation }) => resetToMyLoans(navigation) },
    },
    [Status.CANCELLED]: { label: 'Cancelada', tone: 'ended', text: 'Você cancelou esta proposta.', action: simulate },
    [Status.REFUSED]: { label: 'Não aprovada', tone: 'ended', action: simulate },
    [Status.EXPIRED]: { label: 'Vencida', tone: 'ended', text: 'O prazo desta oferta terminou.', action: simulate },
  },
  {
    label: UNKNOWN_STATE,
    tone: 'waiting',
    text: 'Se já pedimos algo, continue por aqui.',
    action: goOn,
  },
);
