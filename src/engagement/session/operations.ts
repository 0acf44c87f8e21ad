import { gateway, having } from '@/core/request';

/** Where a chat takes place. */
export interface Room {
  monit?: string;
  cell?: string;
  team?: string;
  defaultRoom?: boolean;
}

export interface Configs {
  params?: { name: string; value?: unknown }[];
  defaultRoom?: Room;
}

/** The access data for one phone. */
export interface Access {
  url: string;
  /** The customer's id among the participants of a chat. */
  id: string;
  /** Identifies the phone. The broker keeps messages for it while it's offline. */
  wireID: string;
  token: string;
  channel: string;
  configs?: Configs;
}

/** With the `wireID` of an earlier access, the phone also gets the messages that it missed. */
export const requestAccess = gateway('mrv').post<{ usuarioLogado: boolean; versao: string; wireID?: string }, Access>(
  'v1/sessao',
  having('token', 'O atendimento não respondeu.'),
);
