import { BASE_BUNDLE } from '@/core/bundles/names';
import { answer, type FeatureSandbox } from '@/sandbox';
import { findRegisteredPhones } from './operations';

export const answers = [
  answer(findRegisteredPhones, ({ customer: { phone } }) => ({
    telefones: [{ DDD: phone.slice(0, 2), number: phone.slice(2) }],
  })),
];

export const operations: FeatureSandbox['operations'] = [
  { opr: 'saldos', rn: true, targetBundle: BASE_BUNDLE, target: 'Balance', loginRequired: true, checkAuthorization: false },
];

export const parameters = { VIEW_NEW_PUSH: 'true' };
