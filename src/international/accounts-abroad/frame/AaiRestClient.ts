import { KovError } from '@/core/errors';
import { type Operation, type OperationRow, unitsAbroad } from '@/core/request';

/** What every operation of the units abroad answers in. */
export interface Envelope<A> {
  /** False is a failure, although the request has succeeded. */
  mensagemSucesso: boolean;
  /** In the customer's language. */
  textoMensagem?: string;
  objetoRetorno?: A;
  codigoMensagem?: string | number;
  mensagemInternacionalizada?: boolean;
  tipoMensagem?: string | number;
}

function opened<A>(envelope: Envelope<A>): Envelope<A> {
  // Whoever sent something else than an envelope has told nothing of how it ended.
  if (typeof envelope?.mensagemSucesso !== 'boolean') throw new TypeError('No envelope');
  const { mensagemSucesso, textoMensagem, codigoMensagem } = envelope;
  if (!mensagemSucesso) throw new KovError(textoMensagem || UNTOLD, { bankText: textoMensagem, codigoMensagem });
  return envelope;
}

const UNTOLD = 'Não foi possível concluir. Tente de novo mais tarde.';

type Send = typeof unitsAbroad.get;

/** Callers get the `objetoRetorno`. */
const content =
  (send: Send) =>
  <Q = void, A = any>(path: string, row?: OperationRow): Operation<Q, A, Envelope<A>> =>
    send<Q, A, Envelope<A>>(path, { ...row, read: (answer) => opened(answer).objetoRetorno as A });

/** Callers get the whole envelope, where a success has something to say as well. */
const whole =
  (send: Send) =>
  <Q = void, A = any>(path: string, row?: OperationRow): Operation<Q, Envelope<A>, Envelope<A>> =>
    send<Q, Envelope<A>, Envelope<A>>(path, { ...row, read: opened });

/** Declares the operations of the accounts abroad. The envelope is read here and nowhere else. */
export const AaiRestClient = {
  get: content(unitsAbroad.get),
  getWhole: whole(unitsAbroad.get),
  post: content(unitsAbroad.post),
  put: content(unitsAbroad.put),
};
