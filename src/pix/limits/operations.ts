import { pgr, SOMETHING_WRONG } from '../shared/gateway';

/** Pix that leave at once, and those for a later day. */
export type LimitOperation = 'PIX' | 'PIX-AGENDADO';

// Amounts are reais. `limitePendente` is a raise that was asked for and isn't in force yet.

export interface GroupLimit {
  /** "Pix - Diurno". No two groups share it. */
  grupoDesc: string;
  limiteAtual: number;
  limiteNovo: number;
  limiteDisponivel: number;
  limitePendente?: number;
}

interface ChannelLimit {
  limiteAtualCanal: number;
  limiteNovoCanal: number;
  limitePendente?: number;
}

interface RoleLimit {
  limiteAtualPapel: number;
  limiteNovoPapel: number;
  limitePendente?: number;
}

export interface Limits {
  tipoLimite?: GroupLimit[];
  limiteCanal?: ChannelLimit[];
  limitePapel?: RoleLimit[];
}

/** One of something for each kind of limit. */
export interface ByKind<T> {
  limitesPIX?: T;
  limitesPIXAgendado?: T;
  limitesPIXPessoasCadastradas?: T;
}

export interface ChangeResult {
  /** `WAITS_FOR_CONFIRMATION`, or another number for what is in force. */
  codMensagem?: number;
  /** The bank's message, line by line. */
  registroH?: { texto: string }[];
}
export const WAITS_FOR_CONFIRMATION = 5;

const asked = { empty: SOMETHING_WRONG };

/** All kinds in one list, with what is left of each. */
export const consultAvailablePixLimits = pgr.post<
  { nomeTipoOperacao: 'PIX'; solicitaAgendado: 'SIM'; showPessoaCadastrada: 'SIM' },
  { limitesDisponiveisPIX?: Limits }
>('v1/limites/consultaLimitesDisponiveis', asked);

/** One kind, as it can be changed. */
export const consultPixLimits = pgr.post<{ nomeTipoOperacao: LimitOperation }, { limitesPIX?: Limits }>(
  'v1/limites/consultaLimites',
  asked,
);

/** Takes only the entries that change. */
export const changePixLimits = pgr.post<ByKind<Limits>, ByKind<ChangeResult>>('v1/limites/alteraLimites', { signed: true });

/** Times are "HHmmss". */
export interface NightTime {
  inicioHorarioVigente: string;
  /** Asked for, and not in force yet. */
  inicioHorarioNovo?: string;
  fimHorarioVigente: string;
}

export const getPixNightTime = pgr.post<void, { horarios?: NightTime[] }>('v1/limites/consultaHorarioNoturno');

/** The starts that the customer may choose. */
export const searchTime = pgr.post<void, { horarios?: { inicioHorario: string }[] }>('v1/limites/listaHorariosNoturnos', asked);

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
