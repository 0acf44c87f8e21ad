/*
 * Answers the attendance operations from the sandbox's branches and the customer's own visits and
 * tickets. Booking adds a visit, checking in marks it as arrived, and issuing its ticket removes
 * the visit and stores a ticket in its place. These steps depend on that order, since a ticket is
 * refused before the arrival. Handlers change the customer's data directly, so later lists show
 * the result. The file also adds the menu entries that lead to these screens.
 */
import { DateUtil } from '@/core/date';
import { withoutAccents } from '@/core/text';
import {
  ANY,
  type Answer,
  answer,
  type Bank,
  type Branch,
  type BranchVisit,
  bookVisit,
  branches,
  type Customer,
  freeHours,
  isOver,
  MANAGER,
  type MenuEntry,
  numberFor,
  refuse,
  VISIT_DAY,
} from '@/sandbox';
import { SchedulingConstants } from './constants';
import * as operations from './operations';

const { TRUE, FALSE } = SchedulingConstants;

/**
 * Takes out the position and the waiting value, which serve only for filtering and sorting here
 * and aren't part of an Agency.
 */
const describe = ({ latitude, longitude, waiting, ...agency }: Branch): operations.Agency => agency;
/**
 * Throws when nothing matches, so callers can use the branch without a check. Number() lets a code
 * sent as text match too.
 */
const branchAt = (uor: number) => {
  const found = branches.find(({ codigoUor }) => codigoUor === Number(uor));
  if (!found) throw refuse(404, 'Agência não encontrada');
  return found;
};

/**
 * Adds the seconds that an Appointment's time has: "10:30" becomes "10:30:00".
 */
const appointmentOf = ({ codigoUor, number, day, hour }: BranchVisit): operations.Appointment => ({
  codUor: codigoUor,
  numProtocolo: number,
  dataPrevisaoAtendimento: day,
  horaPrevisaoAtendimento: `${hour}:00`,
});

/**
 * emit pushes onto this list and checkIn changes its items, so it has to be the stored list and
 * not a copy.
 */
const ticketsOf = ({ records }: Customer) => records('branch tickets', (): operations.Ticket[] => []);

/**
 * Looks only among this customer's visits and compares the number alone. The result is the stored
 * object, so callers can change it or find its index.
 */
function findVisit({ visits }: Customer, { numProtocolo }: operations.Protocol) {
  const visit = visits.find(({ number }) => number === Number(numProtocolo));
  if (!visit) throw refuse(404, 'Agendamento não encontrado');
  return visit;
}

/**
 * Wraps each time as an Hour, so "10:30" becomes { horaAtendimento: "10:30" }.
 */
const hoursOf = (bank: Bank, day: string, isManager?: boolean) =>
  freeHours(bank, day, isManager).map((horaAtendimento) => ({ horaAtendimento }));

function emit(bank: Bank, customer: Customer, codUor: number, tipoAtendimento: string, visit?: BranchVisit): operations.Ticket {
  // With number 2, the code is "A042" for an appointment and "C042" without one. padStart only
  // fills up to three digits and never cuts, so 960 gives "1000". Without a visit the protocol
  // number is 90002, while a visit keeps its own, by which checkIn can find the ticket.
  const number = numberFor(bank, 'ticket', 0);
  const ticket: operations.Ticket = {
    codSenha: `${visit ? 'A' : 'C'}${String(number + 40).padStart(3, '0')}`,
    tipoAtendimento,
    registroEntrada: visit ? TRUE : FALSE,
    dataEmissao: DateUtil.format(bank.clock.now(), VISIT_DAY),
    codUor,
    numProtocolo: visit?.number ?? 90_000 + number,
    nomeAgencia: branchAt(codUor).nomeAgencia,
  };
  ticketsOf(customer).push(ticket);
  return ticket;
}

/** Replaces the appointment with a ticket, if the customer has told the branch that they have arrived. */
function emitFor(bank: Bank, customer: Customer, protocol: operations.Protocol) {
  const visit = findVisit(customer, protocol);
  // This check comes before the removal, so a refused request leaves the appointment as it was.
  if (!visit.hasArrived) throw refuse(422, 'Avise primeiro que você chegou à agência');
  // findVisit returns an element of this same array, so indexOf always finds it.
  customer.visits.splice(customer.visits.indexOf(visit), 1);
  // Passing the visit marks the new ticket as arrived and gives it the letter A.
  return emit(bank, customer, visit.codigoUor, visit.withManager ? 'Gerente de conta' : 'Atendimento agendado', visit);
}

