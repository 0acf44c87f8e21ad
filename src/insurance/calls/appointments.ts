import { withSlashes } from '@/core/date';
import { KovError } from '@/core/errors';
import { hasContent } from '@/core/request';
import { formatPhone, isNo } from '@/core/text';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { createOnce } from '@/journeys/task/createOnce';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { getClientTaxNumber } from '../kit/operations';
import { type CallValues, changedAppointment, newAppointment } from './bodies';
import {
  type Appointment,
  deleteScheduleRequest,
  editScheduleRequest,
  listSchedulesRequest,
  registerScheduleRequest,
} from './operations';

export const loadAppointments = async () =>
  listSchedulesRequest({
    codigoTipoAcao: 1,
    numeroIdentificadorPessoaFiltro: await getClientTaxNumber({ key: KovUser.personMci }),
    codigoTipoContatoFiltro: 3,
    codigoAgendaContatoFiltro: 0,
  });

export const callValuesOf = ({ dataAgendaContatoSeguro, detalheAgendaContato }: Appointment): CallValues => ({
  date: withSlashes(dataAgendaContatoSeguro),
  phones: detalheAgendaContato.listaTelefoneAgenda.map(({ numeroDddTelefoneAgenda, numeroTelefoneAgenda }) =>
    formatPhone(`${numeroDddTelefoneAgenda}${numeroTelefoneAgenda}`),
  ),
});

export const bookCall = (values: CallValues) =>
  createOnce<unknown, Appointment>({
    key: ['call', values],
    send: () => registerScheduleRequest(newAppointment(values)),
    list: async () => (await loadAppointments()).listaDetalheAgenda,
    idOf: ({ codigoAgendaContatoSeguro }) => codigoAgendaContatoSeguro,
    isLike: (appointment) => callValuesOf(appointment).date === values.date,
    read: (appointment) => appointment,
  });

/** Schedules a call, or changes the one with this code. */
export const saveAppointment = (values: CallValues, code?: number) =>
  run(
    async () => {
      if (code) {
        await editScheduleRequest(changedAppointment(code, values));
        return true;
      }
      const isBooked = await bookCall(values);
      // For new calls, both an empty answer and "false" mean that it has failed.
      if (!hasContent(isBooked) || isNo(isBooked)) throw new KovError('Erro ao tentar cadastrar um novo agendamento!');
      return true;
    },
    { title: code ? 'Erro ao tentar editar agendamento.' : 'Erro ao cadastrar novo agendamento.' },
  );

export async function deleteSchedule(appointment: Appointment): Promise<boolean> {
  const { codigoAgendaContatoSeguro } = appointment;
  const text = `A seguradora não vai mais ligar em ${callValuesOf(appointment).date}.`;
  if (
    !(await ask({
      title: 'Excluir o agendamento?',
      text,
      yes: 'Excluir',
      no: 'Manter',
      critical: true,
    }))
  )
    return false;
  const isDeleted = await run(() => deleteScheduleRequest({ codigoAgendaContatoSeguro }), {
    title: 'Erro ao tentar excluir agendamento',
  });
  if (!isDeleted) return false;
  KovAlert.alert('Agendamento excluído com sucesso!', 'INFO');
  return true;
}
