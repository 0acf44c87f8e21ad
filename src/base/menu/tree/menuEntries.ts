import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';
import { badgeOf } from './badgeOf';
import { executeTouchAction, type Place } from './executeTouchAction';
import { getLockedItemCallbackFromAccountType } from './locked';
import type { MenuItem } from './MenuItem';
import { recordOf } from './recordOf';

/** Converts entries of the menu for a list, in which groups open on their own screen. */
export const menuEntries = (items: MenuItem[], navigation: Navigation, from?: Place): Entry[] =>
  items.map((item) => {
    const { codigo, descricao, texto = descricao ?? '', acao, bloqueado, iconName } = item;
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