/**
 * Compares text, so the day must be written in the VISIT_DAY format, as emit does for dataEmissao.
 */
const isToday = (bank: Bank, day: string) => day === DateUtil.format(bank.clock.now(), VISIT_DAY);
/**
 * A straight line in degrees, not kilometres: differences of 0.3 and 0.4 give 0.5, which is within
 * the limit of 1 below. Without a position the result is NaN, which is never below 1, so no branch
 * counts as near.
 */
const distance = (place: operations.Place, { latitude, longitude }: Branch) =>
  Math.hypot(latitude - Number(place.latitude), longitude - Number(place.longitude));
/**
 * filter makes a new array, so the handlers can sort it without changing the order of the shared
 * branches.
 */
const around = (place: operations.Place) => branches.filter((each) => distance(place, each) < 1);

/**
 * Common to the hours of a branch and of a manager. Each operation adds its own name for the day.
 */
const ofHours = { codUor: ANY, codDiaSemana: ANY, codTipoAtendimento: 1, codTipoFormaAtendimento: 1 };
const ofTickets = {
  codUor: ANY,
  codTipoAtendimento: 1,
  codTipoCarteira: ANY,
  codTipoPessoa: ANY,
  codPrioridade: ANY,
  agenciaCliente: ANY,
  contaCliente: ANY,
  numMatriculaAdmCarteira: ANY,
  dataPrevisaoAtendimento: ANY,
};
const ofPlace = { fields: { latitude: ANY, longitude: ANY, codTipoAtendimento: ANY } };

/**
 * Each entry ties an operation to the function that answers it. A handler refuses by throwing, so
 * nothing after that point is changed.
 */
