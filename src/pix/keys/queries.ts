import { allPages, optional, useAnswer } from '@/core/query';
import { sortedBy } from '@/core/request';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { findOwnHolder, isFurtherHolder } from '@/journeys/bank-account/own-account';
import { textOf } from './kinds';
import { type KeyPage, type KeyRecord, listClientKeys } from './operations';
import { STATUS_NAME, type StateName } from './states';
import { defineStatusKey, inState, stateOf } from './status';

interface ClientKeys {
  keys: KeyRecord[];
  /** The customer's CPF or CNPJ. */
  document?: number;
}

/** The customer's CPF or CNPJ. For customers without keys the answer may be empty, and then the bank finds it by their account. */
export async function documentIn({ numeroContribuinteSecretariaReceitaFederal: listed }: KeyPage): Promise<number | undefined> {
  if (listed || isFurtherHolder()) return listed;
  return Number((await optional(findOwnHolder()))?.numeroCpfCnpj) || undefined;
}

async function loadPage(numeroChamado = 1) {
  const page = await listClientKeys({ numeroChamado });
  const { listaContaTransacaoNegocio = [], quantidadeRegistro = listaContaTransacaoNegocio.length } = page;
  const hasKeys = quantidadeRegistro > 0;
  return {
    page,
    records: hasKeys ? listaContaTransacaoNegocio : [],
    next: hasKeys && isYes(page.indicadorContinuarPesquisa) ? numeroChamado + 1 : undefined,
  };
}

/** A key that was deleted and registered again is listed twice. The number of its latest record is the highest. */
const latestWith = (keys: KeyRecord[], text?: string) =>
  sortedBy(
    keys.filter((key) => textOf(key) === text),
    'codigoSequencialContaTransacaoNegocio',
  ).at(-1);

/** All keys of the customer, in every state. */
export async function requestKeyList(): Promise<ClientKeys> {
  const pages = await allPages(loadPage);
  return { keys: pages.flatMap(({ records }) => records), document: await documentIn(pages[0].page) };
}

/** Finds a key in the directory, by its number or by its text. */
export async function findKey(key: KeyRecord): Promise<KeyRecord | undefined> {
  const sequence = key.codigoSequencialContaTransacaoNegocio;
  const { keys } = await requestKeyList();
  return sequence === undefined
    ? latestWith(keys, textOf(key))
    : keys.find((each) => each.codigoSequencialContaTransacaoNegocio === sequence);
}

/** The key as the directory lists it now. Undefined if its state is still the same, or can't be found out. */
export async function movedOn(key: KeyRecord): Promise<KeyRecord | undefined> {
  const listed = await findKey(key).catch(() => undefined);
  return listed && stateOf(listed) !== stateOf(key) ? listed : undefined;
}

/**
 * For an order that changes a key. It can safely be repeated: the directory refuses a second one, and then the key's state tells that the
 * first one was carried out.
 */
export const endingIn = (key: KeyRecord, ...wanted: StateName[]) => ({
  repeatable: true as const,
  async lookUp() {
    const listed = await findKey(key);
    return listed && wanted.some((state) => state === stateOf(listed)) ? listed : undefined;
  },
});

/**
 * Reloads a key after an action, because the answer doesn't contain its new state. If that fails, the key gets the `expected`
 * one.
 */
export const keyAfter = async (key: KeyRecord, expected: StateName): Promise<KeyRecord> =>
  (await movedOn(key)) ?? inState(key, STATUS_NAME[expected]);

/** Keys in every state. */
export const useClientKeys = () => useAnswer(requestKeyList);

/**
 * Says in which account a key receives if it isn't the one in use, where customers would look for the money. Undefined if it is, and while
 * the directory hasn't answered.
 */
export function useOtherAccount(text: string): string | undefined {
  const key = useClientKeys().data?.keys.findLast((each) => textOf(each) === text && defineStatusKey(each).receives);
  const [number, inUse] = [key?.numeroContaCorrenteVinculado, KovUser.numbers.number];
  if (number === undefined || inUse === undefined || number === inUse) return undefined;
  // The directory doesn't know its check digit, and neither does a phone that has never used that account.
  return `O dinheiro entra na conta ${number}`;
}
