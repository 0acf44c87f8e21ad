import { DeviceSecurityStatus, QuarantineService } from '@/base/device';
import { isUserQuarantined } from '@/core/authorisation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import type { SecurityFacts } from './security';

async function readSituation(): Promise<string> {
  if (isUserQuarantined()) {
    await QuarantineService.requestQuarantineDays().then(
      (days) => Object.assign(KovUser, { quarantineData: days }),
      () => {}, // the device's status doesn't depend on this
    );
  }
  const status = await new Promise<{ title: string }>((resolve) => DeviceSecurityStatus.getDeviceStatusObject(resolve));
  const until = isUserQuarantined() && KovUser.quarantineData?.dataFim;
  return until ? `${status.title} até ${until}` : status.title;
}

export function useSecurityFacts(): SecurityFacts {
  const { data: hasKovCode } = useAnswer(DeviceSecurityStatus.getStatusKovCode);
  const { data: situation } = useAnswer(readSituation);
  return { hasKovCode, situation };
}
