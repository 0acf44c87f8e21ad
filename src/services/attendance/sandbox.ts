import { DateUtil } from '@/core/date';
import { withoutAccents } from '@/core/text';
import { ANY, type Answer, answer, type Bank, type Customer, type MenuEntry, refuse } from '@/sandbox';
import { SchedulingConstants } from './constants';
import * as operations from './operations';

const { TRUE, FALSE } = SchedulingConstants;
const DAY = 'DD.MM.YYYY';

interface Branch extends operations.Agency {
  latitude: number;
  longitude: number;
  /** The number of people in the queue. */
  waiting: number;
}

const branch = (
  number: number,
  nomeAgencia: string,
  textoEndereco: string,
  place: [number, number],
  waiting: number,
): Branch => ({
  codigoAgencia: number,
  codigoUor: 480_000 + number,
  nomeAgencia,
  textoEndereco,
  latitude: place[0],
  longitude: place[1],
  waiting,
});

const branches = [
  branch(1234, 'Asa Norte', 'SCN Quadra 2, Brasília', [-15.785, -47.884], 9),
  branch(3021, 'Asa Sul', 'SCS Quadra 6, Brasília', [-15.799, -47.889], 3),
  branch(2210, 'Lago Norte', 'SHIN CA 5, Brasília', [-15.719, -47.881], 1),
  branch(4087, 'Taguatinga Centro', 'Avenida Comercial 120, Taguatinga', [-15.833, -48.056], 14),
  branch(5150, 'Savassi', 'Rua Pernambuco 900, Belo Horizonte', [-19.938, -43.935], 5),
  // Two branches in different cities have the same name.
  branch(6012, 'Centro', 'Praça da Sé 40, São Paulo', [-23.55, -46.633], 12),
  branch(7431, 'Centro', 'Rua XV de Novembro 210, Curitiba', [-25.429, -49.271], 6),
];

const describe = ({ latitude, longitude, waiting, ...agency }: Branch): operations.Agency => agency;
const branchAt = (uor: number) => {
  const found = branches.find(({ codigoUor }) => codigoUor === Number(uor));
  if (!found) throw refuse(404, 'Agência não encontrada');
  return found;
};

interface Visit extends operations.Appointment {
  withManager: boolean;
  hasArrived: boolean;
}
interface File {
  visits: Visit[];
  tickets: operations.Ticket[];
}

/** Marina has an appointment at her branch today. */
const fileOf = (bank: Bank, customer: Customer) =>
  customer.records('attendance', (): File => {
    if (customer !== bank.customers.marina) return { visits: [], tickets: [] };
    return { visits: [book(bank, 481_234, DateUtil.format(bank.clock.now(), DAY), '15:30', false)], tickets: [] };
  });

const next = (bank: Bank, name: string) => {
  const count = bank.records(name, () => ({ last: 0 }));
  count.last += 1;
  return count.last;
};

const book = (bank: Bank, codUor: number, day: string, hour: string, withManager: boolean): Visit => ({
  codUor,
  numProtocolo: 70_400 + next(bank, 'visits'),
  dataPrevisaoAtendimento: day,
  horaPrevisaoAtendimento: `${hour}:00`,
  withManager,
  hasArrived: false,
});

function findVisit(file: File, { numProtocolo }: operations.Protocol) {
  const visit = file.visits.find((each) => each.numProtocolo === Number(numProtocolo));
  if (!visit) throw refuse(404, 'Agendamento não encontrado');
  return visit;
}

/** The free times of a working day, every half hour. The account manager has only a few. */
function hoursOf(bank: Bank, day: string, isManager = false) {
  const weekday = DateUtil.parseStringDate(day, DAY).getDay();
  if (weekday === 0 || weekday === 6) return [];
  const taken = Object.values(bank.customers)
    .flatMap((customer) => fileOf(bank, customer).visits)
    .filter(({ dataPrevisaoAtendimento }) => dataPrevisaoAtendimento === day)
    .map(({ horaPrevisaoAtendimento }) => horaPrevisaoAtendimento.slice(0, 5));
  const all = ['10:00', '10:30', '11:00', '11:30', '13:00', '13:30', '14:00', '14:30', '15:00', '15:30'];
  return (isManager ? ['10:30', '14:00', '15:00'] : all)
    .filter((hour) => !taken.includes(hour))
    .map((horaAtendimento) => ({ horaAtendimento }));
}

function emit(bank: Bank, file: File, codUor: number, tipoAtendimento: string, visit?: Visit): operations.Ticket {
  const ticket: operations.Ticket = {
    codSenha: `${visit ? 'A' : 'C'}${String(next(bank, 'tickets') + 40).padStart(3, '0')}`,
    tipoAtendimento,
    registroEntrada: visit ? TRUE : FALSE,
    dataEmissao: DateUtil.format(bank.clock.now(), DAY),
    codUor,
    numProtocolo: visit?.numProtocolo ?? 90_000 + next(bank, 'visits'),
    nomeAgencia: branchAt(codUor).nomeAgencia,
  };
  file.tickets.push(ticket);
  return ticket;
}

