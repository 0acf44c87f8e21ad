import { BiometryManager } from '@/base/login';
import { useAnswer } from '@/core/query';

/** Whether this phone can read fingerprints or faces. */
export const useDeviceBiometry = () => useAnswer(BiometryManager.deviceHasBiometry);
