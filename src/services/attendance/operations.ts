import { gateway, having, mayFindNothing, telling } from '@/core/request';

export interface Agency {
  codigoAgencia: number;
  /** The branch's number in the bank's organisation. Appointments and tickets need this one. */
  codigoUor: number;
  nomeAgencia: string;
  textoEndereco: string;
}

/** The customer's account manager, and their priority in the queue. */
export interface CustomerPortfolio {
  codTipoPessoa: number;
  codTipoCarteira: number;
  codPrioridade: number;
  /** The account manager's employee number. */
  numMatriculaAdmCarteira: string;
  nomeAdmCarteira: string;
  numInscricaoSecretariaReceitaFederal: string;
}

export interface Hour {
  /** "10:30" */
  horaAtendimento: string;
}

/** Identifies an appointment: its branch, and its number there. */
export interface Protocol {
  codUor: number;
  numProtocolo: number;
}

export interface Appointment extends Protocol {
  /** "DD.MM.YYYY" */
  dataPrevisaoAtendimento: string;
  /** "10:30:00" */
  horaPrevisaoAtendimento: string;
}

export interface AppointmentDetail extends Appointment {
  codAgencia: number;
  nomeAgencia: string;
  textoEndereco: string;
  indicadorAtendimentoGerente: string;
  /** Whether the branch knows that the customer has arrived. */
  registroEntrada: string;
}

/** A ticket for a branch's queue. */
export interface Ticket extends Partial<Protocol> {
  codSenha: string;
  tipoAtendimento: string;
  registroEntrada?: string;
  /** "DD.MM.YYYY" */
  dataEmissao: string;
  nomeAgencia: string;
}

const { get, post } = gateway('gat');

interface HoursBody {
  codUor: number;
  codDiaSemana: number;
  codTipoAtendimento: 1;
  codTipoFormaAtendimento: 1;
}
export const listBranchHours = post<HoursBody & { dataAgendamento: string }, { listaHorarioAgendamento?: Hour[] }>(
  'v1/agendamento/horario-uor',
  mayFindNothing,
);
export const listManagerHours = post<
  HoursBody & { classificacaoFila: 1; dataPrevisaoAtendimento: string; codChaveFuncionario: string },
  { listaHorarioAgendamentoGerente?: Hour[] }
>('v1/agendamento-gerente/listar-horarios', mayFindNothing);

export const includeScheduling = post<
  {
    codUor: number;
    codTipoPessoa: number;
    dataAtendimento: string;
    horarioAtendimento: string;
    codTipoAtendimento: 1;
    atendimentoComAdmCarteira: boolean;
    numMatriculaAdmCarteira: string;
  },
  { numProtocolo: number }
>('v1/agendamento/incluir', { changes: true });

export const consultScheduling = post<Protocol, AppointmentDetail>(
  'v1/agendamento/consultar',
  telling('dataPrevisaoAtendimento'),
);
// The server spells it "registar".
export const checkIn = post<Protocol>('v1/agendamento/registar-chegada', { mayBeEmpty: true });
export const findCheckIn = post<{ codAgencia: number; dataPrevisaoAtendimento: string }, { indicadorAtivacaoChegada?: string }>(
  'v1/agendamento/habilitar-checkin',
);
export const cancelScheduling = post<Protocol>('v1/agendamento/excluir', { mayBeEmpty: true });
export const getSchedulings = get<void, Appointment[], { listaAtendimentoAgendado?: Appointment[] }>('v1/agendamento/listar', {
  read: ({ listaAtendimentoAgendado = [] }) => listaAtendimentoAgendado,
});

export const findPortfolio = post<void, CustomerPortfolio>('v1/agendamento/carteira-cliente');
export const consultPortfolio = post<{ codTipoCarteira: number }, { indicadorExistenciaTipoCarteira: string }>(
  'v1/agendamento/consultar-carteira',
);

interface TicketBody {
  codUor: number;
  codTipoAtendimento: 1;
  codTipoCarteira: number;
  codTipoPessoa: number;
  codPrioridade: number;
  agenciaCliente: string;
  contaCliente: string;
  numMatriculaAdmCarteira: string;
  dataPrevisaoAtendimento: string;
}
/** An answer without any data doesn't tell whether there is a ticket. */
const issues = { changes: true, ...having('codSenha', 'Error: empty response') };

/** Two operations for the ticket of an appointment, which have different names for the time and the appointment's number. */
export const emitBranchTicket = post<
  TicketBody & { horarioPrevisaoAtendimento: string; nomeCliente: string; cpf: string; numProtocoloAtendimento: number },
  Ticket
>('v1/agendamento/emitir-senha', issues);
export const emitManagerTicket = post<
  TicketBody & {
    codTipoFormaAtendimento: 1;
    horaPrevisaoAtendimento: string;
    chaveFuncionario: string;
    numProtocolo: number;
  },
  Ticket
>('v1/agendamento-gerente/emitir-senha', issues);

/** A ticket for today's queue without an appointment. */
export const emitTicketNow = post<{ codUor: number; agenciaCliente: string; contaCliente: string; nomeCliente: string }, Ticket>(
  'v1/senha/emitir',
  issues,
);
export const listTickets = get<void, Ticket[], { listaSenha?: Ticket[] }>('v1/senha/listar', {
  read: ({ listaSenha = [] }) => listaSenha,
});

/** The phone's position, if it is known. */
export interface Place {
  latitude?: number;
  longitude?: number;
}
interface Search extends Place {
  codTipoAtendimento: number;
}

type Agencies = { listaAgencia?: Agency[] };
const agencies = { read: ({ listaAgencia = [] }: Agencies) => listaAgencia };

export const fetchAgencyPrefixSearch = post<Search & { codigoAgencia: number }, Agency>('v1/agencia/consultar-prefixo');
export const fetchSuggestedAgencies = post<Search, Agency[], Agencies>('v1/agencia/listar-sugeridas', agencies);
export const fetchClosestAgencies = post<Search, Agency[], Agencies>('v1/agencia/listar-proximas', agencies);
export const getAgencySearch = post<Search & { textoPesquisa: string }, Agency[], Agencies>('v1/agencia/pesquisar', agencies);
