import { pgr, SOMETHING_WRONG } from '../shared/gateway';

/** Immediate and scheduled payments. */
export type LimitOperation = 'PIX' | 'PIX-AGENDADO';

// Amounts are in reais. As long as a requested increase isn't valid yet, the bank sends it as the new limit.

export interface GroupLimit {
  /** For example "Pix - Diurno". Unique within its kind. */
  grupoDesc: string;
  limiteAtual: number;
  limiteNovo: number;
  limiteDisponivel: number;
}

interface ChannelLimit {
  limiteAtualCanal: number;
  limiteNovoCanal: number;
}

interface RoleLimit {
  limiteAtualPapel: number;
  limiteNovoPapel: number;
}

export interface Limits {
  tipoLimite?: GroupLimit[];
  limiteCanal?: ChannelLimit[];
  limitePapel?: RoleLimit[];
}

/** A value for each kind of limit. */
export interface ByKind<T> {
  limitesPIX?: T;
  limitesPIXAgendado?: T;
  limitesPIXPessoasCadastradas?: T;
}

export interface ChangeResult {
  /** `WAITS_FOR_CONFIRMATION` if the change is pending. Other numbers mean that it is valid. */
  codMensagem: number;
  /** The lines of the bank's message. */
  registroH?: { texto: string }[];
}
export const WAITS_FOR_CONFIRMATION = 5;
const asked = { empty: SOMETHING_WRONG };

/** Returns all kinds of limits in one list, with the available part. */
export const consultAvailablePixLimits = pgr.post<
  { nomeTipoOperacao: 'PIX'; solicitaAgendado: 'SIM'; showPessoaCadastrada: 'SIM' },
  { limitesDisponiveisPIX: Limits }
>('v1/limites/consultaLimitesDisponiveis', asked);

/** Returns the limits of one kind, for changing them. */
export const consultPixLimits = pgr.post<{ nomeTipoOperacao: LimitOperation }, { limitesPIX: Limits }>(
  'v1/limites/consultaLimites',
  asked,
);

/** Only send the limits that change. */
export const changePixLimits = pgr.post<ByKind<Limits>, ByKind<ChangeResult>>('v1/limites/alteraLimites', {
  signed: true,
});

/** Times are "HHmmss". */
export interface NightTime {
  inicioHorarioVigente: string;
  /** A requested start that isn't valid yet, or "". */
  inicioHorarioNovo: string;
  fimHorarioVigente: string;
}

export const getPixNightTime = pgr.post<void, { horarios?: NightTime[] }>('v1/limites/consultaHorarioNoturno');

/** The possible start times. */
export const searchTime = pgr.post<void, string[], { horarios?: string[] }>('v1/limites/listaHorariosNoturnos', {
  ...asked,
  read: ({ horarios = [] }) => horarios,
});

export const changePixNightTime = pgr.post<{ inicioHorarioNovo: string }>('v1/limites/alteraHorarioNoturno', {
  signed: true,
  mayBeEmpty: true,
});

/** All that the screens ask of the limits system. */
export const LimitsPixService = {
  consultAvailablePixLimits,
  consultPixLimits,
  changePixLimits,
  getPixNightTime,
  searchTime,
  changePixNightTime,
};
