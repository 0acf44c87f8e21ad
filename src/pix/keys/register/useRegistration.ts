import { useState } from 'react';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { newIn } from '@/journeys/order/newIn';
import { settle } from '@/journeys/order/settle';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { offerCode } from '../claims/actions';
import { APPLICATION_CONTEXT } from '../constants';
import { KEY_KINDS, kindOf, needsCode, textOf } from '../kinds';
import { keysIn } from '../list/sections';
import { nextScreenOf, openKey } from '../navigation';
import { type Inclusion, includeKey, type KeyRecord } from '../operations';
import { requestKeyList } from '../queries';
import { isHeld, stateOf } from '../status';
import type { KeyDraft } from './flow';
import type { KeyItem } from './items';
import { signTerm } from './signTerm';

const mountRegisterParams = ({ flux, target }: KeyDraft, item: KeyItem): Inclusion => ({
  siglaSistemaResponsavelInclusao: APPLICATION_CONTEXT.APPLICATION_INITIAL,
  codigoTipoInclusao: flux,
  ...target,
  ...item,
});

const recordsOf = (item: KeyItem, keys: KeyRecord[]) => keys.filter((key) => textOf(item) && textOf(key) === textOf(item));

/** The customer's existing record of this key, unless it was deleted or has an unknown state. */
export const currentDataOf = (item: KeyItem, keys: KeyRecord[]): KeyRecord | undefined =>
  keysIn(recordsOf(item, keys), 'active', 'pending')[0];

/** If the answer gets lost, the key is the one that the directory didn't list before. It creates random keys by itself. */
async function include(inclusion: Inclusion): Promise<KeyRecord> {
  const isRandom = inclusion.tipoChave === KEY_KINDS.EVP;
  const named = (text: string): KeyRecord => ({ ...inclusion, codigoIdentificadorUnicoContaBancoCentralBrasil: text });
  const ending = await settle({
    async send() {
      const answer = await includeKey(inclusion);
      const text = isRandom ? answer?.textoEnderecoVirtualPagamento : textOf(inclusion);
      if (answer && text) return named(text);
      throw new KovError('Não foi possível cadastrar a chave. Tente de novo mais tarde.', { nothingDone: true });
    },
    ...newIn(
      async () => (await requestKeyList()).keys,
      ({ codigoSequencialContaTransacaoNegocio }) => codigoSequencialContaTransacaoNegocio,
      (key) =>
        (isRandom ? kindOf(key) === KEY_KINDS.EVP : textOf(key) === textOf(inclusion)) &&
        (key.numeroVariacaoPoupanca ?? 0) === inclusion.numeroVariacaoPoupanca,
      (key) => named(textOf(key)),
    ),
  });
  if (ending.kind === 'done') return ending.answer;
  throw ending.kind === 'refused'
    ? ending.error
    : new Unconfirmed({}, 'Ainda não sabemos se a chave foi cadastrada. Confira em “Minhas chaves” antes de tentar de novo.');
}

/** Returns a function that registers a key, or continues an unfinished registration. */
export function useRegistration(draft: KeyDraft, navigation: Navigation) {
  // Registered but unsigned keys. After a wrong password they must not be registered again, because that would create another
  // random key each time.
  const [unsigned] = useState(() => new Map<string, KeyRecord>());

  async function registerAndSignKey(inclusion: Inclusion, unclear?: KeyRecord) {
    const id = JSON.stringify(inclusion);
    const key = await signTerm(inclusion, {
      async include() {
        const included = unsigned.get(id) ?? (await include(inclusion));
        unsigned.set(id, included);
        return included;
      },
      tell: (refusal) => (unclear && !unsigned.has(id) ? void offerCode(unclear, refusal, navigation) : alertError(refusal)),
    });
    if (!key) return;
    unsigned.delete(id);
    navigation.navigate(nextScreenOf(key), { key });
  }

  return (item: KeyItem, keys: KeyRecord[]) => {
    const key = currentDataOf(item, keys);
    const state = key && stateOf(key);
    // Only the directory knows whether a key in an unknown state can be registered again, or is waiting for its code.
    const unclear = recordsOf(item, keys).findLast((each) => !stateOf(each) && needsCode(each));
    // An unsigned key can still change its account, so register it again with the current choice.
    if (!key || state === 'AWAITING_SIGNATURE') void registerAndSignKey(mountRegisterParams(draft, item), unclear);
    else if (state === 'AWAITING_CODE' || isHeld(state)) navigation.navigate(nextScreenOf(key), { key });
    else openKey(key, navigation);
  };
}
