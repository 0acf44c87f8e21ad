/*
 * Has the customer sign the terms for one key with the password and works out the record that the
 * next screen needs. Optionally the key is included first, within the same order, and the
 * resulting record is what gets signed and looked up. The state in the returned record then
 * follows from the kind of key, unless the key turned out to be held.
 */
import type { Order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { APPLICATION_CONTEXT } from '../constants';
import { formatMaskKey, kindOf, needsCode, textOf } from '../kinds';
import {
  type KeyRecord,
  type Signatures,
  assinarTermoInclusaoChaveContaTransacaoNegocioComAutenticacaoEmLote as signTerms,
} from '../operations';
import { endingIn } from '../queries';
import { STATUS_NAME } from '../states';
import { inState, isHeld, stateOf } from '../status';

/**
 * The operation takes a batch, but one key is signed at a time; quantidadeRegistro has to match
 * the length of the list.
 */
const mountSignatureParams = (key: KeyRecord): Signatures => ({
  siglaSistemaResponsavelAlteracao: APPLICATION_CONTEXT.APPLICATION_INITIAL,
  quantidadeRegistro: 1,
  listaContaTransacaoNegocio: [{ codigoIdentificadorUnicoContaBancoCentralBrasil: textOf(key) }],
});

/** Unless somebody has the key, what comes next only depends on its kind. */
function afterSignature(key: KeyRecord): KeyRecord {
  // A held key keeps its state, because the customer has to decide about a claim before any code
  // or use.
  if (isHeld(stateOf(key))) return key;
  return inState(key, needsCode(key) ? STATUS_NAME.AWAITING_CODE : STATUS_NAME.ACTIVE);
}

interface Options extends Pick<Order<unknown>, 'tell'> {
  /** Registers the key first, after the password has been typed. */
  include?(): Promise<KeyRecord>;
}

/** Signs the terms for a key and returns its new record. */
export async function signTerm(
  key: KeyRecord,
  { include = async () => key, tell }: Options = {},
): Promise<KeyRecord | undefined> {
  // A random key has no text to show before it is included, so the title names its kind instead.
  const done = await sign({
    title: `Cadastrar ${formatMaskKey(key) || kindOf(key).label.toLowerCase()}`,
    text: 'Com a senha você assina o termo de cadastro da chave.',
    confirm: 'Cadastrar chave',
    // Both send and lookUp work with this record and not with the key argument, as a random key
    // only gets its text from the inclusion.
    prepare: async () => ({ included: await include() }),
    async send(password, { included }) {
      const [entry] = (await signTerms(mountSignatureParams(included), password)).listaContaTransacaoNegocio ?? [];
      // The entry is spread last, so the fields of the answer replace those of the record.
      return entry && { ...inState(included), ...entry };
    },
    tell,
    repeatable: true,
    // A key reaches these four states only after its signature, so finding it in one of them shows
    // that the signing went through.
    lookUp: ({ included }) => endingIn(included, 'AWAITING_CODE', 'ACTIVE', 'HELD_ELSEWHERE', 'HELD_BY_OTHER').lookUp(),
  });
  return done && afterSignature(done.answer);
}
