import { service } from '@/core/request';

/** Returns a token that logs the customer in to the bank's investments app. */
export const getToken = service('ServicoTokenSso').get<void, { ssoToken?: string }>('getToken');
