import { isKovCodeEnabled } from '@/base/security/kov-code/kov-code';
import { KovUser } from '@/core/user';
import { defaultTokens as tokens } from '@/design-system/theme';

export interface DeviceStatusObject {
  /** One of the statuses of a device. */
  id: string;
  title: string;
  color: string;
}

const looks: Record<string, Omit<DeviceStatusObject, 'id'>> = {
  AUTORIZADO: { title: 'Liberado', color: tokens.ColorIconSuccess },
  QUARENTENA: { title: 'Em carência', color: tokens.ColorIconWarning },
  INICIALIZADO: { title: 'Liberação em andamento', color: tokens.ColorIconWarning },
  SEM_CONSULTA: { title: 'Não consultado', color: tokens.ColorTextSoft },
  NAO_AUTORIZADO: { title: 'Não liberado', color: tokens.ColorIconCritical },
};

/** The security status of this device, as it is displayed. */
export const DeviceSecurityStatus = {
  getDeviceStatusObject(callback: (status: DeviceStatusObject) => void): void {
    const id = KovUser.statusAuthorizationFinancialTransactions;
    callback({ id, ...(looks[id] ?? looks.NAO_AUTORIZADO) });
  },
  /** Whether this device is used to authorise operations on a computer. */
  getStatusKovCode: isKovCodeEnabled,
};
