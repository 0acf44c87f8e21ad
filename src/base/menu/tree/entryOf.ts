import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';
import { badgeOf } from './badgeOf';
import { getLockedItemCallbackFromAccountType } from './locked';
import type { MenuItem } from './MenuItem';
import { recordOf } from './recordOf';

/** The server sends no icons, so they are chosen by the entry's name. */
const icons: Record<string, string> = {
  Pix: 'fin-pix',
  Pagamentos: 'barcode',
  Transferências: 'data-transfer',
  'Conta e extrato': 'fin-bank-account',
  Cartões: 'credit-card',
  Empréstimos: 'money-note-coin',
  Investimentos: 'dollar-rising',
  Seguros: 'seguranca-user-profile',
  'Minhas finanças': 'banking-spendings',
  'Shopping Kov': 'fin-kov-store',
  'Câmbio e exterior': 'travel-globe',
  Serviços: 'fin-services',
  Segurança: 'ui-lock',
  'Meu cadastro': 'user-information',
  Agronegócio: 'agro',
  'Para funcionários': 'building',
};

/** Converts a menu entry for use in a list. */
export function entryOf(item: MenuItem, open: () => void): Entry {
  const { codigo, descricao, texto = descricao ?? '', bloqueado } = item;
  return {
    id: codigo,
    label: texto,
    description: bloqueado ? 'Não disponível para sua conta' : descricao === texto ? undefined : descricao,
    iconName: icons[texto],
    badge: badgeOf(item),
    leadsTo: item.acao && !bloqueado ? recordOf(item) : undefined,
    target: bloqueado ? getLockedItemCallbackFromAccountType(KovUser.account?.accountType) : open,
  };
}
