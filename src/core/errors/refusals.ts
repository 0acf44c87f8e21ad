import { KovError } from '@/core/records';
import { awaitsColleague } from './colleague';
import { inOneLine } from './texts';

/** Servers that check card passwords write these, sometimes with nothing that customers would understand. */
const RAW_WRONG_PASSWORD = [
  'Erro ao validar senha',
  'Após 3 erros consecutivos, sua senha será bloqueada',
  'G176-314',
  'C416-000',
];
const WRONG_PASSWORD = [
  'Senha incorreta',
  'Verifique se sua senha está correta',
  'A senha informada não confere',
  ...RAW_WRONG_PASSWORD,
];
const BLOCKED_PASSWORD = 'Senha bloqueada';
/** Messages that mean that nothing was done, whatever the status. */
const REFUSALS = [...WRONG_PASSWORD, BLOCKED_PASSWORD, 'Saldo insuficiente'];
const UNRELEASED = /sem privil[ée]gio para acessar o recurso/i;

const says = ({ message }: Error, texts: string[]) => texts.some((text) => message.toLowerCase().includes(text.toLowerCase()));

export const isWrongPassword = (error: Error) => says(error, WRONG_PASSWORD);
/** What customers read at the field after a wrong password. */
export const wrongPasswordText = (error: KovError) =>
  says(error, RAW_WRONG_PASSWORD)
    ? 'Verifique se sua senha está correta. Após 3 erros consecutivos, ela será bloqueada.'
    : inOneLine(error);
export const isBlockedPassword = (error: Error) => says(error, [BLOCKED_PASSWORD]);

/** Whether the bank has refused something because the customer has to release this phone first. */
export const needsRelease = ({ message = '', title = message }: Partial<KovError>) => UNRELEASED.test(title);

/** Whether the bank has certainly done nothing. */
export const isRefusal = (failure: KovError) => !failure.perhapsDone && (failure.nothingDone || says(failure, REFUSALS));

const NO_CONNECTION: string[] = [KovError.ERROR_CODES.NETWORK_ERROR, KovError.ERROR_CODES.TIMEOUT];
/** Whether the request has failed without any answer of the bank. */
export const lacksConnection = (error: unknown) => error instanceof KovError && NO_CONNECTION.includes(error.code);

/** Whether a refusal only concerns the customer's access or password. The bank then hasn't looked at what else it was asked for. */
export const isAboutAccess = (refusal: KovError) =>
  refusal.code === KovError.ERROR_CODES.UNAUTHORIZED ||
  isWrongPassword(refusal) ||
  /\bsenhas?\b|password/i.test(refusal.message) ||
  needsRelease(refusal) ||
  awaitsColleague(refusal);
