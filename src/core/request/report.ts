import { AnalyticsCentral } from '@/core/analytics';
import type { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import type { Refusal } from './failures';
import type { Method } from './message';

/**
 * Reports a failure to analytics and crash reports, in the bank's own words. The request's content and the rest of the answer are never
 * included.
 */
export function reportFailure({ title, code }: KovError, url: string, refusal?: Refusal) {
  const analytics = AnalyticsCentral.getInstance();
  const { DEFAULT, VERY_VERBOSE } = AnalyticsCentral.EVENT_TYPES;
  const status = Number(code) ? code : undefined;
  const parameters = parametersOf(url, status, refusal);
  const reason = refusal?.error || title;
  analytics.leaveBreadCrumb(reason, code, withoutNumbers(url));
  analytics.sendPiwikEventWithParametersOrdered('erro_servidor', 'erro', reason, parameters, status ? DEFAULT : VERY_VERBOSE);
}

export function reportSuccess(method: Method, url: string, status: number) {
  if (FeatureFlag.isFeatureEnabled('DISABLE_REQUEST_LOG')) return;
  const { SUMMARY } = AnalyticsCentral.EVENT_TYPES;
  const parameters = parametersOf(url, String(status), {});
  AnalyticsCentral.getInstance().sendPiwikEventWithParametersOrdered('KovRequest', 'RESPONSE_OK', method, parameters, SUMMARY);
}

/** Some systems have the customer's number, an account or a CPF in the path, which must not be reported. */
const withoutNumbers = (url: string) => url.replace(/\d{5,}/g, '***');

// The order matters, because they are reported in it.
const parametersOf = (url: string, status?: string, json?: Refusal) => ({
  url: withoutNumbers(url),
  statusCode: text(status),
  codigoMensagem: text(json?.codigoMensagem),
  identificadorOcorrencia: text(json?.identificadorOcorrencia),
  chaveCorrelacao: text(json?.correlationId),
  origin: 'KovRequest',
  isJsonResponse: String(json !== undefined),
});

const text = (value?: string | number) => (value === undefined || value === null || value === '' ? 'NULL' : String(value));
