import { useEffect } from 'react';
import { useAnswer } from '@/core/query';
import { keepSecret, takeSecret } from '@/core/user';
import type { Effect } from '@/journeys/order/effect';
import { createOnce } from '@/journeys/task/createOnce';
import { CardGroup } from '../codes';
import { type EntradaValidacaoSenha6, entradaValidacaoSenha } from '../credential';
import { type Card, editCards, toCard } from '../store';
import { requestCreateVirtualCard, requestVirtualCards, type VirtualCardRecord, type VirtualCardTerms } from './operations';
import { virtualCardsOf } from './virtualCard';

/** Handles for a virtual card's number and code, by the card's id. */
export type Handles = Record<string, { number: string; code: string } | undefined>;

/** The records contain card numbers and codes. */
export async function findRecords(parent: Card, entradaValidacaoSenha6: EntradaValidacaoSenha6): Promise<VirtualCardRecord[]> {
  const { numeroContaCartao, numeroSequencialTitularidadePortador: titularidade } = parent;
  const [{ contaCartao = [] }] = await requestVirtualCards({ numeroContaCartao, titularidade, entradaValidacaoSenha6 });
  return contaCartao.find((account) => account.numeroContaCartao === numeroContaCartao)?.cartoesVirtuaisV5 ?? [];
}

/** Loads the account's virtual cards into the store, and keeps their numbers and codes in memory. */
export async function consultVirtualCards(parent: Card): Promise<Handles> {
  // The answer leaves out what a virtual card has in common with its parent card.
  const inherited = { codigoModalidadeCartao: parent.codigoModalidadeCartao, siglaMarca: parent.siglaMarca };
  const records = await findRecords(parent, await entradaValidacaoSenha(parent));
  const found = records.map((record) => toCard({ ...inherited, ...record }, parent, CardGroup.VIRTUAL));
  editCards((cards) => {
    const former = virtualCardsOf(cards, parent);
    // What this answer doesn't say, such as the limit, stays as it was. Otherwise, the next change would set the limit to zero.
    const whole = found.map((card) => ({ ...former.find(({ id }) => id === card.id), ...card }));
    return [...cards.filter((card) => !former.includes(card)), ...whole];
  });
  return Object.fromEntries(
    records.map(({ numeroPlastico, codigoVerificadorValidadeCartao: code = '' }, index) => [
      found[index].id,
      { number: keepSecret(String(numeroPlastico)), code: keepSecret(code) },
    ]),
  );
}

/** Creates a virtual card. The list is only counted, so that no number or code stays in memory. */
export const createCard = (parent: Card, terms: VirtualCardTerms, proof: EntradaValidacaoSenha6) =>
  createOnce<Effect, VirtualCardRecord>({
    key: ['virtual card', parent.numeroContaCartao, terms],
    send: () =>
      requestCreateVirtualCard({ numeroContaCartao: parent.numeroContaCartao, ...terms, entradaValidacaoSenha6: proof }),
    list: () => findRecords(parent, proof),
    idOf: (_, place) => place,
    read: () => ({ indicadorEfetivacaoTransacao: 'S' }),
  });

/** Numbers and codes are deleted from memory when their screen closes. */
export function useConsult(parent: Card) {
  const query = useAnswer(consultVirtualCards, parent);
  const { data } = query;
  useEffect(
    () => () => {
      for (const handle of Object.values(data ?? {}).flatMap((handles) => Object.values(handles ?? {}))) takeSecret(handle);
    },
    [data],
  );
  return query;
}
