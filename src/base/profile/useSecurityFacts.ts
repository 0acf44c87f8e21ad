import { useQuery } from '@tanstack/react-query';
import { DeviceSecurityStatus, isUserQuarantined, QuarantineService } from '@/base/device';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import type { SecurityFacts } from './security';

/** First part of the query keys of the profile, so that everything can be reloaded together. */
export const PROFILE = 'profile';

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
  const { data: hasKovCode } = useQuery(
    { queryKey: [PROFILE, 'kov code'], queryFn: DeviceSecurityStatus.getStatusKovCode },
    queryClient,
  );
  const { data: situation } = useQuery({ queryKey: [PROFILE, 'situation'], queryFn: readSituation }, queryClient);
  return { hasKovCode, situation };
}
