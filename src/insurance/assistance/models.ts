import type { ServiceDetails } from './records';

// The insurer's service models define how each service is requested.

const ASSISTANCE_CONTACT_US_CODE = 'ASSISTENCIA_MODELO_000000';
const ASSISTANCE_REDIRECT_CODE = 'ASSISTENCIA_MODELO_000009_SERVICO_REDIRECT';
const ASSISTANCE_UNLIMITED_BALANCE_SUFIX = '_ILIMITADO';

/** The service belongs to another provider, whose page is opened. */
export const isRedirected = ({ fluxo }: ServiceDetails) => fluxo.codigo === ASSISTANCE_REDIRECT_CODE;
/** The service can be requested in the app. For the others, customers contact the insurer. */
export const isAskedHere = ({ fluxo }: ServiceDetails) =>
  ![ASSISTANCE_CONTACT_US_CODE, ASSISTANCE_REDIRECT_CODE].includes(fluxo.codigo);
export const isUnlimited = ({ fluxo }: ServiceDetails) => fluxo.codigo.includes(ASSISTANCE_UNLIMITED_BALANCE_SUFIX);
