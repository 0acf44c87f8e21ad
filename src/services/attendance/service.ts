import { DateUtil, withDots } from '@/core/date';
import { KovError } from '@/core/errors';
import { hasContent } from '@/core/request';
import { KovUser } from '@/core/user';
import { SchedulingConstants } from './constants';
import type { Agency, AppointmentDetail, CustomerPortfolio, Hour } from './operations';
import * as gat from './operations';

const { FALSE, TRUE } = SchedulingConstants;
const isEmpty = (value?: object | null) => !value || Object.keys(value).length === 0;

/** The request was successful, but there are no free times on that day. */
export class NoHours extends KovError {}

function checked(answer: object, hours?: Hour[]): Hour[] {
  if (!hasContent(answer) || isEmpty(answer)) throw new NoHours('Nenhum horário disponível nessa data.');
  if (!hours?.length) throw new NoHours('Erro: lista vazia.');
  if (isEmpty(hours[0])) throw new NoHours('Erro: objeto vazio na posição inicial.');
  return hours;
}

const managerKey = ({ numMatriculaAdmCarteira }: CustomerPortfolio) => `F${numMatriculaAdmCarteira}`;

/** The free times on a day ("DD/MM/YYYY"), for the branch or for the customer's account manager. */
export async function getSchedulingHours({ codigoUor }: Agency, day: string, manager?: CustomerPortfolio): Promise<Hour[]> {
  const date = withDots(day);
  const body = {
    codUor: codigoUor,
    codDiaSemana: DateUtil.parseStringDate(day, 'DD/MM/YYYY').getDay() + 1,
    codTipoAtendimento: 1,
    codTipoFormaAtendimento: 1,
  } as const;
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

export const isCheckInAllowed = async ({ codAgencia, dataPrevisaoAtendimento }: AppointmentDetail) =>
  (await gat.findCheckIn({ codAgencia, dataPrevisaoAtendimento })).indicadorAtivacaoChegada !== FALSE;

export const hasManager = async ({ codTipoCarteira }: CustomerPortfolio) =>
  (await gat.consultPortfolio({ codTipoCarteira })).indicadorExistenciaTipoCarteira !== FALSE;

export const ticketCustomer = () => ({
  agenciaCliente: KovUser.agencia,
  contaCliente: KovUser.conta,
  nomeCliente: KovUser.currentClient?.nickname ?? '',
});

/** Gets the ticket for an appointment, either for the branch's queue or for the account manager's. */
export function emitScheduledTicket(visit: AppointmentDetail, portfolio: CustomerPortfolio) {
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
  if (visit.indicadorAtendimentoGerente === TRUE) {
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
