import { useEffect } from 'react';
import { useAnswer } from '@/core/query';
import { keepSecret, takeSecret } from '@/core/user';
import { CardGroup } from '../codes';
import { entradaValidacaoSenha } from '../credential';
import { type Card, editCards, toCard } from '../store';
import { requestVirtualCards, type VirtualCardRecord } from './operations';
import { virtualCardsOf } from './virtualCard';

/** Handles for a virtual card's number and code, by the card's id. */
export type Handles = Record<string, { number: string; code: string } | undefined>;

/** The records contain card numbers and codes. */
async function findRecords(parent: Card): Promise<VirtualCardRecord[]> {
  const entradaValidacaoSenha6 = await entradaValidacaoSenha(parent);
  const { numeroContaCartao, numeroSequencialTitularidadePortador: titularidade } = parent;
  const [{ contaCartao = [] }] = await requestVirtualCards({ numeroContaCartao, titularidade, entradaValidacaoSenha6 });
  return contaCartao.find((account) => account.numeroContaCartao === numeroContaCartao)?.cartoesVirtuaisV5 ?? [];
}

/** Loads the account's virtual cards into the store, and keeps their numbers and codes in memory. */
export async function consultVirtualCards(parent: Card): Promise<Handles> {
  // The answer leaves out what a virtual card has in common with its parent card.
  const inherited = { codigoModalidadeCartao: parent.codigoModalidadeCartao, siglaMarca: parent.siglaMarca };
  const records = await findRecords(parent);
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
