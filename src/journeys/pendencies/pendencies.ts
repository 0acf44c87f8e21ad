import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { enabled, FeatureFlag, PILOT_APP_CONSTANTS } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import type { Movement } from '../movement/movement';
import { openReceipt } from '../receipt/openReceipt';
import { type Pendency, type PendingIssue, requestHistory, requestPendencies, requestPendencyReceipt } from './operations';

/** Labels for links to the pendencies. */
export const PendenciesLabels = {
  CONFIRMATION_PENDENCIES: 'Pendências de confirmação',
  CHECK_YOUR_PENDENCIES: 'Consulte aqui suas pendências',
};

/** Only some customers see the number of pendencies outside of the list. */
const isCountShown = () =>
  enabled({ pilot: PILOT_APP_CONSTANTS.PND_SHOW_BADGE }) && FeatureFlag.isFeatureEnabledRuleException('PND_ENABLE_BADGE');

export async function findPendencies(): Promise<Pendency[]> {
  const pendencies = await requestPendencies({}).catch((error: Error) => {
    if (error.message.includes('não possui pendências')) return [];
    throw error;
  });
  if (isCountShown()) EventBus.publish(LIRRA_CONSTANTS.UPDATE_LOGIN_PND_BADGE, toSign(pendencies).length);
  return pendencies;
}

/** Undefined if no money moves, for example for a contract. */
export const movementOf = ({ valorOperacao, nomeFavorecido }: Partial<Pendency>): Movement | undefined =>
  valorOperacao ? { does: 'confirm', amount: Money.cents(valorOperacao), payee: nomeFavorecido } : undefined;

/** For an operation that everybody has signed. */
export const showReceipt = ({ numeroSequencialOperacaoPendente }: PendingIssue, navigation: Navigation) =>
  void openReceipt(() => requestPendencyReceipt({ numeroSequencialOperacaoPendente }), navigation);

/** The pendencies that wait for this customer, and not for somebody else. */
export const toSign = (pendencies: Pendency[]) => pendencies.filter(({ isSigned }) => !isSigned);

/**
 * For a signature whose answer got lost. Returns the operation if the bank has the signature: it has then been carried out, or only waits
 * for somebody else.
 */
export async function findSigned({ numeroSequencialOperacaoPendente }: PendingIssue): Promise<Pendency | undefined> {
  const isMeant = (pendency: Pendency) =>
    Number(pendency.numeroSequencialOperacaoPendente) === Number(numeroSequencialOperacaoPendente);
  const [history, waiting] = await Promise.all([optional(requestHistory({ pagina: 1 })), optional(requestPendencies({}))]);
  const ended = history?.listaPendencia?.find(isMeant);
  return ended?.indicadorEstado === 'CONFIRMADA' ? ended : waiting?.find((each) => isMeant(each) && each.isSigned);
}

/** The number for a badge. 0 if this customer shouldn't see it. */
export function usePendencyCount(): number {
  const isShown = isCountShown();
  // A disabled query still returns what the list has loaded.
  const { data = [] } = useAnswer(findPendencies, undefined, { enabled: isShown });
  return isShown ? toSign(data).length : 0;
}
