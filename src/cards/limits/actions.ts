/*
 * Sends limit changes to the bank and opens the confirmation afterwards. A limit chosen in the
 * form goes through chooseLimit, which settles the terms first, and then through updateLimitValue.
 * That function and updateAdditionalLimits both end in save, which adds the account fields and the
 * password.
 */
import type { Navigation } from '@/core/navigation';
import type { Effect } from '@/core/request';
import { type Cents, Money } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { actionOf } from '@/journeys/movement/movement';
import { order } from '@/journeys/order/order';
import { run } from '@/journeys/task/run';
import { signWithCard } from '../credential';
import { paramsOf } from '../options';
import type { Card } from '../store';
import type { Limits } from './limits';
import {
  type AdditionalCardLimit,
  type Change,
  requestAdditionalLimits,
  requestCustomLimit,
  requestTermSignature,
  requestTermSignatureStatus,
  type Term,
} from './operations';

export interface LimitPlace {
  card: Card;
  limits: Limits;
  navigation: Navigation;
}

/** Returns true if the customer has just signed the terms. */
async function openTerms({ preTermo, Termo }: Term): Promise<boolean> {
  const text = `${preTermo}\n\n${Termo}`;
  if (!(await ask({ title: 'Termo de limite de gastos', text, yes: 'Li e aceito', no: 'Agora não' }))) return false;
  // Any result other than undefined counts as signed, so an answer without content is enough.
  return (await order({ repeatable: true, send: () => requestTermSignature() })) !== undefined;
}

/** The terms must be signed before a limit can be saved. The amount is in cents. */
export async function chooseLimit(place: LimitPlace, amount: Cents) {
  const status = await run(async () => (await requestTermSignatureStatus()).assinaturaTermo, {
    leave: place.navigation.goBack,
  });
  // A status that didn't load or terms that were declined end the change here, before the password
  // step in save.
  if (status && (status.termoAssinado || (await openTerms(status)))) await updateLimitValue(place, amount);
}

/**
 * With 'replace' the confirmation takes the form's place, so closing it returns to the screen
 * before the form. With 'push' the calling screen stays beneath it.
 */
export const updateLimitValue = (place: LimitPlace, amount: Cents, how: 'replace' | 'push' = 'replace') =>
  save(place, actionOf({ does: 'change the limit to', amount }), how, (change) =>
    requestCustomLimit({ ...change, valorLimiteContaCartao: Money.reais(amount) }),
  );

export const updateAdditionalLimits = (place: LimitPlace, listaItemLimiteAdicionais: AdditionalCardLimit[]) =>
  save(place, 'Alterar o limite dos adicionais', 'replace', (change) =>
    requestAdditionalLimits({ ...change, listaItemLimiteAdicionais }),
  );

type Send = (change: Change) => Promise<Effect>;

async function save({ card, limits, navigation }: LimitPlace, title: string, how: 'replace' | 'push', send: Send) {
  const account = {
    numeroContaCartao: card.numeroContaCartao,
    indicadorParticipanteLimiteUnico: limits.indicadorParticipanteLimiteUnico,
  };
  const done = await signWithCard(card, {
    title,
    repeatable: true,
    send: (entradaValidacaoSenha6) => send({ ...account, entradaValidacaoSenha6 }),
  });
  // Without a truthy result there is no navigation, so the customer keeps the screen and the
  // amount entered.
  if (done) navigation[how]('CustomLimitFeedback', paramsOf(card));
}
