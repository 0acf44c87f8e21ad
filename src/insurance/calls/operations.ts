/*
 * Declares the requests that list, book, change and delete the insurer's calls. The bodies for
 * booking and changing take their types from the builders in bodies.ts, so an edit there also
 * changes what these requests accept.
 */
import { lifeSystem } from '../kit/systems';
import type { changedAppointment, newAppointment } from './bodies';

export interface CallPhone {
  numeroDddTelefoneAgenda: number;
  numeroTelefoneAgenda: number;
}

export interface Appointment {
  codigoAgendaContatoSeguro: number;
  /** "DD.MM.YYYY" */
  dataAgendaContatoSeguro: string;
  detalheAgendaContato: { listaTelefoneAgenda: CallPhone[] };
}

/**
 * The raw answer, in which the list can be absent. The read function of listSchedulesRequest puts
 * an empty list in its place, so callers can count and map without a check.
 */
interface Appointments {
  listaDetalheAgenda?: Appointment[];
  /** How the calls work. */
  mensagemDescricao: string;
  descricaoTelefone?: { textoItem?: string };
}

const { post } = lifeSystem;

export const listSchedulesRequest = post<
  {
    codigoTipoAcao: number;
    /** A person's CPF, also if a company is logged in. */
    numeroIdentificadorPessoaFiltro: string;
    codigoTipoContatoFiltro: number;
    codigoAgendaContatoFiltro: number;
  },
  Appointments & { listaDetalheAgenda: Appointment[] },
  Appointments
>('v1/agenda/listar', { read: ({ listaDetalheAgenda = [], ...answer }) => ({ ...answer, listaDetalheAgenda }) });
export const registerScheduleRequest = post<ReturnType<typeof newAppointment>, unknown>('v1/agenda/incluir', { changes: true });
/**
 * An empty answer is accepted for a change or a deletion, unlike for a new booking.
 */
export const editScheduleRequest = post<ReturnType<typeof changedAppointment>, unknown>('v1/agenda/alterar', {
  mayBeEmpty: true,
});
export const deleteScheduleRequest = post<{ codigoAgendaContatoSeguro: number }>('v1/agenda/excluir', { mayBeEmpty: true });
