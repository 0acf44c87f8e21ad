import { gateway } from '@/core/request';

/** Where an attendance is opened. */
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

/** What lets one phone in at the broker. */
export interface Access {
  url: string;
  /** The customer among the participants of a chat. */
  id: string;
  /** This phone's line. Under it the broker keeps what arrives while the phone is away. */
  wireID: string;
  token: string;
  channel?: string;
  configs?: Configs;
}

/** With the `wireID` of an earlier access the same line is taken up again. */
export const requestAccess = gateway('mrv').post<{ usuarioLogado: boolean; versao: string; wireID?: string }, Access>(
  'v1/sessao',
  { empty: 'O atendimento não respondeu.' },
);
