/*
 * Joins two separate queries into one object for the security screens. Its fields can be undefined
 * until the answers arrive.
 */
import { DeviceSecurityStatus, QuarantineService } from '@/base/device';
import { isUserQuarantined } from '@/core/authorisation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import type { SecurityFacts } from './security';

async function readSituation(): Promise<Pick<SecurityFacts, 'situation' | 'quarantineEnd'>> {
  // The days come first because the return below reads them from KovUser. If the request fails,
  // whatever KovUser already holds is used.
  if (isUserQuarantined()) {
    await QuarantineService.requestQuarantineDays().then(
      (days) => Object.assign(KovUser, { quarantineData: days }),
      () => {}, // the device's status doesn't depend on this
    );
  }
  const status = await new Promise<{ title: string }>((resolve) => DeviceSecurityStatus.getDeviceStatusObject(resolve));
  // Asked again after the waits, so an ended quarantine gives no date.
  return { situation: status.title, quarantineEnd: isUserQuarantined() ? KovUser.quarantineData?.dataFim : undefined };
}

export function useSecurityFacts(): SecurityFacts {
  const { data: hasKovCode } = useAnswer(DeviceSecurityStatus.getStatusKovCode);
  const { data: device } = useAnswer(readSituation);
  return { hasKovCode, ...device };
}
