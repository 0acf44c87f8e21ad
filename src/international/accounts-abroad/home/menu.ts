import { executionCount, type KeyedMenuItem, optimizeMenuForSearch } from '@/base';
import { BUNDLES, findBundle } from '@/core/bundles';
import { unchecked } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import type { MenuEntry } from './operations';

const ICONS: Record<string, string> = {
  AtividadeConta: 'money-note-coin',
  TransferenciasTimeLine: 'data-transfer',
  CartoesExterior: 'credit-card',
  ListarNumerosCadastrados: 'mobile-phone-1',
  CentralNotificacoes: 'ui-notification',
  TrocarSenha: 'ui-lock',
  ListaSelecionarIdioma: 'travel-globe',
  TermosAcordo: 'file-document',
  DadosCliente: 'ui-user',
  ListaBeneficiariosCadastrados: 'user-check',
};
const SERVICE = 'ui-settings';

/** Checks that the screen named by the server exists in this bundle. */
const isHere = (acao: string) => Object.values(findBundle(BUNDLES.EXTERIOR)?.modules ?? {}).some((screens) => acao in screens);

/** Adds a key to each menu entry, for example "2.0.1", and removes entries that lead nowhere. */
export function menuTree(entries: MenuEntry[]): KeyedMenuItem[] {
  const known = (list: MenuEntry[]): Parameters<typeof optimizeMenuForSearch>[0] =>
    list.flatMap(({ texto, acao, subitemDeMenu = [] }) => {
      const children = known(subitemDeMenu);
      if (isHere(acao)) return { codigo: `exterior:${acao}`, texto, acao, subitemDeMenu: children };
      return children.length > 0 ? { codigo: `exterior:${texto}`, texto, subitemDeMenu: children } : [];
    });
  return optimizeMenuForSearch(known(entries));
}

/** Groups use the icon of their first entry. */
const iconOf = ({ acao = '', subitemDeMenu: [first] = [] }: KeyedMenuItem): string =>
  ICONS[acao] ?? (first ? iconOf(first) : SERVICE);

/** Pressing an entry opens its screen, which is counted for the list of most used entries, or the entries within it. */
export const menuEntries = (items: KeyedMenuItem[]): Entry[] =>
  items.map((item) => ({
    id: item.key,
    label: item.texto ?? '',
    iconName: iconOf(item),
    target(navigation) {
      if (!item.acao) return navigation.push('MenuSublevel', { selectedItem: item.key });
      unchecked(navigation).navigate(item.acao);
      void executionCount(item);
    },
  }));
