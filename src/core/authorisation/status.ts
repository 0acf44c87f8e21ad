import { gateway, service } from '@/core/request';
import { currentLogin, customerKey, type DeviceStatus, KovUser } from '@/core/user';

export const statuses = {
  AUTORIZADO: 'AUTORIZADO',
  /** Released lately: it may move money too, though less. */
  QUARENTENA: 'QUARENTENA',
  /** The bank hasn't told. */
  SEM_CONSULTA: 'SEM_CONSULTA',
  /** The release has begun. */
  INICIALIZADO: 'INICIALIZADO',
  NAO_AUTORIZADO: 'NAO_AUTORIZADO',
} as const satisfies Record<DeviceStatus, DeviceStatus>;

interface StatusAnswer {
  ato?: { statusAutorizacaoTransacoesFinanceiras?: DeviceStatus };
}
export const readDeviceStatus = service('ServicoATO').post<void, DeviceStatus | undefined, StatusAnswer>(
  'consultaEstadoLiberacaoDispositivo',
  { read: ({ ato }) => ato?.statusAutorizacaoTransacoesFinanceiras },
);

interface ReleaseChannels {
  indicadorNumeroTelefoneLiberado?: string;
  indicadorComputadorLiberado?: string;
}
/** Which of the customer's other devices, each "S" or "N", can release this one. */
export const readReleaseChannels = gateway('ato').post<void, ReleaseChannels>('v1/liberacao/indicadores');

/** For some days after its release a device moves less money. */
interface Quarantine {
  quantidadeDias: number;
  /** "DD/MM/YYYY" */
  dataFim: string;
}
export const requestQuarantineDays = gateway('ato').post<void, Quarantine>('v1/quarentena/consultar');

const status = () => KovUser.statusAuthorizationFinancialTransactions;

export const isAuthorized = () => status() === 'AUTORIZADO' || status() === 'QUARENTENA';
export const isWithoutConsult = () => status() === 'SEM_CONSULTA';
/** Only the bank can tell now. */
export const isUnsettled = () => isWithoutConsult() || status() === 'INICIALIZADO';

/** Asks the bank about this device and keeps its answer. False when the customer has left meanwhile. */
export async function askStatus(): Promise<boolean> {
  const [customer, login] = [customerKey(), currentLogin()];
  const answered = await readDeviceStatus().catch(() => undefined);
  if (login.isOver || customerKey() !== customer) return false;
  KovUser.statusAuthorizationFinancialTransactions = answered || 'SEM_CONSULTA';
  return true;
}
