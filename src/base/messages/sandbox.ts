import { BASE_BUNDLE } from '@/core/bundles/names';
import type { FeatureSandbox } from '@/sandbox';

export const operations: FeatureSandbox['operations'] = [
  { opr: 'saldos', rn: true, targetBundle: BASE_BUNDLE, target: 'Balance', loginRequired: true, checkAuthorization: false },
];

export const parameters = { VIEW_NEW_PUSH: 'true' };
