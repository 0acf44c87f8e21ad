import { KovError } from '@/core/errors';
import { doneWithoutContent, type Operation, type OperationOptions, unitsAbroad } from '@/core/request';

/** The format of all answers from the bank's branches abroad. */
export interface Envelope<A> {
  /** False means that the operation failed, although the request itself was successful. */
  mensagemSucesso: boolean;
  /** In the customer's language. */
  textoMensagem: string;
  objetoRetorno?: A;
  codigoMensagem?: string | number;
  mensagemInternacionalizada?: boolean;
  tipoMensagem?: string | number;
}

function opened<A>(envelope: Envelope<A>): Envelope<A> {
  // Answers in any other format don't say whether the operation was successful.
  if (typeof envelope?.mensagemSucesso !== 'boolean') throw new TypeError('No envelope');
  const { mensagemSucesso, textoMensagem, codigoMensagem } = envelope;
  if (!mensagemSucesso)
    throw new KovError(textoMensagem || UNTOLD, { bankText: textoMensagem, codigoMensagem, nothingDone: true });
  return envelope;
}

/** What the bank sends counts, even if `mensagemSucesso` is missing or false. */
const delivered = <A>(envelope: Envelope<A>): Envelope<A> =>
  (envelope?.objetoRetorno ?? null) === null ? opened(envelope) : envelope;

const UNTOLD = 'Não foi possível concluir. Tente de novo mais tarde.';

type Send = typeof unitsAbroad.put;
type Open = typeof opened;

/** An answer may only say that the request was successful. */
type Ask = <Q = void, A = object>(path: string) => Operation<Q, A | undefined, Envelope<A>, false>;
type Change = <Q = void, A = object>(
  path: string,
  row?: OperationOptions,
) => Operation<Q, void extends A ? object : A, Envelope<A>, true>;

/** Returns only the `objetoRetorno`. It may be missing or empty after a change, because the envelope already says that it was made. */
const content = (send: Send, open: Open, changes?: true) =>
  (<Q, A>(path: string, row: OperationOptions = { changes }) =>
    send<Q, A, Envelope<A>>(path, {
      ...row,
      read(answer) {
        const { objetoRetorno } = open(answer);
        const isMerelyDone = row.changes && JSON.stringify(objetoRetorno ?? {}) === '{}';
        return (isMerelyDone ? doneWithoutContent() : objetoRetorno) as A;
      },
    })) as Ask & Change;

const list =
  (open: Open) =>
  <Q = void, Item = object>(path: string) =>
    unitsAbroad.get<Q, Item[], Envelope<Item[]>>(path, { read: (answer) => open(answer).objetoRetorno ?? [] });

/** A PDF in Base64. */
const file =
  (open: Open) =>
  <Q = void>(path: string) =>
    unitsAbroad.get<Q, string, Envelope<string>>(path, { read: (answer) => open(answer).objetoRetorno ?? '' });

/** Returns the whole answer, for lists that come with a message. */
const getWholeList = <Q, Item>(path: string) =>
  unitsAbroad.get<Q, Envelope<Item[]>>(path, {
    read: (answer) => ({ ...opened(answer), objetoRetorno: answer.objetoRetorno ?? [] }),
  });

const reading = (open: Open) => ({
  get: content(unitsAbroad.get, open),
  getList: list(open),
  getFile: file(open),
  post: content(unitsAbroad.post, open),
});

/** Declares the operations for accounts abroad, and handles the format that their answers have in common. */
export const AaiRestClient = {
  ...reading(opened),
  getWholeList,
  put: content(unitsAbroad.put, opened, true) as Change,
};

/** For services that don't always say correctly whether they were successful. Not for changes. */
export const DeliveredRestClient = reading(delivered);
