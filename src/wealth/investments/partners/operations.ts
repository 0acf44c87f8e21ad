import { service } from '@/core/request';

/** Logs the customer into the bank's investments app. */
export const getToken = service('ServicoTokenSso').get<void, { ssoToken?: string }>('getToken');
