import { isAction, type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { readParameters } from '@/core/text';
import type { MenuItem } from './MenuItem';

function kindOf(action: string) {
  if (isAction(action)) return NavigationTypes.RENDER;
  return action.includes(':') ? NavigationTypes.BROWSER : NavigationTypes.SCREEN;
}

/** `acao` is a screen's name, an action of the native renderer, or an address. */
export function recordOf({ acao = '', protocolo }: Pick<MenuItem, 'acao' | 'protocolo'>): NavigationRecord {
  const { parametros = [], verificaAutorizacao } = protocolo?.protocolo ?? {};
  // If two parameters have the same name, the first one counts.
  const params = readParameters(Object.fromEntries([...parametros].reverse().map(({ nome, valor }) => [nome, valor])));
  return { type: kindOf(acao), target: acao, params, checkAuthorization: verificaAutorizacao };
}
