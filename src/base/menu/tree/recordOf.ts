import { isAction, type NavigationRecord, NavigationTypes } from '@/core/navigation';
import type { MenuItem } from './MenuItem';

function kindOf(action: string) {
  if (isAction(action)) return NavigationTypes.RENDER;
  return action.includes(':') ? NavigationTypes.BROWSER : NavigationTypes.SCREEN;
}

/** What an entry opens: the name of a screen, an action of the phone's own renderer, or an address. */
export function recordOf({ acao = '', protocolo }: Pick<MenuItem, 'acao' | 'protocolo'>): NavigationRecord {
  const { parametros = [], verificaAutorizacao } = protocolo?.protocolo ?? {};
  // Of two parameters with one name the first counts.
  const params = Object.fromEntries([...parametros].reverse().map(({ nome, valor }) => [nome, valor]));
  return { type: kindOf(acao), target: acao, params, checkAuthorization: verificaAutorizacao };
}
