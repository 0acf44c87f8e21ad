import { enabled } from '@/core/features';
import { gateway, service } from '@/core/request';

/** A phone number, or a record that contains one next to other texts. */
export type Channel = string | Record<string, string>;

export interface Channels {
  whatsAppAttendance?: Channel;
  careForPeopleDisabilities?: Channel;
  kovRelationshipCenter?: Channel;
  sacKov?: Channel;
  ombudsmanKov?: Channel;
}
export const getSacInformation = gateway('pve').get<void, Channels>('v1/customer/sac', {
  empty: 'Erro ao consultar os canais de atendimento.',
});

export interface Manager {
  nome: string;
  telefone?: string;
}
interface CustomerCode {
  codigoCliente: string;
}
/** The answer is a record or a list, either directly or inside `response` or `list`. */
interface ManagerAnswer extends Partial<Manager> {
  response?: ManagerAnswer;
  list?: Manager[];
}
export const findManager = gateway('mci').post<CustomerCode, ManagerAnswer>(
  'v1/informacao-gerente/QEL_PESSOA_FISICA_AGENCIA_CONTA/buscar',
);
export const findManagerAsBefore = service('ServicoCentralDeAjuda').post<CustomerCode, ManagerAnswer>('informacaoGerente');

export const USAR_SERVICOS_QOR_HOME = 'USAR_SERVICOS_QOR_HOME';

export async function postClientManagerInformation(body: CustomerCode): Promise<Manager | undefined> {
  const answer = await (enabled({ pilot: USAR_SERVICOS_QOR_HOME }) ? findManager : findManagerAsBefore)(body);
  const found = answer.response ?? answer;
  const { nome, telefone } = [found.list ?? found].flat()[0] ?? {};
  return nome ? { nome, telefone } : undefined;
}
