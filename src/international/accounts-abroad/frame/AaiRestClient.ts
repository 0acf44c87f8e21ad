import { KovError } from '@/core/errors';
import { doneWithoutContent, fileNamed, listIn, type Operation, type OperationRow, type Path, unitsAbroad } from '@/core/request';

/** The format of all answers from the bank's branches abroad. */
export interface Envelope<A> {
  /** False means that the operation failed, although the request itself was successful. */
  mensagemSucesso: boolean;
  /** In the customer's language. */
  textoMensagem?: string;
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
type Ask = <Q = void, A = object>(path: Path<A>) => Operation<Q, A | undefined, Envelope<A>, false>;
type Change = <Q = void, A = object>(path: Path<A>, row?: OperationRow) => Operation<Q, A, Envelope<A>, true>;

/** Returns only the `objetoRetorno`. It may be missing or empty after a change, because the envelope already says that it was made. */
const content = (send: Send, open: Open) =>
  (<Q, A>(path: string, row?: OperationRow) =>
    send<Q, A, unknown>(path, {
      ...row,
      read(answer) {
        const { objetoRetorno } = open(answer as Envelope<A>);
        const isMerelyDone = row?.changes && JSON.stringify(objetoRetorno ?? {}) === '{}';
        return (isMerelyDone ? doneWithoutContent() : objetoRetorno) as A;
      },
    })) as Ask & Change;

/** A missing list becomes an empty one. The bank may also send it inside a record. */
const list =
  (open: Open) =>
  <Q = void, Item = object>(path: Path<Item>) =>
    unitsAbroad.get<Q, Item[], unknown>(path, {
      read: (answer) => listIn(open(answer as Envelope<Item[]>).objetoRetorno),
    }) as Operation<Q, Item[], Envelope<Item[]>, false>;

/** A PDF in Base64. The bank may also send it inside a record, for example with its name. */
const file =
  (open: Open) =>
  <Q = void>(path: string) =>
    unitsAbroad.get<Q, string, Envelope<string>>(path, {
      read: (answer) => fileNamed('arquivo')(open(answer).objetoRetorno ?? ''),
    });

/** Returns the whole answer, for lists that come with a message. */
const getWholeList = <Q, Item>(path: Path<Item>, readItems: (items: Item[]) => Item[]) =>
  unitsAbroad.get<Q, Envelope<Item[]>, unknown>(path, {
    read(answer) {
      const envelope = opened(answer as Envelope<Item[]>);
      return { ...envelope, objetoRetorno: readItems(listIn(envelope.objetoRetorno)) };
    },
  }) as Operation<Q, Envelope<Item[]>, Envelope<Item[]>, false>;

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
  put: content(unitsAbroad.put, opened) as Change,
};

/** The same for services that don't always say correctly whether they were successful. Not for changes. */
export const DeliveredRestClient = reading(delivered);