export const answers: Answer[] = [
  answer(
    operations.listBranchHours,
    ({ bank, body }) => {
      const hours = hoursOf(bank, body.dataAgendamento);
      // Leaves the list out when no time is free, instead of sending an empty one.
      return hours.length > 0 ? { listaHorarioAgendamento: hours } : {};
    },
    { fields: { ...ofHours, dataAgendamento: ANY } },
  ),
  answer(
    operations.listManagerHours,
    ({ bank, body }) => {
      // The last argument asks for the manager's free times instead of the branch's.
      const hours = hoursOf(bank, body.dataPrevisaoAtendimento, true);
      return hours.length > 0 ? { listaHorarioAgendamentoGerente: hours } : {};
    },
    { fields: { ...ofHours, classificacaoFila: 1, dataPrevisaoAtendimento: ANY, codChaveFuncionario: ANY } },
  ),
  answer(
    operations.includeScheduling,
    ({ bank, customer, body }) => {
      const { dataAtendimento: day, horarioAtendimento: hour, atendimentoComAdmCarteira: withManager } = body;
      // Looks up the branch before booking, so an unknown code is refused without leaving a visit
      // behind.
      const { codigoUor } = branchAt(body.codUor);
      return { numProtocolo: bookVisit(bank, customer, { codigoUor, day, hour, withManager }).number };
    },
    { fields: { codTipoPessoa: ANY, codTipoAtendimento: 1, numMatriculaAdmCarteira: ANY } },
  ),
  answer(operations.consultScheduling, ({ customer, body }) => {
    const visit = findVisit(customer, body);
    // The visit stores booleans, but the answer needs "S" or "N".
    const { withManager, hasArrived } = visit;
    const { codigoAgencia, nomeAgencia, textoEndereco } = branchAt(visit.codigoUor);
    return {
      ...appointmentOf(visit),
      codAgencia: codigoAgencia,
      nomeAgencia,
      textoEndereco,
      indicadorAtendimentoGerente: withManager ? TRUE : FALSE,
      registroEntrada: hasArrived ? TRUE : FALSE,
    };
  }),
  answer(
    operations.findCheckIn,
    ({ bank, body }) => ({ indicadorAtivacaoChegada: isToday(bank, body.dataPrevisaoAtendimento) ? TRUE : FALSE }),
    { fields: { codAgencia: ANY } },
  ),
  answer(operations.checkIn, ({ customer, body }) => {
    // Looks for a ticket first, because a visit no longer exists once its ticket is issued.
    // Without a ticket, the visit itself is marked, which is what emitFor waits for. If there is
    // neither, findVisit refuses.
    const ticket = ticketsOf(customer).find(({ numProtocolo }) => numProtocolo === Number(body.numProtocolo));
    if (ticket) ticket.registroEntrada = TRUE;
    else findVisit(customer, body).hasArrived = true;
  }),
  answer(operations.cancelScheduling, ({ customer, body }) => {
    const { visits } = customer;
    // findVisit throws for an unknown number before splice runs. An index of -1 would remove the
    // last visit instead.
    visits.splice(visits.indexOf(findVisit(customer, body)), 1);
  }),
  answer(operations.getSchedulings, ({ bank, customer }) => ({
    listaAtendimentoAgendado: customer.visits.filter(({ day }) => !isOver(day, bank.clock.now())).map(appointmentOf),
  })),
  answer(operations.findPortfolio, ({ customer, user }) => ({
    codTipoPessoa: customer.mode === 'PJ' ? 2 : 1,
    codTipoCarteira: customer.isNewcomer ? 0 : 120,
    codPrioridade: 1,
    numMatriculaAdmCarteira: MANAGER.registration,
    nomeAdmCarteira: MANAGER.name,
    numInscricaoSecretariaReceitaFederal: user.cpf,
  })),
  answer(operations.consultPortfolio, ({ body }) => ({
    indicadorExistenciaTipoCarteira: Number(body.codTipoCarteira) > 0 ? TRUE : FALSE,
  })),
  answer(
    operations.emitBranchTicket,
    ({ bank, customer, body }) => emitFor(bank, customer, { codUor: body.codUor, numProtocolo: body.numProtocoloAtendimento }),
    { fields: { ...ofTickets, horarioPrevisaoAtendimento: ANY, nomeCliente: ANY, cpf: ANY, numProtocoloAtendimento: ANY } },
  ),
  answer(operations.emitManagerTicket, ({ bank, customer, body }) => emitFor(bank, customer, body), {
    fields: { ...ofTickets, codTipoFormaAtendimento: 1, horaPrevisaoAtendimento: ANY, chaveFuncionario: ANY, numProtocolo: ANY },
  }),
  answer(operations.emitTicketNow, ({ bank, customer, body }) => {
    const codUor = Number(body.codUor);
    // Allows one ticket per branch and day. Tickets issued for appointments are in the same list,
    // so they count too, while yesterday's don't.
    const known = ticketsOf(customer).find((each) => each.codUor === codUor && isToday(bank, each.dataEmissao));
    if (known) throw refuse(409, `Você já tem a senha ${known.codSenha} nesta agência`);
    return emit(bank, customer, codUor, 'Caixa e serviços');
  }),
  answer(operations.listTickets, ({ bank, customer }) => ({
    listaSenha: ticketsOf(customer).filter(({ dataEmissao }) => isToday(bank, dataEmissao)),
  })),
  answer(operations.fetchAgencyPrefixSearch, ({ body }) => {
    // Compares codigoAgencia, whereas branchAt looks for codigoUor. The two numbers aren't
    // interchangeable.
    const found = branches.find(({ codigoAgencia }) => codigoAgencia === Number(body.codigoAgencia));
    if (!found) throw refuse(404, 'Agência não encontrada');
    return describe(found);
  }),
  answer(
    operations.fetchSuggestedAgencies,
    ({ body }) => ({
      listaAgencia: around(body)
        .sort((one, other) => one.waiting - other.waiting)
        .slice(0, 2)
        .map(describe),
    }),
    ofPlace,
  ),
  answer(
    operations.fetchClosestAgencies,
    ({ body }) => ({
      listaAgencia: around(body)
        .sort((one, other) => distance(body, one) - distance(body, other))
        .map(describe),
    }),
    ofPlace,
  ),
  answer(operations.getAgencySearch, ({ body }) => {
    // Applied to both sides of the comparison, so "sao" also finds "São".
    const plain = (text = '') => withoutAccents(text).toLowerCase();
    // Name and address are joined, so one text can match either of them.
    const isMeant = ({ nomeAgencia, textoEndereco }: Branch) =>
      plain(`${nomeAgencia} ${textoEndereco}`).includes(plain(body.textoPesquisa));
    return { listaAgencia: branches.filter(isMeant).map(describe) };
  }),
];

/**
 * The first entry opens the same list that restartToTicketListOnBack returns to. Both are for the
 * kinds PF and PJ.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Senhas e visitas',
    description: 'Acompanhe o que você marcou na agência',
    screen: 'ViewEmittedTickets',
    kinds: ['PF', 'PJ'],
  },
  {
    group: 'Serviços',
    text: 'Visitar uma agência',
    description: 'Com hora marcada, também com seu gerente',
    screen: 'BranchVisit',
    kinds: ['PF', 'PJ'],
  },
];
