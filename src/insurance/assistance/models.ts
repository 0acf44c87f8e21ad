// The insurer's service models define how each service is requested.

const ASSISTANCE_CONTACT_US_CODE = 'ASSISTENCIA_MODELO_000000';
const ASSISTANCE_REDIRECT_CODE = 'ASSISTENCIA_MODELO_000009_SERVICO_REDIRECT';

const sameTextIgnoringCase = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();

/** The service belongs to another provider, whose page is opened. */
export const isRedirected = (code?: string) => Boolean(code && sameTextIgnoringCase(code, ASSISTANCE_REDIRECT_CODE));
/** The service can be requested in the app. For the others, customers contact the insurer. */
export const isAskedHere = (code?: string) =>
  Boolean(code && !sameTextIgnoringCase(code, ASSISTANCE_CONTACT_US_CODE) && !isRedirected(code));
export const isUnlimited = (code?: string) => Boolean(code?.includes('_ILIMITADO'));
