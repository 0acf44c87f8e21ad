import { type Answer, gateway, mayFindNothing, service } from '@/core/request';
import type { MenuItem } from './tree/MenuItem';

interface MenuAnswer {
  menuTransacional?: { listaDeItensDoMenu?: MenuItem[] | null } | null;
}

export const findMenu = service('ServicoMenuTransacional').post<void, MenuItem[], MenuAnswer>('menuTransacional', {
  ...mayFindNothing,
  read: ({ menuTransacional }) => menuTransacional?.listaDeItensDoMenu ?? [],
});

export interface AssistantQuestion {
  /** What the customer said or typed. */
  input: string;
  ivroCorpusPiloto: boolean;
  ivroCorpusPilotoRestrito: boolean;
}

/** A part of the question that the assistant has recognised, with its position. */
export interface Entity {
  entity: string;
  value: string;
  location: [start: number, end: number];
}

/** If `output.item` is missing, no menu entry matches. */
export interface Understood {
  output?: { item?: MenuItem | null };
  entities?: Entity[];
}

const dialog = (path: string) =>
  gateway('ivro').post<AssistantQuestion, Understood, Answer<{ data?: Understood }>>(`v1/cognitivo/${path}/dialogo`, {
    read: ({ response }) => response?.data ?? response ?? {},
  });

/** `askIvro` and `askWex` reach the same assistant. */
export const askIvro = dialog('ivro');
export const askWex = dialog('wex');
