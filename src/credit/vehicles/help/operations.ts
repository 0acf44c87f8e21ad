import { inPilot } from '@/core/features';
import { gateway, service } from '@/core/request';

/** Phone numbers. */
export interface Channels {
  whatsAppAttendance: string;
  careForPeopleDisabilities: string;
  kovRelationshipCenter: string;
  sacKov: string;
  ombudsmanKov: string;
}
export const getSacInformation = gateway('pve').get<void, Channels>('v1/customer/sac', {
  empty: 'Erro ao consultar os canais de atendimento.',
});

export interface Manager {
  nome: string;
  telefone: string;
}
interface CustomerCode {
  codigoCliente: string;
}
export const findManager = gateway('mci').post<CustomerCode, Manager>(
  'v1/informacao-gerente/QEL_PESSOA_FISICA_AGENCIA_CONTA/buscar',
);
export const findManagerAsBefore = service('ServicoCentralDeAjuda').post<CustomerCode, { list?: Manager[] }>('informacaoGerente');

export const USAR_SERVICOS_QOR_HOME = 'USAR_SERVICOS_QOR_HOME';

export async function postClientManagerInformation(body: CustomerCode): Promise<Manager | undefined> {
  if (inPilot(USAR_SERVICOS_QOR_HOME)) return findManager(body);
  return (await findManagerAsBefore(body)).list?.at(0);
}
