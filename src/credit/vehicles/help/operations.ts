/*
 * Defines the requests behind the help page: the contact numbers and the customer's manager. Two
 * services can supply the manager, and a pilot flag, read at each call, picks one. Both use the
 * same reader, so callers get one shape either way.
 */
import { inPilot } from '@/core/features';
import { gateway, mayFindNothing, service } from '@/core/request';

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
interface Found extends Partial<Manager> {
  response?: Found;
  list?: Manager[];
}
/** The services send a manager, a list of managers, or nothing if the customer has none. */
const manager = {
  // `response.list` wins over `response`, and that over `list`; `flat` then makes a list of
  // whatever was found. Entries without a name are passed over, so `{}` gives undefined. An empty
  // `response.list` also gives undefined, without a look at the outer `list`.
  read: ({ response, list }: Found) =>
    [response?.list ?? response ?? list].flat().find((found) => found?.nome) as Manager | undefined,
};
export const findManager = gateway('mci').post<CustomerCode, Manager | undefined, Found>(
  'v1/informacao-gerente/QEL_PESSOA_FISICA_AGENCIA_CONTA/buscar',
  { ...manager, ...mayFindNothing },
);
export const findManagerAsBefore = service('ServicoCentralDeAjuda').post<CustomerCode, Manager | undefined, Found>(
  'informacaoGerente',
  { ...manager, ...mayFindNothing },
);

export const USAR_SERVICOS_QOR_HOME = 'USAR_SERVICOS_QOR_HOME';

export const postClientManagerInformation = (body: CustomerCode) =>
  (inPilot(USAR_SERVICOS_QOR_HOME) ? findManager : findManagerAsBefore)(body);
