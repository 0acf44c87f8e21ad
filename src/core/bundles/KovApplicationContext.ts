import { inLogin } from '@/core/request';
import { KovRNUtils } from '@/core/shell';
import { BASE_BUNDLE } from './names';
import { frontBundle } from './running';

let startedAs = BASE_BUNDLE;

/** The bundle that is in front. */
export const KovApplicationContext = {
  get currentBundle(): string {
    return frontBundle()?.name ?? startedAs;
  },
  _getCurrentBundle: (): string => KovApplicationContext.currentBundle,
  isCurrentBundle: (name: string): boolean => KovApplicationContext.currentBundle === name,
  /** Only has an effect until the first bundle is drawn. From then on `currentBundle` is the one in front. */
  testAndSetBundle(name: string) {
    startedAs = name;
  },
  getNicknameAndDeviceId: () => inLogin(KovRNUtils.getNicknameAndDeviceId()),
};
