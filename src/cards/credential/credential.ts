import { isRefusal, isWrongPassword, KovError, wrongPasswordText } from '@/core/errors';
import { KovRNUtils, NOT_AVAILABLE, shellHas } from '@/core/shell';
import { capitalizeWithExceptions } from '@/core/text/names';
import { KovUser, keepSecret, readSecret, takeSecret } from '@/core/user';
import type { Done } from '@/journeys/order/ending';
import type { Order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { askSecret } from '@/journeys/secret/askSecret';
import { alertError, run } from '@/journeys/task/run';
import { type Card, nameCard, numberOf } from '../store';
import { type EntradaValidacaoSenha6, requestPassword6Validation } from './operations';

const ERROR_CODE = { try: '416', blocked: '434' };

export function isWrongPasswordError(error?: Error): boolean {
  const code = error instanceof KovError ? String(error.errorCode ?? error.code) : '';
  return code === ERROR_CODE.try || (code !== ERROR_CODE.blocked && Boolean(error?.message && isWrongPassword(error)));
}

/**
 * The password that the bank has accepted for the current option. It is deleted at logout and after five minutes. Only its handle
 * survives the logout, and can't be used any more.
 */
let accepted = { account: 0, handle: '' };

const passwordFor = (card: Card) => (accepted.account === card.numeroContaCartao ? readSecret(accepted.handle) : undefined);

export const hasCardPassword = (card: Card) => passwordFor(card) !== undefined;
export const forgetCardPassword = () => void takeSecret(accepted.handle);

export const convertToVskEncryptedPassword6 = (password: string): Promise<string> =>
  KovRNUtils.encryptPassword6(password).catch(() => {
    const mayRetry = shellHas('KovRNUtils', 'encryptPassword6');
    throw new KovError(mayRetry ? 'Não foi possível proteger sua senha. Tente de novo.' : NOT_AVAILABLE, { nothingDone: true });
  });

/** For screens that ask for the password themselves. */
export const inputOf = async (card: Card, password: string): Promise<EntradaValidacaoSenha6> => ({
  senha: await convertToVskEncryptedPassword6(password),
  agencia: card.codigoPrefixoAgencia || KovUser.numbers.branch || 0,
  numeroPlastico: numberOf(card),
});

/** A company's employees see all of its cards, so whoever has another one reads whose password it is before typing theirs. */
const describeCard = (card: Card) =>
  [
    nameCard(card),
    KovUser.isPJ() && card.nomePersonalizadoPortador && `em nome de ${capitalizeWithExceptions(card.nomePersonalizadoPortador)}`,
  ]
    .filter(Boolean)
    .join(', ');

/**
 * Asks for the card password unless it has just been entered, and lets the bank check it. Returns false if the customer gives up.
 */
export async function askCardPassword(card: Card, refusal?: string): Promise<boolean> {
  if (hasCardPassword(card)) return true;
  const question = { title: 'Senha de 6 dígitos.', text: describeCard(card), label: 'Senha de 6 dígitos', confirm: 'AVANÇAR' };
  const handle = await askSecret({ ...question, length: 6, refusal });
  if (!handle) return false;

  const holder = KovUser.isNaoCorrentista() ? 'nao-correntista' : 'correntista';
  const checked = await run(() =>
    inputOf(card, readSecret(handle) ?? '')
      .then((input) => requestPassword6Validation({ ...input, holder }))
      .then(
        () => ({ failure: undefined }),
        (failure: KovError) => ({ failure }),
      ),
  );
  if (checked && !checked.failure) {
    forgetCardPassword();
    accepted = { account: card.numeroContaCartao, handle };
    return true;
  }
  takeSecret(handle);
  if (!checked?.failure) return false;
  const { failure } = checked;
  if (isWrongPasswordError(failure)) return askCardPassword(card, wrongPasswordText(failure));
  alertError(failure);
  return false;
}

/** The password from `askCardPassword` for a request that reads data. Put it into the body at once, and don't store it. */
export async function entradaValidacaoSenha(card: Card): Promise<EntradaValidacaoSenha6> {
  const password = passwordFor(card);
  if (!password) throw new KovError('Digite sua senha de novo para continuar.', { nothingDone: true });
  return inputOf(card, password);
}

type Signature<A, P> = Order<A, P, (entradaValidacaoSenha6: EntradaValidacaoSenha6, prepared: P) => Promise<A>> &
  Pick<Parameters<typeof sign>[0], 'title' | 'text' | 'confirm'>;

/** Sends an order with the card password that has just been entered, or asks for it. */
export function signWithCard<A extends {}, P = void>(card: Card, signature: Signature<A, P>): Promise<Done<A> | undefined> {
  const known = passwordFor(card);
  return sign<A, P>({
    ...signature,
    length: 6,
    typed: known && keepSecret(known),
    send: async (password, prepared) => signature.send(await inputOf(card, password), prepared).catch(forgetRefused),
  });
}

/** The next order asks for the password again. */
function forgetRefused(failure: Error): never {
  if (failure instanceof KovError && isRefusal(failure)) forgetCardPassword();
  throw failure;
}
