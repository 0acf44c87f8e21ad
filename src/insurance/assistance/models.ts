import type { ServiceDetails } from './records';

// The insurer's service models define how each service is requested.

const ASSISTANCE_CONTACT_US_CODE = 'ASSISTENCIA_MODELO_000000';
const ASSISTANCE_REDIRECT_CODE = 'ASSISTENCIA_MODELO_000009_SERVICO_REDIRECT';
const ASSISTANCE_UNLIMITED_BALANCE_SUFIX = '_ILIMITADO';

const isOf = (model: string, { fluxo }: ServiceDetails) => fluxo.codigo?.trim().toLowerCase() === model.toLowerCase();

/** The service belongs to another provider, whose page is opened. */
export const isRedirected = (service: ServiceDetails) => isOf(ASSISTANCE_REDIRECT_CODE, service);
/** The service can be requested in the app. For the others, customers contact the insurer. */
export const isAskedHere = (service: ServiceDetails) =>
  Boolean(service.fluxo.codigo) && !isOf(ASSISTANCE_CONTACT_US_CODE, service) && !isRedirected(service);
export const isUnlimited = ({ fluxo }: ServiceDetails) => Boolean(fluxo.codigo?.includes(ASSISTANCE_UNLIMITED_BALANCE_SUFIX));
