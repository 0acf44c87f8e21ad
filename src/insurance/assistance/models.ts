import type { ServiceDetails } from './records';

// The insurer's service models define how each service is requested.

const ASSISTANCE_CONTACT_US_CODE = 'ASSISTENCIA_MODELO_000000';
const ASSISTANCE_REDIRECT_CODE = 'ASSISTENCIA_MODELO_000009_SERVICO_REDIRECT';
const ASSISTANCE_UNLIMITED_BALANCE_SUFIX = '_ILIMITADO';
const MODEL = /^ASSISTENCIA_MODELO_/i;

/**
 * We only know what the model's code looks like, not where it is in `fluxo`. Without it, the other details decide. An empty text
 * means that the service can be requested in the app, and that we don't know whether it has a limit.
 */
export function modelOf({ fluxo, redirect, questionario }: ServiceDetails): string {
  const code = Object.values(fluxo).find((value) => MODEL.test(String(value).trim()));
  if (code) return String(code).trim().toUpperCase();
  if (redirect) return ASSISTANCE_REDIRECT_CODE;
  return questionario?.length ? '' : ASSISTANCE_CONTACT_US_CODE;
}

/** The service belongs to another provider, whose page is opened. */
export const isRedirected = (service: ServiceDetails) => modelOf(service) === ASSISTANCE_REDIRECT_CODE;
/** The service can be requested in the app. For the others, customers contact the insurer. */
export const isAskedHere = (service: ServiceDetails) =>
  ![ASSISTANCE_CONTACT_US_CODE, ASSISTANCE_REDIRECT_CODE].includes(modelOf(service));
export const isUnlimited = (service: ServiceDetails) => modelOf(service).includes(ASSISTANCE_UNLIMITED_BALANCE_SUFIX);
