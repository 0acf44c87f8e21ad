/*
 * Decides what the customer sees for a proposal in each state: a label, a tone, usually a text and
 * often one action. Every action receives the tracking data together with the navigation, so the
 * table itself holds no data of a particular proposal. The documents and contract actions are
 * shared by the table and by the list of further ways, which drops the one that the state already
 * offers.
 */
import { BUNDLES } from '@/core/bundles';
import { type Navigation, type ScreenFor, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { type StateView, trackStates } from '@/journeys/tracker/states';
import { updateState } from '../../shared/updateState';
import { ProposalState as State } from '../codes';
import type { Tracking } from '../records';

/**
 * Actions get the navigation along with the tracking data because the table is built once, outside
 * any screen.
 */
interface Context extends Tracking {
  navigation: Navigation;
}

/**
 * Takes the screen first and the context later, so that one function can serve as the action of
 * several states.
 */
const opening =
  (screen: ScreenFor<Pick<Context, 'numeroProposta' | 'numeroUnicoOperacao'>>) =>
  ({ navigation, numeroProposta, numeroUnicoOperacao }: Context) =>
    navigation.navigate(screen, { numeroProposta, numeroUnicoOperacao });
/**
 * These must stay single shared functions: `waysBesides` compares them by identity. When documents
 * are awaited, the state's action is this very function, so only the contract is left as another
 * way.
 */
const documents = opening('ProposalDocumentsScene');
const contract = opening('ContractSigningScene');

/**
 * Release needs the operation's number alone, and the record is extended with a target bundle
 * before `open` gets it.
 */
const openRelease = ({ navigation, numeroUnicoOperacao }: Context) =>
  open(
    {
      ...screenRecord('ReleasableOperationsScreen', { fluxoAgro: true, numeroUnicoOperacao }),
      targetBundle: BUNDLES.LIBERACAO_RURAL,
    },
    navigation,
  );

/**
 * A state without an action, such as `ENDED` or `REFUSED`, leaves both documents and contract in
 * `waysBesides`.
 */
export const stateView = trackStates<Context>({
  [State.FILLING_IN]: { label: 'Em preenchimento', tone: 'to do', text: 'Continue de onde você parou.' },
  [State.AWAITING_DOCUMENTS]: {
    label: 'Faltam documentos',
    tone: 'to do',
    text: 'Envie os documentos para o banco analisar sua proposta.',
    action: { label: 'Enviar documentos', run: documents },
  },
  [State.IN_ANALYSIS]: { label: 'Em análise', tone: 'waiting', text: 'Estamos analisando sua proposta.', action: updateState },
  [State.DOCUMENT_RETURNED]: {
    label: 'Documento devolvido',
    tone: 'returned',
    action: { label: 'Ver documentos', run: documents },
  },
  [State.APPROVED]: {
    label: 'Aprovada',
    tone: 'approved',
    text: 'Seu crédito foi aprovado. Estamos preparando o contrato.',
    action: updateState,
  },
  [State.CONTRACT_READY]: {
    label: 'Contrato pronto',
    tone: 'to do',
    text: 'Leia e assine o contrato para receber o crédito.',
    action: { label: 'Ler e assinar', run: contract },
  },
  [State.CONTRACTED]: {
    label: 'Contratada',
    tone: 'done',
    text: 'O contrato está assinado.',
    action: { label: 'Liberar crédito', run: openRelease },
  },
  [State.ENDED]: {
    label: 'Encerrada',
    tone: 'done',
    text: 'Não há mais nada a liberar nem a pagar deste contrato.',
  },
  [State.REFUSED]: { label: 'Não contratada', tone: 'ended' },
});

/**
 * What can be opened besides the state's own action. Of the bank's codes, only the one for `FILLING_IN` is certain, so the customer
 * must be able to send documents and sign whatever we take the state for.
 */
export const waysBesides = ({ tone, action }: StateView<Context>) =>
  [
    { label: 'Documentos', icon: 'files', run: documents },
    {
      label: 'Contrato',
      text:
        tone === 'done' || tone === 'ended'
          ? 'Se ainda faltar assinar algo, é aqui'
          : 'Você assina aqui quando ele estiver pronto',
      icon: 'file-document',
      run: contract,
    },
  ].filter(({ run }) => run !== action?.run);
