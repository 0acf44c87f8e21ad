import { CONNECTION_ERROR_MESSAGE, KovError, SESSION_ERROR_MESSAGE, TIMEOUT_ERROR_MESSAGE } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { journeyRecord } from '@/core/records';
import { show } from './build';

export type IErrorsType = 'CONNECTION_ERROR' | 'SESSION_ERROR' | 'TIMEOUT_ERROR' | 'WISE_UNDEFINED';

/** The bank's error code for customers under 18. */
const NOT_ALLOWED_MINOR_CODE = '417';
export const isUnderAge = (error: unknown) => (error as Partial<KovError> | null)?.code === NOT_ALLOWED_MINOR_CODE;

export const UNDER_AGE = {
  title: 'Vimos que você ainda não \ntem 18 anos.',
  text: 'Para acessar o Bazarin você precisa ser maior de idade.',
};

export const TECHNICAL_ERROR_DESCRIPTION_TEXT = 'Não deu certo agora. Tente de novo em alguns instantes.';
export const TECHNICAL_ERROR_BUTTON_LABEL = 'Tentar de novo';

const loginExpired = { partnerName: 'end-to-end', serviceName: 'comprar', entryPoint: 'erro-sessao', requestParams: {} };

function typeOf(error?: Partial<KovError> | null): IErrorsType {
  const says = (message: string) => error?.message?.includes(message);
  if (says(CONNECTION_ERROR_MESSAGE)) return 'CONNECTION_ERROR';
  // The bank may say this in its own words.
  if (error?.code === KovError.ERROR_CODES.UNAUTHORIZED || says(SESSION_ERROR_MESSAGE)) return 'SESSION_ERROR';
  return says(TIMEOUT_ERROR_MESSAGE) ? 'TIMEOUT_ERROR' : 'WISE_UNDEFINED';
}

/** Whether all other requests would fail for the same reason. */
export const concernsAll = (error: Error) => isUnderAge(error) || ['CONNECTION_ERROR', 'SESSION_ERROR'].includes(typeOf(error));

/** Finds out the type of error. Missing connections and expired logins are handled here, and the caller shows all others. */
export function onValidateError(navigation: Navigation, error?: Partial<KovError> | null): IErrorsType {
  const type = typeOf(error);
  if (type === 'CONNECTION_ERROR') show(navigation, 'E2ENoConnectionScreen');
  if (type === 'SESSION_ERROR') void open(journeyRecord(loginExpired), navigation);
  return type;
}
