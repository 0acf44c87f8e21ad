/*
 * Builds one extra row for the list of categories, together with the function that opens its
 * screen. A single screen record serves both the check and the opening, so the row only exists if
 * its own target can be opened.
 */
import { forAccount } from '@/base/operations/forAccount';
import { type AccountRecord, modeOf } from '@/core/accounts';
import { inPilot } from '@/core/features';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { useCanOpen } from '@/journeys/entries';
import { PendenciesLabels, usePendencyCount } from '@/journeys/pendencies/pendencies';
import type { Category } from '../inbox/categories';

const isForCustomer = (account: AccountRecord) => KovUser.isUserLoggedIn() || modeOf(account) === 'PF';

/** The pendencies screen counts them itself, so these values don't matter. */
const current = { totalGeral: 0, totalPendenciasGtr: 0, totalPendenciasPnd: 0, totalPendenciasPgt: 0 };

/** Adds operations that wait for approval to the categories, although they aren't messages. Not every customer has them. */
export function usePendingConfirmations(account: AccountRecord, navigation: Navigation) {
  const count = usePendencyCount(inPilot('FLUXO_PND_REACT'));
  const hub = { ...screenRecord('HubPendenciesPJ', { current }), loginRequired: true, ...forAccount(account) };
  const canOpen = useCanOpen(hub);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render. Without a login only 'PF' accounts pass.
  if (!canOpen || !isForCustomer(account)) return undefined;
  // Code '4' isn't among the kinds in categories.ts. The badge counts operations here, so it can
  // be 3 while hasMessages stays false.
  const category: Category = {
    categoryCode: '4',
    categoryName: PendenciesLabels.CONFIRMATION_PENDENCIES,
    iconName: 'transacao-pendente',
    categoryMessageTitle: 'Clique para consultar suas pendências',
    categoryMessageHour: '',
    hasMessages: false,
    naoLidaBadge: count,
  };
  return { category, open: () => void open(hub, navigation) };
}
