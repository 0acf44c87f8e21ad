/*
 * Turns the bank's codes for quotas and bids into what customers read about them: a label, a tone,
 * and for quotas also a text and the next useful step. The step's `run` gets the quota and the
 * navigation, and opens another screen. The codes in the sandbox come from its `stateOf` and from
 * its bids, so a new code there needs an entry here too.
 */
import type { Navigation, ScreenFor } from '@/core/navigation';
import { trackStates, UNKNOWN_STATE } from '@/journeys/tracker/states';
import { buildNavigatorParams } from '../navigation';
import type { Quota } from '../records';
import { keyOf } from './quota';

/**
 * What the `run` of each action receives. Actions that aren't about one quota take only the
 * navigation from it.
 */
interface Context {
  quota: Quota;
  navigation: Navigation;
}

/**
 * Its return type also goes into `ScreenFor` below, so a change to these params affects which
 * screens `openFor` accepts.
 */
const aboutQuota = (quota: Context['quota']) => buildNavigatorParams(keyOf(quota));

/** Opens a screen about one quota. */
export const openFor =
  (screen: ScreenFor<ReturnType<typeof aboutQuota>>) =>
  ({ quota, navigation }: Context) =>
    navigation.navigate(screen, aboutQuota(quota));

/**
 * Opens the menu without params, since the purchase isn't tied to the quota from which the
 * customer came.
 */
const useLetter = {
  label: 'Pagar um fornecedor',
  run: ({ navigation }: Context) => navigation.navigate('CreditLetterMenu'),
};

/**
 * Shared by the two states in which the credit is used up, where there are past payments to look
 * at but nothing left to spend.
 */
const seePayments = {
  label: 'Ver pagamentos a fornecedores',
  run: ({ navigation }: Context) => navigation.navigate('CreditLetterPayments'),
};

const simulateBid = { label: 'Simular lance', run: openFor('BidSimulation') };

/** In a state that we don't know, a bid may be possible. If it isn't, the bank refuses it. */
export const quotaState = trackStates<Context>(
  {
    ATIVA: {
      label: 'Concorrendo',
      tone: 'waiting',
      text: 'Você concorre em toda assembleia por sorteio. Um lance aumenta suas chances.',
      action: simulateBid,
    },
    CONTEMPLADA: {
      label: 'Contemplada',
      tone: 'done',
      text: 'Sua carta de crédito está pronta. Você continua a pagar as parcelas.',
      action: useLetter,
    },
    QUITADA: {
      label: 'Contemplada e quitada',
      tone: 'done',
      text: 'Você já pagou tudo. Use sua carta de crédito quando quiser.',
      action: useLetter,
    },
    UTILIZADA: {
      label: 'Carta de crédito usada',
      tone: 'done',
      text: 'Todo o crédito desta carta já foi destinado às suas compras.',
      action: seePayments,
    },
    ENCERRADA: {
      label: 'Encerrada',
      tone: 'done',
      text: 'Você já pagou tudo e usou todo o crédito desta carta.',
      action: seePayments,
    },
    SUSPENSA: {
      label: 'Suspensa',
      tone: 'returned',
      text: 'Uma parcela não foi paga. Até você pagar, a cota não concorre nas assembleias nem paga fornecedores.',
      action: { label: 'Reativar cota', run: openFor('ReactivateQuota') },
    },
  },
  { label: UNKNOWN_STATE, tone: 'waiting', action: simulateBid },
);

/** Whether a letter of credit can pay something now. */
export const hasLetter = ({ numeroAutorizacaoFaturamento, codigoEstadoCota }: Quota) =>
  Boolean(numeroAutorizacaoFaturamento) && !['UTILIZADA', 'ENCERRADA', 'SUSPENSA'].includes(codigoEstadoCota);

/**
 * Bids have no actions, so no context is needed. Unlike `quotaState`, this passes no entry for
 * unknown codes.
 */
export const bidState = trackStates({
  OFERTADO: { label: 'Esperando a assembleia', tone: 'waiting' },
  CONTEMPLADO: { label: 'Lance vencedor', tone: 'done' },
  NAO_CONTEMPLADO: { label: 'Não foi desta vez', tone: 'ended' },
  SEM_SALDO: { label: 'Venceu, mas faltou saldo', tone: 'returned' },
});
