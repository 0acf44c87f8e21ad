/*
 * Turns menu entries into list rows and handles taps on them. Each row has one of three outcomes:
 * a locked entry explains itself in an alert, an entry with `acao` goes through
 * `executeTouchAction`, and a group pushes its own sublevel screen. Reporting and counting belong
 * to the second path. The account type is read while the rows are built, so a change of account
 * needs new rows.
 */
import { KovAccountType } from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { whenIdle } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { leaveApp } from '../services/leaveApp';
import { badgeOf } from './badgeOf';
import type { MenuItem } from './MenuItem';
import { recordOf } from './recordOf';
import { executionCount } from './usage';

/** Where the customer found the entry, for analytics. */
type Place = 'Menu' | 'Menu Search';

/** Opens an entry, and counts its use. */
export async function executeTouchAction(item: MenuItem, navigation: Navigation, from: Place = 'Menu') {
  const description = String(item.descricao);
  const events = AnalyticsCentral.getInstance();
  events.sendFabricEvent(from, { Ação: description });
  if (from === 'Menu Search') events.sendPiwikNavigation(`Pesquisa/${description}`);

  const { acao = '' } = item;
  // For everything but `https:`, `recordOf` first works out the type, target and parameters that
  // `open` receives.
  const opened = await (acao.startsWith('https:') ? leaveApp(acao, navigation) : open(recordOf(item), navigation));
  // A falsy result leaves the count as it was, although the tap has already been reported above.
  if (opened) whenIdle(() => void executionCount(item));
}

const { BROTAL, POUPANCA, SIMPLARA, CONTA_SALARIO } = KovAccountType;

const HOW = 'Para usá-lo, entre com sua conta corrente. Se não tiver uma, toque em “Abra sua conta”, em Serviços do Kovara.';

const reasons: Record<string, string> = {
  [BROTAL]: 'Este serviço ainda não faz parte da sua conta. Fale com quem é responsável por ela.',
  [POUPANCA]: `Este serviço não faz parte da poupança. ${HOW}`,
  [SIMPLARA]: `Este serviço não faz parte da conta Simplara. ${HOW}`,
  [CONTA_SALARIO]: `Este serviço não faz parte da conta-salário. ${HOW}`,
};

/** Shown if the customer's type of account doesn't include the entry. */
const getLockedItemCallbackFromAccountType = (accountType?: string) => () =>
  KovAlert.description(reasons[accountType ?? ''] ?? 'Este serviço não está disponível para sua conta.', 'Ainda não disponível');

/** Converts entries of the menu for a list, in which groups open on their own screen. */
export const menuEntries = (items: MenuItem[], navigation: Navigation, from?: Place): Entry[] =>
  items.map((item) => {
    // An entry with only the `descricao` "Faturas" gets it as its label. The comparison below then
    // drops the description, so the row doesn't say it twice.
    const { codigo, descricao, texto = descricao ?? '', acao, bloqueado, iconName } = item;
    // Hides the imported `open` inside this callback, while `executeTouchAction` still uses the
    // import. If `from` is undefined, it becomes "Menu" there.
    function open() {
      if (acao) void executeTouchAction(item, navigation, from);
      else navigation.push('MenuSublevel', { selectedItem: item });
    }
    return {
      id: codigo,
      label: texto,
      description: bloqueado ? 'Não disponível para sua conta' : descricao === texto ? undefined : descricao,
      iconName,
      badge: badgeOf(item),
      leadsTo: acao && !bloqueado ? recordOf(item) : undefined,
      target: bloqueado ? getLockedItemCallbackFromAccountType(KovUser.account?.accountType) : open,
    };
  });
