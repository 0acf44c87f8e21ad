/*
 * Turns the customer's choices into requests for free times, visits, arrivals and tickets, and
 * checks the lists of times that come back. An appointment is identified by `codUor` together with
 * `numProtocolo`, and its ticket is found with the same pair. `newVisit` only returns the parts of
 * an order and leaves starting it to the caller, while `arrive` starts its own. Whether the branch
 * or the account manager receives the customer decides which operation is called, and the two name
 * some fields differently.
 */
import { DateUtil, withDots } from '@/core/date';
import { KovError } from '@/core/errors';
import { isNo, isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import type { Agency, AppointmentDetail, CustomerPortfolio, Hour, Protocol, Ticket } from './operations';
import * as gat from './operations';
import { hasArrived } from './rows';

const isEmpty = (value?: object | null) => !value || Object.keys(value).length === 0;

/** The request was successful, but there are no free times on that day. */
export class NoHours extends KovError {}

/**
 * Every path ends in a list with at least one time or in `NoHours`. `{}` as the whole answer, a
 * missing or empty list and a list that starts with `{}` all count as no times. Entries after the
 * first aren't looked at.
 */
function checked(answer: object, hours?: Hour[]): Hour[] {
  if (isEmpty(answer)) throw new NoHours('Nenhum horário disponível nessa data.');
  if (!hours?.length) throw new NoHours('Erro: lista vazia.');
  if (isEmpty(hours[0])) throw new NoHours('Erro: objeto vazio na posição inicial.');
  return hours;
}

const managerKey = ({ numMatriculaAdmCarteira }: CustomerPortfolio) => `F${numMatriculaAdmCarteira}`;

/** The free times on a day ("DD/MM/YYYY"), for the branch or for the customer's account manager. */
export async function getSchedulingHours({ codigoUor }: Agency, day: string, manager?: CustomerPortfolio): Promise<Hour[]> {
  // The weekday below is counted from 1 for Sunday to 7 for Saturday, one more than `getDay()`
  // gives. For "05/06/2026", a Friday, that is 5 + 1 = 6.
  const date = withDots(day);
  const body = {
    codUor: codigoUor,
    codDiaSemana: DateUtil.newDate(day).getDay() + 1,
    codTipoAtendimento: 1,
    codTipoFormaAtendimento: 1,
  } as const;
  // The same day is called `dataPrevisaoAtendimento` here and `dataAgendamento` for the branch,
  // and the list comes back under another name too.
  if (manager) {
    const answer = await gat.listManagerHours({
      ...body,
      classificacaoFila: 1,
      dataPrevisaoAtendimento: date,
      codChaveFuncionario: managerKey(manager),
    });
    return checked(answer, answer.listaHorarioAgendamentoGerente);
  }
  const answer = await gat.listBranchHours({ ...body, dataAgendamento: date });
  return checked(answer, answer.listaHorarioAgendamento);
}

interface Visit {
  agency: Agency;
  /** "DD/MM/YYYY" */
  day: string;
  /** "10:30" */
  hour: string;
  withManager: boolean;
  manager: CustomerPortfolio;
}

/**
 * A listed appointment counts as this visit if branch, day and the first five characters of the
 * time agree, so "10:30:00" matches "10:30". Both dates pass through `withDots` before they are
 * compared.
 */
export const newVisit = ({ agency, day, hour, withManager, manager }: Visit) => ({
  title: `Agendar visita (${agency.nomeAgencia})`,
  send: () =>
    gat.includeScheduling({
      codUor: agency.codigoUor,
      codTipoPessoa: manager.codTipoPessoa,
      dataAtendimento: withDots(day),
      horarioAtendimento: hour,
      codTipoAtendimento: 1,
      atendimentoComAdmCarteira: withManager,
      numMatriculaAdmCarteira: manager.numMatriculaAdmCarteira,
    }),
  ...newIn(
    gat.getSchedulings,
    ({ codUor, numProtocolo }) => `${codUor} ${numProtocolo}`,
    (found) =>
      found.codUor === agency.codigoUor &&
      withDots(found.dataPrevisaoAtendimento) === withDots(day) &&
      found.horaPrevisaoAtendimento.startsWith(hour.slice(0, 5)),
  ),
});

export const isSame = (one: Partial<Protocol>, other: Protocol) =>
  one.codUor === other.codUor && one.numProtocolo === other.numProtocolo;

/** An appointment's ticket has the same number. */
export const findTicket = async (protocol: Protocol) => (await gat.listTickets()).find((ticket) => isSame(ticket, protocol));

/** Tells the branch that the customer is there. `find` loads the appointment or the ticket, which then says so too. */
export const arrive = (protocol: Protocol, find: (protocol: Protocol) => Promise<Pick<Ticket, 'registroEntrada'> | undefined>) =>
  order<object>({
    repeatable: true,
    send: () => gat.checkIn(protocol),
    async lookUp() {
      // An appointment or ticket that exists proves nothing yet. It must also carry the arrival,
      // otherwise the look-up answers `undefined`.
      const found = await find(protocol);
      return found && hasArrived(found) ? found : undefined;
    },
  });

/**
 * Asks for "not no" instead of "yes", so an indicator that `isNo` doesn't recognise allows the
 * check-in.
 */
export const isCheckInAllowed = async ({ codAgencia, dataPrevisaoAtendimento }: AppointmentDetail) =>
  !isNo((await gat.findCheckIn({ codAgencia, dataPrevisaoAtendimento })).indicadorAtivacaoChegada);

export const hasManager = async ({ codTipoCarteira }: CustomerPortfolio) =>
  !isNo((await gat.consultPortfolio({ codTipoCarteira })).indicadorExistenciaTipoCarteira);

export const ticketCustomer = () => ({
  agenciaCliente: KovUser.agencia,
  contaCliente: KovUser.conta,
  nomeCliente: KovUser.currentClient?.nickname ?? '',
});

/** Gets the ticket for an appointment, either for the branch's queue or for the account manager's. */
export function emitScheduledTicket(visit: AppointmentDetail, portfolio: CustomerPortfolio) {
  // `nomeCliente` is kept out of the shared body because only the branch's request below sends it.
  const { nomeCliente, ...customer } = ticketCustomer();
  const { codTipoCarteira, codTipoPessoa, codPrioridade, numMatriculaAdmCarteira } = portfolio;
  const body = {
    codUor: visit.codUor,
    codTipoAtendimento: 1,
    codTipoCarteira,
    codTipoPessoa,
    codPrioridade,
    numMatriculaAdmCarteira,
    ...customer,
    dataPrevisaoAtendimento: withDots(visit.dataPrevisaoAtendimento),
  } as const;
  if (isYes(visit.indicadorAtendimentoGerente)) {
    return gat.emitManagerTicket({
      ...body,
      codTipoFormaAtendimento: 1,
      horaPrevisaoAtendimento: visit.horaPrevisaoAtendimento,
      chaveFuncionario: managerKey(portfolio),
      numProtocolo: visit.numProtocolo,
    });
  }
  return gat.emitBranchTicket({
    ...body,
    horarioPrevisaoAtendimento: visit.horaPrevisaoAtendimento,
    nomeCliente,
    cpf: portfolio.numInscricaoSecretariaReceitaFederal,
    numProtocoloAtendimento: visit.numProtocolo,
  });
}
