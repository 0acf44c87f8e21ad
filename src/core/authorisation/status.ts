import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { gateway, service } from '@/core/request';
import { currentLogin, customerKey, type DeviceStatus, KovUser } from '@/core/user';

export const statuses = {
  AUTORIZADO: 'AUTORIZADO',
  /** Released a few days ago: it may move money, but with lower limits. */
  QUARENTENA: 'QUARENTENA',
  /** We haven't asked the bank yet. */
  SEM_CONSULTA: 'SEM_CONSULTA',
  /** The release has begun and isn't finished. */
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

/** For some days after its release, a device has lower limits. */
interface Quarantine {
  /** "DD/MM/YYYY" */
  dataFim: string;
}
export const requestQuarantineDays = gateway('ato').post<void, Quarantine>('v1/quarentena/consultar');

const status = () => KovUser.statusAuthorizationFinancialTransactions;

export const isAuthorized = () => status() === 'AUTORIZADO' || status() === 'QUARENTENA';
/** Whether the device was released only recently, and still has lower limits. */
export const isUserQuarantined = () => status() === 'QUARENTENA';
export const isWithoutConsult = () => status() === 'SEM_CONSULTA';
/** The stored status doesn't tell whether the device may move money, so the bank has to be asked. */
export const isUnsettled = () => isWithoutConsult() || status() === 'INICIALIZADO';

/** Asks the bank about this device and keeps the answer. False if the customer logged out while we waited. */
export async function askStatus(answer = readDeviceStatus()): Promise<boolean> {
  const [customer, login] = [customerKey(), currentLogin()];
  const answered = await answer.catch(() => undefined);
  if (login.isOver || customerKey() !== customer) return false;
  KovUser.statusAuthorizationFinancialTransactions = answered || 'SEM_CONSULTA';
  return true;
}

/** For a screen that needs the device's status: fails if the bank doesn't tell it, so that the screen loads it again. */
export async function loadStatus(): Promise<DeviceStatus> {
  const answer = readDeviceStatus();
  await askStatus(answer);
  const told = await answer;
  if (!told) throw new KovError(GENERAL_ERROR_MESSAGE);
  return told;
}

/** Asks the bank only if the login or a failed request has left the status open. Afterwards it may still be `SEM_CONSULTA`. */
export const settleStatus = async (): Promise<boolean> => !isUnsettled() || askStatus();
