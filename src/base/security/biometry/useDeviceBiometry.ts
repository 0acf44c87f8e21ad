import { useQuery } from '@tanstack/react-query';
import { BiometryManager } from '@/base/login';
import { queryClient } from '@/core/query';

/** Whether this phone can read fingerprints or faces. */
export const useDeviceBiometry = () =>
  useQuery({ queryKey: ['biometry'], queryFn: BiometryManager.deviceHasBiometry }, queryClient);
