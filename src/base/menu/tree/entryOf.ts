/*
 * Turns one menu entry into the object that a list shows, using the caller's `open` as the tap
 * handler unless the entry is locked, when an explanatory alert takes its place.
 */
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';
import { badgeOf } from './badgeOf';
import { getLockedItemCallbackFromAccountType } from './locked';
import type { MenuItem } from './MenuItem';
import { recordOf } from './recordOf';

/** Converts a menu entry for use in a list. */
export function entryOf(item: MenuItem, open: () => void): Entry {
  // `descricao` has to come before `texto`, because the default of `texto` reads it.
  const { codigo, descricao, texto = descricao ?? '', bloqueado, iconName } = item;
  return {
    id: codigo,
    label: texto,
    description: bloqueado ? 'Não disponível para sua conta' : descricao === texto ? undefined : descricao,
    iconName,
    badge: badgeOf(item),
    leadsTo: item.acao && !bloqueado ? recordOf(item) : undefined,
    target: bloqueado ? getLockedItemCallbackFromAccountType(KovUser.account?.accountType) : open,
  };
}
