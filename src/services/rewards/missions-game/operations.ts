import { gateway, having } from '@/core/request';

const game = gateway('rcp-trilhon');

/** The bank's refusal if a game hasn't started. */
export const NO_GAME_ERROR_CODE = '404';

export interface Terms {
  /** "S" if the customer has accepted the terms. */
  indicadorAceiteTermos?: string;
  textoLinkTermosUso: string;
}

/** A season within a group. */
export interface Game {
  codigoJogo: string;
  nomeJogo: string;
  /** "S" if it hasn't started yet, but customers can join the waiting list. */
  indicadorFilaEspera?: string;
}
export interface Group {
  listaJogo?: Game[];
}

export interface Mission {
  codigoMissao: number;
  nomeMissao: string;
  /** The mission's type, for example "PIX". */
  textoTipoMissao: string;
  quantidadeFeita: number;
  quantidadeTotal: number;
}

export interface Reward {
  codigoRecompensa: number;
  nomeRecompensa: string;
  textoEstadoRecompensa: string;
}

export const getUseTerms = game.post<void, Terms>('v1/gamificacaomotor/verificar-consentimento-cliente');
export const postUseTerms = game.post<void, object>('v1/gamificacaomotor/salvar-consentimento-cliente', {
  mayBeEmpty: true,
});
export const getSeasonsGroup = game.post<void, Group[], { listaGrupo?: Group[] }>('v1/gamificacaomotor/listar-grupos-temporada', {
  read: ({ listaGrupo = [] }) => listaGrupo,
});
export const findMissions = game.post<{ codigoJogo: string }, { listaMissao?: Mission[] }>('v1/gamificacaomotor/listar-missoes');
export const findRewards = game.post<{ codigoJogo: string }, { listaRecompensa?: Reward[] }>(
  'v1/gamificacaomotor/listar-recompensas',
);
export const redeemReward = game.post<{ codigoRecompensa: number }, { quantidadePonto: number }>(
  'v1/gamificacaomotor/resgatar-recompensa',
  { changes: true, ...having('quantidadePonto') },
);
export const postRegisterInterest = game.post<{ codigoJogo: number }, object>('v1/gamificacaomotor/registrar-interesse', {
  mayBeEmpty: true,
});
export const acceptInvitation = game.post<{ codigoConvite: string }, object>('v1/gamificacaomotor/aceitar-convite', {
  mayBeEmpty: true,
});
