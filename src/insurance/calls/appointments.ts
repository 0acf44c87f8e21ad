/*
 * Loads, books, changes and deletes the calls that the insurer makes to the customer.
 * `callValuesOf` turns the insurer's record into the date and phones that the screens show, and
 * `bodies` turns such values back into requests. Booking goes through `order`, while changing and
 * deleting use `run`. Screens get a boolean and leave the form only on true.
 */
import { withSlashes } from '@/core/date';
import { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { hasContent } from '@/core/request';
import { formatPhone, isNo, onlyDigits } from '@/core/text';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { alertError, run } from '@/journeys/task/run';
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

/**
 * The customer's tax number has to be fetched first, as the list is filtered by it.
 */
export const loadAppointments = async () =>
  listSchedulesRequest({
    codigoTipoAcao: 1,
    numeroIdentificadorPessoaFiltro: await getClientTaxNumber({ key: KovUser.personMci }),
    codigoTipoContatoFiltro: 3,
    codigoAgendaContatoFiltro: 0,
  });

/**
 * The area code and number are joined before formatting, so 11 and 987654321 are formatted as
 * '11987654321'.
 */
export const callValuesOf = ({ dataAgendaContatoSeguro, detalheAgendaContato }: Appointment): CallValues => ({
  date: withSlashes(dataAgendaContatoSeguro),
  phones: detalheAgendaContato.listaTelefoneAgenda.map(({ numeroDddTelefoneAgenda, numeroTelefoneAgenda }) =>
    formatPhone(`${numeroDddTelefoneAgenda}${numeroTelefoneAgenda}`),
  ),
});

/**
 * `newIn` gets the list of calls, their code and a test for equal values, by which a booked call
 * can be recognised in the list.
 */
export const bookCall = (values: CallValues) =>
  order({
    title: 'Agendar ligação',
    leave: () => KovNavigation.navigation?.push('CallScheduleListScreen'),
    async send() {
      const answer = await registerScheduleRequest(newAppointment(values));
      // Both an empty answer and "false" mean that it has failed.
      if (!hasContent(answer) || isNo(answer))
        throw new KovError('Erro ao tentar cadastrar um novo agendamento!', { nothingDone: true });
      // The cast only concerns the type: empty answers and "false" have already been thrown out
      // above.
      return answer as object;
    },
    tell: (refusal) => alertError(refusal, { title: 'Erro ao cadastrar novo agendamento.' }),
    ...newIn(
      async () => (await loadAppointments()).listaDetalheAgenda,
      ({ codigoAgendaContatoSeguro }) => codigoAgendaContatoSeguro,
      (appointment) => {
        const { date, phones } = callValuesOf(appointment);
        // Compares digits only, so formatting and an empty second phone don't matter: '(11)
        // 3333-4444' and '' give 1133334444. The order of the phones does matter.
        return date === values.date && onlyDigits(phones.join()) === onlyDigits(values.phones.join());
      },
    ),
  });

/** Schedules a call, or changes the one with this code. */
export async function saveAppointment(values: CallValues, code?: number): Promise<boolean> {
  // Without a code, or with 0, a new call is booked.
  const isSaved = code
    ? await run(() => editScheduleRequest(changedAppointment(code, values)), { title: 'Erro ao tentar editar agendamento.' })
    : await bookCall(values);
  // Only undefined counts as not saved.
  return isSaved !== undefined;
}

/**
 * Returns false both when the user keeps the call and when the request fails, so the form stays
 * open in either case.
 */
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
  // The confirmation must not appear after a failure, for which `run` was given its own title.
  if (!isDeleted) return false;
  KovAlert.alert('Agendamento excluído com sucesso!', 'INFO');
  return true;
}
