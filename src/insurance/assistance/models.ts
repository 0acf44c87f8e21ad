// The insurer's models of services say how each is asked for.

const ASSISTANCE_CONTACT_US_CODE = 'ASSISTENCIA_MODELO_000000';
const ASSISTANCE_REDIRECT_CODE = 'ASSISTENCIA_MODELO_000009_SERVICO_REDIRECT';

const sameTextIgnoringCase = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();

/** Others provide it, and the customer is sent there. */
export const isRedirected = (code?: string) => Boolean(code && sameTextIgnoringCase(code, ASSISTANCE_REDIRECT_CODE));
/** It has a questionnaire of its own. The rest is asked for by speaking with the insurer. */
export const isAskedHere = (code?: string) =>
  Boolean(code && !sameTextIgnoringCase(code, ASSISTANCE_CONTACT_US_CODE) && !isRedirected(code));
export const isUnlimited = (code?: string) => Boolean(code?.includes('_ILIMITADO'));