/** Replaces the appointment with a ticket, if the customer has told the branch that they have arrived. */
function emitFor(bank: Bank, customer: Customer, protocol: operations.Protocol) {
  const file = fileOf(bank, customer);
  const visit = findVisit(file, protocol);
  if (!visit.hasArrived) throw refuse(422, 'Avise primeiro que você chegou à agência');
  file.visits.splice(file.visits.indexOf(visit), 1);
  return emit(bank, file, visit.codUor, visit.withManager ? 'Gerente de conta' : 'Atendimento agendado', visit);
}

const isToday = (bank: Bank, day: string) => day === DateUtil.format(bank.clock.now(), DAY);
const distance = (place: operations.Place, { latitude, longitude }: Branch) =>
  Math.hypot(latitude - Number(place.latitude), longitude - Number(place.longitude));
const around = (place: operations.Place) => branches.filter((each) => distance(place, each) < 1);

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

export const answers: Answer[] = [
  answer(
    operations.listBranchHours,
    ({ bank, body }) => {
      const hours = hoursOf(bank, body.dataAgendamento);
      return hours.length > 0 ? { listaHorarioAgendamento: hours } : {};
    },
    { fields: { ...ofHours, dataAgendamento: ANY } },
  ),
  answer(
    operations.listManagerHours,
    ({ bank, body }) => {
      const hours = hoursOf(bank, body.dataPrevisaoAtendimento, true);
      return hours.length > 0 ? { listaHorarioAgendamentoGerente: hours } : {};
    },
    { fields: { ...ofHours, classificacaoFila: 1, dataPrevisaoAtendimento: ANY, codChaveFuncionario: ANY } },
  ),
  answer(
    operations.includeScheduling,
    ({ bank, customer, body }) => {
      const { dataAtendimento: day, horarioAtendimento: hour, atendimentoComAdmCarteira: withManager } = body;
      const isFree = hoursOf(bank, day, withManager).some(({ horaAtendimento }) => horaAtendimento === hour);
      if (!isFree) throw refuse(422, 'Este horário acabou de ser ocupado', { providencia: 'Escolha outro horário.' });
      const visit = book(bank, branchAt(body.codUor).codigoUor, day, hour, withManager);
      fileOf(bank, customer).visits.push(visit);
      return { numProtocolo: visit.numProtocolo };
    },
    { fields: { codTipoPessoa: ANY, codTipoAtendimento: 1, numMatriculaAdmCarteira: ANY } },
  ),
  answer(operations.consultScheduling, ({ bank, customer, body }) => {
    const { withManager, hasArrived, ...visit } = findVisit(fileOf(bank, customer), body);
    const { codigoAgencia, nomeAgencia, textoEndereco } = branchAt(visit.codUor);
    return {
      ...visit,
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
  answer(operations.checkIn, ({ bank, customer, body }) => {
    const file = fileOf(bank, customer);
    const ticket = file.tickets.find(({ numProtocolo }) => numProtocolo === Number(body.numProtocolo));
    if (ticket) ticket.registroEntrada = TRUE;
    else findVisit(file, body).hasArrived = true;
  }),
  answer(operations.cancelScheduling, ({ bank, customer, body }) => {
    const { visits } = fileOf(bank, customer);
    visits.splice(visits.indexOf(findVisit(fileOf(bank, customer), body)), 1);
  }),
  answer(operations.getSchedulings, ({ bank, customer }) => ({
    listaAtendimentoAgendado: fileOf(bank, customer).visits.map(({ withManager, hasArrived, ...visit }) => visit),
  })),
  answer(operations.findPortfolio, ({ customer, user }) => ({
    codTipoPessoa: customer.mode === 'PJ' ? 2 : 1,
    codTipoCarteira: customer.isNewcomer ? 0 : 120,
    codPrioridade: 1,
    numMatriculaAdmCarteira: '4410927',
    nomeAdmCarteira: 'Sílvia Prates',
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
  answer(operations.emitTicketNow, ({ bank, customer, body }) =>
    emit(bank, fileOf(bank, customer), Number(body.codUor), 'Caixa e serviços'),
  ),
  answer(operations.listTickets, ({ bank, customer }) => ({
    listaSenha: fileOf(bank, customer).tickets.filter(({ dataEmissao }) => isToday(bank, dataEmissao)),
  })),
  answer(operations.fetchAgencyPrefixSearch, ({ body }) => {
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
    const plain = (text = '') => withoutAccents(text).toLowerCase();
    const isMeant = ({ nomeAgencia, textoEndereco }: Branch) =>
      plain(`${nomeAgencia} ${textoEndereco}`).includes(plain(body.textoPesquisa));
    return { listaAgencia: branches.filter(isMeant).map(describe) };
  }),
];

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
