/*
 * Tells customers why a screen is closed to them and what they can do instead. `tellMissing` looks
 * the missing need up in a table that must have an entry for each `Missing` value, so a new value
 * doesn't compile until it has its sentences.
 */
import { modeOf } from '@/core/accounts';
import { kit } from '@/core/ports';
import { KovUser } from '@/core/user';
import type { Missing } from './rights';

type Sentence = [why: string, instead: string];

const ABROAD = 'Para o dinheiro que você tem no exterior, toque em “Minha conta no exterior”, no Início.';
const OPEN_ONE = 'Para abrir a sua, toque em “Abra sua conta”, no Menu.';
const noAccount: Sentence = ['Este serviço precisa de uma conta', OPEN_ONE];

/** Why a customer can't use something, and what they can do instead. */
const sentences: Record<Missing, Sentence> = {
  person: ['Este serviço é para pessoas', 'Para usá-lo, saia da conta da empresa e entre com a sua.'],
  company: ['Este serviço é para empresas', 'Para usá-lo, entre com a chave da sua empresa.'],
  adult: ['Este serviço é para maiores de 18 anos', 'Se precisar dele, fale com quem é responsável por sua conta.'],
  youth: ['Este serviço é para contas jovens', 'O da sua conta está no Menu.'],
  account: noAccount,
  'account in reais': ['Este serviço usa uma conta em reais', ABROAD],
  'more than savings': ['Este serviço precisa de uma conta corrente', OPEN_ONE],
  'in Brazil': ['Este serviço é para clientes no Brasil', ABROAD],
  abroad: ['Este serviço é para contas no exterior', 'Para enviar dinheiro a outro país, toque em “Câmbio e exterior”, no Menu.'],
};

export function tellMissing(missing: Missing) {
  // The usual sentence for `account in reais` points to money held abroad. In mode `NC` the
  // customer is told to open an account instead, just as for `account`.
  const isWithoutAccount = missing === 'account in reais' && modeOf(KovUser.account) === 'NC';
  const [why, instead] = isWithoutAccount ? noAccount : sentences[missing];
  // The advice goes first and the reason second, the reverse of their order in `Sentence`.
  kit().KovAlert.description(instead, why);
}
