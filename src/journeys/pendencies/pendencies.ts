import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { FeatureFlag, inPilot } from '@/core/features';
import { useAnswer } from '@/core/query';
import { type Pendency, type PendingIssue, requestHistory, requestPendencies } from './operations';

/** Labels for links to the pendencies. */
export const PendenciesLabels = {
  CONFIRMATION_PENDENCIES: 'Pendências de confirmação',
  CHECK_YOUR_PENDENCIES: 'Consulte aqui suas pendências',
};

/** Only some customers see the number of pendencies outside of the list. */
const isCountShown = () => inPilot('PND_SHOW_BADGE') && FeatureFlag.isFeatureEnabledRuleException('PND_ENABLE_BADGE');

export async function findPendencies(): Promise<Pendency[]> {
  const pendencies = await requestPendencies().catch((error: Error) => {
    if (error.message.includes('não possui pendências')) return [];
    throw error;
  });
  if (isCountShown()) EventBus.publish(LIRRA_CONSTANTS.UPDATE_LOGIN_PND_BADGE, toSign(pendencies).length);
  return pendencies;
}

/** The operation once it has been carried out or deleted, which is then one of the latest. */
const findEnded = async ({ numeroSequencialOperacaoPendente }: PendingIssue) =>
  (await requestHistory({ pagina: 1 })).listaPendencia?.find(
    (ended) => ended.numeroSequencialOperacaoPendente === numeroSequencialOperacaoPendente,
  );

export async function findDeleted(issue: PendingIssue) {
  const ended = await findEnded(issue);
  return ended?.indicadorEstado === 'CANCELADA' ? ended : undefined;
}

/**
 * The operation if the bank has the signature on it: it has then been carried out, or only waits for somebody else. Also returns what else
 * is `waiting`. Fails unless the bank tells both, because otherwise nobody knows whether it was signed.
 */
export async function findSigned(issue: PendingIssue) {
  const [ended, waiting] = await Promise.all([findEnded(issue), findPendencies()]);
  const isSigned = (pendency: Pendency) =>
    pendency.isSigned && pendency.numeroSequencialOperacaoPendente === issue.numeroSequencialOperacaoPendente;
  const signed = ended?.indicadorEstado === 'CONFIRMADA' ? ended : waiting.find(isSigned);
  return { signed, waiting };
}

/** The pendencies that wait for this customer, and not for somebody else. */
export const toSign = (pendencies: Pendency[]) => pendencies.filter(({ isSigned }) => !isSigned);

/** The number for a badge. 0 if this customer shouldn't see it. */
export function usePendencyCount(isWanted = true): number {
  const isShown = isWanted && isCountShown();
  // A disabled query still returns what the list has loaded.
  const { data = [] } = useAnswer(findPendencies, undefined, { enabled: isShown });
  return isShown ? toSign(data).length : 0;
}
