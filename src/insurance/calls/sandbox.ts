/*
 * Plays the insurer's side of the call schedule in the sandbox. Each customer has a record with
 * the booked calls and the last code given out. Booking and changing meet in book, which keeps to
 * one call a day; listing hides days that are over, and deleting removes an entry by its code.
 */
import { type Answer, answer, type Customer, isOver, refuse } from '@/sandbox';
import { INSURER } from '../channels/sandbox';
import {
  type Appointment,
  type CallPhone,
  deleteScheduleRequest,
  editScheduleRequest,
  listSchedulesRequest,
  registerScheduleRequest,
} from './operations';

const agendaOf = (customer: Customer) =>
  customer.records('insurer calls', () => ({ last: 0, booked: new Map<number, Appointment>() }));

/** There is one call a day. Without a code it's a new one. */
function book(customer: Customer, day: string, listaTelefoneAgenda: CallPhone[], known?: number) {
  // A call that is being changed is left out of the comparison, so it can keep its day. For a new
  // one known is undefined, and no call is left out.
  const others = [...agendaOf(customer).booked.values()].filter((each) => each.codigoAgendaContatoSeguro !== known);
  if (others.some((each) => each.dataAgendaContatoSeguro === day))
    throw refuse(409, 'Você já tem uma ligação marcada para este dia');
  // The counter moves after the check for the day, so a refused booking uses up no code. After
  // calls 1 and 2, deleting 2 makes the next one 3, not 2 again.
  const code = known ?? ++agendaOf(customer).last;
  agendaOf(customer).booked.set(code, {
    codigoAgendaContatoSeguro: code,
    dataAgendaContatoSeguro: day,
    detalheAgendaContato: { listaTelefoneAgenda },
  });
  return { codigoAgendaContatoSeguro: code };
}

export const answers: Answer[] = [
  answer(
    listSchedulesRequest,
    ({ bank, customer, body }) => {
      if (!customer.users.some(({ cpf }) => cpf === body.numeroIdentificadorPessoaFiltro)) throw refuse(422, 'CPF inválido');
      return {
        listaDetalheAgenda: [...agendaOf(customer).booked.values()].filter(
          ({ dataAgendaContatoSeguro: day }) => !isOver(day, bank.clock.now()),
        ),
        mensagemDescricao: 'Um especialista liga no dia que você escolher, entre 9h e 21h.',
        descricaoTelefone: { textoItem: INSURER.phone },
      };
    },
    { fields: { codigoTipoAcao: 1, codigoTipoContatoFiltro: 3, codigoAgendaContatoFiltro: 0 } },
  ),
  answer(registerScheduleRequest, ({ body, customer }) => {
    // Booking and changing name the area code differently. It is renamed here to the form that the
    // list gives back.
    const phones = body.listaTelefone.map((each) => ({
      numeroDddTelefoneAgenda: each.numeroDiscagemDiretaDistanciaTelefoneAgenda,
      numeroTelefoneAgenda: each.numeroTelefoneAgenda,
    }));
    return book(customer, body.dataAgendaContatoSeguro, phones);
  }),
  answer(
    editScheduleRequest,
    ({ body, customer }) => {
      // Without this check, book would store a new entry under an unknown code.
      if (!agendaOf(customer).booked.has(body.codigoAgendaContatoSeguro)) throw refuse(404, 'Agendamento não encontrado');
      return book(customer, body.dataAgendaCotatoSeguro, body.telefones, body.codigoAgendaContatoSeguro);
    },
    { fields: { codigoMotivoEstadoAgenda: 580, horaInicioAtendimento: '09:00:00', horaFimAtendimento: '21:00:00' } },
  ),
  answer(deleteScheduleRequest, ({ body, customer }) => {
    // Map.delete tells whether the code was there, so deleting the same call twice gets the 404.
    if (!agendaOf(customer).booked.delete(body.codigoAgendaContatoSeguro)) throw refuse(404, 'Agendamento não encontrado');
    return {};
  }),
];
